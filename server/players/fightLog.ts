import { isLesson } from "@/Logic/AiGuide/lessons.rules";
import { encode, proto } from "@/Protocol/client_protocol";
import { now } from "../time";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

const LENGTH = 20;

/** Fights that the log leaves out: players have no use for them. */
const { RookiePvP, Training } = proto.FightType;

/** The latest comes last. Packed, since with all the decks it would outgrow the rest of a record. */
const packedLogOf = keep<{ fightLog: string[] }>({ fightLog: [] });

/** Whenever a fight has ended for a player, against the other one or at their side. */
export function remember(
  player: Player,
  { fightType, isWin, changeCup, waveNum }: proto.Msg_FightEnd,
  fighters: readonly [own: proto.FightData, other: proto.FightData],
  ofItsKind: Partial<proto.FightLogData> = {},
): void {
  if (fightType === RookiePvP || fightType === Training || isLesson(fightType)) return;
  const { fightLog } = packedLogOf(player);
  const fight = new proto.FightLogData({
    Type: fightType,
    ChangeScore: isWin ? changeCup : -changeCup,
    WinRoleId: fighters[isWin ? 0 : 1].roleId,
    WaveNum: waveNum,
    ...ofItsKind,
    FightDatas: [...fighters],
    UTC: now(),
  });
  fightLog.push(pack(fight));
  fightLog.splice(0, fightLog.length - LENGTH);
}

export const fightLogOf = (player: Player): proto.FightLogData[] =>
  packedLogOf(player).fightLog.map((text) =>
    proto.FightLogData.decode(Buffer.from(text, "base64")),
  );

export function markReported(player: Player, index: number, fight: proto.FightLogData): void {
  fight.isReport = true;
  packedLogOf(player).fightLog[index] = pack(fight);
}

const pack = (fight: proto.FightLogData): string => Buffer.from(encode(fight)).toString("base64");
