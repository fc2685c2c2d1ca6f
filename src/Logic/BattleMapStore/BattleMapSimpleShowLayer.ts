/*
 * Fills the popup with a map's name, picture and effect from the table, once setMap is called
 * after opening.
 */
import type { Label, Sprite } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** Shows a battle map and what it brings its owner. */
export class BattleMapSimpleShowLayer extends PopLayer {
  icon!: Sprite;
  title!: Label;
  lbl_attrDesc!: Label;
  lbl_attrValue!: Label;

  setMap(mapId: number): void {
    const map = tab.Data.BattleMapTableByID.getValue(mapId);
    // An id without a row leaves the labels and the picture untouched.
    if (!map) return;
    this.title.text = map.Name;
    this.icon.setTexture(map.BigIcon);
    this.lbl_attrDesc.text = map.AttrDescrip;
    this.lbl_attrValue.text = `+${map.OtherEnemyHpUpPercent}%`;
  }
}
