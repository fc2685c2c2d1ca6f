/*
 * Cuts the connection around the end of a battle, once for a winner and once for a player who is
 * out, then reconnects and reads what the client shows. The server runs in the same process, so
 * the test ends the match and checks the recorded rank on it directly.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import { lastStandingToday } from "../../server/players/lastStanding";
import type { Player } from "../../server/players/Player";

/* The line breaks in a battle of thirty-six, just as it ends for the player. */

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 3000, historyMaxScore: 3000 });
});

test.each([
  ["won", 1, () => server.world.matches.of(player)!.win()],
  ["is out", 36, () => server.world.matches.of(player)!.giveUp()],
])("whoever %s isn't told that it doesn't count", async (_, rank, end) => {
  (await import("@/Logic/Utils/GameUtils")).LoadScene("MainScene");
  await run(3);
  player.role.rankData.score = 3000;
  // Both cases share one player. Starting from 0 proves that the rank checked below comes from
  // this battle.
  lastStandingToday(player).lastStanding.rank = 0;
  FightLoader.Instance.MatchPVPDST();
  for (let time = 0; time < 60 && !FightInstance?.isReady; time++) await run(1);
  await run(2);
  // The winner's battle ends while the line still stands; whoever is out loses the line first, so
  // that the client can't hear of the end before it reconnects.
  if (rank === 1) end();
  await run(0.5);
  server.cut();
  await run(0.5);
  if (rank > 1) end();
  await run(5);
  tap("btnReconnect");
  const said: string[] = [];
  // Twelve looks, half a second apart, also catch a message that is gone again before the 6
  // seconds are over.
  for (let i = 0; i < 12; i++) {
    await run(0.5);
    said.push(textOf(runningScene()!));
  }
  expect(lastStandingToday(player).lastStanding.rank).toBe(rank);
  console.log(said.at(-1)!.slice(-1200).replaceAll("\n", " "));
  expect(said.join("\n")).not.toContain("不计胜负");
});
