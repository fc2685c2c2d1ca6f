import { ofAccount } from "@/Logic/Common/account";
import type { proto } from "@/Protocol/client_protocol";

/** What outlives the window of the rainbow tasks. */
export class ManagerRainbowTask {
  static readonly getInstance = ofAccount(() => new ManagerRainbowTask());

  private untold: proto.RainbowTaskPushData | null = null;
  private hasRewards = true;

  savePushRainbowTaskData(task: proto.RainbowTaskPushData): void {
    this.untold = task;
  }

  /** The progress that the lobby has yet to tell. */
  getPushRainbowTaskData(): proto.RainbowTaskPushData | null {
    return this.untold;
  }

  cleanPushRainbowTaskData(): void {
    this.untold = null;
  }

  saveRainbowTaskOverState(hasRewards: boolean): void {
    this.hasRewards = hasRewards;
  }

  /** Whether there are rewards to take. */
  getRainbowFinishOverState(): boolean {
    return this.hasRewards;
  }
}
