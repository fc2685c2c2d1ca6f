/*
 * Shows the progress of the selected tab and scrolls its steps to where the player should look
 * first. Changing the tab redraws the count and the steps, whereas an updated reward redraws only
 * the steps.
 */
import { Component, type Label, type Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import type { AchievementRewardItem } from "./AchievementRewardItem";
import { achieventManager } from "./achieventManager";

/** How far the player has come in one kind, with the steps on the way. */
export class AchievementProgressNode extends Component {
  count!: Label;
  steps!: InfiniteList;
  stepCell!: Prefab<AchievementRewardItem>;

  override onLoad(): void {
    // The rows are given as a function, so the list can fetch those of another tab on a reload.
    this.steps.InitRows(() => achieventManager.getAchievementArr(), this.stepCell);
    const { LocalMsg_Achievement_TogChange, LocalMsg_Achievement_UpdateRewardItem } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_Achievement_TogChange, this.refresh, this);
    Net.listenLoaclMessage(LocalMsg_Achievement_UpdateRewardItem, this.showSteps, this);
  }

  private refresh(): void {
    this.count.text = achieventManager.getTitleString() + achieventManager.getProgressNum();
    this.showSteps();
  }

  private showSteps(): void {
    this.steps.Reload(true);
    this.steps.ScrollToCell(achieventManager.findStartIdx(), 0.1);
  }
}
