/*
 * Fills a box's picture and count, and lets a touch open the tips for whichever box was filled in
 * last, since the handler reads the id only when touched.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { boxtips } from "./boxtips";

/** A box and how many cards it may hold; a touch shows which. */
export class BoxShowNode extends Component {
  spr_bg!: Sprite;
  spr_box_icon!: Sprite;
  lbl_count!: Label;

  private boxId = 0;

  override onLoad(): void {
    this.node.on("touch-start", () => boxtips.showTips(0, this.node, this.boxId), this);
  }

  initData(boxId: number): void {
    const box = tab.Data.BoxTableByBoxID.getValue(boxId);
    // An unknown id leaves the former box in place.
    if (!box) return;
    this.boxId = boxId;
    // Counts of 3, 1 and 0 give x4.
    this.lbl_count.text = `x${box.CardCount.reduce((sum, count) => sum + count, 0)}`;
    setTexture(this.spr_box_icon, box.ItemIcon);
    this.spr_box_icon.node.setScale(0.35);
  }
}
