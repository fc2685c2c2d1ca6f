/*
 * Checks that a defeat suffered while the connection was cut is told in just one way: by a tip
 * after a new start, or by the result screen if the fight is still there.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
});

test.each([
  ["in the lobby after a new start", () => emptyScene("LoadingScene"), true],
  ["by the result on the fight's own screen", () => {}, false],
])("a ranked fight's end that was missed is told %s", async (_, restart, isTip) => {
  // Losing 15 from 100 gives the 85 expected at the end.
  player.role.rankData.score = 100;
  FightLoader.Instance.MatchPvP();
  await run(12);
  // The connection has to be cut before the player gives up on the server, or the client would
  // hear of the end directly.
  server.cut();
  restart();
  await run(1);
  server.world.matches.of(player)!.giveUp();
  tap("btnReconnect");
  let said = "";
  // The text is gathered every half second, as a tip may be gone again by the end.
  for (let i = 0; i < 10; i++) {
    await run(0.5);
    said += textOf(runningScene()!);
  }
  expect(player.role.rankData.score).toBe(85);
  expect(said.includes("对战已结束：失败，奖杯-15")).toBe(isTip);
  expect(openedPopup("prefab/NewFightEndAfterGuide") !== null).toBe(!isTip);
});
