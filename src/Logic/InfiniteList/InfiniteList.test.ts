/*
 * Checks the scrolling list through what a player would see: texts, positions and the number of
 * views made. Each test opens a list in an empty scene, fills it through `Init` or `InitRows`,
 * then scrolls, reloads or changes `rows`. Time passes with `run`, so checks without it prove that
 * something happens at once.
 */
import { beforeEach, expect, test } from "vitest";
import { type Label, type Node, type Prefab, prefab } from "@/engine";
import { label, list } from "@/kit";
import { clock, drag, emptyScene, expectError, find, run, textOf } from "@/testing/stage";
import { InfiniteCell } from "./InfiniteCell";
import type { InfiniteList } from "./InfiniteList";

/**
 * Counts the views that the templates build, to show that views are used again; reset before each
 * test.
 */
let made = 0;

class TextCell extends InfiniteCell<string> {
  lblText!: Label;

  UpdateContent(text: string): void {
    if (text === "broken") throw new Error("This row is broken");
    this.lblText.text = text;
  }

  /**
   * Ten for each character, so a test can choose a row's length by its text.
   */
  override GetCellSize(): number {
    return this.lblText.text.length * 10;
  }
}

/** A row of 100 by 100. */
const template = (color: string): Prefab<TextCell> =>
  prefab(TextCell, { width: 100, height: 100, color }, (_, root) => {
    made++;
    return { lblText: label(root) };
  });
const white = template("#ffffff");
const red = template("#ff0000");

let scene: Node;
let rows: string[];

beforeEach(() => {
  scene = emptyScene();
  rows = Array.from({ length: 1000 }, (_, i) => `row ${i}`);
  made = 0;
});

/** In a window of 400 by 400, whose upper left corner is at 100, 700. */
function open(options: Partial<Parameters<typeof list>[1]> = {}): InfiniteList {
  const place = { name: "list", x: 300, y: 500, width: 400, height: 400 };
  return list(scene, { ...place, spacing: 0, ...options });
}

const shown = (): string[] => textOf("list").split("\n");
/**
 * The list names each row's node after its index, which is how it is found. The box begins at its
 * lower left corner.
 */
const box = (row: number): number[] => {
  const { x, y, width, height } = find(`list/content/${row}`).worldBox();
  return [x, y, width, height];
};

test("rows follow each other with their gaps, within the padding", () => {
  const view = open({
    spacing: 10,
    headPadding: 5,
    bottomPadding: 7,
    sidePadding: { x: 0, y: 40 },
  });
  const sizes = [100, 50, 80];
  view.Init({
    getCellNumber: () => 3,
    getCellSize: (i) => sizes[i]!,
    getCellIdentifer: () => "text",
    getCellView: () => white.instantiate(),
    getCellData: (i) => rows[i]!,
  });
  // Ends of the rows: 5 + 100 = 105, then 105 + 10 + 50 = 165 and 165 + 10 + 80 = 255. The bottom
  // padding makes the content 262 long, and row 2 starts at 255 - 80 = 175.
  expect(view._cellsOffset).toEqual([105, 165, 255]);
  expect([view.getContent()?.height, view.GetScrollPosOfCell(2)]).toEqual([262, { x: 0, y: 175 }]);
  // The side padding leaves 400 - 40 = 360 of the width, centered on 300. Row 0 begins 5 below the
  // upper edge at 700, so its lower edge is at 595.
  expect([0, 1, 2].map(box)).toEqual([
    [120, 595, 360, 100],
    [120, 535, 360, 50],
    [120, 445, 360, 80],
  ]);
});

test("a horizontal list goes on to the right", async () => {
  const view = open({ horizontal: true, spacing: 10 });
  view.InitRows(() => rows, white);
  expect([box(0), box(1)]).toEqual([
    [100, 300, 100, 400],
    [210, 300, 100, 400],
  ]);
  view.ScrollToCell(500, 0);
  // Each row takes 100 + 10, so row 500 starts at 55000. Horizontal offsets are negative.
  expect([view.getScrollOffset(), box(500)]).toEqual([{ x: -55000, y: 0 }, [100, 300, 100, 400]]);
});

test("a list can begin further down, and makes none of the rows above", () => {
  const view = open();
  view.InitRows(() => rows, white, 500);
  expect(box(500)).toEqual([100, 600, 400, 100]);
  // Five rows count as in sight: 500 to 503, and 499, which ends exactly at the upper edge.
  expect(made).toBeLessThan(7);
});

test("only rows in sight have views, and each kind uses its own again", async () => {
  const view = open();
  view.InitRows(
    () => rows,
    (_, i) => (i % 2 === 0 ? white : red),
  );
  for (let i = 0; i < 5; i++) await drag("list", 0, 300);
  await run(3);
  // Half a row past the start of row 500, so five rows show, 500 and 504 only in part.
  view.scrollToOffset({ y: 50050 }, 1);
  await run(1);
  expect(shown()).toEqual(["row 500", "row 501", "row 502", "row 503", "row 504"]);
  expect(find("list/content/501").color).toBe("#ff0000");
  expect(view.findCellOfIdx(503)?.dataIndex).toBe(503);
  expect([view.findCellOfIdx(499), view.IsCellVisible(499)]).toEqual([null, false]);
  // Three of each kind.
  expect(made).toBeLessThanOrEqual(6);
});

test("all rows in sight are there at once, however long they take to make", () => {
  const slow = prefab(TextCell, { width: 100, height: 100 }, (_, root) => {
    // Making four rows takes 0.08 seconds on the test clock, yet no frame passes before the check.
    clock.moveTo(clock.now() + 0.02);
    return { lblText: label(root) };
  });
  const view = open();
  view.InitRows(() => rows, slow);
  expect(shown()).toEqual(["row 0", "row 1", "row 2", "row 3"]);
  view.ScrollToCell(500, 0);
  expect(view.findCellOfIdx(503)?.dataIndex).toBe(503);
});

test("a view that can't show the rows doesn't compile", () => {
  const view = open();
  const numbers = () => [1, 2];
  // @ts-expect-error: it shows texts
  view.InitRows(numbers, white);
  // @ts-expect-error: so does one that is picked
  view.InitRows(numbers, () => white);
  // Types are gone at run time, so the numbers reach the labels; the second call replaced the
  // first.
  expect(shown()).toEqual(["1", "2"]);
});

test("a list loads when it is first shown, and anew for another delegate", async () => {
  const view = open({ bDelay: true });
  view.InitRows(() => rows, white);
  // The delegate is kept, but there is no content to load into until the next frame.
  expect(view.getContent()).toBe(null);
  await run();
  view.scrollToBottom();
  expect(shown().at(-1)).toBe("row 999");
  view.InitRows(() => ["other"], red);
  expect([shown(), find("list/content/0").color]).toEqual([["other"], "#ff0000"]);
});

test("a reload begins at the start or stays where it was, as far as there are rows", async () => {
  const view = open();
  view.InitRows(() => rows, white);
  // Row 989 ends exactly here and counts as the first, so row 990 is the second.
  view.scrollToOffset({ y: 99_000 }, 0);
  rows[990] = "new";
  view.Reload(true);
  expect(shown()[1]).toBe("new");
  // Ten rows are 1000 long and the window 400, so the offset is cut to 600, where row 5 ends.
  rows = rows.slice(0, 10);
  view.Reload(true);
  expect([shown()[0], view.getScrollOffset().y]).toEqual(["row 5", 600]);
  // This would scroll for a second; the reload must stop it, or the list would have moved on after
  // half of one.
  view.ScrollToCell(3);
  view.Reload();
  await run(0.5);
  expect([shown()[0], view.getScrollOffset().y]).toEqual(["row 0", 0]);
  rows = [];
  view.Reload();
  // Without rows the load ends before it sizes the content, which keeps the 1000 of the ten rows.
  expect([view.getContent()?.children, view.getContent()?.height]).toEqual([[], 1000]);
});

test("views are filled anew by Refresh and made anew after CleanCellPools", () => {
  const view = open();
  view.InitRows(() => rows, white);
  const first = view.findCellOfIdx(0);
  rows[0] = "new";
  view.Refresh();
  expect([shown()[0], view.findCellOfIdx(0)]).toEqual(["new", first]);
  view.Reload();
  // Views go into the pool last first, so row 0 takes its own out again.
  expect(view.findCellOfIdx(0)).toBe(first);
  view.CleanCellPools();
  view.Reload();
  expect([first?.valid, view.findCellOfIdx(0) === first]).toEqual([false, false]);
});

test("views that are out of use end with the list", async () => {
  const view = open();
  view.InitRows(() => rows, white);
  const spare = view.findCellOfIdx(3);
  rows = ["only"];
  view.Reload();
  // Row 0's view shows the only row; that of row 3 waits in the pool, outside the scene, so the
  // list itself has to destroy it.
  expect([shown(), spare?.dataIndex, spare?.valid]).toEqual([["only"], -1, true]);
  view.node.destroy();
  await run();
  expect(spare?.destroyed).toBe(true);
});

test("a row that fails leaves the others alone", () => {
  // Row 1 keeps its place, but its label gets no text, so it is missing from the texts shown.
  expectError(/row 1 of "list".*broken/);
  rows[1] = "broken";
  open().InitRows(() => rows, white);
  expect(shown()).toEqual(["row 0", "row 2", "row 3"]);
});

test("rows can be as long as their views turn out, whatever these showed before", () => {
  const view = open({ bDynamicSize: true });
  rows = ["1234567890", "12345", "12345678"];
  view.InitRows(() => rows, white);
  // One view per kind measures all rows in turn, so the 50 after the 100 shows that nothing is
  // left of the longer text.
  expect(view._cellsSize).toEqual([100, 50, 80]);
  rows.shift();
  view.Reload();
  expect(view._cellsSize).toEqual([50, 80]);
});

test("later rows make room for a new one, and close the gap of one that went", async () => {
  const view = open();
  view.InitRows(() => rows, white);
  // Looks by text, since a row's index changes when another comes or goes. Rows are anchored at
  // their top, so y is the upper edge.
  const topOf = (text: string): number => {
    const [label] = scene.getAllBelow(TextCell).filter((cell) => cell.lblText.text === text);
    return label!.node.toWorld().y;
  };
  rows.splice(1, 0, "new");
  view.playMove(1, 100, true);
  // Row 1 now belongs at 500 but starts from its old place at 600, where the new row already
  // stands; halfway it is at 550.
  expect([shown()[1], topOf("new"), topOf("row 1")]).toEqual(["new", 600, 600]);
  await run(0.05);
  expect(topOf("row 1")).toBeCloseTo(550);
  await run(0.1);
  expect(topOf("row 1")).toBe(500);

  // The data changes first, but the old views stay until the move is over: "new" still shows
  // halfway, and the reload at the end removes it.
  rows.splice(1, 1);
  view.playMove(1, 100);
  await run(0.05);
  expect([shown()[1], topOf("row 1")]).toEqual(["new", expect.closeTo(550)]);
  await run(0.1);
  expect([shown()[1], topOf("row 1"), topOf("row 2")]).toEqual(["row 1", 600, 500]);
});

test("a list that was scrolled while hidden shows the right rows", () => {
  const view = open();
  view.InitRows(() => rows, white);
  view.node.active = false;
  view.ScrollToCell(500, 0);
  view.node.active = true;
  // A hidden list doesn't follow its scrolling and catches up when enabled. Row 499 ends at the
  // upper edge and comes first, so row 500 is second.
  expect(shown()[1]).toBe("row 500");
});
