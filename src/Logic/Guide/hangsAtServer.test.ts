/*
 * Follows the first fights' lessons against a server in the same process and lets the client miss
 * the decisive moment, by a jump of the clock or by a board still on its way. The guide's progress
 * is set by hand before a fight starts, so each test can begin at the lesson it needs. A listener
 * keeps the id of the latest dialogue in text, which tells how far a script has come, while the
 * outcome is read from the server's fight.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { keepAcrossScenes } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { Waiting } from "@/Logic/Utils/Waiting";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/start";
import { pass } from "@/testing/clock";
import { followGuide } from "@/testing/followGuide";
import { openGuide } from "@/testing/guide";
import { ServerInside } from "@/testing/ServerInside";
import { drag, run, tap } from "@/testing/stage";
import type { Player } from "../../../server/players/Player";
import { settings } from "../../../server/settings";
import { GuideController } from "./GuideController";
import { GuideExchangeTip } from "./hints";
import { direct } from "./scripting";

/* A newcomer's device hangs while something happens that happens only once. */

/** For longer than a fight makes up for: the board is built anew. */
const hang = () => pass(1.5);

let server: ServerInside;
let player: Player;
/**
 * Must be reset before a script is played again, or an id left from the last fight would end a
 * wait too early.
 */
let text = 0;

beforeAll(async () => {
  settings.tutorial = true;
  server = new ServerInside();
  await prepareClient();
  player = await server.logIn("newcomer");
  keepAcrossScenes(openGuide().node);
  Net.listenLoaclMessage(LOCAL_MESSAGE.DialogueStart, (id) => {
    text = id;
  });
});
afterAll(() => {
  settings.tutorial = false;
});

/**
 * Looked up at each call, because every test starts another fight.
 */
const fight = () => server.world.matches.of(player)!.fight;

async function playUntil(isThere: () => boolean): Promise<void> {
  for (let time = 0; time < 120 && !isThere(); time += 0.5) {
    // Only when the guide has nothing to follow does the player build, and only while the button
    // shows.
    if (!(await followGuide()) && FightInstance?.btnBuildSpinenode.activeInTree)
      tap(FightInstance.btnBuild.node.toWorld());
    await run(0.5);
  }
  expect(isThere()).toBe(true);
}

test("the waves come although nobody saw the first enemy fall", async () => {
  FightLoader.Instance.StartPvPGuide();
  await run(2);
  await playUntil(() => text === 105);
  // Short steps of a tenth of a second, so that the hang comes right after the fight resumes and
  // swallows the enemy's fall.
  while (fight().isPaused) {
    await followGuide();
    await run(0.1);
  }
  hang();
  await playUntil(() => fight().waves.number > 0);
});

/** The client has asked for a new board, and another wait's end has taken the spinner along. */
function awaitBoard(): void {
  FightInstance!.RequestSnapshot();
  Waiting.Hide("", true);
}

test("while the board is awaited, no tap counts for a tower, and no mana gets lost", async () => {
  // Client and server each hold the progress, and both have to agree on the lesson to start with.
  player.role.guideTrunk = Role.Instance.RoleData.guideTrunk = 0;
  text = 0;
  // Late answers keep the client waiting for its board long enough for the tap to fall into that
  // time.
  server.delay = 0.3;
  FightLoader.Instance.StartPvPGuide();
  await run(2);
  const { finger } = GuideController.Instance!;
  await playUntil(() => text === 101 && finger.active);
  const [side] = fight().sides;
  awaitBoard();
  tap(finger.toWorld());
  await run(2);
  // The tap went unheard: no tower stands and the script is still at its first text. The second
  // tap, with the board there, brings one tower and text 102.
  expect([side!.standing.length, text]).toEqual([0, 101]);
  tap(finger.toWorld());
  await run(2);
  expect([side!.standing.length, text]).toEqual([1, 102]);

  GuideController.CancelGuide();
  awaitBoard();
  // direct holds the order back until the board has arrived, so the 500 mana are added to the new
  // board and not to the one it replaces.
  const give = direct((script) => script.AddMana(500));
  GuideController.Instance!.runTask({ name: "", steps: [{ onStart: give }] }, 0, () => {});
  await run(2);
  expect(FightInstance?.currentMana).toBe(side!.mana);
  expect(side!.mana).toBeGreaterThan(500);
  // The later tests share this server and expect prompt answers.
  server.delay = 0;
});

test("two towers have changed places although nobody heard of it", async () => {
  player.role.guideTrunk = Role.Instance.RoleData.guideTrunk = 200;
  FightLoader.Instance.StartPvPGuide();
  await run(2);
  const hint = () => GuideController.Instance?.node.getBelow(GuideExchangeTip);
  await playUntil(() => Boolean(hint()));
  const { x, y } = hint()!.node.toWorld();
  const before = fight().side(0).towers[8]?.id;
  // From 40 below the hint to 40 above it, which takes the lower tower onto the upper one.
  await drag({ x, y: y - 40 }, 0, 80);
  hang();
  await run(0.5);
  // Cell 8 holds another tower at the server, so the swap took place there even if the client
  // missed it.
  expect(fight().side(0).towers[8]?.id).not.toBe(before);
  await playUntil(() => !fight().isPaused);
});

test("merging is taught before the fight is won, however slow the device is", async () => {
  player.role.guideTrunk = Role.Instance.RoleData.guideTrunk = 100;
  FightLoader.Instance.StartPvPGuide();
  await run(2);
  await playUntil(() => fight().waves.number > 0);
  const seat = server.world.matches.of(player)!;
  // Text 202 or the end of the fight stops the loop, and the check after it passes only if the
  // fight hadn't ended by then.
  while (text !== 202 && !seat.end) {
    if (FightInstance?.btnBuildSpinenode.activeInTree) tap(FightInstance.btnBuild.node.toWorld());
    // Two or three frames a second, which count for less than they take.
    pass(0.3);
    await run(0.1);
  }
  expect(seat.end).toBeNull();
});
