/*
 * Maps each attribute type to a function that builds its calculator for a given card. The map is
 * filled once, in the constructor, so the tables must be loaded by then. Places without an
 * attribute come first, then the special calculators, then the general one for what is left.
 */
import { ofDevice } from "@/Logic/Common/account/account";
import { CardAttrType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import type { CardAttr } from "./CardAttr.rules";
import { type Calculator, calculators } from "./calculators.rules";
import { InvalidAttr } from "./InvalidAttr";
import { SkillLvUpAttr } from "./SkillLvUpAttr.rules";

const { CARD_ATTR_TYPE_ATTACK } = CardAttrType;

/** Knows which calculator works an attribute out. */
export class ManagerCardAttr {
  static readonly getInstance = ofDevice(() => new ManagerCardAttr());

  private readonly _card_attrs_map = new Map<number, (cardId: number) => CardAttr>();

  constructor() {
    this.initData();
  }

  /** A new one each time; none for an attribute that no card can have. */
  getCardAttrObj(attrType: number, cardId: number): CardAttr | undefined {
    return this._card_attrs_map.get(attrType)?.(cardId);
  }

  private initData(): void {
    // Places that stand for no attribute.
    this.add(-1, InvalidAttr, CARD_ATTR_TYPE_ATTACK);
    // The attack's row lends its texts; a calculator without a row would write nothing instead of
    // 0.
    this.add(0, InvalidAttr, CARD_ATTR_TYPE_ATTACK);
    for (const [type, Calculator] of Object.entries(calculators)) {
      this.add(Number(type), Calculator);
    }
    for (const { AttrType, BuffID, SkillLvUpID } of tab.Data.CardAttrTable) {
      const grows = BuffID !== -1 || SkillLvUpID !== -1;
      // Runs last so that a special calculator wins over the general one, even where the row names
      // a buff.
      if (grows && !this._card_attrs_map.has(AttrType)) this.add(AttrType, SkillLvUpAttr);
    }
  }

  private add(type: number, Calculator: Calculator, textType = type): void {
    this._card_attrs_map.set(type, (cardId) => new Calculator(cardId, textType));
  }
}
