/*
 * Draws one step in a horizontal list and claims its reward when tapped. Neighbouring cells each
 * draw a stretch of one long bar, with their own target at its middle. The manager supplies the
 * state of the step, the player's count and the span that the cell covers.
 */
import type { Label, Node, ProgressBar } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { AchievenmentRewardStep, achieventManager } from "./achieventManager";

/** Of a cell's bar. That of the last step ends with it, in the middle. */
export const BAR_LENGTH = 104;

/** A step on the way, with its reward and its part of the bar that runs through all of them. */
export class AchievementRewardItem extends InfiniteCell<tab.AchievementTable> {
  item!: SimpleItem;
  bar!: ProgressBar;
  /** The empty track beneath the bar. */
  way!: Node;
  target!: Label;

  private step: tab.AchievementTable | null = null;

  UpdateContent(step: tab.AchievementTable): void {
    this.step = step;
    this.target.text = step.Param;
    this.item.setView(
      new proto.RewardSimpleInfo({
        rewardType: step.AchievementAwardType,
        rewardId: step.AchievementAwardId,
        rewardCount: step.AchievementAwardCount,
      }),
    );
    this.item.setNameVisible(false);
    const state = achieventManager.getCurRewardStep(step);
    this.item.setCanReceiveVisible(state === AchievenmentRewardStep.canGet);
    this.item.setAleadyGetVisible(state === AchievenmentRewardStep.hasGot);
    this.showProgress();
  }

  /**
   * Each half of the bar has its own scale. With start 15, target 20 and end 25, a count of 18
   * fills 0.5 * 3 / 5 = 0.3, and 24 fills 0.5 + 0.5 * 4 / 5 = 0.9.
   */
  private showProgress(): void {
    const { start, target, end } = achieventManager.getSpan(this.dataIndex);
    // Capped at the end, the count of a last step can't exceed its target, so the division by end
    // - target = 0 is never reached.
    const count = Math.min(achieventManager.getProgressNum(), end);
    const isLast = end === target;
    const length = isLast ? BAR_LENGTH / 2 : BAR_LENGTH;
    this.way.width = length;
    this.bar.length = length;
    const reached =
      count <= target
        ? (0.5 * (count - start)) / (target - start)
        : 0.5 + (0.5 * (count - target)) / (end - target);
    // The last bar has half the length, so its 0 to 0.5 is stretched to 0 to 1.
    this.bar.progress = isLast ? 2 * reached : reached;
  }

  onClickReward(): void {
    if (!this.step) return;
    const state = achieventManager.getCurRewardStep(this.step);
    if (state === AchievenmentRewardStep.hasGot) ShowTips("AchievenmentRewardStep_hasGot");
    else if (state === AchievenmentRewardStep.cannt) ShowTips("AchievenmentRewardStep_cannt");
    else achieventManager.req_Msg_GetAchievementAwardReq(this.step.ID);
  }
}
