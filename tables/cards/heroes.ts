/*
 * Holds the heroes as plain data: what each is, how hard and how often it strikes, and what else
 * it can do. skillsOf takes one entry at a time and makes numbered skill rows of it: power,
 * interval and quality give the damage, attack is laid over the defaults of the blow, and skills
 * become rows of their own. milestoneOf reads quality and specials of the same entry to word what
 * the card learns. Changing an id, or the order within skills, therefore changes the ids of the
 * rows.
 */
import {
  ItemQuality,
  CompoundType as Merge,
  SkillTarget,
  SkillType,
  CardExtraAttrType as Special,
} from "@/Table/enums";
import type { Row } from "@/Table/schema";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

/** The columns of a card that name a skill. */
type SkillColumn = Extract<keyof Row<"CardTable">, `${string}Skill`>;

export interface Hero {
  /**
   * Has to be unique, since other ids are derived from it: the effect of its shots is 500000 + id,
   * and its skills are numbered from id * 10. For 11000 that gives 511000, and 110000 for the
   * attack. As 11001 begins at 110010, a hero has room for ten skills, the attack included.
   */
  id: number;
  /**
   * Not a key: both shapes of a hero carry the same name, as 14040 and 14041 do. The challenge
   * that gives card 13040 writes its name out, so renaming that hero means changing the challenge
   * too.
   */
  name: string;
  /**
   * Fixed words, with no figures filled in from other fields. It has to change along with the
   * attack, merge or skills that it describes.
   */
  text: string;
  /**
   * Sets the first level that players see, and with it the damage: a blue hero starts two levels
   * higher, so its blow is multiplied by 1.1 ** 2 = 1.21. It also decides how many levels the card
   * has, and so which milestones it reaches. The leading digits of the id play no part in this.
   */
  quality: ItemQuality;
  /**
   * Picks the effect shown where the attack strikes, so a new job needs an entry in strikes. Only
   * area makes the shots fly in a curve. It doesn't settle how a hero merges: 13020 is a support
   * with a merge rule, and 14092 has the job merge but no rule.
   */
  job: "attack" | "area" | "control" | "support" | "merge";
  /** The grade of the ladder from which on it can be won. */
  unlock: number;
  /** Its share of the damage that its quality deals: the less, the more else it can do. */
  power: number;
  /** Seconds between two attacks. */
  interval: number;
  /**
   * Aims the attack alone; entries in skills give their own Target. Left out, the blow goes to the
   * foremost enemy. skillsOf tests for undefined, so an enum value of 0 still counts as a choice.
   */
  target?: SkillTarget;
  /** The attack, where it is more than a single blow. */
  attack?: Partial<Row<"SkillTable">>;
  /**
   * Some rules come with more data in the same entry: 13020 adds a PvpCompoundSkill that names its
   * buff, and 12060 a CompoundEffect in card. Look at those too when changing the rule.
   */
  merge?: Merge;
  /** What it can do besides. The first names the buff of its attack, if the attack has one. */
  specials?: readonly Special[];
  /**
   * Each key is the card column that will name the skill. Rows are numbered in the order written
   * here, from id * 10 + 1, as the attack takes the first number. They get none of the blow's
   * defaults, and their CD is in milliseconds, unlike interval. An AttackSkill here would replace
   * the whole blow, whereas attack changes single columns of it.
   */
  skills?: Partial<Record<SkillColumn, Partial<Row<"SkillTable">>>>;
  /**
   * Columns of the card itself, which skillsOf passes over. A special placed here, as in the
   * AttrList of 11050, isn't seen by milestoneOf, so the milestones of 11050 speak of its attack.
   */
  card?: Partial<Row<"CardTable">>;
  /** Another shape of a hero, which no player owns. */
  shape?: true;
}

/** How far a blow reaches that hits more than one. */
export const ranges = { small: 1001, large: 1002 } as const;

/**
 * skillsOf spreads this over the blow last, so Type replaces the single attack and RangeID is
 * added. The type lets any number through: take one from ranges.
 */
const splash = (RangeID: number) => ({ Type: SkillType.SkillType_RangeAttack, RangeID });

/** The heroes that wake up as something better, with both shapes. */
const awakening = (...AwakenCreateCardID: number[]) => ({
  Type: SkillType.SkillType_Awaken,
  AwakenCreateCardID,
});

/**
 * One object serves both shapes, so the pair of ids is written once and has to match the two
 * entries below. skillsOf copies it into a row for each shape, 140401 and 140411.
 */
const sun = { CreateSkill: awakening(14040, 14041) };
/**
 * 14090 spreads this before its TransformSkill, which makes CreateSkill row 140901 and
 * TransformSkill row 140902. The other way round, those ids would swap.
 */
const dragon = { CreateSkill: awakening(14090, 14091) };

/**
 * Worked through skillsOf, 11000 deals 40 * 1 * 0.6 * 1.3 = 31.2, rounded to 31, with a CD of
 * 1300. The interval is a factor of the damage, so a slower hero hits harder and keeps its damage
 * per second, apart from rounding. An attack can override the defaults, as 12010 does with a
 * CriticalRate of 25 in place of 5.
 */
export const heroes: readonly Hero[] = [
  // White
  {
    id: 11000,
    name: "阿铁",
    text: "抡起铁锤，震伤目标和它身边的敌人",
    quality: White,
    job: "area",
    unlock: 0,
    power: 0.6,
    interval: 1.3,
    attack: splash(ranges.small),
  },
  {
    id: 11001,
    name: "小满",
    text: "照料麦田，每隔一段时间收获银币",
    quality: White,
    job: "support",
    unlock: 0,
    power: 0.35,
    interval: 1,
    specials: [
      Special.CardExtraAttrType_GeneratorSilver,
      Special.CardExtraAttrType_GeneratorSilverTime,
    ],
    skills: { ProduceSkill: { Type: SkillType.SkillType_Money, CD: 8000 } },
  },
  {
    id: 11002,
    name: "波波",
    text: "吹出泡泡，让被裹住的敌人走得更慢",
    quality: White,
    job: "control",
    unlock: 1,
    power: 0.6,
    interval: 1,
    attack: { BuffID: Special.CardExtraAttrType_SLowDown },
    specials: [Special.CardExtraAttrType_SLowDown, Special.CardExtraAttrType_SLowDownTime],
  },
  {
    id: 11004,
    name: "艾比",
    text: "飞快地射出蜂刺，攻击最前方的敌人",
    quality: White,
    job: "attack",
    unlock: 0,
    power: 1,
    interval: 0.6,
  },
  {
    id: 11010,
    name: "露娜",
    text: "用月光攻击随机的敌人",
    quality: White,
    job: "attack",
    unlock: 0,
    power: 1.05,
    interval: 0.9,
    target: SkillTarget.SkillTarget_Random,
  },
  {
    id: 11020,
    name: "黑桃",
    text: "向最前方的敌人掷出纸牌，又重又准",
    quality: White,
    job: "attack",
    unlock: 0,
    power: 1,
    interval: 1.2,
  },
  {
    id: 11030,
    name: "大壮",
    text: "越是强大的对手越来劲，对首领伤害更高",
    quality: White,
    job: "attack",
    unlock: 2,
    power: 0.9,
    interval: 1,
    target: SkillTarget.SkillTarget_MaxHp,
    specials: [Special.CardExtraAttrType_BossDamage],
  },
  {
    id: 11050,
    name: "小椒",
    text: "脾气火爆，每次伤害时高时低",
    quality: White,
    job: "attack",
    unlock: 1,
    // A blow deals anything down to a quarter of it.
    power: 1.7,
    interval: 0.9,
    attack: { RandomDamageMinMultiple: 4 },
    card: { AttrList: [Special.CardExtraAttrType_RandomDamage, 2, 3] },
  },

  // Blue
  {
    id: 12000,
    name: "雷克",
    text: "闪电在几个敌人之间跳跃",
    quality: Blue,
    job: "area",
    unlock: 2,
    power: 0.55,
    interval: 1,
    attack: { Type: SkillType.SkillType_MultiAttack },
    specials: [Special.CardExtraAttrType_DamageTimes],
  },
  {
    id: 12010,
    name: "红菱",
    text: "百步穿杨，时常命中要害",
    quality: Blue,
    job: "attack",
    unlock: 1,
    power: 0.95,
    interval: 0.8,
    attack: { CriticalRate: 25 },
    specials: [Special.CardExtraAttrType_CriticalRate],
  },
  {
    id: 12020,
    name: "阿雪",
    text: "扬起风雪，拖慢道路上的所有敌人",
    quality: Blue,
    job: "control",
    unlock: 3,
    power: 0.4,
    interval: 2,
    target: SkillTarget.SkillTarget_Enemy,
    attack: {
      Type: SkillType.SkillType_AllAttack,
      BuffID: Special.CardExtraAttrType_GroupSlowDown,
    },
    specials: [
      Special.CardExtraAttrType_GroupSlowDown,
      Special.CardExtraAttrType_GroupSlowDownTime,
    ],
  },
  {
    id: 12030,
    name: "轰轰",
    text: "把炮弹砸向敌人最密集的地方",
    quality: Blue,
    job: "area",
    unlock: 4,
    power: 0.65,
    interval: 1.8,
    attack: splash(ranges.large),
  },
  {
    id: 12041,
    name: "拉斯特",
    text: "拖到同级的英雄上，与它交换位置",
    quality: Blue,
    job: "merge",
    unlock: 0,
    power: 0.85,
    interval: 1,
    target: SkillTarget.SkillTarget_MaxHp,
    merge: Merge.CompoundType_Switch,
  },
  {
    id: 12050,
    name: "镜儿",
    text: "拖到同级的英雄上，变成它的模样",
    quality: Blue,
    job: "merge",
    unlock: 3,
    power: 0.55,
    interval: 1,
    merge: Merge.CompoundType_Copy,
  },
  {
    id: 12060,
    name: "糖糖",
    text: "把自己喂给同级的英雄，让它升一级",
    quality: Blue,
    job: "merge",
    unlock: 4,
    power: 0.5,
    interval: 1,
    merge: Merge.CompoundType_AddCompoudLv,
    card: { CompoundEffect: 1 },
  },
  {
    id: 12070,
    name: "咚咚",
    text: "敲响战鼓，让相邻的英雄攻击得更快",
    quality: Blue,
    job: "support",
    unlock: 2,
    power: 0.4,
    interval: 1,
    specials: [Special.CardExtraAttrType_AtkSpdHalo],
    skills: {
      BuffSkill: { Type: SkillType.SkillType_Buff, BuffID: Special.CardExtraAttrType_AtkSpdHalo },
    },
  },

  // Violet
  {
    id: 13000,
    name: "墨白",
    text: "画出墨龙，穿过沿途的敌人",
    quality: Violet,
    job: "area",
    unlock: 3,
    power: 0.7,
    interval: 1.4,
    attack: splash(ranges.large),
  },
  {
    id: 13001,
    name: "七彩",
    text: "能与任何同级的英雄合成",
    quality: Violet,
    job: "merge",
    unlock: 4,
    power: 0.75,
    interval: 0.9,
    merge: Merge.CompoundType_SameCompoundLv,
  },
  {
    id: 13010,
    name: "胶胶",
    text: "能与任何英雄合成，等级取两者的中间",
    quality: Violet,
    job: "merge",
    unlock: 5,
    power: 0.65,
    interval: 1,
    merge: Merge.CompoundType_Any,
  },
  {
    id: 13020,
    name: "铃兰",
    text: "化作祝福，让同级的英雄攻击得更狠",
    quality: Violet,
    job: "support",
    unlock: 6,
    power: 0.5,
    interval: 1,
    merge: Merge.CompoundType_Buff,
    specials: [Special.CardExtraAttrType_DamageUp],
    skills: {
      PvpCompoundSkill: {
        Type: SkillType.SkillType_Buff,
        BuffID: Special.CardExtraAttrType_DamageUp,
        Target: SkillTarget.SkillTarget_Alias,
      },
    },
  },
  {
    id: 13030,
    name: "双双",
    text: "姐妹同心，不同等级也能彼此合成",
    quality: Violet,
    job: "merge",
    unlock: 5,
    power: 0.8,
    interval: 0.7,
    merge: Merge.CompoundType_SameCardID,
  },
  {
    id: 13040,
    name: "伊芙",
    text: "掷出魔法苹果，重创最前方的敌人",
    quality: Violet,
    job: "attack",
    unlock: 0,
    power: 1.15,
    interval: 1,
  },
  {
    id: 13050,
    name: "独眼船长",
    text: "接过同伴当炮弹，击落对手英雄的等级",
    quality: Violet,
    job: "control",
    unlock: 7,
    power: 0.65,
    interval: 1.1,
    specials: [Special.CardExtraAttrType_SnipeFailRate],
    skills: {
      PvpCompoundSkill: {
        Type: SkillType.SkillType_Sniping,
        CD: 3500,
        SnipingFailRateID: Special.CardExtraAttrType_SnipeFailRate,
        Target: SkillTarget.SkillTarget_Other,
      },
    },
  },
  {
    id: 13110,
    name: "菇菇",
    text: "在道路上洒下毒沼，踩到的敌人不断受伤",
    quality: Violet,
    job: "area",
    unlock: 6,
    power: 0.55,
    interval: 2,
    attack: {
      Type: SkillType.SkillType_PlaceOnGround,
      BuffID: Special.CardExtraAttrType_PoisonForgeDamage,
    },
    specials: [
      Special.CardExtraAttrType_PoisonForgeDamage,
      Special.CardExtraAttrType_PoisonForgeTime,
    ],
  },

  // Golden
  {
    id: 14010,
    name: "星渊",
    text: "把敌人吸进星空，满了再送到对手那边",
    quality: Golden,
    job: "control",
    unlock: 8,
    power: 0.65,
    interval: 1.2,
    specials: [Special.CardExtraAttrType_AbsorbLimit],
    skills: {
      BlackHoleAbsorbSkill: {
        Type: SkillType.SkillType_BlackHoleAbsorb,
        CD: 8000,
        BlackHoleAbsortCountID: Special.CardExtraAttrType_AbsorbLimit,
      },
    },
  },
  {
    id: 14040,
    name: "曜",
    text: "出场时可能觉醒，化作烈日连连出手",
    quality: Golden,
    job: "attack",
    unlock: 5,
    power: 1.05,
    interval: 1,
    specials: [Special.CardExtraAttrType_AwakenRate, Special.CardExtraAttrType_AwakenAttackSpd],
    skills: sun,
  },
  {
    id: 14041,
    name: "曜",
    text: "觉醒的烈日，攻击快如流光",
    quality: Golden,
    job: "attack",
    unlock: -1,
    power: 1.75,
    interval: 0.6,
    skills: sun,
    shape: true,
  },
  {
    id: 14070,
    name: "无影",
    text: "潜入对手的阵地，让他的英雄使不上劲",
    quality: Golden,
    job: "control",
    unlock: 7,
    power: 0.75,
    interval: 0.7,
    specials: [Special.CardExtraAttrType_DamageDown],
    skills: {
      BuffSkill: {
        Type: SkillType.SkillType_Buff,
        BuffID: Special.CardExtraAttrType_DamageDown,
        Target: SkillTarget.SkillTarget_Other,
      },
    },
  },
  {
    id: 14090,
    name: "小龙",
    text: "还在壳里打盹，时间一到就展翅喷火",
    quality: Golden,
    job: "area",
    unlock: 6,
    power: 0.7,
    interval: 1,
    specials: [Special.CardExtraAttrType_TransformTime],
    skills: {
      ...dragon,
      TransformSkill: { Type: SkillType.SkillType_RandomTransform, CD: 20_000, CDLevel: 1000 },
    },
  },
  {
    id: 14091,
    name: "小龙",
    text: "张开翅膀，喷火灼烧一片敌人",
    quality: Golden,
    job: "area",
    unlock: -1,
    power: 1.05,
    interval: 1.2,
    attack: splash(ranges.large),
    skills: dragon,
    shape: true,
  },
  {
    id: 14092,
    name: "滴答",
    text: "时针走完一圈，自己就升一级",
    quality: Golden,
    job: "merge",
    unlock: 8,
    power: 0.75,
    interval: 1,
    specials: [Special.CardExtraAttrType_TransformTime],
    skills: {
      TransformSkill: {
        Type: SkillType.SkillType_AddCompoundLvTransform,
        CD: 30_000,
        CDLevel: -1000,
        // Each level takes longer than the one before.
        CDCompound: 30,
      },
    },
  },
  {
    id: 14130,
    name: "锡兵",
    text: "列队出击，场上的锡兵越多，个个越强",
    quality: Golden,
    job: "attack",
    unlock: 4,
    power: 1,
    interval: 0.9,
    specials: [Special.CardExtraAttrType_ResonanceCount],
    skills: {
      ResonanceSkill: {
        Type: SkillType.SkillType_Resonance,
        BuffID: Special.CardExtraAttrType_ResonanceCount,
      },
    },
  },
  {
    id: 14170,
    name: "阿尔法",
    text: "蓄满能量后进入超载，伤害大增",
    quality: Golden,
    job: "attack",
    unlock: 7,
    power: 0.95,
    interval: 0.8,
    specials: [
      Special.CardExtraAttrType_SuperModeCountDown,
      Special.CardExtraAttrType_SuperModeDamageAdd,
    ],
    skills: { CreateSkill: { Type: SkillType.SkillType_SuperMode, CD: 12_000 } },
  },
];
