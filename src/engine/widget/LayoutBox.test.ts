/*
 * Checks how a layout box measures its children, places them and passes changes of size on to the
 * boxes around it. The tests build small trees, then either call `layOut` and read the result at
 * once, or change children and let `run` play the frame in which the layout is made up for. The
 * second way matters because a change merely marks a box as outdated until just before drawing.
 */
import { expect, test } from "vitest";
import { emptyScene, run } from "@/testing/stage";
import { Component } from "../Component";
import { cloneNode } from "../clone";
import { addNode, type NodeOptions } from "../layout";
import { Node } from "../Node";
import { Picture } from "../resource/Picture";
import { LayoutBox, type LayoutStyle } from "./LayoutBox";
import { Sprite } from "./Sprite";

/**
 * With its anchor at the top left, the box has its corner at 0, 0 of its own space, so places
 * count to the right and, as negative numbers, down.
 */
function box(parent: Node, style: Partial<LayoutStyle>, options: NodeOptions = {}): LayoutBox {
  const it = addNode(parent, { anchor: [0, 1], ...options }).add(LayoutBox);
  it.setStyle(style);
  return it;
}

const sizeOf = ({ node }: LayoutBox) => [node.width, node.height];
const placesOf = ({ node }: LayoutBox) => node.children.map(({ x, y }) => [x, y]);

test.each<[string, Partial<LayoutStyle>, NodeOptions, number[], number[][]]>([
  [
    "a row",
    { kind: "row", spacing: 10 },
    {},
    [170, 60],
    [
      [25, -30],
      [85, -30],
      [145, -30],
    ],
  ],
  [
    "a column",
    { kind: "column", spacing: 10, padding: { top: 5, bottom: 20 } },
    { width: 200 },
    [200, 185],
    [
      [100, -25],
      [100, -85],
      [100, -145],
    ],
  ],
  [
    "a grid as wide as given",
    { kind: "grid", spacing: [10, 20], align: "left", valign: "top" },
    { width: 125 },
    [125, 120],
    [
      [25, -20],
      [85, -30],
      [25, -100],
    ],
  ],
  [
    "a grid of so many columns",
    { kind: "grid", columns: 2, padding: 5 },
    {},
    [110, 110],
    [
      [30, -35],
      [80, -35],
      [30, -85],
    ],
  ],
])("%s places its children and sizes itself to them", (_, style, options, size, places) => {
  const it = box(emptyScene(), style, options);
  for (const height of [40, 60, 40]) addNode(it.node, { width: 50, height });
  it.layOut();
  expect(sizeOf(it)).toEqual(size);
  expect(placesOf(it)).toEqual(places);
});

test("children that come, go, hide or grow are laid out once, by the end of the frame", async () => {
  const column = box(emptyScene(), { kind: "column" }, { width: 100 });
  const heights: number[] = [];
  column.node.on("resized", () => heights.push(column.node.height));
  const [first, second, third] = [10, 20, 40].map((height) => addNode(column.node, { height }));
  await run();
  // The third one's middle lies 10 + 20 + 40 / 2 below the top.
  expect([heights, third!.y]).toEqual([[70], -50]);
  second!.active = false;
  await run();
  first!.height = 15;
  await run();
  first!.destroy();
  await run();
  second!.active = true;
  await run();
  expect(heights).toEqual([70, 50, 55, 40, 60]);
});

test("rows within a column are up to date in the same call, and before the load hooks", () => {
  const scene = emptyScene();
  const column = box(scene, { kind: "column" });
  const row = box(column.node, { kind: "row" });
  addNode(row.node, { width: 30, height: 30 });
  // The row is outdated too. The column has it lay out first, or it would measure the row's old
  // size.
  column.layOut();
  expect(sizeOf(column)).toEqual([30, 30]);

  const copy = cloneNode(column.node);
  addNode(copy.children[0]!, { width: 30, height: 50 });
  let sizeAtLoad = 0;
  class Watcher extends Component {
    override onLoad(): void {
      sizeAtLoad = this.node.height;
    }
  }
  copy.add(Watcher);
  scene.addChild(copy);
  expect([sizeAtLoad, copy.width, column.node.height]).toEqual([50, 60, 30]);
});

test("what a load hook adds to a row further in shows in the same frame", async () => {
  const outer = new Node();
  const row = box(outer, { kind: "row" });
  class Filler extends Component {
    override onLoad(): void {
      addNode(row.node, { width: 70, height: 10 });
    }
  }
  outer.add(Filler);
  emptyScene().addChild(outer);
  // Adding the child marks the row as outdated again, so the pass before drawing picks it up.
  await run();
  expect(row.node.width).toBe(70);
  addNode(row.node, { width: 70, height: 10, scale: 0.5 });
  row.setStyle({ scaled: true });
  await run();
  // 70 + 70 * 0.5; without `scaled` it would be 140.
  expect(row.node.width).toBe(105);
});

test.each(["before", "after"])(
  "a ground whose picture comes %s is as high as its column",
  (when) => {
    const ground = addNode(emptyScene(), { width: 200 }).add(Sprite);
    const arrive = () => {
      ground.picture = new Picture({ width: 80, height: 80, source: "" });
    };
    if (when === "before") arrive();
    const rows = ground.node.add(LayoutBox);
    rows.setStyle({ kind: "column", spacing: 10 });
    for (const height of [40, 60]) addNode(ground.node, { height });
    rows.layOut();
    if (when === "after") arrive();
    // The box takes over from the sprite which sides were given: the width stays 200, and the
    // height becomes 40 + 10 + 60, not the picture's 80.
    expect([ground.node.width, ground.node.height]).toEqual([200, 110]);
  },
);
