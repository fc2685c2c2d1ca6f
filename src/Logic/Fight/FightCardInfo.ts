import { palette } from "@/art/style";
import type { Label } from "@/engine";
import { ManagerCardAttr } from "@/Logic/Common/CardAttrClass/ManagerCardAttr";
import { CardAttrType, CardDisplayType, CardNodeState } from "@/Logic/Common/CommonInterface";
import { tab } from "@/Table/table_gen";
import { CardPanel } from "./CardPanel";
import type { FightCardAttrItem } from "./FightCardAttrItem";

const { CARD_DISPLAY_TYPE_STAR_UPLV } = CardDisplayType;

/** Second shapes are told about as the cards that they come from. */
const firstShapes: Readonly<Record<number, number>> = { 14091: 14090, 14041: 14040 };

/** Of the panel: without attributes, and what each two of them add. */
export const CARD_HEIGHT = 166;
export const ROW_HEIGHT = 48;

/** What a tower does, at its level and strength. */
export class FightCardInfo extends CardPanel {
  lbl_card_type!: Label;
  lbl_attack_change!: Label;
  attrItems!: readonly FightCardAttrItem[];

  /** The card that shows already goes. */
  setData(cardId: number, cardLv: number, mergeLevel: number, strengthLv: number): void {
    if (cardId === this._card_id) {
      this.close();
      return;
    }
    const shown = firstShapes[cardId] ?? cardId;
    this.open(shown, cardLv);
    const card = tab.Data.CardTableByID.getValue(shown);
    this.lbl_card_type.text = card?.TypeDes ?? "";
    for (const { node } of this.attrItems) node.active = false;

    // At the first level, what the next merge would change counts, too.
    const probe = Math.max(2, mergeLevel);
    let row = 0;
    for (const type of card?.AttrList ?? []) {
      const calculator = ManagerCardAttr.getInstance().getCardAttrObj(type, shown);
      if (!calculator) continue;
      const changes = calculator.getAttrValue(
        cardLv,
        strengthLv,
        probe,
        CARD_DISPLAY_TYPE_STAR_UPLV,
      ).bChange;
      if (!changes && type !== CardAttrType.CARD_ATTR_TYPE_ATTACK_SPEED) continue;
      const item = this.attrItems[row];
      if (!item) break;
      item.setCardAttrData(
        type,
        calculator,
        CARD_DISPLAY_TYPE_STAR_UPLV,
        CardNodeState.CARD_NODE_STATE_OWN,
        shown,
        cardLv,
        strengthLv,
        mergeLevel,
        ++row,
      );
    }
    this.node.height = CARD_HEIGHT + ROW_HEIGHT * Math.ceil(row / 2);
  }

  /** What lies on the tower makes of its attack, in percent: the attributes are the card's own. */
  showAttackChange(percent: number): void {
    const change = Math.round(percent);
    const { node } = this.lbl_attack_change;
    node.active = change !== 0;
    node.color = change > 0 ? palette.good : palette.bad;
    this.lbl_attack_change.text = `攻击力 ${change > 0 ? "+" : ""}${change}%`;
  }
}
