import { tab } from "@/Table/table_gen";

type RankReward = tab.ArenaContestDailyRankReward;

/** What a place brings; nothing beyond the last row. */
export const rewardAt = (rows: readonly RankReward[], place: number): RankReward | undefined =>
  rows.find(({ Rank: [first = 0, last = 0] }) => first <= place && place <= last);

export const getDailyReward = (place: number): RankReward | undefined =>
  rewardAt(tab.Data.ArenaContestDailyRankReward, place);

export const getWeeklyReward = (place: number): RankReward | undefined =>
  rewardAt(tab.Data.ArenaContestWeeklyRankReward, place);

/** In diamonds, of one more fight. The last row is the price of all further ones. */
export function getBuyCost(bought: number): number {
  const { ArenaContestBuyCntCost: prices, ArenaContestBuyCntCostByID } = tab.Data;
  return (ArenaContestBuyCntCostByID.getValue(bought + 1) ?? prices.at(-1))?.DiamondCount ?? 0;
}
