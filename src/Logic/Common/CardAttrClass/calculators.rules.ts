import { CardAttrType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { AtkSpeedDownAttr } from "./AtkSpeedDownAttr";
import { AttackAttr } from "./AttackAttr.rules";
import { AttackSpdAttr } from "./AttackSpdAttr.rules";
import { AttackTargetAttr } from "./AttackTargetAttr";
import { AwakeningAtkSpdAttr } from "./AwakeningAtkSpdAttr";
import type { CardAttr } from "./CardAttr";
import { CriticalRateAttr } from "./CriticalRateAttr";
import { DartlikeWeaponAttr } from "./DartlikeWeaponAttr";
import { DevilActiveCDAttr } from "./DevilActiveCDAttr";
import { PerSecondDamageAttr } from "./PerSecondDamageAttr";
import { PumpkinAttr } from "./PumpkinAttr";
import { RandomDamageAttr } from "./RandomDamageAttr";
import { ShieldAttr } from "./ShieldAttr";
import { SnipeAttr } from "./SnipeAttr";
import { TransformTimeAttr } from "./TransformTimeAttr";

const { CARD_ATTR_TYPE_ATTACK, CARD_ATTR_TYPE_ATTACK_SPEED, CARD_ATTR_TYPE_TARGET } = CardAttrType;
const { CardExtraAttrType } = tab;

export type Calculator = new (cardId: number, attrType: number, skinId?: number) => CardAttr;

/** By the attribute that it works out. Whatever is missing here grows by its row: `SkillLvUpAttr`. */
export const calculators: Readonly<Record<number, Calculator>> = {
  [CARD_ATTR_TYPE_ATTACK]: AttackAttr,
  [CARD_ATTR_TYPE_ATTACK_SPEED]: AttackSpdAttr,
  [CARD_ATTR_TYPE_TARGET]: AttackTargetAttr,
  [CardExtraAttrType.CardExtraAttrType_DartlikeWeaponDamage]: DartlikeWeaponAttr,
  [CardExtraAttrType.CardExtraAttrType_DamagePerSeconds]: PerSecondDamageAttr,
  [CardExtraAttrType.CardExtraAttrType_RandomDamage]: RandomDamageAttr,
  [CardExtraAttrType.CardExtraAttrType_TransformTime]: TransformTimeAttr,
  [CardExtraAttrType.CardExtraAttrType_CriticalRate]: CriticalRateAttr,
  [CardExtraAttrType.CardExtraAttrType_DevilSkillCoolDown]: DevilActiveCDAttr,
  [CardExtraAttrType.CardExtraAttrType_SnipeFailRate]: SnipeAttr,
  [CardExtraAttrType.CardExtraAttrType_AwakenAttackSpd]: AwakeningAtkSpdAttr,
  [CardExtraAttrType.CardExtraAttrType_ShieldNum]: ShieldAttr,
  [CardExtraAttrType.CardExtraAttrType_AtkSpeedDown]: AtkSpeedDownAttr,
  [CardExtraAttrType.CardExtraAttrType_PumpkinGrid]: PumpkinAttr,
};
