/*
 * Checks how a page view lays out its pages, turns them by finger or by code, and tells of
 * arrivals. A fresh view of four pages, opened at the second, is built before each test, and
 * `turned` collects the index from each `page-turned`. Since a turn takes 0.3 seconds, the tests
 * run time forward before they expect an arrival, except where a turn in 0 seconds arrives within
 * the call.
 */
import { beforeEach, expect, test } from "vitest";
import { drag, emptyScene, run, tap } from "@/testing/stage";
import { addNode, addPart } from "../layout";
import { Button } from "./Button";
import { PageView } from "./PageView";
import { ScrollView } from "./ScrollView";

let view: PageView;
let turned: number[] = [];

beforeEach(() => {
  const place = { name: "pages", edges: { left: 0, right: 0, top: 0, bottom: 100 } };
  view = addPart(emptyScene(), PageView, place, (it, root) => {
    const content = addNode(root);
    for (const name of ["shop", "deck", "battle", "social"]) addNode(content, { name });
    it.content = content;
    it.turnTo("deck", 0);
    return { content };
  });
  // Opening at "deck" already counts as an arrival, but the listener is added afterwards, so the
  // list begins empty.
  turned = [];
  view.node.on("page-turned", ({ page }) => turned.push(page));
});

const leftOf = (name: string) => view.content!.child(name)!.worldBox().x;

test("pages fill the view, side by side, and begin where the layout says", async () => {
  expect(view.content!.child("deck")!.worldBox()).toEqual({
    x: 0,
    y: 100,
    width: 640,
    height: 1036,
  });
  expect([leftOf("shop"), leftOf("battle"), view.currentPage?.name]).toEqual([-640, 640, "deck"]);
  // The view compares the number of pages on its next update and lays them out anew; "late" has
  // index 4, three pages to the right of "deck".
  addNode(view.content!, { name: "late" });
  await run();
  expect([leftOf("deck"), leftOf("late")]).toEqual([0, 3 * 640]);
});

test("a swipe turns to the next page, a short one goes back", async () => {
  await drag("pages", -200, 0);
  // Letting go merely starts the turn; the event waits for the arrival.
  expect(turned).toEqual([]);
  await run(0.5);
  expect([leftOf("battle"), turned]).toEqual([0, [2]]);
  view.draggable = false;
  await drag("pages", -200, 0);
  view.draggable = true;
  await run(0.5);
  expect([leftOf("battle"), turned]).toEqual([0, [2]]);
});

test("code turns past pages without telling of them, and tells of an arrival once", async () => {
  // Turning to the page already headed for returns early, which keeps this listener from calling
  // itself without end.
  view.node.on("page-turned", () => view.turnTo(view.page));
  view.turnTo("shop", 0);
  expect([leftOf("shop"), turned]).toEqual([0, [0]]);
  view.turnTo("social");
  await run(0.2);
  expect(turned).toEqual([0]);
  await run(0.2);
  expect([leftOf("social"), turned]).toEqual([0, [0, 3]]);
  // A turn in 0 seconds passes that early return, yet arriving at the current page raises nothing.
  view.turnTo("social", 0);
  await run(0.5);
  expect(turned).toEqual([0, 3]);
  expect(() => view.turnTo("nowhere")).toThrow("nowhere");
});

test("vertical drags scroll the list on a page, horizontal ones turn the page", async () => {
  const list = addPart(
    view.content!.child("deck")!,
    ScrollView,
    { width: 600, height: 600 },
    (_, root) => ({
      content: addNode(root, { width: 600, height: 2000 }),
    }),
  );
  let clicks = 0;
  const card = addNode(list.content!, { name: "card", width: 600, height: 2000 }).add(Button);
  card.onClick = () => clicks++;
  await drag("pages", 30, 200);
  await run(2);
  expect([leftOf("deck"), clicks]).toEqual([0, 0]);
  const { y } = list.offset;
  expect(y).toBeGreaterThan(100);
  await drag("pages", -200, 30);
  await run(1);
  expect([list.offset.y, turned, clicks]).toEqual([y, [2], 0]);
  view.turnTo("deck", 0);
  tap("pages");
  expect(clicks).toBe(1);
});

test("hidden on its way, it arrives", async () => {
  view.turnTo("social");
  await run(0.1);
  view.node.active = false;
  // No frame runs after the node is hidden, so the turn has to be finished within that very
  // assignment.
  expect([turned, leftOf("social")]).toEqual([[3], 0]);
});
