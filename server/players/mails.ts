import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { operator } from "@/Update/operator";
import { now } from "../time";
import { orPetFood } from "./orPetFood";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { eachOnce } from "./rewards";

const { MailState_AlreadyRead, MailState_UnRead, MailState_AlreadyReceive, MailState_UnReceive } =
  proto.MailState;

/** Seconds in which rewards can be claimed. */
const VALID = 30 * 24 * 60 * 60;

/** What members of an alliance cause could fill the others' records: so many alike may wait. */
const MOST_ALIKE = 50;

/** Without what a message has besides, to be saved. */
export type PlainReward = Pick<proto.RewardSimpleInfo, "rewardType" | "rewardId" | "rewardCount">;

export interface Letter {
  readonly title: string;
  readonly content: string;
  readonly rewards?: readonly PlainReward[];
  /** Whose face stands on it: a card. Of an alliance it is the badge. */
  readonly icon?: number;
  readonly sender?: string;
  readonly type?: proto.MailType;
}

interface Mail {
  readonly id: number;
  letter: Letter;
  sentAt: number;
  state: proto.MailState;
}

const kept = keep<{ mails: Mail[]; mailsSent: number }>({ mails: [], mailsSent: 0 });

const isHandled = ({ state }: Mail): boolean =>
  state === MailState_AlreadyRead || state === MailState_AlreadyReceive;

/** Without those whose rewards have expired: players can't remove them. */
export function mailsOf(player: Player): Mail[] {
  const box = kept(player);
  const isGone = ({ state, sentAt }: Mail) =>
    state === MailState_UnReceive && sentAt + VALID <= now();
  if (box.mails.some(isGone)) box.mails = box.mails.filter((mail) => !isGone(mail));
  return box.mails;
}

/** As they can be saved. */
export const plainRewards = (rewards: readonly PlainReward[]): PlainReward[] =>
  rewards.map(({ rewardType, rewardId, rewardCount }) => ({ rewardType, rewardId, rewardCount }));

export const written = ({ rewards = [], ...letter }: Letter): Letter => ({
  ...letter,
  rewards: plainRewards(rewards),
});

/** `waiting`: what the player hasn't read or claimed yet. Most letters needn't look for it. */
export const isOneTooMany = ({ type, title }: Letter, waiting: () => readonly Letter[]): boolean =>
  type === proto.MailType.MailType_Alliance &&
  waiting().filter((other) => other.title === title).length >= MOST_ALIKE;

export function sendMail(player: Player, letter: Letter): void {
  const box = kept(player);
  const waiting = () =>
    mailsOf(player)
      .filter((mail) => !isHandled(mail))
      .map((mail) => mail.letter);
  if (isOneTooMany(letter, waiting)) return;
  box.mails.push({
    id: ++box.mailsSent,
    letter: written(letter),
    sentAt: now(),
    state: letter.rewards?.length ? MailState_UnReceive : MailState_UnRead,
  });
  makeRoom(player);
  tellOfMail(player);
}

/** What may come again and again, and is never lost: as long as one waits, it adds to that. */
export function addToMail(player: Player, letter: Letter): void {
  const waiting = mailsOf(player).find(
    (mail) => mail.letter.title === letter.title && mail.state === MailState_UnReceive,
  );
  if (!waiting) {
    sendMail(player, letter);
    return;
  }
  const rewards = [...rewardsIn(waiting), ...rewardsIn({ letter })];
  waiting.letter = written({ ...letter, rewards: eachOnce(rewards) });
  waiting.sentAt = now();
  tellOfMail(player);
}

/** What nobody has looked at yet stays. */
function makeRoom(player: Player): void {
  const mails = mailsOf(player);
  const { MaxMailCount } = tab.Data.GetKeyValue_ConfigTable();
  for (let surplus = mails.length - MaxMailCount; surplus > 0; surplus--) {
    const oldest = mails.findIndex(isHandled);
    if (oldest < 0) return;
    mails.splice(oldest, 1);
  }
}

/** Whether something waits. */
export function tellOfMail(player: Player): void {
  player.send(Ptl.PushNewMailTip, { bNewMail: mailsOf(player).some((mail) => !isHandled(mail)) });
}

export function read(player: Player, id: number): void {
  const mail = mailsOf(player).find((other) => other.id === id);
  if (mail?.state === MailState_UnRead) mail.state = MailState_AlreadyRead;
}

/** Players remove only what they have claimed: whatever else is missing has run out. */
export const wasSent = (player: Player, id: number): boolean =>
  id > 0 && id <= kept(player).mailsSent;

/** Null when there is nothing to claim, or no longer. */
export function claim(player: Player, id: number): readonly proto.RewardSimpleInfo[] | null {
  const mail = mailsOf(player).find((other) => other.id === id);
  if (mail?.state !== MailState_UnReceive) return null;
  mail.state = MailState_AlreadyReceive;
  // What it brings may have come in another way since it was written.
  return rewardsIn(mail).map((reward) => orPetFood(player, reward));
}

export const rewardsIn = ({ letter }: Pick<Mail, "letter">): proto.RewardSimpleInfo[] =>
  (letter.rewards ?? []).map((reward) => new proto.RewardSimpleInfo(reward));

/** Answers which ones they were. */
export function removeHandled(player: Player): number[] {
  const box = kept(player);
  const handled = mailsOf(player).filter(isHandled);
  box.mails = box.mails.filter((mail) => !handled.includes(mail));
  return handled.map(({ id }) => id);
}

export const infoOf = (mail: Mail): proto.MailInfoData => {
  const { id: mailID, sentAt: mailTimestamp, state: mailState, letter } = mail;
  const { title: mailTitle, content: mailContent, sender, icon, type } = letter;
  return new proto.MailInfoData({
    mailID,
    mailTimestamp,
    mailState,
    mailTitle,
    mailContent,
    type: type ?? proto.MailType.MailType_GM,
    senderName: sender ?? operator.gameName,
    iconID: icon ?? 11010,
    reward: rewardsIn(mail),
    rewardValidTime: mailTimestamp + VALID,
  });
};
