import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* The rewards of both clubs, as the tables have them. The server goes by the same. */

/** A reward for so many days. */
export interface ClubRow {
  readonly day: number;
  readonly reward: proto.RewardSimpleInfo;
  readonly text: string;
}

const rowsOf = (
  rewards: readonly proto.RewardSimpleInfo[],
  days: readonly number[],
  texts: readonly string[],
): ClubRow[] => rewards.map((reward, i) => ({ day: days[i] ?? 0, reward, text: texts[i] ?? "" }));

/** For visits to the game's page at WeChat. */
export function visitRows(type: tab.VisitType): ClubRow[] {
  const row = tab.Data.GameClubByCbVisitTypeID.getValue(type);
  if (!row) return [];
  const rewards = rewardsOf(row.CbRewardId, row.CbRewardCount, row.CbRewardType);
  return rowsOf(rewards, row.DayCount, row.Describe);
}

/** For sharing the game on QQ. */
export function shareRows(type: tab.QQShareType): ClubRow[] {
  const row = tab.Data.QQShareByQQShareTypeID.getValue(type);
  if (!row) return [];
  const rewards = rewardsOf(row.QsRewardId, row.QsRewardCount, row.QsRewardType);
  return rowsOf(rewards, row.DayCount, row.Describe);
}
