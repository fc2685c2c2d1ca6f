import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node } from "@/engine";
import { roleInfo } from "@/Logic/Common/roleInfo";
import { prepareClient } from "@/testing/client";
import { addLobby } from "@/testing/lobby";
import { emptyScene, run } from "@/testing/stage";
import { flyEmotion, flyResources, flySoul, hideFlyResources } from ".";

beforeAll(prepareClient);

let scene: Node;
beforeEach(() => {
  scene = emptyScene();
  addLobby(scene);
});

const flights = (name: string) => scene.children.filter((child) => child.name === name);

test.each([
  ["gold", 1, "flyGold", { x: 250, y: 1080 }],
  ["diamonds", 2, "flyDemond", { x: 450, y: 1080 }],
  ["experience", 4, "flyexp", { x: 50, y: 1080 }],
])("%s waits a moment, flies to its icon and is gone", async (_, item, name, target) => {
  await flyResources(addNode(scene, { x: 300, y: 300 }), item);
  const [flight] = flights(name);
  await run(0.6);
  expect(flight?.position).toEqual({ x: 300, y: 300 });
  await run(0.45);
  expect(flight?.position).toEqual(target);
  await run(0.2);
  expect(flight?.valid).toBe(false);
});

test("the counter pulses when gold arrives", async () => {
  await flyResources(scene, 1);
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
  await run(1);
  expect(flights("flyGold")).toHaveLength(3);
  await run(2);
  expect(flights("flyGold")).toHaveLength(0);
});

test.each([1, 999])("emote %d flies to the decks, also when nobody knows it", async (emote) => {
  await flyEmotion({ x: 100, y: 600 }, emote);
  const [flight] = flights("flyEmotion");
  await run(1.45);
  expect(flight?.position).toEqual({ x: 200, y: 90 });
  await run(1);
  expect(flight?.valid).toBe(false);
});

test("hidden flights are off the screen; other things and places outside the lobby see none", async () => {
  await flyResources(scene, 1);
  await flyResources(scene, 4);
  await flyResources(scene, 7);
  hideFlyResources();
  expect([...flights("flyGold"), ...flights("flyexp")].map(({ active }) => active)).toEqual([
    false,
    true,
  ]);
  const other = emptyScene();
  await flyResources(other, 1);
  expect(other.children).toEqual([]);
});
