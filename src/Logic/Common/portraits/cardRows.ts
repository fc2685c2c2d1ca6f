import type { Component, Node, Prefab } from "@/engine";
import { charactor_four } from "./charactor_four";
import { fillRows } from "./fillRows";

/** Shows cards in rows of five below each other. */
export function fillCardRows<T>(
  owner: Component,
  area: Node,
  template: Prefab<charactor_four>,
  cards: readonly T[],
  show: (row: charactor_four, cards: T[]) => void,
): void {
  fillRows(owner, area, { type: charactor_four, template, length: 5 }, cards, show);
}
