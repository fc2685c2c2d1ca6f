/*
 * Checks what becomes of a lesson nobody follows, on a bare scene with a button that is wanted and
 * one that leads out. The times lie on both sides of the 60 seconds after which TouchMask gives
 * way: at 50 the way out is still blocked, at 65 it is open. Giving way frees the touches but
 * doesn't end the lesson; that takes leaving the page.
 */
import { beforeAll, expect, test } from "vitest";
import {
  addNode,
  InputBlocker,
  type Node,
  repeatForever,
  runAction,
  scaleTo,
  sequence,
} from "@/engine";
import { button } from "@/kit";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { prepareClient } from "@/testing/client";
import { openGuide } from "@/testing/guide";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { GuideController } from "./GuideController";
import { click, clickFreely } from "./scripting";

const { MainScenePage } = LOCAL_MESSAGE;

beforeAll(prepareClient);

test.each([
  ["stands still", false],
  ["moves", true],
])(
  "a lesson that can't be followed frees the player after a minute: what it shows %s",
  async (_, moves) => {
    logIn();
    const scene = emptyScene();
    const pressed: string[] = [];
    const add = (name: string, y: number) =>
      button(scene, name, { name, x: 320, y, click: () => pressed.push(name) }).node;
    const wanted = add("wanted", 300);
    // The button's box changes all the time. Following it must not start the minute anew, or the
    // player would never be freed.
    if (moves) runAction(wanted, repeatForever(sequence(scaleTo(0.5, 1.1), scaleTo(0.5, 1))));
    add("wayOut", 600);
    openGuide().runTask({ name: "test", steps: [{ command: click("wanted") }] }, 1, () => {});
    await run(50, 0.1);
    expect(() => tap("wayOut")).toThrow("lies on top");
    await run(15, 0.1);
    tap("wayOut");
    // The tap that threw must not have pressed anything, so the way out appears once.
    expect(pressed).toEqual(["wayOut"]);
  },
);

test.each<[string, (page: Node) => void]>([
  ["closes the window", (page) => page.destroy()],
  [
    "turns to another tab",
    (page) => {
      // The button still exists but no longer shows, unlike in the case before.
      page.active = false;
    },
  ],
  ["turns the page", () => Net.pushLoaclMessage(MainScenePage, NodeLayerName.ShopLayer)],
])("who then %s isn't led any longer, and the lobby goes on", async (_, leave) => {
  logIn();
  const scene = emptyScene();
  const page = addNode(scene);
  button(page, "wanted", { name: "wanted", x: 320, y: 300 });
  button(scene, "wayOut", { name: "wayOut", x: 320, y: 600, click: () => leave(page) });
  openGuide().runTask({ name: "test", steps: [{ command: click("wanted") }] }, 1, () => {});
  await run(65, 0.1);
  // After a minute the mask lets everything through, yet the lesson still counts as running.
  expect(GuideController.isGuiding()).toBe(true);
  tap("wayOut");
  await run(0.1);
  expect(GuideController.isGuiding()).toBe(false);
});

// A free click needs no waiting, while a forced one has to outlast the 60 seconds first.
test.each([
  ["from the start", clickFreely("wanted"), 0.5],
  ["after a minute", click("wanted"), 65],
])(
  "a lesson that leaves the player free %s doesn't point through what they open",
  async (_, command, seconds) => {
    logIn();
    const scene = emptyScene();
    button(scene, "wanted", { name: "wanted", x: 320, y: 300 });
    const guide = openGuide();
    guide.runTask({ name: "test", steps: [{ command }] }, 1, () => {});
    const isPointing = () => [guide.finger.active, guide.hints.active];
    await run(seconds, 0.1);
    expect(isPointing()).toEqual([true, true]);
    // Anchored at its lower left corner, the window reaches from 0 to 640 and from 0 to 1136, and
    // so covers the button at 320, 300.
    const window = addNode(scene, { anchor: [0, 0], width: 640, height: 1136 });
    window.add(InputBlocker);
    await run();
    expect(isPointing()).toEqual([false, false]);
    window.destroy();
    await run();
    // The lesson was only hidden, not ended, so its finger returns with the button.
    expect(isPointing()).toEqual([true, true]);
  },
);
