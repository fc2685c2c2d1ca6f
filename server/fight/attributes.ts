/*
 * Computes a card's extra attributes at a given growth by running the card logic's own
 * calculators, so that a fight counts with the numbers shown to players. `durationOf` looks up in
 * `durations` which attribute holds another one's time, sends that through `attributeOf` and turns
 * the seconds into milliseconds. Nothing is kept between calls.
 */
import { calculators } from "@/Logic/Common/CardAttrClass/calculators.rules";
import { SkillLvUpAttr } from "@/Logic/Common/CardAttrClass/SkillLvUpAttr.rules";
import { CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import { tab } from "@/Table/table_gen";

const { CardExtraAttrType: Attribute } = tab;

/** The attribute that tells how long another one lasts. */
const durations: Readonly<Record<number, tab.CardExtraAttrType>> = {
  [Attribute.CardExtraAttrType_SLowDown]: Attribute.CardExtraAttrType_SLowDownTime,
  [Attribute.CardExtraAttrType_GroupSlowDown]: Attribute.CardExtraAttrType_GroupSlowDownTime,
  [Attribute.CardExtraAttrType_PoisonDamage]: Attribute.CardExtraAttrType_PoisonDamageTime,
  [Attribute.CardExtraAttrType_PoisonForgeDamage]: Attribute.CardExtraAttrType_PoisonForgeTime,
  [Attribute.CardExtraAttrType_PvpSpeedDownEffect]: Attribute.CardExtraAttrType_SpeedUpDownTime,
  [Attribute.CardExtraAttrType_BurstSwordExtraDamage]: Attribute.CardExtraAttrType_BrustAtkSpdTime,
  [Attribute.CardExtraAttrType_Pumpkin]: Attribute.CardExtraAttrType_PumpkinTime,
  [Attribute.CardExtraAttrType_PumpkinAtkSpdBuff]: Attribute.CardExtraAttrType_PumpkinTime,
  [Attribute.CardExtraAttrType_PumpkinCritRateUplAtkUp]: Attribute.CardExtraAttrType_PumpkinTime,
  [Attribute.CardExtraAttrType_DevilAtkUp]: Attribute.CardExtraAttrType_DevilAtkUpTime,
  [Attribute.CardExtraAttrType_DevilShieldTime]: Attribute.CardExtraAttrType_DevilShieldTime,
};

/** How far a card has grown: by its own level, its strength and its merges. */
export interface Growth {
  readonly cardId: number;
  readonly cardLv: number;
  readonly strength?: number;
  readonly level?: number;
}

/** What players read of the card. Times are in seconds. */
export function attributeOf(type: number, growth: Growth): number {
  const { cardId, cardLv, strength = 0, level = 1 } = growth;
  // Types without a calculator of their own fall back to `SkillLvUpAttr`, so an unlisted type
  // raises no error here.
  const Calculator = calculators[type] ?? SkillLvUpAttr;
  const view = CardDisplayType.CARD_DISPLAY_TYPE_SYNTHESIS;
  return new Calculator(cardId, type, 0).getAttrValue(cardLv, strength, level, view).nextAttrVal;
}

/** Milliseconds; 0 for what lasts. */
export function durationOf(type: number, growth: Growth): number {
  const duration = durations[type];
  // A type missing from `durations` gives 0, which means that it lasts, not that it ends at once.
  // Rounding keeps whole milliseconds: 1.005 seconds times 1000 is 1004.9999… as a float and
  // becomes 1005.
  return duration === undefined ? 0 : Math.round(1000 * attributeOf(duration, growth));
}
