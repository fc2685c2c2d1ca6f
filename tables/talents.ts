/*
 * Turns a list of tiers into two tables, one with a row for each talent and one that says which
 * talents a tier offers and how many points it takes. Both get their IDs from idOf, which is what
 * ties them together. A last tier with a single global talent is added by hand after the others.
 * Talents that occur in several tiers are shared objects, and get a separate ID at each place.
 */
import { TalentType } from "@/Table/enums";
import type { Row } from "@/Table/schema";
import type { Rows } from ".";

const { TalentType_Status, TalentType_Special } = TalentType;

/** The columns that say what a talent raises, in percent. */
type Attribute =
  "AtkDamage" | "AtkSpeed" | "CriticalRate" | "CriticalDamage" | "LowLvAtk" | "HightLvAtk";

/**
 * The order here is the order of the lines in a talent's description, whatever the order in its
 * gain.
 */
const names: Readonly<Record<Attribute, string>> = {
  AtkDamage: "攻击力",
  AtkSpeed: "攻击速度",
  CriticalRate: "暴击率",
  CriticalDamage: "暴击伤害",
  LowLvAtk: "低星攻击力",
  HightLvAtk: "高星攻击力",
};

interface Talent {
  readonly icon: string;
  /**
   * The keys are column names, since rowOf spreads them into the row as they are.
   */
  readonly gain: Partial<Record<Attribute, number>>;
  /** One that takes many points says what it does, one that takes a single point how much of it. */
  readonly text?: string;
}

const attack: Talent = { icon: "attack", gain: { AtkDamage: 0.1 }, text: "全体英雄\n攻击力提升" };
const speed: Talent = { icon: "speed", gain: { AtkSpeed: 0.1 }, text: "全体英雄\n攻击速度提升" };
const rate: Talent = {
  icon: "critical",
  gain: { CriticalRate: 0.1 },
  text: "全体英雄\n暴击率提升",
};
const damage: Talent = {
  icon: "burst",
  gain: { CriticalDamage: 2 },
  text: "全体英雄\n暴击伤害提升",
};
const low: Talent = { icon: "low", gain: { LowLvAtk: 0.2 }, text: "3星及以下英雄\n攻击力提升" };
const high: Talent = { icon: "high", gain: { HightLvAtk: 0.2 }, text: "4星及以上英雄\n攻击力提升" };

/** Together the tiers take all points that players place: `NormalTalentMaxPoint`. */
const tiers: readonly { points: number; talents: readonly Talent[] }[] = [
  { points: 3, talents: [attack, speed] },
  {
    points: 1,
    talents: [
      { icon: "balance", gain: { AtkDamage: 0.2, AtkSpeed: 0.2 } },
      { icon: "edge", gain: { CriticalRate: 0.2, CriticalDamage: 5 } },
    ],
  },
  { points: 4, talents: [low, rate, high] },
  {
    points: 1,
    talents: [
      { icon: "swarm", gain: { LowLvAtk: 0.5, AtkSpeed: 0.2 } },
      { icon: "elite", gain: { HightLvAtk: 0.5, AtkSpeed: 0.2 } },
    ],
  },
  { points: 5, talents: [attack, damage, speed] },
  {
    points: 1,
    talents: [
      { icon: "might", gain: { AtkDamage: 0.5, CriticalDamage: 5 } },
      { icon: "storm", gain: { AtkSpeed: 0.5, CriticalRate: 0.2 } },
      { icon: "comet", gain: { CriticalRate: 0.4, AtkDamage: 0.2 } },
    ],
  },
  { points: 5, talents: [low, rate, high] },
];

const GLOBAL = 100;

/**
 * Makes a line for each attribute that the talent raises: "comet" gives 攻击力+0.2% and then
 * 暴击率+0.4%. An attribute that is absent or 0 gives no line.
 */
const attributesOf = ({ gain }: Talent): string[] =>
  Object.entries(names).flatMap(([attribute, name]) => {
    const percent = gain[attribute as Attribute];
    return percent ? [`${name}+${percent}%`] : [];
  });

/**
 * Whether a talent has a text decides its type, its description and whether AttrDesc is filled.
 */
const rowOf = (talent: Talent, ID: number): Partial<Row<"TalentTable">> & { ID: number } => {
  // Only the first attribute is named in AttrDesc, which is enough as long as talents with a text
  // raise just one.
  const [attribute] = Object.keys(talent.gain) as Attribute[];
  return {
    ID,
    Type: talent.text ? TalentType_Status : TalentType_Special,
    Icon: `talent/${talent.icon}`,
    Tips: talent.text ?? attributesOf(talent).join("\n"),
    AttrDesc: attribute && talent.text ? names[attribute] : "",
    ...talent.gain,
  };
};

/** 23 is the third talent of the second tier. */
const idOf = (tier: number, place: number): number => 10 * (tier + 1) + place + 1;

/**
 * Item has three places, and those without a talent hold 0: the first tier gives [11, 12, 0]. A
 * fourth talent in a tier would get a row in TalentTable but no place here. The seven tiers take 3
 * + 1 + 4 + 1 + 5 + 1 + 5 = 20 points; the global one, with its own limit of 100, comes eighth.
 */
export default {
  TalentTable: [
    ...tiers.flatMap(({ talents }, tier) =>
      talents.map((talent, place) => rowOf(talent, idOf(tier, place))),
    ),
    {
      ID: GLOBAL,
      Type: TalentType_Status,
      AtkDamage: 0.05,
      Icon: "talent/global",
      Tips: "普通天赋点满后，每次升级都会\n提升全体英雄的攻击力",
      AttrDesc: "全体攻击力",
    },
  ],
  TalentTierTable: [
    ...tiers.map(({ points, talents }, tier) => ({
      Tier: tier + 1,
      MaxPoint: points,
      Item: [0, 1, 2].map((place) => (talents[place] ? idOf(tier, place) : 0)),
    })),
    { Tier: tiers.length + 1, MaxPoint: 100, Item: [GLOBAL, 0, 0] },
  ],
  TipsTable: {
    NotEnoughToOpen: "2级后才能分配天赋",
    OnlyActiveOpenTalent: "点满上一层天赋后才能激活",
    TalentCountNotEnough: "天赋点不足，提升等级可以获得",
    GlobleTalentNotOpenTips: "普通天赋点全部获得后才会开启",
  },
} satisfies Rows;
