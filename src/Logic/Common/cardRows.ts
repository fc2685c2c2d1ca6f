import { type Component, type Node, type Prefab, spread } from "@/engine";
import { charactor_four } from "./charactor_four";

const IN_A_ROW = 5;

/** What an area shows, or will in a moment. */
const latest = new WeakMap<Node, readonly unknown[]>();

/**
 * Shows cards in rows of five below each other. Rows that are there already are used again; new
 * ones come a few a frame, since a whole collection at once would hold up the screen.
 */
export function fillCardRows<T>(
  owner: Component,
  area: Node,
  template: Prefab<charactor_four>,
  cards: readonly T[],
  show: (row: charactor_four, cards: T[]) => void,
): void {
  const rows: T[][] = [];
  for (let i = 0; i < cards.length; i += IN_A_ROW) rows.push(cards.slice(i, i + IN_A_ROW));
  const there = area.children.length;
  for (const [i, node] of area.children.entries()) {
    const [row, own] = [node.get(charactor_four), rows[i]];
    node.active = own !== undefined;
    if (row && own) show(row, own);
  }
  latest.set(area, rows);
  spread(owner, rows.slice(there), (own) => {
    if (latest.get(area) !== rows) return;
    const row = template.instantiate();
    area.addChild(row.node);
    show(row, own);
  });
}
