/*
 * Keeps the player's emotes in order, lets them be rearranged, and carries them between the sides
 * of a fight. What a player sends goes to the other seats of the match. If a side has no seat, the
 * server answers in its place after a delay, with at most one answer under way for each seat. All
 * of it reads the one list of emotes on the role, whose first places are those at hand.
 */
import { randomInt } from "node:crypto";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import type { Seat } from "../matches/Seat";
import { newDay } from "../occasions";
import type { Player } from "../players/Player";

const defaults = () => tab.Data.GetKeyValue_ConfigTable().DefaultEmotionID;

/** Everybody has these; others are won. The order is the player's. */
newDay.on(({ role }) => {
  // A set keeps the first of equal entries where it stands, so the player's order survives and
  // only missing defaults are added at the end. This makes a new array, so don't hold on to the
  // old one over a change of day.
  role.emotions = [...new Set([...role.emotions, ...defaults()])];
});

/** So many are at hand in fights. */
const AT_HAND = 8;

answer(Ptl.SwitchEmotionReq, ({ originalIdx, replaceIdx }, player) => {
  const result = swap(player.role.emotions, originalIdx, replaceIdx);
  player.send(Ptl.SwitchEmotionRsp, { result, originalIdx, replaceIdx });
});

function swap(emotions: number[], place: number, index: number): number {
  const { Succeed, NonEmotion, AlreadyReplace } = proto.Msg_SwitchEmotionRsp.ErrorCode;
  // A place or index outside the list, negative ones included, gives undefined and is refused
  // below.
  const [before, chosen] = [emotions[place], emotions[index]];
  if (before === undefined || chosen === undefined || place >= AT_HAND) return NonEmotion;
  // Both would be at hand, so nothing would be gained. With ten emotes, place 0 may be swapped
  // with index 8 or 9 but not with 7.
  if (index < AT_HAND) return AlreadyReplace;
  emotions[place] = chosen;
  emotions[index] = before;
  return Succeed;
}

answer(FightPtl.FightEmoji, ({ emojiID }, player, { matches }) => {
  const seat = matches.of(player);
  if (!seat?.match.isRunning || !player.role.emotions.includes(emojiID)) return;
  for (const other of othersOf(seat)) other.send(FightPtl.FightEmojiSync, { emojiID });
  answerLater(seat, () => {
    // The player gets this as the opponent's emote. It comes from the defaults, whatever the
    // player has won.
    player.send(FightPtl.FightEmojiSync, { emojiID: anyOf(defaults()) });
  });
});

answer(FightPtl.FightTextEmoji, ({ ID }, player, { matches }) => {
  const { EmotionWordsTable, EmotionWordsTableByID } = tab.Data;
  const seat = matches.of(player);
  if (!seat?.match.isRunning || !EmotionWordsTableByID.getValue(ID)) return;
  for (const other of othersOf(seat)) other.send(FightPtl.FightTextEmojiSync, { ID });
  answerLater(seat, () => {
    player.send(FightPtl.FightTextEmojiSync, { ID: anyOf(EmotionWordsTable).ID });
  });
});

const othersOf = ({ match, player }: Seat): Player[] =>
  match.seats.map((seat) => seat.player).filter((other) => other !== player);

/** To whom an answer is on its way. */
const answered = new WeakSet<Seat>();

/** An opponent of the server's own takes a moment, and answers many emotes at once. */
function answerLater(seat: Seat, say: () => void): void {
  const { match, fight } = seat;
  // As many seats as sides means that players hold them all, and they answer for themselves.
  if (match.seats.length === fight.sides.length || answered.has(seat)) return;
  answered.add(seat);
  // In milliseconds, from 1500 to 3999. The mark is removed when the answer goes out, so the next
  // emote can bring another.
  fight.clock.later(randomInt(1500, 4000), () => {
    answered.delete(seat);
    say();
  });
}

/**
 * The list must not be empty: randomInt throws for a range of nothing.
 */
const anyOf = <T>(choices: readonly T[]): T => choices[randomInt(choices.length)]!;
