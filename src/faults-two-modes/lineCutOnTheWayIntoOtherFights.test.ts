/*
 * Breaks the line at several moments on the way into a fight and reconnects. The client must then
 * agree with the server: in the fight and ready, or back in the main scene. A delayed server and
 * slow loads stretch the way in, so that the cuts fall on different steps of it.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { slowLoads } from "@/testing/slowLoads";
import { run, tap } from "@/testing/stage";
import { cooperationToday } from "../../server/players/cooperation";
import type { Player } from "../../server/players/Player";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  server.delay = 0.1;
  await prepareClient();
  player = await server.logIn("u1");
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 3000, historyMaxScore: 3000 });
  slowLoads(() => 0.8);
});

afterAll(() => vi.restoreAllMocks());

/**
 * Puts all that matters into one string, so that an exact comparison also refuses what is too
 * much: "FightScene, ready, covered" fails where "FightScene, ready" is expected.
 */
function whereabouts(): string {
  const covered = runningScene()?.getBelow(LoadingPrefab) ? ", covered" : "";
  const isReady = FightInstance?.isReady ? ", ready" : "";
  const isOut = openedPopup("prefab/DSTAfterDead") ? ", out" : "";
  return `${runningScene()?.name}${isReady}${isOut}${covered}`;
}

const pve = () => FightLoader.Instance.MatchPvE();
const many = () => FightLoader.Instance.MatchPVPDST();

test.each([
  ["FightPvEScene", pve, 1.5],
  ["FightPvEScene", pve, 5.3],
  ["FightPvEScene", pve, 7],
  ["FightScene", many, 5],
  ["FightScene", many, 14.9],
  ["FightScene", many, 15.4],
  ["FightScene", many, 16.5],
  ["FightScene", many, 17.5],
])("into %s, a line that breaks after so long leaves nobody stuck", async (scene, enter, cut) => {
  // The cases share one player, whose earlier fights would otherwise count against this one.
  cooperationToday(player).cooperation.used = 0;
  enter();
  await run(cut);
  server.cut();
  await run(0.6);
  tap("btnReconnect");
  await run(12);
  // The server decides which outcome is right, as a match may or may not outlive the cut.
  const isFighting = server.world.matches.isFighting(player);
  expect(whereabouts()).toBe(isFighting ? `${scene}, ready` : "MainScene");
  // Takes the player out of any match and gives the client time to follow, before the next case
  // enters its own.
  server.world.matches.leave(player);
  await run(8);
});
