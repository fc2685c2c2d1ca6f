/*
 * Fills a cell with one card and the sprites a copy costs, and opens the swap popup on a press.
 * setInfo derives exchange row and price from the card's quality and keeps them, so that onClick
 * hands on what the cell shows.
 */
import { Component, type Label } from "@/engine";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { ItemGroup } from "./ItemGroup";
import { showOwnCard } from "./swaps";

export class FarmSpriteHomeItemGroup extends ItemGroup<number> {}

/** One of the player's cards, with what a copy costs. */
export class FarmSpriteHomeItem extends Component {
  card!: PlayerCard;
  jinbi!: Label;

  private cardID = 0;
  private exchangeID = 0;
  private price = 0;

  setInfo(cardID: number): void {
    this.cardID = cardID;
    // Exchange rows are numbered quality plus one: a card of quality 2 uses row 3. An unknown card
    // counts as quality 0 and uses row 1.
    this.exchangeID = (tab.Data.ItemTableByID.getValue(cardID)?.Quality ?? 0) + 1;
    const row = tab.Data.FarmShopExchangeTableByID.getValue(this.exchangeID);
    this.price = row?.CostItemCount ?? 0;
    this.jinbi.text = this.price;
    showOwnCard(this.card, cardID);
  }

  async onClick(): Promise<void> {
    // Read before the await, since setInfo may give this cell another card while the popup opens.
    const { exchangeID, cardID, price } = this;
    const shop = await openPopup("prefab/FarmSpriteShopNode");
    shop?.setInfo(exchangeID, cardID, price);
  }
}
