/*
 * Derives five tables from a list of ten technologies and a few cost constants. Each technology
 * gives a row with its effect and an item under the same ID, which is how the two belong together.
 * The costs of levels and stars depend on the quality alone, so technologies of one quality share
 * them. There are 30 levels, and each star needs five more of them than the last.
 */
import { BiochemicalType as Effect, ItemQuality, ItemType } from "@/Table/enums";
import type { Rows } from ".";

const {
  ItemQuality_White: White,
  ItemQuality_Blue: Blue,
  ItemQuality_Violet: Violet,
  ItemQuality_Golden: Golden,
} = ItemQuality;

interface Technology {
  readonly name: string;
  readonly quality: ItemQuality;
  readonly effect: Effect;
  /** What it does, with a v for how much. */
  readonly text: string;
  /** In percent: without a star, and more with each. */
  readonly value: number;
  /**
   * Added once for each star: 0.5 with a step of 0.1 ends at 1.0 after five stars.
   */
  readonly step: number;
}

/** All of them together, with every star, are worth less than a tenth more damage. */
const technologies: readonly Technology[] = [
  {
    name: "强化血清",
    quality: White,
    effect: Effect.BiochemicalType_AtkAdd,
    text: "全体英雄攻击力+v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "共振线圈",
    quality: White,
    effect: Effect.BiochemicalType_AtkSpeedAdd,
    text: "全体英雄攻击速度+v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "黏性凝胶",
    quality: White,
    effect: Effect.BiochemicalType_SelfMonsterSpeedDec,
    text: "己方场上的敌人移动速度-v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "锐化芯片",
    quality: Blue,
    effect: Effect.BiochemicalType_CritAdd,
    text: "全体英雄暴击率+v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "弱化孢子",
    quality: Blue,
    effect: Effect.BiochemicalType_SelfMonsterHpDec,
    text: "己方场上的敌人生命值-v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "首领雷达",
    quality: Blue,
    effect: Effect.BiochemicalType_BossDamageAdd,
    text: "全体英雄对首领的伤害+v%",
    value: 0.5,
    step: 0.1,
  },
  {
    name: "迟缓沙漏",
    quality: Violet,
    effect: Effect.BiochemicalType_EnemyAtkSpeedDec,
    text: "对手全体英雄攻击速度-v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "干扰天线",
    quality: Violet,
    effect: Effect.BiochemicalType_EnemyAtkDec,
    text: "对手全体英雄攻击力-v%",
    value: 0.1,
    step: 0.1,
  },
  {
    name: "培育舱",
    quality: Golden,
    effect: Effect.BiochemicalType_EnemyMonsterHpAdd,
    text: "对手场上的敌人生命值+v%",
    value: 0.3,
    step: 0.1,
  },
  {
    name: "护盾核芯",
    quality: Golden,
    effect: Effect.BiochemicalType_EnemyCritDamageDec,
    text: "对手全体英雄暴击伤害-v%",
    value: 5,
    step: 1,
  },
];

/**
 * The tables of values also count the state without a star, and so have six entries.
 */
const STARS = 5;
/** Between one star and the next. */
const LEVELS = 5;

/** By quality. */
const criticalDamage = [5, 5, 5, 10];

/** The same in all columns, by quality: of materials for each level, and copies for each star. */
const MATERIALS = [2, 3, 4, 6];
/**
 * One row for each quality, white first, and in it one number for each star. Through all five
 * stars a white technology takes 30 copies, a golden one 7.
 */
const COPIES = [
  [2, 4, 6, 8, 10],
  [1, 2, 4, 6, 8],
  [1, 2, 3, 4, 5],
  [1, 1, 1, 2, 2],
];
const GOLD_FOR_A_MATERIAL = 25;
const GOLD_FOR_A_STAR = 500;

/**
 * The ID follows from the place in the list, 50001 to 50010, and the icon's path contains it. New
 * technologies belong at the end, as one put in between would shift the IDs of all after it.
 */
const idOf = (place: number) => 50_001 + place;

/**
 * Colours the first +v% or -v% together with its sign. The v itself stays in the text, for the
 * number to be put in later.
 */
const highlighted = (text: string) => text.replace(/[+-]v%/, "<color=#ffa540>$&</color>");

/**
 * toFixed removes the remains of binary fractions: 0.1 + 2 * 0.1 would otherwise be
 * 0.30000000000000004 and not 0.3. It also means that values can't have more than one decimal.
 * CriticalDamage is looked up by the quality's enum number, so the numbers have to follow the
 * order of that list.
 */
export default {
  BiochemicalTable: technologies.map(({ quality, effect, text, value, step }, i) => ({
    ID: idOf(i),
    Type: effect,
    Desc: highlighted(text),
    CriticalDamage: criticalDamage[quality],
    Value: Array.from({ length: STARS + 1 }, (_, star) => Number((value + star * step).toFixed(1))),
  })),
  ItemTable: technologies.map(({ name, quality, text }, i) => ({
    ID: idOf(i),
    Type: ItemType.ItemType_Biochemical,
    Name: name,
    Desc: `${text.replace("+v%", "提升").replace("-v%", "降低")}，星级越高效果越好`,
    Icon: `technology/${idOf(i)}`,
    Quality: quality,
  })),
  BiochemicalUpLevelTable: Array.from({ length: LEVELS * (STARS + 1) }, (_, i) => {
    // Costs grow in proportion to the level: level 4 takes 4 * 3 = 12 blue materials and 12 * 25 =
    // 300 gold.
    const [white = 0, blue = 0, violet = 0, golden = 0] = MATERIALS.map((count) => (i + 1) * count);
    return {
      Level: i + 1,
      WhiteCostItem: white,
      WhiteCostCoin: GOLD_FOR_A_MATERIAL * white,
      BlueCostItem: blue,
      BlueCostCoin: GOLD_FOR_A_MATERIAL * blue,
      VioletCostItem: violet,
      VioletCostCoin: GOLD_FOR_A_MATERIAL * violet,
      GoldenCostItem: golden,
      GoldenCostCoin: GOLD_FOR_A_MATERIAL * golden,
    };
  }),
  BiochemicalUpStarTable: Array.from({ length: STARS }, (_, i) => {
    // Picks the same star from each quality's row, so every row of COPIES needs as many entries as
    // there are stars. Gold depends on the star only, from 500 up to 2500.
    const [white, blue, violet, golden] = COPIES.map((copies) => copies[i]);
    const gold = GOLD_FOR_A_STAR * (i + 1);
    return {
      Star: i + 1,
      UnlockLevel: LEVELS * (i + 1),
      WhiteCostSelf: white,
      WhiteCostCoin: gold,
      BlueCostSelf: blue,
      BlueCostCoin: gold,
      VioletCostSelf: violet,
      VioletCostCoin: gold,
      GoldenCostSelf: golden,
      GoldenCostCoin: gold,
    };
  }),
  TipsTable: {
    BiochemCallNotEnough: "能源晶石不足，是否前往商店购买？",
    GoldNotEnoughBuy: "金币不足，是否前往商店购买？",
    Msg_StarVipSummonCardRsp_error: "召唤失败，请稍后再试",
  },
} satisfies Rows;
