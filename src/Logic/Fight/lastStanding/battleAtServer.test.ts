import { beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";
import { FightLoader } from "../FightLoader";
import { FightMsgManager } from "../FightMsgManager";
import { FightInstance, FightStatus } from "../FightScene";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("u1");
});

test("a battle from the waiting room to the ranking, with a lost line in between", async () => {
  const errors = vi.spyOn(console, "error");
  Object.assign(player.role.rankData, { score: 1500, maxScore: 1500, historyMaxScore: 1500 });
  FightLoader.Instance.MatchPVPDST();
  await run(4);
  expect(textOf(runningScene()!)).toMatch(/当前人数: \d+\/36/);
  await run(20);
  const scene = FightInstance!;
  expect(scene.isReady).toBe(true);
  const { playersOut, multiPvpBattleInfo } = FightMsgManager.Instance;
  expect([playersOut.length, multiPvpBattleInfo?.players.length]).toEqual([0, 36]);

  let released = 0;
  const release = vi.spyOn(scene, "updateEnergyRelease").mockImplementation(() => released++);
  release.mockRestore();
  let seconds = 0;
  while (FightInstance?.status !== FightStatus.End && seconds++ < 600) {
    tap(FightInstance!.btnBuild.node);
    await run(1);
  }
  await run(2);
  const ranking = openedPopup("prefab/DSTAfterDead")!;
  const place = FightMsgManager.Instance.playersOut.at(-1)!;
  console.log("OUT", seconds, place.rank, textOf(ranking.node).slice(0, 400));
  expect(errors).not.toHaveBeenCalled();
}, 120_000);
