/*
 * Fills one line of a tower's panel with the name, icon, value and unit of an attribute. The
 * calculator works out the value for the given levels and puts it into words, while the table
 * supplies name and icon.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import type { CardAttr } from "@/Logic/Common/CardAttrClass/CardAttr.rules";
import { turnWeakening } from "@/Logic/Common/CardAttrClass/weakening";
import type { CardDisplayType, CardNodeState } from "@/Logic/Common/CommonInterface";
import { setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** An attribute of a tower, with its value. */
export class FightCardAttrItem extends Component {
  node_basic_attr!: Node;
  spr_attr_icon!: Sprite;
  lbl_attr_name!: Label;
  lbl_cur_attr_val!: Label;
  lbl_suffix_mark!: Label;

  setCardAttrData(
    type: number,
    calculator: CardAttr,
    view: CardDisplayType,
    _state: CardNodeState,
    cardId: number,
    cardLevel: number,
    strengthLv: number,
    mergeLevel: number,
    _row: number,
  ): void {
    // A type of -1 hides only the content, not the node of the line itself.
    this.node_basic_attr.active = type !== -1;
    if (type === -1) return;
    this.node.active = true;
    const value = calculator.getAttrValue(cardLevel, strengthLv, mergeLevel, view);
    // Must come before the value is described and bChange is read, since both use what it leaves
    // in the value.
    turnWeakening(value, cardId, type);
    const unit = calculator.getSuffixMark();
    this.lbl_suffix_mark.text = unit;
    this.lbl_suffix_mark.node.active = unit !== "";
    const { bChange } = value;
    this.lbl_cur_attr_val.text = calculator.getAttrDescription(view, value, bChange, !bChange);
    const row = tab.Data.CardAttrTableByAttrType.getValue(type);
    // An unknown type still shows its value, but keeps the name and icon from before.
    if (!row) return;
    this.lbl_attr_name.text = row.AttrName;
    setTexture(this.spr_attr_icon, row.IconPath);
  }
}
