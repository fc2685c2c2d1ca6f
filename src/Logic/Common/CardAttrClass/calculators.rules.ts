/*
 * Maps the number of an attribute to the class that works it out. The keys come from two enums,
 * CardAttrType and the table's CardExtraAttrType, but share one record. Their numbers must
 * therefore differ: of two equal keys the later entry would win. A key that isn't listed answers
 * undefined, so whoever looks one up needs a fallback.
 */
import { CardAttrType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";
import { AtkSpeedDownAttr } from "./AtkSpeedDownAttr.rules";
import { AttackAttr } from "./AttackAttr.rules";
import { AttackSpdAttr } from "./AttackSpdAttr.rules";
import { AttackTargetAttr } from "./AttackTargetAttr.rules";
import { AwakeningAtkSpdAttr } from "./AwakeningAtkSpdAttr.rules";
import type { CardAttr } from "./CardAttr.rules";
import { CriticalRateAttr } from "./CriticalRateAttr.rules";
import { DartlikeWeaponAttr } from "./DartlikeWeaponAttr.rules";
import { DevilActiveCDAttr } from "./DevilActiveCDAttr.rules";
import { PerSecondDamageAttr } from "./PerSecondDamageAttr.rules";
import { PumpkinAttr } from "./PumpkinAttr.rules";
import { RandomDamageAttr } from "./RandomDamageAttr.rules";
import { ShieldAttr } from "./ShieldAttr.rules";
import { SnipeAttr } from "./SnipeAttr.rules";
import { TransformTimeAttr } from "./TransformTimeAttr.rules";

/**
 * Read once, while the module loads. Both enums must be ready by then, so an import cycle that
 * leaves one of them unset would fail here.
 */
const { CARD_ATTR_TYPE_ATTACK, CARD_ATTR_TYPE_ATTACK_SPEED, CARD_ATTR_TYPE_TARGET } = CardAttrType;
const { CardExtraAttrType } = tab;

/**
 * The record holds classes, not instances: each caller makes its own with new, and the card id
 * stays with that instance. An abstract class doesn't fit this type.
 */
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
