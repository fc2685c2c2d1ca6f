/*
 * Keeps a number of free picks per player and sends the client the whole number, not the
 * difference, after each addition and at login, so it needn't add up anything itself.
 */
import { Ptl } from "@/Protocol/client_protocol";
import { login } from "../occasions";
import type { Player } from "./Player";
import { keep } from "./PlayerData";

/** How many golden heroes the player may still choose for free. */
export const freePicksOf = keep<{ freePicks: number }>({ freePicks: 0 });

export function addFreePicks(player: Player, count: number): void {
  freePicksOf(player).freePicks += count;
  sendFreePicks(player);
}

function sendFreePicks(player: Player): void {
  player.send(Ptl.PushSelectCardBySelfRsp, { leftTimes: freePicksOf(player).freePicks });
}

login.on(sendFreePicks);
