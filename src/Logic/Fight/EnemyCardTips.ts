/*
 * Fills a panel with the name and description of a card, looked up by its id in the item and card
 * tables.
 */
import { Component, type Label, type Node, type RichText } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { tab } from "@/Table/table_gen";

/** What a card of the opponent's deck does. */
export class EnemyCardTips extends Component {
  node_card_info!: Node;
  lbl_card_name!: Label;
  lbl_card_desc!: RichText;

  initData(cardId: number): void {
    const item = tab.Data.ItemTableByID.getValue(cardId);
    const card = tab.Data.CardTableByID.getValue(cardId);
    // An id missing from either table leaves the old texts standing.
    if (!item || !card) return;
    this.lbl_card_desc.text = card.Describe;
    this.lbl_card_name.text = item.Name;
    SetItemNameColor(this.lbl_card_name, cardId);
  }
}
