/*
 * Fills the picture, frame, name and count of a drawn card from the item and quality tables.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { SetItemNameColor } from "@/Logic/Common/CommonInterface";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** A card that was drawn, or gold in its place, with its count. */
export class Card extends Component {
  spr_portrait!: Sprite;
  lbl_count!: Label;
  spr_new!: Node;
  spr_bg!: Sprite;
  spr_card_bottom_rect!: Sprite;
  lbl_name!: Label;

  initWithInfo({ id, count, isNew }: { id: number; count: number; isNew: boolean }): void {
    const item = tab.Data.ItemTableByID.getValue(id);
    // An unknown id leaves the card exactly as it was, including what an earlier call put there.
    if (!item) return;
    const { JinbiItemId, PullCardGoldIcon } = tab.Data.GetKeyValue_ConfigTable();
    // Gold takes its picture from the configuration instead of from its own row in the item table.
    setTexture(this.spr_portrait, id === JinbiItemId ? PullCardGoldIcon : item.Icon);
    const quality = tab.Data.QualityTableByQuality.getValue(item.Quality);
    // An item whose quality has no row passes undefined here and in the next line.
    setTexture(this.spr_bg, quality?.QualityFrame);
    setTexture(this.spr_card_bottom_rect, quality?.LevelBG);
    SetItemNameColor(this.lbl_name, id);
    this.lbl_count.text = `x${count}`;
    this.spr_new.active = isNew;
    this.lbl_name.text = item.Name;
  }
}
