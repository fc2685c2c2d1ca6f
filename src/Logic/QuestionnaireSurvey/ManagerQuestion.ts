import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account";
import { LoginData } from "@/Logic/Login/LoginData";
import { serverDate } from "@/Logic/Utils/GameUtils";

/** What outlives the window of the questionnaire. */
export class ManagerQuestion {
  static readonly getInstance = ofAccount(() => new ManagerQuestion());

  private hasDot = false;

  /** The dot shows until the player has opened the questionnaire, each day anew. */
  loadQuestionRedDotTip(): void {
    const today = serverDate();
    const date = [today.getFullYear(), today.getMonth() + 1, today.getDate()].join("-");
    const stored = storage.get(`${LoginData.Instance.uid}_notice_pop_${date}`);
    this.hasDot = !stored || stored === "true";
  }

  getRedDotTipVisible(): boolean {
    return this.hasDot;
  }
}
