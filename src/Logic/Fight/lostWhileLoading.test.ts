import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { slowLoads } from "@/testing/slowLoads";
import { run, tap } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { FightLoader } from "./FightLoader";
import { FightInstance } from "./FightScene";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  server.delay = 0.1;
  await prepareClient();
  player = await server.logIn("u1");
  slowLoads(() => 0.8);
});

afterAll(() => vi.restoreAllMocks());

/** Where the player may end up: in the fight, or in the lobby when none was found. */
function whereabouts(): string {
  const covered = runningScene()?.getBelow(LoadingPrefab) ? ", covered" : "";
  const isReady = FightInstance?.isReady ? ", ready" : "";
  return `${runningScene()?.name}${isReady}${covered}`;
}

/** In seconds: from the tap on the fight's button, and until the one on "reconnect". */
test.each(
  [0, 0.4, 1.2, 2, 2.8, 3.6].flatMap((cut) => [
    [cut, 0.2],
    [cut, 1],
  ]),
)("a line that breaks after %f s, for %f s, leaves nobody stuck", async (cut, pause) => {
  FightLoader.Instance.MatchPvP();
  await run(cut);
  server.cut();
  await run(pause);
  tap("btnReconnect");
  await run(12);
  const isFighting = server.world.matches.isFighting(player);
  expect(whereabouts()).toBe(isFighting ? "FightScene, ready" : "MainScene");
  server.world.matches.leave(player);
  await run(5);
});
