/*
 * Tests the flights of won things across the lobby. Each test starts from a newly opened lobby,
 * launches a flight, moves the clock on with run and finds the flight by its name among the
 * scene's children. The moments checked lie just before or after the steps of a flight: it waits
 * 0.66 seconds, moves for 0.33 and is destroyed when its figure has played to the end.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node } from "@/engine";
import type { MainScene } from "@/Logic/Main/MainScene";
import { roleInfo } from "@/Logic/Main/roleInfo";
import { prepareClient } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { emptyScene, find, run } from "@/testing/stage";
import { flyEmotion, flyResources, flyScore, flySoul, hideFlyResources, openPopup } from ".";

beforeAll(prepareClient);

let lobby: MainScene;
let scene: Node;
beforeEach(async () => {
  lobby = await openLobby();
  scene = lobby.node;
  await run();
});

/**
 * Flights are direct children of the running scene, and several may share a name, as souls and
 * gold do.
 */
const flights = (name: string) => scene.children.filter((child) => child.name === name);

test.each([
  ["gold", 1, "flyGold", "gold_coin"],
  ["diamonds", 2, "flyDemond", "demond_coin"],
  ["experience", 4, "flyexp", "spr_role_exp"],
])("%s waits a moment, flies to its icon and is gone", async (_, item, name, icon) => {
  const target = find(icon).toWorld();
  await flyResources(addNode(scene, { x: 300, y: 300 }), item);
  const [flight] = flights(name);
  // Still within the wait of 0.66 seconds. The next step brings the clock to 1.05, past the
  // arrival at 0.99.
  await run(0.6);
  expect(flight?.position).toEqual({ x: 300, y: 300 });
  await run(0.45);
  expect(flight?.position).toEqual(target);
  await run(0.2);
  expect(flight?.valid).toBe(false);
});

test("the counter pulses when gold arrives", async () => {
  await flyResources(scene, 1);
  // The pulse is set for one second after the start, so at 0.9 the counter has its normal size, at
  // 1.3 it is near its largest and at 1.7 it is back.
  await run(0.9);
  const counter = scene.getBelow(roleInfo)!.gold_node;
  expect(counter.scaleX).toBe(1);
  await run(0.4);
  expect(counter.scaleX).toBeCloseTo(1.2, 1);
  await run(0.4);
  expect(counter.scaleX).toBe(1);
});

test("each soul sets out in its own time, to the season pass", async () => {
  await flySoul({ x: 100, y: 100 }, 3);
  // By now each soul's random delay is over and no figure has played to its end, so all three can
  // be counted at once.
  await run(1);
  expect(flights("flyGold")).toHaveLength(3);
  await run(2);
  expect(flights("flyGold")).toHaveLength(0);
});

// Emote 999 stands for one without a row in the table: no emote figure is made, but the marker
// still carries the flight and ends it.
test.each([1, 999])("emote %d flies to the decks, also when nobody knows it", async (emote) => {
  await flyEmotion({ x: 100, y: 600 }, emote);
  const [flight] = flights("flyEmotion");
  // An emote waits 0.66 seconds, drifts for 0.4 and flies for 0.33, so it arrives at 1.39, 30
  // above the tab's own position.
  await run(1.45);
  const { x, y } = find("toggleDeck").toWorld();
  expect(flight?.position).toEqual({ x, y: y + 30 });
  await run(1);
  expect(flight?.valid).toBe(false);
});

test("points fly to the goal box of the daily tasks, while it is on the screen", async () => {
  const start = { x: 300, y: 300 };
  await flyScore(start);
  // The goal box is asked of the open popup; without the popup there is no target and no flight is
  // made.
  expect(flights("flyScore")).toHaveLength(0);
  const tasks = (await openPopup("prefab/TaskDetailLayer", { showAction: false }))!;
  await flyScore(start);
  const [flight] = flights("flyScore");
  await run(1.05);
  expect(flight?.position).toEqual(tasks.getScoreFlyPos());
  tasks.hide();
});

test("hidden flights are off the screen; other things and places outside the lobby see none", async () => {
  await flyResources(scene, 1);
  await flyResources(scene, 4);
  // Item 7 has no place in the top bar, so it adds no flight to the two before it.
  await flyResources(scene, 7);
  hideFlyResources();
  // Gold is hidden, while experience isn't among the names that hideFlyResources goes through and
  // stays visible.
  expect([...flights("flyGold"), ...flights("flyexp")].map(({ active }) => active)).toEqual([
    false,
    true,
  ]);
  const other = emptyScene();
  await flyResources(other, 1);
  expect(other.child("flyGold")).toBeNull();
});
