/*
 * Checks how a scroll view moves its content by code, finger, momentum and wheel, keeps it within
 * its ends and tells of it through events. Most tests put a window of 300 by 400 around a larger
 * content and compare `offset` with the distance that is left over, such as 1000 - 400 = 600.
 * Jumps show at once, while timed scrolls, flicks and springing back need `run` to play the
 * frames. The list `told` is shared by the tests and emptied before each.
 */
import { beforeEach, expect, test } from "vitest";
import { clock, drag, emptyScene, hold, run, tap } from "@/testing/stage";
import { cloneNode } from "../clone";
import { addNode, addPart } from "../layout";
import type { Node } from "../Node";
import { touchEnd, touchMove, touchStart } from "../touch/dispatch";
import { turnWheel } from "../touch/wheel";
import { Button } from "./Button";
import { LayoutBox } from "./LayoutBox";
import { ScrollView } from "./ScrollView";

let told: string[] = [];

let scene: Node;

beforeEach(() => {
  scene = emptyScene();
  told = [];
});

/** A window of 300 by 400 around a content; it notes its events. */
function scrollView(
  parent: Node,
  direction: ScrollView["direction"],
  content: { width: number; height: number; anchor?: [number, number] },
): ScrollView {
  const place = { name: "list", x: 320, y: 568, width: 300, height: 400 };
  const view = addPart(parent, ScrollView, place, (it, root) => {
    it.direction = direction;
    return { content: addNode(root, content) };
  });
  for (const event of ["scroll-began", "scrolling", "scroll-ended"] as const) {
    // Repeats in a row are dropped, so a move over many frames notes a single "scrolling" and the
    // tests can compare whole lists.
    view.node.on(event, () => told.at(-1) !== event && told.push(event));
  }
  return view;
}

test.each<[number, number]>([
  [0.5, 1],
  [0.5, 0.5],
  [0, 0],
])("a content with its anchor at %f, %f begins at the start and scrolls to its end", (x, y) => {
  const size = { width: 500, height: 1000, anchor: [x, y] as [number, number] };
  const view = scrollView(scene, "both", size);
  // How far the content's top left corner lies to the right of the window's and above it.
  const seen = () => {
    const { content, node } = view;
    const [inner, outer] = [content!.worldBox(), node.worldBox()];
    return [inner.x - outer.x, inner.y + inner.height - outer.y - outer.height];
  };
  expect([seen(), view.offset, view.maxOffset]).toEqual([
    [0, 0],
    { x: 0, y: 0 },
    { x: 200, y: 600 },
  ]);
  view.scrollTo({ x: 50, y: 250 });
  expect([seen(), view.offset]).toEqual([[-50, 250], { x: -50, y: 250 }]);
  // The content moves left as x is scrolled, so 50 gave an offset of -50; a negative x is taken as
  // the same kind of distance. The axis that isn't named keeps its place.
  view.scrollTo({ x: -70 });
  expect(view.offset).toEqual({ x: -70, y: 250 });
  view.scrollTo("bottom");
  view.scrollTo("right");
  expect(view.offset).toEqual({ x: -200, y: 600 });
});

test("a scroll by code takes its time, follows an end that moves, and tells", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 1000 });
  // With the last argument false, the pace is even: half the time covers half of the 600.
  view.scrollTo("bottom", 1, false);
  await run(0.5);
  expect(view.offset.y).toBeCloseTo(300);
  view.content!.height = 1400;
  await run(0.5);
  // The end is now at 1400 - 400. A scroll by code raises no "scroll-began".
  expect([view.offset.y, told]).toEqual([1000, ["scrolling", "scroll-ended"]]);
  view.scrollTo("top", 1);
  await run(0.5);
  // By default the scroll starts fast and slows down: more than 700 of the 1000 are done at half
  // time.
  expect(view.offset.y).toBeLessThan(300);
  view.stop();
  const { y } = view.offset;
  await run(0.5);
  expect(view.offset.y).toBe(y);
});

test("a jump tells of its move at once; a scroll over no distance still ends", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 1000 });
  view.scrollTo({ y: 100 });
  expect(told).toEqual(["scrolling"]);
  await run();
  view.scrollTo({ y: 100 }, 0.1);
  // The end of the jump was told during the frame before; the new scroll hasn't told anything yet.
  expect(told).toEqual(["scrolling", "scroll-ended"]);
  told = [];
  await run(0.2);
  expect(told).toEqual(["scroll-ended"]);
  // Moving the content from outside changes the offset but raises no event.
  view.content!.y += 50;
  await run();
  expect([view.offset.y, told]).toEqual([150, ["scroll-ended"]]);
});

test("a drag carries the content along, a flick further, and it springs back at its end", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 1000 });
  await drag("list", 0, -100);
  // The finger pulls the content beyond its start, where the offset is negative.
  expect(view.offset.y).toBeLessThan(-20);
  expect(told).toEqual(["scroll-began", "scrolling"]);
  await run(1);
  expect([view.offset.y, told]).toEqual([0, ["scroll-began", "scrolling", "scroll-ended"]]);
  await drag("list", 0, 100);
  const { y } = view.offset;
  // The first 20 of the finger's 100 don't carry the content along.
  expect(y).toBe(80);
  await run(2);
  expect(view.offset.y).toBeGreaterThan(y + 100);
  // Together these go beyond the end at 600, from where the content has to spring back.
  for (let i = 0; i < 4; i++) await drag("list", 0, 150);
  expect(view.offset.y).toBeGreaterThan(600);
  await run(1);
  expect(view.offset).toEqual({ x: 0, y: 600 });
});

test("a flick counts that is over before the next frame; a finger that rested first lets go", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 3000 });
  touchStart(1, 320, 500);
  // The clock moves on without a frame, so the speed has to come from the times of the touches: 60
  // in 0.02 seconds. The content's 2600 of way leave room for the flick to run out before the end.
  clock.moveTo(clock.now() + 0.02);
  touchMove(1, 320, 560);
  touchEnd(1, 320, 560);
  await run(2);
  const { y } = view.offset;
  expect(y).toBeGreaterThan(500);
  touchStart(1, 320, 500);
  for (let step = 1; step <= 5; step++) {
    touchMove(1, 320, 500 + step * 20);
    await run();
  }
  // The rest lets the speed of the drag lapse, so letting go adds nothing to the 80 that the
  // content was carried.
  await run(0.15);
  touchEnd(1, 320, 600);
  await run(1);
  expect(view.offset.y).toBe(y + 80);
});

test("what fits doesn't scroll; neither does what is switched off, even during a touch", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 400 });
  await drag("list", 0, 100);
  expect([view.maxOffset.y, told]).toEqual([0, []]);
  view.content!.height = 1000;
  // Switches dragging off at the first move, in the middle of the touch; the full drag would have
  // come to 80.
  view.node.once("scrolling", () => {
    view.draggable = false;
  });
  await drag("list", 0, 100);
  expect(view.offset.y).toBeLessThan(30);
  await run();
  expect(told).toEqual(["scroll-began", "scrolling", "scroll-ended"]);
});

test("scrolling over goods never buys, unless the list leaves the touches alone", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 3000 });
  let bought = 0;
  const goods = addNode(view.content!, { name: "goods", width: 300, height: 3000 }).add(Button);
  goods.onClick = () => bought++;
  await drag("list", 0, 100);
  expect(bought).toBe(0);
  // The list is still rolling from the drag. The tap stops it and must not reach the button; the
  // next one, on a resting list, does.
  await run(0.1);
  tap("list");
  expect(bought).toBe(0);
  await run();
  expect(told.at(-1)).toBe("scroll-ended");
  tap("list");
  expect(bought).toBe(1);
  // The button now keeps its touch while the list moves, so the same drag ends in a click.
  view.cancelsTouches = false;
  await drag("list", 0, 100);
  expect(bought).toBe(2);
});

test("the innermost view that can go the finger's way moves", async () => {
  const outer = scrollView(scene, "both", { width: 600, height: 800 });
  const inner = addPart(outer.content!, ScrollView, { width: 600, height: 800 }, (_, root) => ({
    content: addNode(root, { width: 600, height: 900 }),
  }));
  // The way is mostly vertical and the inner view has 900 - 800 = 100 to go, so it takes the drag
  // and the outer one stays, though it could move too.
  await drag("list", 10, 100);
  await run(1);
  expect([outer.offset, inner.offset.y]).toEqual([{ x: 0, y: 0 }, 100]);
  // The inner content is as wide as its window, so a sideways drag falls to the outer view.
  await drag("list", -100, -10);
  expect(outer.offset.x).toBeLessThan(-50);
  expect(inner.offset.y).toBe(100);
});

test("without a content nothing fails; one that comes later, or shrinks, is put right", async () => {
  const node = addNode(scene, { name: "list", x: 320, y: 568, width: 300, height: 400 });
  const view = node.add(ScrollView);
  view.scrollTo("bottom", 0.1);
  await drag("list", 0, 100);
  expect([view.offset, view.maxOffset]).toEqual([
    { x: 0, y: 0 },
    { x: 0, y: 0 },
  ]);
  view.content = addNode(node, { anchor: [0.5, 1], width: 300 });
  view.content.add(LayoutBox).setStyle({ kind: "column" });
  for (let i = 0; i < 10; i++) addNode(view.content, { height: 100 });
  view.scrollTo("bottom");
  // No frame has run since the rows were added, so the view has to bring the content's layout up
  // to date before it looks for the bottom: 10 * 100 - 400.
  expect(view.offset.y).toBe(600);
  await run();
  view.content.children[0]!.destroy();
  // The column shrinks to 900 first, and the view then moves back from 600 to the new end at 500.
  await run(2 / 60);
  expect(view.offset.y).toBe(500);
});

test("a content that grows about its middle stays where it was seen, in a copy as well", async () => {
  const original = scrollView(scene, "vertical", { width: 300, height: 1000 });
  await run();
  const copy = cloneNode(original.node);
  scene.addChild(copy);
  // The copy has to watch its own content, not the original's, for this to hold.
  for (const view of [original, copy.get(ScrollView)!]) {
    view.scrollTo({ y: 100 });
    const content = view.content!;
    const top = () => content.worldBox().y + content.height;
    const before = top();
    content.height = 2000;
    // Growing by 1000 about the middle would lift the top by 500. The view makes up for that
    // within the assignment, before a frame runs.
    expect([top(), view.offset.y]).toEqual([before, 100]);
  }
});

test("hidden during a drag, it ends the scroll and can be dragged again", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 1000 });
  view.node.once("scrolling", () => {
    view.node.active = false;
  });
  // A touch that comes and goes without moving leaves no event behind.
  const lift = hold("list");
  lift();
  await drag("list", 0, 100);
  expect(told).toEqual(["scroll-began", "scrolling", "scroll-ended"]);
  view.node.active = true;
  // This works only if the view let go of the earlier touch when it was hidden.
  await drag("list", 0, 100);
  expect(view.offset.y).toBeGreaterThan(50);
});

test("the mouse's wheel moves the list under it, as fast as it turns, to either end", async () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 1000 });
  // The button covers the whole content, so the wheel has to get past it to the list.
  addPart(view.content!, Button, { width: 300, height: 1000 }, () => ({}));
  // This point lies outside the window, so the list stays where it is.
  turnWheel({ x: 10, y: 10 }, 100);
  await run(1);
  expect(view.offset.y).toBe(0);
  // Turns within one frame add up.
  for (const way of [100, 100]) turnWheel({ x: 320, y: 568 }, way);
  await run(1);
  expect(view.offset.y).toBeCloseTo(200);
  // Each turn is held within the ends before the next counts: 200 + 900 stops at 600, and 100 back
  // gives 500. Held in at the very end, it would be 600.
  for (const way of [900, -100]) turnWheel({ x: 320, y: 568 }, way);
  await run(1);
  expect(view.offset.y).toBeCloseTo(500);
});

test("what a touch closes hears of the wheel, and what lies in the list doesn't", () => {
  const view = scrollView(scene, "vertical", { width: 300, height: 1000 });
  const row = addNode(view.content!, { width: 300, height: 1000 });
  const heard: string[] = [];
  for (const [name, node] of Object.entries({ scene, row }))
    for (const event of ["capture:touch-start", "touch-start", "touch-end"] as const)
      node.on(event, () => heard.push(`${name} ${event}`));
  turnWheel({ x: 320, y: 568 }, 100);
  // The wheel passes for the start of a touch on what lies around the list, and no "touch-end"
  // follows. The row inside hears nothing, so turning the wheel can't press it.
  expect(heard).toEqual(["scene capture:touch-start", "scene touch-start"]);
});
