/*
 * Lists the cards that a rebate may bring and those that it can't. The first list comes from the
 * caller and the second from a table. Neither is checked against the other, so the caller must
 * pass ids without the excluded ones.
 */
import { type Node, type Prefab, spread } from "@/engine";
import { rowsOf } from "@/Logic/SummonCard/cardRows";
import type { UnpackRebateCardGroup } from "@/Logic/SummonCard/UnpackRebateCardGroup";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** The cards from which a rebate may be chosen, and those that are left out. */
export class UnpackRebateCardTipLayer extends PopLayer {
  layout_include_content!: Node;
  node_exclusive_content!: Node;
  layout_exclusive_content!: Node;
  pfb_card_group!: Prefab<UnpackRebateCardGroup>;

  initData(cardIds: readonly number[]): void {
    const excluded = tab.Data.UnpackRebateExclusiveCardTable.map(({ CardID }) => CardID);
    // With an empty table the whole section goes, since its heading would stand above nothing.
    this.node_exclusive_content.active = excluded.length > 0;
    this.fill(this.layout_include_content, cardIds);
    this.fill(this.layout_exclusive_content, excluded);
  }

  private fill(column: Node, cardIds: readonly number[]): void {
    // Rows of an earlier call go first, or the cards would be listed twice. The loop runs over a
    // copy because destroying a row can change `children`.
    for (const row of [...column.children]) row.destroy();
    spread(this, rowsOf(cardIds), (hand) => {
      const row = this.pfb_card_group.instantiate();
      column.addChild(row.node);
      row.initData(hand, true);
    });
  }
}
