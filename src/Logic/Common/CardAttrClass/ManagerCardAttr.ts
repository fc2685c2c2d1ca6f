import { ofDevice } from "@/Logic/Common/account";
import { CardAttrType } from "@/Logic/Common/CommonInterface/constants";
import { tab } from "@/Table/table_gen";
import { AtkSpeedDownAttr } from "./AtkSpeedDownAttr";
import { AttackAttr } from "./AttackAttr";
import { AttackSpdAttr } from "./AttackSpdAttr";
import { AttackTargetAttr } from "./AttackTargetAttr";
import { AwakeningAtkSpdAttr } from "./AwakeningAtkSpdAttr";
import type { CardAttr } from "./CardAttr";
import { CriticalRateAttr } from "./CriticalRateAttr";
import { DartlikeWeaponAttr } from "./DartlikeWeaponAttr";
import { DevilActiveCDAttr } from "./DevilActiveCDAttr";
import { InvalidAttr } from "./InvalidAttr";
import { PerSecondDamageAttr } from "./PerSecondDamageAttr";
import { PumpkinAttr } from "./PumpkinAttr";
import { RandomDamageAttr } from "./RandomDamageAttr";
import { ShieldAttr } from "./ShieldAttr";
import { SkillLvUpAttr } from "./SkillLvUpAttr";
import { SnipeAttr } from "./SnipeAttr";
import { TransformTimeAttr } from "./TransformTimeAttr";

const { CARD_ATTR_TYPE_ATTACK, CARD_ATTR_TYPE_ATTACK_SPEED, CARD_ATTR_TYPE_TARGET } = CardAttrType;
const { CardExtraAttrType } = tab;

type Calculator = new (cardId: number, attrType: number) => CardAttr;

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
    this.add(0, InvalidAttr, CARD_ATTR_TYPE_ATTACK);
    this.add(CARD_ATTR_TYPE_ATTACK, AttackAttr);
    this.add(CARD_ATTR_TYPE_ATTACK_SPEED, AttackSpdAttr);
    this.add(CARD_ATTR_TYPE_TARGET, AttackTargetAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_DartlikeWeaponDamage, DartlikeWeaponAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_DamagePerSeconds, PerSecondDamageAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_RandomDamage, RandomDamageAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_TransformTime, TransformTimeAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_CriticalRate, CriticalRateAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_DevilSkillCoolDown, DevilActiveCDAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_SnipeFailRate, SnipeAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_AwakenAttackSpd, AwakeningAtkSpdAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_ShieldNum, ShieldAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_AtkSpeedDown, AtkSpeedDownAttr);
    this.add(CardExtraAttrType.CardExtraAttrType_PumpkinGrid, PumpkinAttr);
    for (const { AttrType, BuffID, SkillLvUpID } of tab.Data.CardAttrTable) {
      const grows = BuffID !== -1 || SkillLvUpID !== -1;
      if (grows && !this._card_attrs_map.has(AttrType)) this.add(AttrType, SkillLvUpAttr);
    }
  }

  private add(type: number, Calculator: Calculator, textType = type): void {
    this._card_attrs_map.set(type, (cardId) => new Calculator(cardId, textType));
  }
}
