/*
 * Clones a small card and checks that values are carried over, while nodes held in fields, alone
 * or in an array, lead to their copies in the new tree.
 */
import { expect, test } from "vitest";
import { Component } from "./Component";
import { cloneNode } from "./clone";
import { addNode, prefab } from "./layout";
import type { Node } from "./Node";

class Card extends Component {
  icon!: Node;
  count = 1;
  readonly marks: Node[] = [];
}

test("a clone is a tree of its own: its parts are its own, too", () => {
  const card = prefab(Card, { x: 3, width: 40 }, (it, root) => {
    it.marks.push(addNode(root));
    return { icon: addNode(root, { y: 9, opacity: 100 }) };
  }).instantiate();
  // Differs from the initial 1, so the copy must take it from this instance.
  card.count = 7;
  const copy = cloneNode(card.node).get(Card)!;
  expect([copy.node.x, copy.node.width, copy.count, copy.icon.opacity]).toEqual([3, 40, 7, 100]);
  expect(copy.icon.parent).toBe(copy.node);
  expect(copy.marks[0]?.parent).toBe(copy.node);
  copy.icon.y = 1;
  expect(card.icon.y).toBe(9);
});
