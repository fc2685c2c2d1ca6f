/*
 * Sums up in percent what the players' collections do to a fight. `growthOf` does it for a side,
 * setting its own technologies against those of its rivals. `heroGrowth` starts from that result
 * and adds the talents of the deck and the cores of one card, for `blowOf` to turn into damage,
 * interval and critical rate.
 */
import { coreBonus } from "@/Logic/CollectCore/core.rules";
import { talentBonus } from "@/Logic/Talent/talent.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { BiochemicalType: Technology, BuffType } = tab;

/** What the players' collections do to one side. All in percent, below 0 for a loss. */
export interface SideGrowth {
  readonly attack: number;
  readonly speed: number;
  readonly criticalRate: number;
  /**
   * Never above 0 here. In `hit`, -50 alone lowers the critical factor from 2 to 1.5, and it can't
   * fall below 1.
   */
  readonly criticalDamage: number;
  readonly bossDamage: number;
  /** Of those who walk against it. */
  readonly enemyHealth: number;
  readonly enemySpeed: number;
}

/**
 * Without rivals their part is 0. With `attackUp` 5, an own bonus of 20 and rivals that take 3 and
 * 8, attack is 5 + 20 - 8 = 17. The strongest is sought for each technology apart, so different
 * rivals may hinder in different ones.
 */
export function growthOf(
  { attackUp, speedUp, technologies }: proto.FightData,
  rivals: readonly proto.FightData[],
): SideGrowth {
  const own = (type: tab.BiochemicalType) => technologies.get(type) ?? 0;
  /** Of several rivals the strongest hinders. */
  const strongest = (of: (rival: proto.FightData) => number) => Math.max(0, ...rivals.map(of));
  const theirs = (type: tab.BiochemicalType) =>
    strongest((rival) => rival.technologies.get(type) ?? 0);
  return {
    attack:
      attackUp +
      own(Technology.BiochemicalType_AtkAdd) -
      theirs(Technology.BiochemicalType_EnemyAtkDec),
    speed:
      speedUp +
      own(Technology.BiochemicalType_AtkSpeedAdd) -
      theirs(Technology.BiochemicalType_EnemyAtkSpeedDec),
    criticalRate:
      own(Technology.BiochemicalType_CritAdd) - theirs(Technology.BiochemicalType_EnemyCritDec),
    criticalDamage: -theirs(Technology.BiochemicalType_EnemyCritDamageDec),
    bossDamage: own(Technology.BiochemicalType_BossDamageAdd),
    enemyHealth:
      strongest((rival) => rival.enemyHealthUp) +
      theirs(Technology.BiochemicalType_EnemyMonsterHpAdd) -
      own(Technology.BiochemicalType_SelfMonsterHpDec),
    enemySpeed:
      theirs(Technology.BiochemicalType_EnemyMonsterSpeedAdd) -
      own(Technology.BiochemicalType_SelfMonsterSpeedDec),
  };
}

/**
 * The rest of `SideGrowth` is no part of a blow: `hit` and `against` read it from the side.
 */
export type HeroGrowth = Pick<SideGrowth, "attack" | "speed" | "criticalRate">;

/** Up to this level by merging `LowLvAtk` counts. */
const LOW = 3;

/** The same for one hero, with its own cores and the talents of its deck. */
export function heroGrowth(
  { fighter, growth }: { fighter: proto.FightData; growth: SideGrowth },
  { staticId, coresLv }: proto.FightCardData,
  level: number,
): HeroGrowth {
  const talents = talentBonus(fighter.talent?.talentItems ?? [], fighter.roleLv);
  const cores = (type: tab.BuffType) => coreBonus(staticId, coresLv, type);
  // Level 3 still takes `LowLvAtk`, level 4 takes `HightLvAtk`; never both.
  return {
    attack:
      growth.attack +
      talents.AtkDamage +
      (level <= LOW ? talents.LowLvAtk : talents.HightLvAtk) +
      cores(BuffType.BuffType_PassiveAtkUp),
    speed: growth.speed + talents.AtkSpeed + cores(BuffType.BuffType_PassiveAtkSpeedUp),
    criticalRate:
      growth.criticalRate + talents.CriticalRate + cores(BuffType.BuffType_PassiveCriticalRate),
  };
}
