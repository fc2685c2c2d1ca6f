/*
 * Breaks off the way back to a running fight, once by cutting the line and once by leaving for the
 * login. A server inside the test plays the other side, and slowed loads keep the loading open
 * long enough to interrupt it.
 */
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { loadScene, runningScene, storage } from "@/engine";
import { Reconnect } from "@/Logic/Common/account/Reconnect";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { LoadScene, sceneOnItsWay } from "@/Logic/Utils/GameUtils";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { ServerInside } from "@/testing/ServerInside";
import { slowLoads } from "@/testing/slowLoads";
import { holdTime, run, tap, typeText } from "@/testing/stage";

let server: ServerInside;

beforeAll(async () => {
  server = new ServerInside();
  server.delay = 0.1;
  await prepareClient();
  storage.set("loginAgree", "true");
});
afterEach(() => vi.restoreAllMocks());

/* Whoever logs in during their fight is led back; the loading screen is on its way already. */
test.each([
  ["goes on", true],
  ["has ended meanwhile", false],
])(
  "a line that breaks on the way back to a fight that %s brings up the dialog",
  async (_, goesOn) => {
    // Each case has its own account, "fightertrue" and "fighterfalse", so neither meets the fight
    // that the other left behind.
    const account = `fighter${goesOn}`;
    // The account gets its password at the server first; the form has to type the same one below.
    const id = await holdTime(server.world.accounts.logIn(account, "secret"));
    const player = await server.logIn(id!);
    const { matches } = server.world;
    FightLoader.Instance.MatchPvP();
    await run(10);
    matches.of(player)!.fight.side(0).hearts = 99;
    await loadScene("LoginScene");
    await run(0.5);
    slowLoads(() => 0.3);
    typeText("ebAccount", account);
    typeText("ebPassword", "secret");
    tap("btnOk");
    await run(1);
    tap("btnEnter");
    // Goes step by step, at most 900 times, and stops as soon as a scene is on its way. In the
    // second case the player is taken out of the fight once the server has a client for them.
    for (let i = 0; i < 900 && !sceneOnItsWay(); i++) {
      if (!goesOn && player.client) matches.leave(player);
      await run();
    }
    // The cut has to come right after the loop, while the slowed loading still runs.
    server.cut();
    await run(10);
    expect([Net.isConnected, Reconnect._ins?.node.active]).toEqual([false, true]);
  },
);

test("who leaves the game on the way back to a fight stays at the login", async () => {
  const player = await server.logIn("leaver");
  FightLoader.Instance.MatchPvP();
  await run(10);
  server.world.matches.of(player)!.fight.side(0).hearts = 99;
  await loadScene("MainScene");
  slowLoads(() => 0.5);
  // Neither call is awaited: the login is asked for while the way back to the fight is under way,
  // and the later wish has to win.
  FightLoader.Instance.ReconnectPvP();
  LoadScene("LoginScene");
  await run(10);
  expect(runningScene()?.name).toBe("LoginScene");
});
