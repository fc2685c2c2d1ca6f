/*
 * Keeps news about membership and leadership with the player and sends it at once if a client is
 * connected, or else when `tellNews` is next called.
 */
import { Ptl, type proto } from "@/Protocol/client_protocol";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import type { Alliance } from "./Alliance";

type News = Pick<proto.Msg_PushJoinOrExpelAllianceMsg, "iconIdx" | "name" | "type">;

const kept = keep<{ allianceNews: News[]; isNewLeader: boolean }>({
  allianceNews: [],
  isNewLeader: false,
});

/** The player has joined, or was expelled. Who is away gets to know it later. */
export function tellOfMembership(
  player: Player,
  { icon: iconIdx, name }: Alliance,
  type: proto.PushJoinOrExpelType,
): void {
  // Icon and name are noted as they are now, so the news doesn't need the alliance later.
  kept(player).allianceNews.push({ iconIdx, name, type });
  if (player.client) tellNews(player);
}

export function tellOfLeadership(player: Player): void {
  kept(player).isNewLeader = true;
  if (player.client) tellNews(player);
}

export function tellNews(player: Player): void {
  const news = kept(player);
  // `splice(0)` empties the list as it hands it over, so nothing is sent twice.
  for (const one of news.allianceNews.splice(0)) player.send(Ptl.PushJoinOrExpelAllianceMsg, one);
  if (news.isNewLeader) player.send(Ptl.PushAllianceLeaderChange);
  news.isNewLeader = false;
}
