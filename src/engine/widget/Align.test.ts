/*
 * Checks that a node given edges stays in place when the screen, its parent or the node itself
 * changes size, and when it moves to another parent. Boxes are compared in world space, y counting
 * upwards from the bottom of the stage.
 */
import { afterEach, expect, test } from "vitest";
import { emptyScene } from "@/testing/stage";
import { Component } from "../Component";
import { addNode } from "../layout";
import { Node } from "../Node";
import { fitScreen } from "../screen";
import type { Edges } from "./Align";
import { Label } from "./Label";

// The next test's first box counts on a height of 1136 again.
afterEach(() => fitScreen(640, 1136));

const boxOf = (node: Node) => {
  const { x, y, width, height } = node.worldBox();
  return [x, y, width, height];
};

// First box at a height of 1136, second at 1400: "top" begins at 1136 - 10 - 50 = 1076, then at
// 1340. "middle" names no horizontal edge, so x stays 0 and the box reaches from -50 to 50.
test.each<[string, Edges, number[], number[]]>([
  ["top", { top: 10, centerX: 0 }, [270, 1076, 100, 50], [270, 1340, 100, 50]],
  ["bottom right", { bottom: 5, right: 20 }, [520, 5, 100, 50], [520, 5, 100, 50]],
  [
    "stretched",
    { left: 0, right: 0, top: 100, bottom: 36 },
    [0, 36, 640, 1000],
    [0, 36, 640, 1264],
  ],
  ["shares", { left: "10%", bottom: "25%" }, [64, 284, 100, 50], [64, 350, 100, 50]],
  ["middle", { centerY: 100 }, [-50, 643, 100, 50], [-50, 775, 100, 50]],
])("%s: keeps to the edges on a tall screen, too", (_, edges, before, after) => {
  const node = addNode(emptyScene(), { width: 100, height: 50, edges });
  expect(boxOf(node)).toEqual(before);
  fitScreen(640, 1400);
  expect(boxOf(node)).toEqual(after);
});

test("all of a new tree is in place before its load hooks", () => {
  const seen: number[][] = [];
  class Watcher extends Component {
    override onLoad(): void {
      seen.push(boxOf(this.node));
    }
  }
  const outer = new Node();
  const inner = addNode(outer, { height: 40, edges: { left: 10, right: 10, top: 0 } });
  inner.add(Watcher);
  addNode(outer, { edges: { left: 0, right: 0, top: 0, bottom: 0 } });
  outer.setAnchor(0, 0);
  outer.setSize(300, 200);
  emptyScene().addChild(outer);
  // The size came after the children, yet the hook sees the final box: 300 - 10 - 10 = 280 wide,
  // and 200 - 40 = 160 up.
  expect(seen).toEqual([[10, 160, 280, 40]]);
});

test("a text that grows stays at its edge; moved to another parent, it keeps to that one", () => {
  const scene = emptyScene();
  const label = addNode(scene, { edges: { right: 10, top: 10 } }).add(Label);
  for (const text of ["1", "1000000"]) {
    label.text = text;
    const { x, width } = label.node.worldBox();
    expect(x + width).toBeCloseTo(630);
  }
  const panel = addNode(scene, { x: 320, y: 500, width: 200, height: 100 });
  panel.addChild(label.node);
  panel.setSize(400, 100);
  // In the panel's own space, whose middle is 0: the right edge is at 400 / 2 - 10 = 190. With the
  // panel's old width it would be 90.
  expect(label.node.x + label.node.width / 2).toBeCloseTo(190);
});
