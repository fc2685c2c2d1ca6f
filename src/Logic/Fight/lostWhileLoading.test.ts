/*
 * Breaks the connection at chosen moments on the way into a fight and checks that the player ends
 * up where the server has them. The setup logs one player in to a server run inside the test and
 * slows down loading. Each case then starts a search, cuts the line, taps reconnect and compares
 * the scene with the server's matches. The cases share that server and client, so each has to
 * clear up after itself.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { runningScene } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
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
  // The server's copy of the role and the client's own get the same scores, so that both sides
  // judge the rank alike.
  for (const { rankData } of [player.role, Role.Instance.RoleData])
    Object.assign(rankData, { score: 3000, historyMaxScore: 3000 });
  slowLoads(() => 0.8);
});

afterAll(() => vi.restoreAllMocks());

/** Where the player may end up: in the fight, or in the lobby when none was found. */
function whereabouts(): string {
  // A loading screen left lying over the right scene counts as stuck, too: the suffix makes the
  // comparison fail.
  const covered = runningScene()?.getBelow(LoadingPrefab) ? ", covered" : "";
  const isReady = FightInstance?.isReady ? ", ready" : "";
  return `${runningScene()?.name}${isReady}${covered}`;
}

const ranked = () => FightLoader.Instance.MatchPvP();
const together = () => FightLoader.Instance.MatchPvE();
const amongMany = () => FightLoader.Instance.MatchPVPDST();

/** In seconds: from the tap on the fight's button, and until the one on "reconnect". */
test.each([
  ...[0, 0.4, 1.2, 2, 2.8, 3.6].flatMap((cut) => [
    { enter: ranked, scene: "FightScene", cut, pause: 0.2 },
    { enter: ranked, scene: "FightScene", cut, pause: 1 },
  ]),
  // The partner, or the battle, comes at about that time.
  ...[4.8, 5.3].map((cut) => ({ enter: together, scene: "FightPvEScene", cut, pause: 0.6 })),
  ...[14.9, 15.4].map((cut) => ({ enter: amongMany, scene: "FightScene", cut, pause: 0.6 })),
])("a line that breaks after $cut s, for $pause s, leaves nobody stuck", async (way) => {
  way.enter();
  // With a cut of 1.2 and a pause of 1, reconnect is tapped 2.2 s after the start, and the outcome
  // is read 12 s later.
  await run(way.cut);
  server.cut();
  await run(way.pause);
  tap("btnReconnect");
  await run(12);
  const isFighting = server.world.matches.isFighting(player);
  // The server's word decides which outcome is right, as a cut may come before or after the match
  // is made.
  expect(whereabouts()).toBe(isFighting ? `${way.scene}, ready` : "MainScene");
  // Without leaving, the next case would begin with this one's fight still going on.
  server.world.matches.leave(player);
  await run(8);
});
