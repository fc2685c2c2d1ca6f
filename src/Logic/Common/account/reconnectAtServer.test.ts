/*
 * Cuts the line at different moments of a match, from the search to the end, and checks where the
 * player finds themselves after tapping the reconnect button. Server and player are set up once
 * and shared, so the tests run one after the other on the same account. Fights are played through
 * `Duel`, whose count of comparisons between the two sides shows whether they still run in step.
 * The last test cuts nothing and only hides the page.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { setAppHidden } from "@/engine/host/appState";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance, FightStatus } from "@/Logic/Fight/FightScene";
import { LoadingPrefab } from "@/Logic/Loading/LoadingPrefab";
import { prepareClient } from "@/start";
import { Duel } from "@/testing/Duel";
import { ServerInside } from "@/testing/ServerInside";
import { clock, run, tap, textOf } from "@/testing/stage";
import type { Player } from "../../../../server/players/Player";

let server: ServerInside;
let player: Player;

beforeAll(async () => {
  server = new ServerInside();
  // Gives messages a travel time, so that a cut can catch some of them on their way.
  server.delay = 0.1;
  await prepareClient();
  player = await server.logIn("u1");
});

async function reconnect(): Promise<void> {
  tap("btnReconnect");
  await run(2);
}

/** Nobody defends the player while they are away. */
function survive({ match }: Duel): void {
  match.fight.side(0).hearts = 99;
}

/** Plays on for a while: both have to see the same. */
async function expectToGoOn(duel: Duel): Promise<void> {
  const { comparisons } = duel;
  tap("btnBuild");
  await duel.run(5);
  // Five seconds must bring more than 20 new comparisons; a fight that stands still on either side
  // would fail here.
  expect(duel.comparisons).toBeGreaterThan(comparisons + 20);
  // No command may be left over in the scene's queue.
  expect(duel.scene.cmdArray).toEqual([]);
}

test("a search that the connection didn't survive ends in the lobby", async () => {
  FightLoader.Instance.MatchPvP();
  // Long enough to have begun the search, too short to have found an opponent.
  await run(0.5);
  server.cut();
  await run(4);
  await reconnect();
  expect(runningScene()?.name).toBe("MainScene");
  expect(textOf("BlackTips")).toContain("匹配已取消");
});

test("a fight that was about to open opens", async () => {
  FightLoader.Instance.MatchPvP();
  // Steps only until the scene exists. The cut then falls between its creation and the moment it
  // is ready, while the loading screen still covers it.
  while (!FightInstance) await run();
  server.cut();
  await run(1);
  expect(runningScene()?.getBelow(LoadingPrefab)).not.toBeNull();
  await reconnect();
  expect(runningScene()?.getBelow(LoadingPrefab)).toBeNull();
  expect(FightInstance).toMatchObject({ isReady: true, status: FightStatus.Running });
});

test.each([
  ["in the opening", 1],
  ["among the first enemies", 20],
  ["as the boss comes", 44.5],
])("a fight goes on after the connection was lost %s", async (_when, seconds) => {
  const duel = await Duel.begin(server, player, 1);
  for (let i = 0; i < 3; i++) tap("btnBuild");
  await duel.run(seconds);
  // The server may or may not have heard of this one.
  tap("btnBuild");
  server.cut();
  // Only after the cut, on the server's match: the fight goes on there for the ten seconds in
  // which nobody builds.
  survive(duel);
  // Whoever looks elsewhere meanwhile asks for the board in vain.
  setAppHidden(true);
  await run(10);
  setAppHidden(false);
  await reconnect();
  await expectToGoOn(duel);
});

test("who comes back too late sees how the fight ended", async () => {
  const duel = await Duel.begin(server, player, 1);
  server.cut();
  await run(1);
  // The server's side loses its last heart while the client is away, so the client can know of the
  // defeat only from what it is told on its return.
  duel.match.fight.side(0).hearts = 0;
  await run(1);
  await reconnect();
  expect(duel.scene).toMatchObject({ status: FightStatus.End, fightEndData: { isWin: false } });
});

test("a fight goes on after the page was hidden for a minute", async () => {
  const duel = await Duel.begin(server, player, 1);
  await duel.run(20);
  setAppHidden(true);
  survive(duel);
  // The clock jumps by the whole minute at once, so the client has to catch up on all of it when
  // the page is shown again.
  clock.moveTo(clock.now() + 60);
  setAppHidden(false);
  await run(1);
  await expectToGoOn(duel);
});
