/*
 * Turns the reward columns of table rows into reward messages, from parallel lists or from a
 * single row. The ids set the length of the list: surplus counts or types are ignored, and missing
 * ones are passed on as undefined.
 */
import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";

/** As tables list them: side by side. */
export const rewardsOf = (
  ids: readonly number[],
  counts: readonly number[],
  types: readonly tab.RewardType[],
): proto.RewardSimpleInfo[] =>
  ids.map(
    (rewardId, i) =>
      new proto.RewardSimpleInfo({ rewardId, rewardType: types[i], rewardCount: counts[i] }),
  );

interface RewardRow {
  readonly RewardID: number;
  readonly RewardType: tab.RewardType;
  readonly RewardCount: number;
}

/** The single one of a table's row. */
export const rewardOf = ({ RewardID, RewardType, RewardCount }: RewardRow) =>
  new proto.RewardSimpleInfo({
    rewardId: RewardID,
    rewardType: RewardType,
    rewardCount: RewardCount,
  });
