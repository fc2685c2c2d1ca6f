import { AttackAttr } from "@/Logic/Common/CardAttrClass/AttackAttr.rules";
import { AttackSpdAttr } from "@/Logic/Common/CardAttrClass/AttackSpdAttr.rules";
import { CardAttrType, CardDisplayType } from "@/Logic/Common/CommonInterface/constants.rules";
import type { proto } from "@/Protocol/client_protocol";
import type { HeroGrowth } from "./growth";

const { CARD_ATTR_TYPE_ATTACK, CARD_ATTR_TYPE_ATTACK_SPEED } = CardAttrType;
const { CARD_DISPLAY_TYPE_SYNTHESIS } = CardDisplayType;

/** How a tower strikes, without buffs. */
export interface Blow {
  readonly damage: number;
  /** The same, but for heroes whose damage varies. */
  readonly leastDamage: number;
  /** By which growth multiplies both. */
  readonly power: number;
  /** Milliseconds. */
  readonly interval: number;
  /** In percent. */
  readonly criticalRate: number;
}

/** As players read it of their cards. `shape`: which card it shows; `level`: by merging. */
export function blowOf(
  { skinId, level: cardLv }: proto.FightCardData,
  shape: number,
  level: number,
  strength: number,
  grown: HeroGrowth,
): Blow {
  const attack = new AttackAttr(shape, CARD_ATTR_TYPE_ATTACK, skinId);
  const speed = new AttackSpdAttr(shape, CARD_ATTR_TYPE_ATTACK_SPEED, skinId);
  const growth = [cardLv, strength, level, CARD_DISPLAY_TYPE_SYNTHESIS] as const;
  const damage = attack.calcAttack(...growth);
  const least = attack.calcMinAttrValue(damage);
  return {
    damage,
    leastDamage: least < 0 ? damage : least,
    power: 1 + grown.attack / 100,
    interval: Math.max(1, speed.calcInterval(...growth) / (1 + grown.speed / 100)),
    criticalRate: (attack.getAttrSkillData()?.CriticalRate ?? 0) + grown.criticalRate,
  };
}
