/*
 * Shows a task of the event with its progress and reward, and offers to go there, to claim, or
 * nothing more, depending on its state.
 */
import { progress, RewardRow, RowState } from "@/Logic/Activity/window/RewardRow";
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { taskJump } from "@/Logic/Utils/GameUtils";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** A task that brings coins. */
export class TreasureDrawTaskCell extends RewardRow<proto.TreasureDrawTaskData> {
  private row: tab.LimitActivityTreasureDrawTaskTable | undefined;

  UpdateContent({ taskId, score, state }: proto.TreasureDrawTaskData): void {
    this.row = tab.Data.LimitActivityTreasureDrawTaskTableByID.getValue(taskId);
    // An unknown task leaves the row undefined, and onClickGo then does nothing.
    if (!this.row) return;
    const { Desc, FinishCondition } = this.row;
    this.lbTitle.text = `${Desc}${progress(score, FinishCondition)}`;
    this.setRewards([rewardOf(this.row)], () => ({ isTaken: state > 1 }));
    // State 0 gives Go and 1 gives Claim; 2 lies beyond the array and becomes Done.
    this.setState([RowState.Go, RowState.Claim][state] ?? RowState.Done);
  }

  override onClickClaim(): void {
    // Names no task, so the request doesn't tell which row was touched.
    Net.requestOnce(Ptl.GetTreasureDrawTaskReq);
  }

  override onClickGo(): void {
    if (!this.row) return;
    // Has TreasureDrawMain hide before the jump leads elsewhere.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_CloseTreasureDraw);
    taskJump(this.row.Type);
  }
}
