import { loadScene } from "@/engine";
import { showActivity as leadTo } from "@/Logic/Activity/showActivity";
import { Role } from "@/Logic/Common/account/Role";
import type { tab } from "@/Table/table_gen";
import type { Player } from "../../server/players/Player";
import { closePopups } from "./lobby";
import type { ServerInside } from "./ServerInside";
import { run } from "./stage";

/** Puts a new player with so many cups into the lobby, behind the news that it opens with. */
export async function enterLobby(server: ServerInside, id: string, cups: number): Promise<Player> {
  const player = await server.logIn(id);
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: cups, maxScore: cups, historyMaxScore: cups });
  await loadScene("MainScene");
  for (let i = 0; i < 5; i++) {
    await run(2);
    closePopups();
  }
  await run(1);
  return player;
}

export async function showActivity(id: tab.LimitActivityID): Promise<void> {
  leadTo(id);
  await run(1);
}
