import type { Rows } from ".";

/** In the order of the fight kinds' numbers. */
const fightKinds = [
  "竞技对战",
  "新手对战",
  "合作模式",
  "英雄挑战",
  "联盟对战",
  "联盟合作",
  "好友对战",
  "好友合作",
  "训练",
  "世界频道对战",
  "世界频道合作",
  "世界首领",
  "讨伐首领",
  "好友讨伐首领",
  "世界频道讨伐首领",
  "联盟讨伐首领",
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

export default {
  FightTypeInfoTable: fightKinds.map((Desc, FightType) => ({
    FightType,
    Desc,
    Icon: `fightType/${FightType}`,
  })),
  BattleMapTable: [
    {
      ID: 1,
      Name: "绿野",
      Desc: "所有召唤师的起点",
      FromWhere: "初始拥有",
      BigIcon: "battleMap/1/big",
      RectIcon: "battleMap/1/wide",
      SmallIcon: "battleMap/1/small",
      PetBG: "battleMap/1/pet",
    },
  ],
  DoubleScoreTable: [{ ID: 1, Name: "双倍奖杯", Icon: "ItemIcon/double_score" }],
  MusicTable: [{ MusicID: 1, Name: "出征", Icon: "record/1", Key: "BGM_PvP" }],
  TipsTable: {
    PveBanned: "当前卡组含有合作模式禁用的卡牌",
  },
} satisfies Rows;
