import { loadScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { Player } from "../../server/players/Player";
import { closeNews } from "./news";
import type { ServerInside } from "./ServerInside";

/** Puts a new player with so many cups into the lobby, behind the news that it opens with. */
export async function enterLobby(server: ServerInside, id: string, cups: number): Promise<Player> {
  const player = await server.logIn(id);
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: cups, maxScore: cups, historyMaxScore: cups });
  await loadScene("MainScene");
  await closeNews();
  return player;
}
