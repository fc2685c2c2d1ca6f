import { HelpTitleName, ItemQuality, ItemType, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

const GOLD = 1;
const DIAMOND = 2;
const SWEEP_TICKET = 8;

/** What the first time in a season that two players hold out so long brings. */
const milestone = (Wave: number, RewardID: number, RewardCount: number) => ({
  Wave,
  RewardType: RewardType_ItemType,
  RewardID,
  RewardCount,
});

const boxAt = (Wave: number, box: number) => ({
  ...milestone(Wave, box, 1),
  RewardType: RewardType_BoxType,
});

/** One boss, ever stronger. The stones grow faster than the price. */
const grades = ["简单", "普通", "困难", "噩梦", "地狱"];
const roleLevels = [1, 10, 14, 18, 22];

export default {
  PveClearRewardTable: [
    milestone(10, GOLD, 300),
    milestone(20, SWEEP_TICKET, 1),
    boxAt(30, 2),
    milestone(40, DIAMOND, 20),
    milestone(50, SWEEP_TICKET, 2),
    milestone(60, GOLD, 1000),
    boxAt(70, 3),
    milestone(80, SWEEP_TICKET, 3),
    milestone(90, DIAMOND, 50),
    milestone(100, DIAMOND, 100),
  ],
  /** What each fight brings: most of it by wave 45, which beginners reach together. */
  PveRewardTable: Array.from({ length: 24 }, (_, i) => {
    const Wave = 5 * (i + 1);
    return {
      Wave,
      Gold: Wave <= 45 || Wave % 10 === 0 ? 10 : 0,
      Soul: [20, 40, 80].includes(Wave) ? 1 : 0,
      Box: [30, 90].includes(Wave) ? 1 : 0,
    };
  }),
  /** What makes them special only ever harms an opponent. */
  PveBannedCardTable: [12130, 13070, 14010, 14070, 14110].map((CardID) => ({ CardID })),
  RaidPveTable: grades.map((BossLevelDesc, i) => ({
    ID: i + 1,
    Title: "双头魔王",
    BossLevel: i + 1,
    BossLevelDesc,
    RoleLevel: roleLevels[i] ?? 0,
    HeroLevel: 7 + 2 * i,
    CostPower: 10 + 5 * i,
    RaidBackground: "Raid/lair",
  })),
  RaidRewardFactorTable: grades.map((_, i) => ({
    ID: i + 1,
    BossLevel: i + 1,
    StoneFactor: 100 * (i + 1),
  })),
  /** The boxes that fights for two have brought wait in the bag. */
  ItemTable: [
    {
      ID: 19,
      Name: "合作宝箱",
      Desc: "在合作模式和大逃杀中获得，打开后得到英雄卡牌",
      Icon: "ItemIcon/cooperation_box",
      Type: ItemType.ItemType_Item,
      Quality: ItemQuality.ItemQuality_Blue,
    },
  ],
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_PveBoss,
      Title: "恶魔战役",
      Content: [
        "1. 与队友一起挑战恶魔，难度越高，奖励的源石越多",
        "2. 发起战役需要消耗战役体力，打合作模式可以获得",
        "3. 每周获得的战役体力有上限，每周一重新计算",
        "4. 协助队友不消耗战役体力，每天三次可以获得一半的奖励",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_HeZuo,
      Title: "合作模式",
      Content: [
        "1. 与队友并肩作战，抵挡一波又一波的敌人",
        "2. 双方的英雄都能攻击两侧的敌人，获得的银币也同时归双方所有",
        "3. 坚守的波次越多，金币、能量和宝箱就越丰厚",
        "4. 每日次数用完后仍可助战，只获得少量金币",
        "5. 今日战斗过后，可以用扫荡券按最高波次直接领取奖励",
        "6. 首次通关奖励每个赛季重新开始",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_PVEGaoJI,
      Title: "高级模式",
      Content: ["1. 敌人来得更快，坚守更难", "2. 奖励与普通模式一样，按坚守的波次计算"],
    },
  ],
  TipsTable: {
    CommonErrorCode_fail: "操作失败，请稍后再试",
    PveLauncherNew_RewardItem_wave: "首次守住第%d回合后可领取",
    BuyPveCountConfirm: "确定花费钻石购买一次合作次数吗？",
  },
} satisfies Rows;
