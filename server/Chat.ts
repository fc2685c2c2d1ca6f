import { Ptl, proto } from "@/Protocol/client_protocol";
import type { Alliance } from "./alliances/Alliance";
import { isClean } from "./isClean";
import type { Player } from "./players/Player";
import { keep } from "./players/PlayerData";
import type { Robot } from "./robots";
import type { Store } from "./Store";
import { now } from "./time";
import type { World } from "./World";

const { WorldChannel, PrivateChannel } = proto.ChatChannelType;
const { MemberNormalTxtMsg } = proto.GlobalMessageType;

const RECORD = "chat";
/** Lines of the world's channel that newcomers to it read. */
const WORLD_LINES = 50;
/** A player's newest private ones, for as long as they may have been missed. */
const PRIVATE_LINES = 100;
/** Some get lost just before a connection does. */
const LOST = 60;
/** Clients know a line by its speaker and second: quick ones lie so many seconds ahead at most. */
export const HASTE = 5;

/** Seconds between two lines of a player in the world's channel. */
const PAUSE = 10;
const LONGEST_TEXT = 200;

/** As far as others may read it; null if they mayn't. */
export function readable(text: string): string | null {
  const start = [...text].slice(0, LONGEST_TEXT).join("").trim();
  return isClean(start) ? start : null;
}

interface Kept {
  /** Own ones, too. */
  privateLines: Partial<proto.ChatMsgData>[];
  lastLine: number;
  /** When the world's channel takes something from the player again. */
  worldChatFrom: number;
  leftAt: number;
}

const keptOf = keep<Kept>({ privateLines: [], lastLine: 0, worldChatFrom: 0, leftAt: 0 });

export const markLeaving = (player: Player, heardAt: number): void => {
  keptOf(player).leftAt = heardAt;
};

export type Said = Pick<proto.ChatMsgData, "msgType" | "content">;

/** What is said, and who gets to read it. */
export class Chat {
  private readonly lines: proto.ChatMsgData[];

  constructor(
    private readonly world: World,
    private readonly store: Store,
  ) {
    const saved = store.load<Partial<proto.ChatMsgData>[]>(RECORD, []);
    this.lines = saved.map((line) => new proto.ChatMsgData(line));
  }

  /** Whether the player may say something more, in any channel. */
  isTooHasty(player: Player): boolean {
    return keptOf(player).lastLine >= now() + HASTE;
  }

  closedUntil(player: Player): number {
    return keptOf(player).worldChatFrom;
  }

  sayToAll(player: Player, said: Said): void {
    keptOf(player).worldChatFrom = now() + PAUSE;
    this.tellAll(lineOf(player, said));
  }

  /** What came with something else, if the channel takes it: the alliance's, or the world's. */
  sayBeside(player: Player, text: string, alliance: Alliance | null): void {
    const content = readable(text);
    if (!content || this.isTooHasty(player)) return;
    const said = { msgType: MemberNormalTxtMsg, content };
    if (alliance) this.world.alliances.lines.say(alliance, player, said);
    else if (now() >= this.closedUntil(player)) this.sayToAll(player, said);
  }

  private tellAll(line: proto.ChatMsgData): void {
    this.lines.push(line);
    if (this.lines.length > WORLD_LINES) this.lines.shift();
    this.store.touch(RECORD, () => JSON.stringify(this.lines));
    this.world.tellAll(Ptl.ChatMsgPush, { channel: WorldChannel, msg: [line] });
  }

  sayTo(player: Player, partner: Player | null, receiverUUID: string, said: Said): void {
    const line = lineOf(player, said);
    line.receiverUUID = receiverUUID;
    for (const reader of [player, partner]) if (reader) this.deliver(reader, line);
  }

  answerOf(robot: Robot, player: Player, content: string): void {
    const line = lineOfRobot(robot, content);
    line.receiverUUID = player.role.id;
    this.deliver(player, line);
  }

  robotSays(robot: Robot, content: string): void {
    this.tellAll(lineOfRobot(robot, content));
  }

  private deliver(player: Player, line: proto.ChatMsgData): void {
    const kept = keptOf(player);
    kept.privateLines = [...kept.privateLines, line].slice(-PRIVATE_LINES);
    player.send(Ptl.ChatMsgPush, { channel: PrivateChannel, msg: [line] });
  }

  /** After a login: the last that all could read, then what the player missed. */
  catchUp(player: Player): void {
    player.send(Ptl.ChatMsgPush, { channel: WorldChannel, msg: [...this.lines] });
    const { privateLines, leftAt } = keptOf(player);
    const msg = privateLines
      .filter(({ utcTime = 0 }) => utcTime >= leftAt - LOST)
      .map((line) => new proto.ChatMsgData(line));
    if (msg.length > 0) player.send(Ptl.ChatMsgPush, { channel: PrivateChannel, msg });
  }
}

const lineOfRobot = (
  { id, name, headId, title, frame, alliance }: Robot,
  content: string,
): proto.ChatMsgData =>
  new proto.ChatMsgData({
    msgType: MemberNormalTxtMsg,
    content,
    msgSenderName: name,
    senderUUID: id,
    utcTime: now(),
    playerHeadID: headId,
    avatarFrame: frame,
    titleID: title,
    allianceName: alliance.name,
    allianceIconIdx: alliance.icon,
  });

/** Of a player, later than all that they have said before. */
export function lineOf(player: Player, { msgType, content }: Said): proto.ChatMsgData {
  const { role } = player;
  const kept = keptOf(player);
  kept.lastLine = Math.max(now(), kept.lastLine + 1);
  return new proto.ChatMsgData({
    msgType,
    content,
    msgSenderName: role.name,
    senderUUID: role.id,
    utcTime: kept.lastLine,
    playerHeadID: role.indexCard,
    avatarFrame: role.avatarFrame,
    titleID: role.titleID,
    allianceName: role.allianceData?.allianceName ?? "",
    allianceIconIdx: role.allianceData?.allianceIcon ?? 0,
    rankScore: role.rankData.score,
  });
}
