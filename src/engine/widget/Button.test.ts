/*
 * Follows touches on a button through to its click, with sound and clicks written into one log so
 * that their order can be compared. The hook for the sound belongs to the module, not to a button,
 * so each test starts by setting it anew; one of them replaces it with a hook that throws.
 */
import { beforeEach, expect, test } from "vitest";
import { emptyScene, expectError, hold, tap } from "@/testing/stage";
import { addNode } from "../layout";
import type { Node } from "../Node";
import { Button, onButtonReleased } from "./Button";

let scene: Node;
let button: Button;
let log: string[] = [];

beforeEach(() => {
  scene = emptyScene();
  button = addNode(scene, { name: "ok", x: 200, y: 200, width: 100, height: 50 }).add(Button);
  button.data = "3";
  // Reads the variable when the click comes, so it writes to the array assigned below.
  button.onClick = (_, data) => log.push(`click ${data}`);
  log = [];
  onButtonReleased(() => log.push("sound"));
});

test("a click comes with the button's data, after the sound", () => {
  tap("ok");
  expect(log).toEqual(["sound", "click 3"]);
});

// The hook and the click are separate handlers of the same "touch-end", so an error in the first
// must not stop the second.
test("a broken sound doesn't keep a button from working", () => {
  onButtonReleased(() => {
    throw new Error("no sound");
  });
  expectError(/no sound/);
  tap("ok");
  expect(log).toEqual(["click 3"]);
});

test("a disabled button is grey with all on it, sounds, doesn't click and lets nothing through", () => {
  const below = addNode(scene, { x: 200, y: 200, width: 200, height: 200, z: -1 });
  below.on("touch-start", () => log.push("below"));
  button.interactable = false;
  const text = addNode(button.node);
  // The text came after the button had turned grey. Entering the scene again enables the button
  // anew, which greys whatever is on it by then.
  scene.addChild(button.node);
  tap("ok");
  expect([button.node.grey, text.grey, log]).toEqual([true, true, ["sound"]]);
  button.interactable = true;
  expect([button.node.grey, text.grey]).toEqual([false, false]);
});

test("two thumbs click twice; the button stays large until both have left", () => {
  const first = hold("ok");
  const second = hold("ok");
  expect(button.node.scaleX).toBeGreaterThan(1);
  first();
  expect(button.node.scaleX).toBeGreaterThan(1);
  second();
  // Exactly 1, since the stored scale is put back rather than divided by the swelling.
  expect(button.node.scaleX).toBe(1);
  expect(log.filter((line) => line === "click 3")).toHaveLength(2);
});

test.each([
  ["hidden", (it: Button) => (it.node.active = false), (it: Button) => (it.node.active = true)],
  ["disabled", (it: Button) => (it.interactable = false), (it: Button) => (it.interactable = true)],
])("a button that was %s under the finger doesn't click", (_, before, after) => {
  const lift = hold("ok");
  before(button);
  expect(button.node.scaleX).toBe(1);
  // Usable again before the finger leaves: only the forgotten touch can keep the click away now.
  after(button);
  lift();
  expect(log).not.toContain("click 3");
});

test("a button works again after it was taken off for good and put back", () => {
  button.node.removeFromParent();
  scene.addChild(button.node);
  tap("ok");
  // One of each: handlers left over from before would double the entries.
  expect(log).toEqual(["sound", "click 3"]);
});
