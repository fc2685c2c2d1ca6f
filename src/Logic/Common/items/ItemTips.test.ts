/*
 * Taps on plain nodes that call `ItemTips.show` and checks when the bubble appears, hides and
 * where it stands. The component is loaded once a scene and afterwards only switched on and off,
 * so the tests count components as well as read texts.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { addNode, type Node, runningScene } from "@/engine";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { emptyScene, run, tap } from "@/testing/stage";
import { ItemTips } from "./ItemTips";

beforeAll(prepareClient);

let scene: Node;
beforeEach(() => {
  scene = emptyScene();
});

/** A thing that explains itself when it is tapped. */
function thing(x: number, y: number, text = "很甜"): Node {
  const node = addNode(scene, { x, y, width: 100, height: 80 });
  node.on("touch-end", () => ItemTips.show(node, text));
  return node;
}

const tips = () => scene.getBelow(ItemTips);
/**
 * Empty for a bubble that is hidden as well as for one that isn't loaded yet.
 */
const text = () => (tips()?.node.active ? tips()?.lbl_item_desc.text : "");

async function tapOn(target: Node): Promise<string | undefined> {
  tap(target);
  await run();
  return text();
}

test("a tap shows the bubble, the next one on the same thing hides it", async () => {
  // The pear's text holds a backslash and an n, two characters, as `toggle` expects them; it makes
  // a line break of each pair.
  const [apple, pear] = [thing(200, 800), thing(400, 800, "很\\n软\\n的")];
  expect(await tapOn(apple)).toBe("很甜");
  expect(await tapOn(apple)).toBe("");
  expect(await tapOn(apple)).toBe("很甜");
  expect(await tapOn(pear)).toBe("很\n软\n的");
  expect(scene.getAllBelow(ItemTips)).toHaveLength(1);
});

test.each<[string, (shown: Node) => unknown]>([
  ["a touch somewhere else", () => tap(runningScene()!)],
  [
    "a screen that wants it closed",
    () => Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedItemTips),
  ],
  ["nothing to tell", (shown) => ItemTips.show(shown, "")],
  [
    "a list that takes the thing away",
    (shown) => {
      // More than the 20 that an anchor may drift, so the next `update` closes the bubble.
      shown.y += 50;
      return run();
    },
  ],
])("%s hides it, and it can come back", async (_, hide) => {
  const apple = thing(200, 800);
  await tapOn(apple);
  await hide(apple);
  expect(text()).toBe("");
  // Closing also forgets the anchor. Otherwise this tap would count as the second one on the apple
  // and hide the bubble.
  expect(await tapOn(apple)).toBe("很甜");
});

// The bubble is 340 wide and centred on the thing: 320 - 170 = 150. At x = 60 that would give
// -110, so it is moved in to 10. Its top touches the thing's lower side, 800 - 40 = 760. At y = 50
// there is no room below, and it stands on the upper side instead, 50 + 40 = 90.
test.each([
  ["in the middle", 320, 800, { x: 150, top: 760 }],
  ["at the left edge", 60, 800, { x: 10, top: 760 }],
  ["at the right edge", 570, 800, { x: 280, top: 760 }],
  ["at the lower edge", 320, 50, { x: 150, bottom: 90 }],
])("the bubble of a thing %s stays on the screen", async (_, x, y, expected) => {
  await tapOn(thing(x, y));
  const box = tips()!.uiNode.worldBox();
  expect({ x: box.x, top: box.y + box.height, bottom: box.y }).toMatchObject(expected);
});

test("two calls during the load make one bubble", async () => {
  const apple = thing(200, 800);
  // Neither call is awaited, so the second one starts before the bubble is there. The later text
  // wins.
  ItemTips.show(apple, "一");
  ItemTips.show(thing(400, 800), "二");
  await run();
  expect([scene.getAllBelow(ItemTips).length, text()]).toEqual([1, "二"]);
});
