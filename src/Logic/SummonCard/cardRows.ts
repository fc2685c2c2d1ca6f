import type { Node, Prefab } from "@/engine";
import { inRows } from "@/Logic/InfiniteList/inRows";
import { UnpackRebateCardGroup } from "./UnpackRebateCardGroup";

const IN_A_ROW = 4;

export const rowsOf = <T>(cards: readonly T[]): T[][] => inRows(cards, IN_A_ROW);

/** Deals cards into the rows of a column, as many as it takes; rows that are left over hide. */
export function dealIntoRows<T>(
  column: Node,
  template: Prefab<UnpackRebateCardGroup>,
  cards: readonly T[],
  show: (row: UnpackRebateCardGroup, cards: readonly T[]) => void,
): void {
  const rows = column.children.flatMap((child) => child.get(UnpackRebateCardGroup) ?? []);
  const dealt = rowsOf(cards);
  for (const [i, hand] of dealt.entries()) {
    let row = rows[i];
    if (!row) {
      row = template.instantiate();
      column.addChild(row.node);
    }
    row.node.active = true;
    show(row, hand);
  }
  for (const row of rows.slice(dealt.length)) row.node.active = false;
}
