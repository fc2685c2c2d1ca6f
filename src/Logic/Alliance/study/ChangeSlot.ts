import { Component, type Label, type Node, type Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** A material that is given for another one, or the place for it. */
export class ChangeSlot extends Component {
  node_add!: Node;
  node_item!: Node;
  spr_ground!: Sprite;
  spr_icon!: Sprite;
  spr_frame!: Sprite;
  lb_count!: Label;

  /** 0 leaves the place empty. */
  show(id: number): void {
    const item = tab.Data.ItemTableByID.getValue(id);
    this.node_add.active = !item;
    this.node_item.active = item !== undefined;
    if (!item) return;
    this.lb_count.text = "x1";
    setTexture(this.spr_icon, item.Icon);
    const quality = tab.Data.QualityTableByQuality.getValue(item.Quality);
    setTexture(this.spr_frame, quality?.QualityFrame);
    setTexture(this.spr_ground, quality?.QualityBG);
  }
}
