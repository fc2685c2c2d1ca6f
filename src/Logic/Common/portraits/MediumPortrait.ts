/*
 * Shows the icon of an item and passes on taps; `setData` throws if the item table has no such id,
 * and otherwise waits for the picture.
 */
import { Component, type Sprite } from "@/engine";
import { tab } from "@/Table/table_gen";

/** The bare picture of a card. */
export class MediumPortrait extends Component {
  spPortrait!: Sprite;

  async setData(itemId: number): Promise<void> {
    const item = tab.Data.ItemTableByID.getValue(itemId);
    if (!item) throw new Error(`cannot find ItemTable by id ${itemId}`);
    await this.spPortrait.setTexture(item.Icon);
  }

  setClickCallback(callback: () => void): void {
    this.node.on("touch-end", () => callback(), this);
  }
}
