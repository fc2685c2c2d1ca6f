/*
 * Fills one row of the reward list with a span of places, the marker for the player's own row, the
 * cups condition and the reward items. The list hands each row to `UpdateContent`, which sets the
 * places first and then rewrites the range in the season's last row. The player's place is read
 * from `RankListLikePopLayer`, where it is 0 until the hall has answered.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { RankListLikePopLayer } from "./RankListLikePopLayer";

export interface EndingReward {
  readonly row: tab.RankListEndingRewardTable | tab.PeakMatchRankListEndingRewardTable;
  readonly isOfSeason: boolean;
}

/** What some places bring at the end of a ranking. */
export class RankListLikeAwardCell extends InfiniteCell<EndingReward> {
  lbl_range!: Label;
  firstIcon!: Node;
  secondIcon!: Node;
  thirdIcon!: Node;
  normalIcon!: Node;
  rankIcon_1!: Node;
  rankIcon_2!: Node;
  rankIcon_3!: Node;
  /** Marks the row of the player's own place. */
  node_own!: Node;
  /** In the last row: the cups that its reward asks for. */
  node_score!: Node;
  lbl_condition!: Label;
  rewards!: readonly SimpleItem[];

  UpdateContent({ row, isOfSeason }: EndingReward): void {
    const { RankingTop: top, RankingBottom: bottom, Score } = row;
    this.showPlaces(top, bottom);

    const { rankingNumber } = RankListLikePopLayer;
    const isThere = rankingNumber >= top && rankingNumber <= bottom;
    // The place must lie within the row and the cups must reach its `Score`. A place of 0 lies
    // below a row that begins at 1, so it marks nothing there.
    this.node_own.active = isOfSeason && isThere && Role.Instance.RoleData.rankData.score >= Score;

    // Compared by identity, so the rows must be the table's own objects; a copy of the last one
    // would not match.
    const isLast = isOfSeason && row === tab.Data.RankListEndingRewardTable.at(-1);
    this.node_score.active = isLast;
    if (isLast) {
      this.lbl_condition.text = `>=${Score}`;
      // This replaces the text from `showPlaces`, so it has to come after that call: a last row
      // from 101 on reads `>=101`.
      this.lbl_range.text = `>=${top}`;
    }
    this.showRewards(row);
  }

  private showPlaces(top: number, bottom: number): void {
    this.lbl_range.text = top === bottom ? top : `${top}~${bottom}`;
    this.firstIcon.active = top === 1;
    this.secondIcon.active = top === 2;
    this.thirdIcon.active = top === 3;
    this.normalIcon.active = top > 3;
    this.rankIcon_1.active = top === 1;
    this.rankIcon_2.active = top === 2;
    // The third badge needs a row for that place alone: a row of 3~10 gets the third ground but no
    // badge.
    this.rankIcon_3.active = top === 3 && bottom === top;
  }

  private showRewards({ RewardTypeSet, RewardIDSet, RewardCountSet }: EndingReward["row"]): void {
    for (const [i, item] of this.rewards.entries()) {
      // Slots beyond the row's set count as id 0 and are hidden: two ids leave the third of three
      // items off.
      const rewardId = RewardIDSet[i] ?? 0;
      item.node.active = rewardId > 0;
      if (rewardId <= 0) continue;
      const [rewardType, rewardCount] = [RewardTypeSet[i], RewardCountSet[i]];
      item.setView(new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount }));
    }
  }
}
