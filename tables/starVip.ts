/*
 * Works out what each of twelve levels gives, as a free award and a senior one. The free award
 * comes from the money between a level and the one before it, the senior one from the level's
 * share of a fixed total, and countFor turns both worths into numbers of items. The activity page,
 * its help text and a notice go out in the same export.
 */
import { HelpTitleName, LimitActivityID, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import {
  countFor,
  DIAMOND,
  DIAMONDS_PER_YUAN,
  GOLD,
  STAR_DUST,
  SUMMON_STONE,
} from "./activities/worth";

const { RewardType_ItemType } = RewardType;

/** What reaches each level, in yuan. */
const levels = [6, 30, 68, 128, 198, 268, 348, 448, 568, 698, 848, 1000];

/** What seniors get is worth so many times what they pay; the page promises it. */
const TIMES = 15;
const SENIOR_PRICE = 98;

/**
 * The shares run from 2 to 13 and add up to 90: level 1 gets 2/90 of the senior total, level 12
 * gets 13/90.
 */
const parts = levels.reduce((sum, _, i) => sum + i + 2, 0);
const free = [DIAMOND, GOLD, SUMMON_STONE];

export default {
  StarVipTable: levels.map((Rmb, i) => {
    // Half of the money comes back, in any case.
    const back = ((Rmb - (levels[i - 1] ?? 0)) * DIAMONDS_PER_YUAN) / 2;
    // Below 200 diamonds the award stays in diamonds. From there on the row's index picks the
    // item, so index 4 gives gold.
    const item = back < 200 ? DIAMOND : free[i % free.length]!;
    const senior = (TIMES * SENIOR_PRICE * DIAMONDS_PER_YUAN * (i + 2)) / parts;
    return {
      ID: i + 1,
      Rmb,
      NormalAwardType: RewardType_ItemType,
      NormalAwardID: item,
      NormalAwardCnt: countFor(back, item),
      SeniorAwardType: [RewardType_ItemType, RewardType_ItemType],
      SeniorAwardID: [STAR_DUST, GOLD],
      SeniorAwardCnt: [countFor(0.8 * senior, STAR_DUST), countFor(0.2 * senior, GOLD)],
    };
  }),
  LimitActivityTable: [
    activityPage(LimitActivityID.LimitActivityID_StarVip, "ActStarVipNode", "starVip"),
  ],
  HelpTextTable: [
    {
      ID: HelpTitleName.HelpTitleName_ActStarVip,
      Title: "豪华会员",
      Content: [
        "1. 累计充值达到要求即可提升星级，每个星级都有一份免费奖励",
        "2. 购买豪华会员后，还可以领取已达到星级的豪华奖励",
        "3. 豪华会员会解锁第6套牌组",
        "4. 代金券在购买时计入累计充值，使用时不再计入",
      ],
    },
  ],
  TipsTable: { ActStarVip_Lock: "购买解锁后才能继续领取" },
} satisfies Rows;
