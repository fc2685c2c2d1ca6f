/*
 * Draws one row of the ladder: a box on either side, the medals it asks for, and its piece of the
 * progress bar. UpdateContent takes both box states from MedalBoxes and the fill from
 * ladderProgress. A click asks MedalBoxes again and then claims, previews or explains; the answer
 * to a claim comes back through messages.ts, and the page's reload redraws the row.
 */
import type { Label, Node, ProgressBar } from "@/engine";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { ShowTips, showItemTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { tab } from "@/Table/table_gen";
import { ladderProgress, medalSteps } from "./ladderProgress";
import { MedalBoxes } from "./MedalBoxes";

/** The two boxes that so many medals open, beside their stretch of the way. */
export class NewAlliance_boxNode_ItemCell extends InfiniteCell<tab.AllianceBoxRewardTable> {
  leftItem!: CommonItem;
  rightItem!: CommonItem;
  progress!: ProgressBar;
  /** The way that lies behind the bar; the last row's ends at its step. */
  way!: Node;
  lbCondition!: Label;
  node_current_own_score!: Node;
  lbl_achieve_score!: Label;

  override onLoad(): void {
    this.leftItem.setClickCallback(() => this.onClickItem(true));
    this.rightItem.setClickCallback(() => this.onClickItem(false));
  }

  /**
   * The click callbacks are set once in onLoad, so they find their row here; it is null until the
   * first UpdateContent.
   */
  private row: tab.AllianceBoxRewardTable | null = null;

  UpdateContent(row: tab.AllianceBoxRewardTable): void {
    this.row = row;
    const boxes = MedalBoxes.getInstance();
    const states = [boxes.stateOf(row, true), boxes.stateOf(row, false)];
    this.leftItem.initWithStaticId(
      ...([row.LeftRewardID, row.LeftRewardType, row.LeftRewardCount] as const),
      states[0],
    );
    this.rightItem.initWithStaticId(
      ...([row.RightRewardID, row.RightRewardType, row.RightRewardCount] as const),
      states[1],
    );
    this.lbCondition.text = row.Condition;
    this.showProgress(boxes.medalAmount);
  }

  private showProgress(medals: number): void {
    const steps = medalSteps();
    const { height } = this.node;
    // With steps 10, 20 and 40 and 25 medals, row 1 gets 5/20 + 0.5 = 0.75 and holds the end, row
    // 0 is cut to 1, and row 2 comes to -0.25, which becomes 0.
    const { progress, endsHere } = ladderProgress(medals, steps, this.dataIndex);
    this.progress.progress = progress;
    // The last row never fills beyond 0.5, so its way is cut to half the height and ends at the
    // step.
    this.way.height = this.dataIndex === steps.length - 1 ? height / 2 : height;
    this.node_current_own_score.active = endsHere;
    // The fill runs downwards from the top of the way: at height 150, way.y 75 and progress 0.75
    // the marker sits at -37.5.
    this.node_current_own_score.y = this.way.y - height * progress;
    this.lbl_achieve_score.text = medals;
  }

  private onClickItem(isLeft: boolean): void {
    const { row } = this;
    if (!row) return;
    const state = MedalBoxes.getInstance().stateOf(row, isLeft);
    // A claimable box is requested by row and side. A locked left box shows its contents, a locked
    // right one tells that medals are lacking, and other states do nothing.
    if (state === ItemState.CAN_RECEIVE)
      Net.requestOnce(Ptl.ReceiveAllianceBoxRewardReq, { id: row.ID, bLeft: isLeft });
    else if (state === ItemState.LOCK && isLeft)
      showItemTips(
        new proto.RewardSimpleInfo({
          rewardType: row.LeftRewardType,
          rewardId: row.LeftRewardID,
          rewardCount: row.LeftRewardCount,
        }),
        this.leftItem.node,
      );
    else if (state === ItemState.LOCK) ShowTips("Alliance_Metal_less");
  }
}
