import { LimitActivityID, RechargeGoodsType, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import {
  ADVERT_TICKET,
  countFor,
  DIAMOND,
  DIAMONDS_PER_YUAN,
  GOLD,
  SUMMON_STONE,
  worthOfOne,
} from "./activities/worth";

const { RewardType_ItemType } = RewardType;

const cups = [50, 150, 320, 600, 950, 1300, 1700, 2100, 2600, 3100, 3800, 4500];
const highCups = [150, 600, 950, 1300, 1700, 2100, 2600, 3100, 3600, 4100, 4600, 5000];

/** All that is paid for is worth so many times its price; later rows hold more of it. */
function fund(scores: readonly number[], yuan: number, times: number) {
  const all = yuan * DIAMONDS_PER_YUAN * times;
  const parts = scores.map((_, i) => i + 2);
  const sum = parts.reduce((total, part) => total + part, 0);
  return scores.map((NeedRankScore, i) => {
    const worth = (all * parts[i]!) / sum;
    const second = i % 2 === 0 ? SUMMON_STONE : GOLD;
    const stones = countFor(worth / 2, second);
    const rest = worth - stones * worthOfOne(second);
    return {
      ...{ ID: i + 1, NeedRankScore },
      ...{ LFreeAwardType: RewardType_ItemType, LFreeAwardID: i % 3 === 2 ? ADVERT_TICKET : GOLD },
      LFreeAwardCnt: i % 3 === 2 ? 1 : 200 * (i + 1),
      PayAwardType: [RewardType_ItemType, RewardType_ItemType],
      PayAwardID: [DIAMOND, second],
      PayAwardCnt: [countFor(Math.max(10, rest), DIAMOND), stones],
    };
  });
}

export default {
  LimitActivityTable: [
    {
      ID: LimitActivityID.LimitActivityID_GrowFund,
      ActPrefab: "prefab/GrowFund",
      Icon: "Activity/tab/growFund",
      SelectIcon: "Activity/tab/growFund",
    },
  ],
  /** Its price and how much it is worth stand in the settings, too. */
  LimitActivityGrowFundTable: fund(cups, 30, 10),
  LimitActivityHighGrowFundTable: fund(highCups, 98, 12),
  RechargeTable: [
    {
      ...{ ID: 4001, Price: 30, GoodsDesc: "成长基金" },
      GoodsType: RechargeGoodsType.RechargeGoodsType_GrowFund,
    },
    {
      ...{ ID: 4007, Price: 98, GoodsDesc: "豪华基金" },
      GoodsType: RechargeGoodsType.RechargeGoodsType_HighGrowFund,
    },
  ],
  TipsTable: { ShouldUnlockGrowFund: "解锁基金后才能继续领取" },
} satisfies Rows;
