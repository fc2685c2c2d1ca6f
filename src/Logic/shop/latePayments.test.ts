/*
 * Checks where the windows of a payment may appear when it ends at an awkward moment: in a fight,
 * after a change of player or on the way to the login. A server inside the test delivers the
 * goods, the scene runs on for some seconds, and the names of the open pop-ups are compared.
 */
import { beforeAll, expect, test } from "vitest";
import { runningScene } from "@/engine";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { click } from "@/Logic/Guide/scripting";
import { LoadScene, openedPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl } from "@/Protocol/client_protocol";
import { prepareClient } from "@/testing/client";
import { enterLobby } from "@/testing/enterLobby";
import { openGuide } from "@/testing/guide";
import { ServerInside } from "@/testing/ServerInside";
import { run, tap } from "@/testing/stage";
import { deliver } from "../../../server/players/deliveries";
import type { Player } from "../../../server/players/Player";

beforeAll(prepareClient);

/** Of goods in the tables. */
const [DIAMONDS, PASS, PACK, NEWCOMERS_CARDS] = [1001, 3001, 8001, 5001];

/**
 * Lists every pop-up in the running scene by the name of its node; an empty list means that
 * nothing covers it.
 */
const shown = () =>
  runningScene()!
    .getAllBelow(PopLayer)
    .map(({ node }) => node.name);

/**
 * Logs in and leaves the player in a running fight, or fails here, so that the tests don't go on
 * in another scene.
 */
async function fight(name: string): Promise<Player> {
  const player = await new ServerInside().logIn(name);
  // Some goods have their grade.
  Object.assign(player.role.rankData, { score: 600, maxScore: 600, historyMaxScore: 600 });
  // Matching and loading take a while, hence the 12 seconds before the scene is checked.
  FightLoader.Instance.MatchPvP();
  await run(12);
  expect(runningScene()?.name).toBe("FightScene");
  return player;
}

test.each([
  ["diamonds", DIAMONDS, "prefab/GetOneItem"],
  ["a pack", PACK, "prefab/PullCardResult"],
] as const)("%s whose payment ends in a fight show in the next lobby", async (name, id, path) => {
  const player = await fight(name);
  await FightInstance!.Surrender();
  // The fight is given up but its scene still runs, so the only window may be that of the
  // surrender.
  expect(deliver(player, id)).toBe(true);
  await run(3);
  expect(shown()).toEqual(["prefab_Surrender"]);
  // Nor does it cover the login.
  LoadScene("LoginScene");
  await run(3);
  expect(shown()).toEqual([]);
  LoadScene("MainScene");
  // Only the lobby may show what was held back until now.
  await run(5);
  expect(openedPopup(path)).not.toBeNull();
});

test.each([DIAMONDS, PACK])("they tell nobody else (%d)", async (id) => {
  const player = await fight("payer");
  expect(deliver(player, id)).toBe(true);
  await run(1);
  // The next player logs in on a server of their own, so a window shown now could only be left
  // from the first one.
  await new ServerInside().logIn("somebody else");
  await run(3);
  expect(shown()).toEqual([]);
});

test("no window that a payment opens covers the board", async () => {
  const player = await fight("spender");
  expect(deliver(player, PASS)).toBe(true);
  // A second message that could open a window, besides the pass just delivered.
  player.send(Ptl.ShenHaoGiftInfoRsp, { totalRecharge: 128, giftId: 1, leftBuyTimes: 1 });
  await run(3);
  expect(shown()).toEqual([]);
});

test("what a reward leads to doesn't follow the player to the login", async () => {
  const player = await enterLobby(new ServerInside(), "newcomer", 10);
  expect(deliver(player, NEWCOMERS_CARDS)).toBe(true);
  await run(1);
  // The window must be open first, or the empty list after the change of scene would prove
  // nothing.
  expect(openedPopup("prefab/PullCardResult")).not.toBeNull();
  LoadScene("LoginScene");
  await run(3);
  expect(shown()).toEqual([]);
});

test("nor what a lesson points at", async () => {
  const player = await enterLobby(new ServerInside(), "pupil", 10);
  // The lesson's one step waits for a tap on the toggle, so it is still pointing there when the
  // pass arrives.
  openGuide().runTask({ name: "test", steps: [{ command: click("toggleDeck") }] }, 1, () => {});
  expect(deliver(player, PASS)).toBe(true);
  await run(3);
  expect(shown()).toEqual([]);
  // Gives the lesson the tap it waits for.
  tap("toggleDeck");
});
