import { ofAccount } from "@/Logic/Common/account";
import { getDailyFlag } from "@/Logic/Notices/dailyFlag";

/** What outlives the window of the questionnaire. */
export class ManagerQuestion {
  static readonly getInstance = ofAccount(() => new ManagerQuestion());

  private hasDot = false;

  /** The dot shows until the player has opened the questionnaire, each day anew. */
  loadQuestionRedDotTip(): void {
    this.hasDot = getDailyFlag();
  }

  getRedDotTipVisible(): boolean {
    return this.hasDot;
  }
}
