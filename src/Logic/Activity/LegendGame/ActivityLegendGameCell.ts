/*
 * Shows one task and claims its reward. The list hands over the id, the count and the status; goal
 * and rewards come from the table row with that id. Goal and count make up the title, while the
 * status decides whether the rewards are marked taken and which state the row gets.
 */
import { progress, RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AIncomplete, ACanReceive } = proto.ActivityRewardStatus;
const {
  LegendGameTaskType_GetNormalCard,
  LegendGameTaskType_GetRareCard,
  LegendGameTaskType_GetEpicCard,
  LegendGameTaskType_GetLegendCard,
} = tab.LegendGameTaskType;

/** All others count every hero. */
const qualities: Readonly<Partial<Record<tab.LegendGameTaskType, string>>> = {
  [LegendGameTaskType_GetNormalCard]: "普通",
  [LegendGameTaskType_GetRareCard]: "稀有",
  [LegendGameTaskType_GetEpicCard]: "史诗",
  [LegendGameTaskType_GetLegendCard]: "传说",
};

/** What so many new heroes bring. */
export class ActivityLegendGameCell extends RewardRow<proto.ActivityTaskStatusCell> {
  private taskId = 0;

  UpdateContent({ id, cnt, status }: proto.ActivityTaskStatusCell): void {
    this.taskId = id;
    const row = tab.Data.LimitActivityLegendGameRewardByID.getValue(id);
    if (!row) return;
    const { TaskType, TaskValue } = row;
    // A type named above asks for heroes of that quality, the others for heroes of any kind. With
    // 200 normal ones asked for and 200 collected, the title is 活动期间获得200个普通英雄(200/200).
    const quality = qualities[TaskType];
    const goal = quality
      ? `活动期间获得${TaskValue}个${quality}英雄`
      : `总计收集${TaskValue}个英雄`;
    this.lbTitle.text = goal + progress(cnt, TaskValue);
    // Relies on the order of the statuses: whatever lies beyond `ACanReceive` counts as taken.
    const isTaken = status > ACanReceive;
    this.setRewards(rewardsOf(row.RewardId, row.RewardCountAc, row.RewardTypeAc), () => ({
      isTaken,
    }));
    if (isTaken) this.setState(RowState.Done);
    else this.setState(status === AIncomplete ? RowState.Todo : RowState.Claim);
  }

  /**
   * The id is the one from the last update, as the tap itself doesn't carry any.
   */
  override onClickClaim(): void {
    Net.requestOnce(Ptl.GetLegendTaskRewardReq, { id: this.taskId });
  }
}
