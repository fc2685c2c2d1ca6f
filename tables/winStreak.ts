import { RewardType } from "@/Table/enums";
import type { Rows } from ".";

const { RewardType_ItemType, RewardType_BoxType } = RewardType;

const GOLD = 1;
const DIAMOND = 2;
const SOURCE_STONE = 16;

/** What so many wins in a row bring, once a day. */
const streak = (WinCount: number, RewardType: RewardType, RewardID: number, RewardCount = 1) => ({
  WinCount,
  RewardType,
  RewardID,
  RewardCount,
});

export default {
  PvpContinuousWinBoxRewardTable: [
    streak(1, RewardType_ItemType, GOLD, 100),
    // Some draws of cores a day.
    streak(2, RewardType_ItemType, SOURCE_STONE, 50),
    streak(3, RewardType_BoxType, 1),
    streak(4, RewardType_ItemType, GOLD, 300),
    streak(5, RewardType_ItemType, DIAMOND, 20),
    streak(7, RewardType_BoxType, 2),
    streak(10, RewardType_BoxType, 3),
  ],
} satisfies Rows;
