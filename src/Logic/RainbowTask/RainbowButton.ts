/*
 * Keeps the lobby's button for the rainbow tasks up to date. The running task kept in Role gives
 * the first picture and the one after a reconnect; in between, local messages bring progress, a
 * replaced task, a new season or a new state of the dot. All progress ends in showProgress, which
 * sets the title and the dot.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkSeasonLevel } from "@/Logic/Common/CommonInterface";
import { SideButton } from "@/Logic/Main/battle/buttons/SideButton";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import type { PayloadOf } from "@/Protocol/LocalPayload";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerRainbowTask } from "./ManagerRainbowTask";

type Progress = PayloadOf<LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress>;

/** Leads to the rainbow tasks, and shows the star level that the player has reached with them. */
export class RainbowButton extends SideButton {
  /**
   * The level shown last, by which a refreshed task is matched; 0 when the progress named none.
   */
  private starLevel = 0;

  override onLoad(): void {
    super.onLoad();
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning,
      () => {
        this.node.active = this.isAllowed();
      },
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyRainbowTaskProgress,
      this.showProgress,
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyRefreshRainbowTask,
      (progress) => {
        // A task replaced on another level leaves the button as it is.
        if (progress.taskStarLv === this.starLevel) this.showProgress(progress);
      },
      this,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_RefreshRainbowRedDot, this.setRed, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.showRunningTask, this);
    this.showRunningTask();
  }

  private showRunningTask(): void {
    const { runningRainbowTask } = Role.Instance.RoleData;
    if (runningRainbowTask) this.showProgress(runningRainbowTask);
  }

  protected override isAllowed(): boolean {
    return checkSeasonLevel(tab.Data.GetKeyValue_ConfigTable().OpenRainbowTaskLevel);
  }

  private showProgress(progress: Progress): void {
    // Progress comes either wrapped, with the task under data, or as the bare task.
    const { taskId, score } = "data" in progress ? progress.data : progress;
    this.starLevel = "taskStarLv" in progress ? progress.taskStarLv : 0;
    const task = tab.Data.RainbowTaskTableByID.getValue(taskId);
    if (!task) return;
    this.title.text = `彩虹${this.starLevel}星`;
    const hasRewards = ManagerRainbowTask.getInstance().getRainbowFinishOverState();
    // Reaching the condition is enough: with a condition of 5, a score of 5 lights the dot and 4
    // clears it, and without rewards to take it stays dark.
    this.setRed(hasRewards && task.FinishCondition <= score);
  }

  private setRed(red: boolean): void {
    this.dot.setFlag("rewards", red);
  }
}
