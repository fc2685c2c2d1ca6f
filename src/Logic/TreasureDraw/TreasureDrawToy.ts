/*
 * Shows a prize in its slot, with its limit below and its guarantee above, each only if the table
 * sets one.
 */
import { Component, type Label } from "@/engine";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { FunctionDataManager } from "@/Logic/Main/FunctionDataManager";
import type { tab } from "@/Table/table_gen";

/** A prize in a machine. */
export class TreasureDrawToy extends Component {
  item!: SimpleItem;
  /** How many there are. */
  limit!: Label;
  /** When it comes at the latest. */
  total!: Label;

  /** `count`: draws since it came. */
  setData(row: tab.LimitActivityTreasureDrawTable, count: number): void {
    const drawn = FunctionDataManager.Instance.getTreasureDrawNum(row.ID);
    // Only the grand prize (FinalReward 1) is replaced: with Limit 1 and one drawn, the second
    // reward takes its place and the label reads 0/1.
    const isGone = row.FinalReward === 1 && row.Limit > 0 && drawn > 0;
    // Renamed to the columns of the first reward, so rewardOf can take either.
    const { RewardID2: RewardID, RewardType2: RewardType, RewardCount2: RewardCount } = row;
    this.item.setView(rewardOf(isGone ? { RewardID, RewardType, RewardCount } : row), true);
    this.limit.node.active = row.Limit > 0;
    this.limit.text = `限量：${isGone ? 0 : drawn}/${row.Limit}`;
    this.total.node.active = row.CumulativeNum > 0;
    this.total.text = `${count}/${row.CumulativeNum}`;
  }
}
