import { tab } from "@/Table/table_gen";
import type { CardAttrResult } from "./CardAttr.rules";

/** It weakens the opponent's heroes, and its table says by how much. */
const WEAKENER = 14070;

/** What such a card takes away shows as a loss. */
export function turnWeakening(result: CardAttrResult, cardId: number, attribute: number): void {
  if (cardId !== WEAKENER) return;
  if (attribute !== tab.CardExtraAttrType.CardExtraAttrType_DamageDown) return;
  result.curAttrVal = -result.curAttrVal;
  result.nextAttrVal = -result.nextAttrVal;
}
