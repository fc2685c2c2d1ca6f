import { FightPtl, type proto } from "@/Protocol/client_protocol";
import type { Fight } from "../fight/Fight";
import { restOf } from "../fight/snapshot";
import { buildFrame } from "../frame";
import type { Player } from "../players/Player";

/** The whole board. Clients count the answers, so whoever has asked twice is named twice. */
export function sendBoard(
  players: readonly Player[],
  fight: Fight,
  board: proto.Msg_FightSnapshotRsp,
): void {
  const frames = [
    buildFrame(FightPtl.FightSnapshotRsp, board),
    buildFrame(FightPtl.FightEvent, restOf(fight)),
  ];
  for (const { client } of players) for (const frame of frames) client?.sendBytes(frame);
}
