/*
 * Gives each kind of fight its name and icon, along with the texts about reports and partners.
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
  "恶魔战役",
  "好友恶魔战役",
  "世界频道恶魔战役",
  "公会恶魔战役",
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
 * The position in the list is the number, counted from 0: "竞技对战" is 0 and "大逃杀" 26. New kinds go
 * at the end, or later ones shift.
 */
export default {
  FightTypeInfoTable: fightKinds.map((Desc, FightType) => ({
    FightType,
    Desc,
    Icon: `fightType/${FightType}`,
  })),
  DoubleScoreTable: [{ ID: 1, Name: "双倍奖杯", Icon: "ItemIcon/double_score" }],
  TipsTable: {
    PveBanned: "当前卡组含有合作模式禁用的卡牌",
    PartnerLeft: "队友已放弃战斗，由系统代打",
    reportsomeone: "举报成功，感谢您的反馈",
    NotCooprateModel: "只能举报合作战斗中的队友",
    ReportTimesOut: "今天的举报次数已用完",
    ReportTime24Out: "只能举报24小时内的战斗",
  },
} satisfies Rows;
