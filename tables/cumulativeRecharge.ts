import { LimitActivityID, RewardType } from "@/Table/enums";
import type { Rows } from ".";
import { activityPage } from "./activities/activityPage";
import {
  ADVERT_TICKET,
  countFor,
  DIAMOND,
  DIAMONDS_PER_YUAN,
  GOLD,
  SUMMON_STONE,
} from "./activities/worth";

const DAYS = 14;

const everyDay = [DIAMOND, GOLD, ADVERT_TICKET];

/** Half of the money comes back: a quarter each on the last day of both weeks, the rest by and by. */
const track = (firstId: number, Amount: number) =>
  Array.from({ length: DAYS }, (_, i) => {
    const back = (DAYS * Amount * DIAMONDS_PER_YUAN) / 2;
    const isLast = i % 7 === 6;
    const RewardID = isLast ? SUMMON_STONE : everyDay[i % everyDay.length]!;
    const worth = isLast ? back / 4 : (back / 2 / (DAYS - 2)) * (0.6 + (0.8 * i) / (DAYS - 1));
    return {
      ID: firstId + i,
      Amount,
      RewardType: RewardType.RewardType_ItemType,
      RewardID,
      RewardCount: countFor(worth, RewardID),
    };
  });

export default {
  /** Two tracks, one behind the other. */
  LimitActivityCumulativeRechargeTable: [...track(101, 6), ...track(201, 30)],
  LimitActivityTable: [
    activityPage(
      LimitActivityID.LimitActivityID_CumulativeRecharge,
      "CumulativeRecharge",
      "cumulativeRecharge",
    ),
  ],
} satisfies Rows;
