import { SkillTarget, SkillTrace, SkillType } from "@/Table/enums";
import { levels } from "./growth";
import type { Hero } from "./heroes";
import { shotEffectOf, strikes } from "./shots";

/*
 * The balance: at the same level, as players see it, the rarer heroes are worth a little more, and
 * each level adds a tenth. `power` is the share of it that a hero deals as damage to a single enemy;
 * what is missing to 1 it makes up for in other ways, and no hero deals more than twice another of
 * its job. A merged tower deals more than all that went into it, up to the third merge; later merges
 * only win room on the board.
 */
const DAMAGE_PER_SECOND = 40;
const LEVEL = 10;

const common = {
  Type: SkillType.SkillType_SingleAttack,
  Target: SkillTarget.SkillTarget_Forefront,
  DamageLevel: LEVEL,
  DamageCompound: 120,
  CDCompound: 30,
  DamageStrength: 60,
  CriticalRate: 5,
};

const firstLevels = new Map(levels.CardUpLevelTable.map((row) => [row.Quality, row.ExtraAddLv]));

/** The skills of a hero, each with the column of its card that names it. */
export function skillsOf({ id, job, quality, power, interval, target, ...hero }: Hero) {
  const { attack, skills = {} } = hero;
  const growth = (1 + LEVEL / 100) ** (firstLevels.get(quality) ?? 0);
  const blow = {
    ...common,
    BulletEffectID: shotEffectOf(id),
    HitEffectID: strikes[job],
    // Shots that strike many come in an arc.
    BulletTrace: job === "area" ? SkillTrace.SkillTrace_Curve : SkillTrace.SkillTrace_Straight,
    ...(target !== undefined && { Target: target }),
    Damage: Math.round(DAMAGE_PER_SECOND * growth * power * interval),
    CD: 1000 * interval,
    ...attack,
  };
  return Object.entries({ AttackSkill: blow, ...skills }).map(([column, skill], i) => ({
    column,
    row: { ...skill, ID: id * 10 + i },
  }));
}
