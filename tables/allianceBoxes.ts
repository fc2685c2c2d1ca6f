/*
 * Derives the rewards of the season's boxes from their medal thresholds and sets the terms of
 * donations. A box is worth the medals it takes beyond the box before it, times `MEDAL`;
 * `contents` then picks an item by position and converts that worth into a count.
 */
import { AllianceDonateType, HelpTitleName, RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType } = RewardType;

const [GOLD, DIAMOND, ADVERT_TICKET, SUMMON_STONE] = [1, 2, 5, 14];
/** In diamonds, of one. */
const WORTH: Readonly<Record<number, number>> = {
  [GOLD]: 1 / 50,
  [DIAMOND]: 1,
  [ADVERT_TICKET]: 10,
  [SUMMON_STONE]: 100,
};

/** Medals for each box of the season. Whoever misses no day has earned them all two days early. */
const steps = [
  50, 150, 300, 450, 650, 850, 1100, 1350, 1600, 1900, 2200, 2500, 2800, 3100, 3400, 3700, 4000,
  4300, 4650, 5000,
];
/** What a medal brings, in diamonds. */
const MEDAL = 0.3;

/**
 * The index wraps around in both lists. As they have five and four entries, a pair of positions
 * comes back only after 20 boxes, which is as many as there are steps.
 */
const left = [DIAMOND, GOLD, ADVERT_TICKET, DIAMOND, SUMMON_STONE];
const right = [GOLD, DIAMOND, GOLD, ADVERT_TICKET];

/**
 * Gives at least one item, even when the item is worth more than the box. An item missing from
 * `WORTH` counts as one diamond each.
 */
const contents = (kinds: readonly number[], i: number, worth: number) => {
  const id = kinds[i % kinds.length] ?? DIAMOND;
  return { id, count: Math.max(1, Math.round(worth / (WORTH[id] ?? 1))) };
};

/**
 * Six numbers in a row are easy to swap, and the compiler won't notice. Using up both kinds brings
 * 2 × 20 + 3 × 20 = 100 medals.
 */
const donation = (
  DonateType: AllianceDonateType,
  Cost: number,
  MaxTimes: number,
  AllianceExp: number,
  AllianceMedal: number,
  AllianceContribute: number,
) => ({ DonateType, Cost, MaxTimes, AllianceExp, AllianceMedal, AllianceContribute });

export default {
  AllianceDonateContributeTable: [
    donation(AllianceDonateType.AllianceDonateType_DiamondDonate, 20, 2, 50, 20, 60),
    donation(AllianceDonateType.AllianceDonateType_AdvDonate, 0, 3, 20, 20, 20),
  ],
  /** What stands on the left asks for cups besides, and is worth double. */
  AllianceBoxRewardTable: steps.map((Condition, i) => {
    // Thresholds must rise, or the worth turns negative and the count falls to one. The third box
    // takes 300 - 150 = 150 medals, worth 45 diamonds: on the left 90 diamonds' worth makes 9
    // advert tickets, on the right 45 makes 2250 gold. The first box counts from 0.
    const worth = MEDAL * (Condition - (steps[i - 1] ?? 0));
    const [more, less] = [contents(left, i, 2 * worth), contents(right, i, worth)];
    return {
      ID: i + 1,
      Condition,
      LeftRewardID: more.id,
      LeftRewardCount: more.count,
      LeftRewardType: RewardType_ItemType,
      RightRewardID: less.id,
      RightRewardCount: less.count,
      RightRewardType: RewardType_ItemType,
    };
  }),
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_Alliance_Shop,
      Title: "公会商店",
      Content: [
        "1. 捐献可以获得贡献点，贡献点可以在公会商店兑换物品",
        "2. 商品每天更新，第一件免费",
        "3. 公会等级越高，能兑换的商品越多",
      ],
    },
    {
      ID: HelpTitleName.HelpTitleName_Alliance_Box,
      Title: "公会勋章",
      Content: [
        "1. 捐献和合作对战可以获得公会勋章",
        "2. 勋章达到要求后可以领取右侧宝箱，本赛季最高奖杯达到5000后还可以领取左侧宝箱",
        "3. 勋章每赛季重新累计，未领取的宝箱会通过邮件发放",
      ],
    },
  ],
  TipsTable: {
    juanxian_cishubuzu: "今日捐献次数已用完",
    Alliance_Support_less: "贡献点不足",
    Alliance_Metal_less: "公会勋章不足",
    Alliance_Get_AllBox_Tip: "暂无可领取的宝箱",
    Msg_ReceiveAllianceBoxRewardRsp_NoReward: "没有可领取的奖励",
    Alliance_Level_Change: "公会升级了！",
  },
} satisfies Rows;
