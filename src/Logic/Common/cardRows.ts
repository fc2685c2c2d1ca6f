import type { Node, Prefab } from "@/engine";
import { charactor_four } from "./charactor_four";

const IN_A_ROW = 5;

/** Shows cards in rows of five below each other. Rows that are there already are used again. */
export function fillCardRows<T>(
  area: Node,
  template: Prefab<charactor_four>,
  cards: readonly T[],
  show: (row: charactor_four, cards: T[]) => void,
): void {
  const count = Math.ceil(cards.length / IN_A_ROW);
  while (area.children.length < count) area.addChild(template.instantiate().node);
  for (const [i, node] of area.children.entries()) {
    node.active = i < count;
    const row = node.get(charactor_four);
    if (row && node.active) show(row, cards.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW));
  }
}
