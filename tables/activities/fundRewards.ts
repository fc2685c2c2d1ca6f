/*
 * Splits the worth of a paid fund over its rows by rising weights and turns each share into
 * diamonds and a second item. The free awards come on top and are not counted in that worth.
 */
import { RewardType } from "@/Table/enums";
import {
  ADVERT_TICKET,
  countFor,
  DIAMOND,
  DIAMONDS_PER_YUAN,
  GOLD,
  SUMMON_STONE,
  worthOfOne,
} from "./worth";

const { RewardType_ItemType } = RewardType;

/** All that is paid for is worth so many times its price; later rows hold more of it. */
export function fundRewards(rows: number, yuan: number, times: number) {
  const all = yuan * DIAMONDS_PER_YUAN * times;
  // Weights start at 2: three rows get 2/9, 3/9 and 4/9.
  const parts = Array.from({ length: rows }, (_, i) => i + 2);
  const sum = parts.reduce((total, part) => total + part, 0);
  return parts.map((part, i) => {
    const worth = (all * part) / sum;
    const second = i % 2 === 0 ? SUMMON_STONE : GOLD;
    const stones = countFor(worth / 2, second);
    // Diamonds make up for the rounding. A share of 90 gives one stone worth 100, leaving -10, so
    // the minimum of 10 diamonds applies.
    const rest = worth - stones * worthOfOne(second);
    return {
      ID: i + 1,
      LFreeAwardType: RewardType_ItemType,
      LFreeAwardID: i % 3 === 2 ? ADVERT_TICKET : GOLD,
      LFreeAwardCnt: i % 3 === 2 ? 1 : 200 * (i + 1),
      PayAwardType: [RewardType_ItemType, RewardType_ItemType],
      PayAwardID: [DIAMOND, second],
      PayAwardCnt: [countFor(Math.max(10, rest), DIAMOND), stones],
    };
  });
}
