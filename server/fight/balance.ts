import { tab } from "@/Table/table_gen";

const { LordSkillType_Summon, LordSkillType_Shockwave, LordSkillType_Buff } = tab.LordSkillType;

/*
 * How hard fights are and how long they last. `npm run fights` shows what a change does.
 * Times are in milliseconds.
 */

/** What one frame tells. */
export const TICK = 100;

export const OPENING_MANA = 110;
export const BUILD_PRICE = 10;
export const HEARTS = 3;
export const CRITICAL_DAMAGE = 2;

export const waves = {
  first: 3000,
  /** From the announcement to the first enemy, and from one enemy to the next. */
  lead: 4000,
  pace: 1000,
  countdown: 40_000,
  /** From the warning to the boss, from there to its first step, and from its end to the next wave. */
  warning: 1500,
  entrance: 2500,
  rest: 2000,
};

/** Of the first wave; each wave brings so much more. */
export const GROWTH = 2.2;
const WALKER = 160;
const BOSS = 4000;

/** Hit points by `EnemyTable` id: whoever walks fast can take less. */
export const health: Readonly<Record<number, number>> = {
  1: WALKER,
  2: 0.75 * WALKER,
  3: 1.3 * WALKER,
  4: 0.9 * WALKER,
  5: WALKER,
  6: 1.2 * WALKER,
  7: 0.7 * WALKER,
  8: WALKER,
  9: 0.95 * WALKER,
  101: BOSS,
  102: 1.1 * BOSS,
  103: 0.85 * BOSS,
  104: BOSS,
};

export const WALKER_MANA = 10;
export const BOSS_MANA = 100;

/** What a lord's skill costs. */
export const lordPrices: Readonly<Partial<Record<tab.LordSkillType, number>>> = {
  [LordSkillType_Summon]: 200,
  [LordSkillType_Shockwave]: 20,
  [LordSkillType_Buff]: 20,
};

/** The server's player does one thing in so many milliseconds, but for one time in `hesitation`. */
export const opponent = { pace: 2000, hesitation: 3 };
