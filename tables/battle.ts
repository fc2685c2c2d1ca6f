/*
 * Names the kinds of fights and describes two battle maps. A fight kind's number is its index in
 * the list, from 0 to 26, and also picks its icon, so a new kind belongs at the end: inserted
 * earlier, it would shift the names of those after it.
 */
import type { Rows } from ".";

/** In the order of the fight kinds' numbers. */
const fightKinds = [
  "竞技对战",
  "新手对战",
  "合作模式",
  "英雄挑战",
  "公会对战",
  "公会合作",
  "好友对战",
  "好友合作",
  "训练",
  "世界频道对战",
  "世界频道合作",
  "世界首领",
  "讨伐首领",
  "好友讨伐首领",
  "世界频道讨伐首领",
  "公会讨伐首领",
  "英雄教学一",
  "英雄教学二",
  "英雄教学三",
  "英雄教学四",
  "英雄教学五",
  "英雄教学六",
  "冒险章节",
  "冒险章节首领",
  "巅峰赛",
  "擂台赛",
  "大逃杀",
];

/**
 * Derives each picture's path from the map's ID, so a new map needs its pictures in a folder of
 * that number.
 */
const battleMap = (ID: number, Name: string, Desc: string, FromWhere: string) => ({
  ID,
  Name,
  Desc,
  FromWhere,
  BigIcon: `battleMap/${ID}/big`,
  RectIcon: `battleMap/${ID}/wide`,
  TopMapPath: `battleMap/${ID}/top`,
  BottomMapPath: `battleMap/${ID}/bottom`,
  SmallIcon: `battleMap/${ID}/small`,
  PetBG: `battleMap/${ID}/pet`,
  AttrDescrip: "对手的怪物生命提升",
});

/**
 * Fields after the spread replace those of `battleMap`, which is how map 2 gets its own
 * `AttrDescrip`.
 */
export default {
  FightTypeInfoTable: fightKinds.map((Desc, FightType) => ({
    FightType,
    Desc,
    Icon: `fightType/${FightType}`,
  })),
  BattleMapTable: [
    battleMap(1, "绿野", "所有召唤师的起点", "初始拥有"),
    {
      ...battleMap(2, "雪原", "终年积雪的高地", "赛季商店"),
      AttrDescrip: "对手场上敌人的生命",
      OtherEnemyHpUpPercent: 3,
      ShopRechargeID: 8601,
    },
  ],
  DoubleScoreTable: [{ ID: 1, Name: "双倍奖杯", Icon: "ItemIcon/double_score" }],
  TipsTable: {
    PveBanned: "当前卡组含有合作模式禁用的卡牌",
  },
} satisfies Rows;
