import { tab } from "@/Table/table_gen";

const {
  LordSkillType_Summon,
  LordSkillType_Shockwave,
  LordSkillType_Buff,
  LordSkillType_Change,
  LordSkillType_Shield,
  LordSkillType_PumpkinGrid,
} = tab.LordSkillType;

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

/** How the waves of a fight go. */
export interface Course {
  /** Until the first is announced. */
  readonly first: number;
  /** From the announcement to the first enemy, and from one enemy to the next. */
  readonly lead: number;
  readonly pace: number;
  /** From the announcement until no more of them come. */
  readonly countdown: number;
  /** From the warning to the boss, from there to its first step, and from its end to the next wave. */
  readonly warning: number;
  readonly entrance: number;
  readonly rest: number;
  readonly hasBosses: boolean;
  /** An `EnemyTable` id; 0: any. */
  readonly firstBoss: number;
  /** The same for all waves. */
  readonly onlyBoss?: number;
  /** The enemies have so many times the hit points below, and bosses again so many times those. */
  readonly health: number;
  readonly bossHealth: number;
  /** Against whom they walk, if not against everybody. */
  readonly tags?: readonly number[];
  /** `EnemyTable` ids; none: all. */
  readonly walkers?: readonly number[];
  /** A boss comes with each so many waves, the same for all of them. */
  readonly bossEvery: number;
  /** Walkers go on coming beside the boss, so that there is silver to win all the time. */
  readonly hasEscort: boolean;
  /** The next wave doesn't wait until nobody is left of the one before. */
  readonly isHurried: boolean;
  /** How much more the enemies can take for each level of the cards: danger comes as soon to all. */
  readonly growthByLevel: number;
  /** How many times the hit points of the first wave a wave has, and what its walkers bring. */
  growth(wave: number): number;
  mana(wave: number): number;
  /** 0: they never end. */
  readonly last: number;
  /** The cells that a boss strikes in turn, each time a single one. Without them, any. */
  readonly aims?: readonly number[];
  /** So many walkers come once the boss has fallen. */
  readonly followers?: number;
}

/** Of lessons and of fights that aren't duels, where they don't say otherwise. */
const calmCourse: Course = {
  first: 3000,
  lead: 4000,
  pace: 1000,
  countdown: 40_000,
  warning: 1500,
  entrance: 2500,
  rest: 2000,
  hasBosses: true,
  firstBoss: 0,
  health: 1,
  bossHealth: 1,
  bossEvery: 1,
  hasEscort: false,
  isHurried: false,
  growthByLevel: 1,
  growth: (wave) => 2.95 ** (wave - 1),
  // Grows like the towers' prices: there is soon something to decide again, to the end.
  mana: (wave) => 9 * wave,
  last: 0,
};

export const usualCourse: Course = {
  ...calmCourse,
  lead: 3000,
  countdown: 36_000,
  rest: 500,
  health: 1.2,
  bossHealth: 0.25,
  hasEscort: true,
  growthByLevel: 1.09,
  // Steep at first, then ever flatter: danger comes early, and a defence breaks bit by bit.
  growth: (wave) => 0.67 * wave ** 2.7,
  mana: (wave) => Math.round(10 * wave ** 1.3),
};

/** So much of their life a lost heart costs who still walk there: the next isn't lost at once. */
export const HEART_BLOW = 0.8;

/** Of two who fight together: five walkers on each half, again and again. */
export function endlessCourse(isSenior: boolean): Course {
  const countdown = isSenior ? 4000 : 6000;
  return {
    ...calmCourse,
    lead: 0.1 * countdown,
    pace: 0.19 * countdown,
    countdown,
    rest: 0,
    bossEvery: 10,
    isHurried: true,
    growth: (wave) => (1 + wave / 10) ** 2.3,
    mana: (wave) => 4 + wave,
  };
}

/** The world's boss can take the same from everybody. */
export const worldBossCourse = (onlyBoss: number): Course => ({
  ...passCourse(undefined, onlyBoss, 6),
  bossHealth: 2.3,
});

/** How many waves a pass of a chapter has; its boss ends the last. */
const PASS_WAVES = 3;

/** `enemies`: its walkers and the boss. `level`: of decks that are about as strong. */
export function passCourse(
  walkers: readonly number[] | undefined,
  onlyBoss: number,
  level: number,
): Course {
  return {
    ...calmCourse,
    lead: 2000,
    pace: 1100,
    countdown: 26_000,
    ...(walkers && { walkers }),
    onlyBoss,
    health: 1.5 * 1.13 ** (level - 1),
    bossHealth: 0.31,
    bossEvery: PASS_WAVES,
    last: PASS_WAVES,
    growth: (wave) => 2.2 ** (wave - 1),
  };
}

/** In a newcomer's first fights, by the number that the client asks for. */
export const firstCourses: Readonly<Record<number, Partial<Course>>> = {
  100: { ...calmCourse, countdown: 22_000, pace: 1800, health: 2.5, hasBosses: false },
  200: { ...calmCourse, countdown: 45_000, health: 4.5, hasBosses: false },
  // The boss has to stand until the lesson that calls the lord for help.
  300: { ...calmCourse, countdown: 32_000, health: 1.25, bossHealth: 2.4 },
  ...lessonCourses(),
};

/** The waves of the lessons end soon after their scripts, and never before. */
function lessonCourses(): Record<number, Partial<Course>> {
  const short = { ...calmCourse, lead: 1000, countdown: 6000 };
  return {
    1: { ...short, countdown: 12_000, bossHealth: 0.5 },
    2: { ...short, countdown: 9000, bossHealth: 0.5 },
    3: { ...short, lead: 3000, health: 6, bossHealth: 0.15, followers: 6 },
    4: { ...short, onlyBoss: 106, bossHealth: 3.6 },
    5: { ...short, onlyBoss: 105, bossHealth: 6.1 },
    6: { ...short, onlyBoss: 107, bossHealth: 9.6 },
  };
}

/** The deck of the opponent there. */
export const firstOpponent = [11001, 11000, 11010, 11002, 11020];

/** Brings mana in the very first fight. */
export const producer = { cell: 14, interval: 3000, mana: 5 };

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
  10: 0.7 * WALKER,
  101: BOSS,
  102: 1.1 * BOSS,
  103: 0.85 * BOSS,
  104: BOSS,
  105: BOSS,
  106: BOSS,
  107: BOSS,
  108: BOSS,
};

export const BOSS_MANA = 100;

/** Of a battle of many: how much energy a kill brings, and how many walkers a full bar sends. */
export const battleCourse = { energy: 10, walkers: 7 };

/** Against the boss of a raid. Times are in milliseconds. */
export const raidCourse = {
  first: 3000,
  /** Between two walkers on a half. */
  pace: 1500,
  /** Of the boss at the first difficulty, and how much more each further one has. */
  health: 192_000,
  growth: 1.25,
  /** How many times what they begin with the walkers can take in the end. */
  rise: 26,
  mana: 12,
  /** Until the boss has had enough. */
  end: 5 * 60_000,
};

/** From a boss's first step to its skill. */
export const BOSS_PATIENCE = 3000;

/** From one strike of a lesson's boss to the next. */
export const LESSON_PATIENCE = 6000;

/** What a lord's skill costs. */
export const lordPrices: Readonly<Partial<Record<tab.LordSkillType, number>>> = {
  [LordSkillType_Summon]: 170,
  [LordSkillType_Shockwave]: 20,
  [LordSkillType_Buff]: 20,
  [LordSkillType_Change]: 250,
  [LordSkillType_Shield]: 20,
  [LordSkillType_PumpkinGrid]: 20,
};

/** The server's player does one thing in so many milliseconds, but for one time in `hesitation`. */
export const opponent = { pace: 2000, hesitation: 3 };
