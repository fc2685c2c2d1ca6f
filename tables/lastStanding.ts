import { HelpTitleName, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const GOLD = 1;
const DIAMOND = 2;
/** Of cards, as fights for two bring them. */
const BOX = 19;

/** What the day's best place brings, once a day, with all that the places behind it bring. */
const places = [
  { place: 1, item: DIAMOND, count: 40 },
  { place: 3, item: BOX, count: 2 },
  { place: 8, item: DIAMOND, count: 20 },
  { place: 15, item: BOX, count: 1 },
  { place: 25, item: DIAMOND, count: 10 },
  { place: 36, item: GOLD, count: 250 },
];

export default {
  /** The hours of every day in which the battle is open. */
  TaoshaOpenTimeTable: [{ ID: 1, StartHour: 8, EndHour: 24 }],
  TaoshaRankRewardTable: places.map(({ place, item, count }, i) => ({
    ID: i + 1,
    FromRank: 1,
    EndRank: place,
    RewardTypeArr: [RewardType.RewardType_ItemType],
    RewardIDArr: [item],
    RewardCountArr: [count],
  })),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_DaTaoSha,
      Title: "大逃杀",
      Content: [
        "1. 36名玩家同时开战，各守各的战场，坚持到最后的人获胜",
        "2. 击倒敌人会积攒能量，能量满后，一队敌人会冲向你的目标",
        "3. 目标可以随机选择，可以是攻击过你的人，也可以点头像指定",
        "4. 部分英雄的技能同样会影响目标的战场",
        "5. 每日奖励按当日最高名次领取，名次越高，能领的奖励越多",
      ],
    },
  ],
} satisfies Rows;
