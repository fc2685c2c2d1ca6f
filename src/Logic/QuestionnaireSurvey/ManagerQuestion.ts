import { ofAccount } from "@/Logic/Common/account/account";
import { getDailyFlag, saveDailyFlag } from "@/Logic/Notices/dailyFlag";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What outlives the window of the questionnaire. */
export class ManagerQuestion {
  static readonly getInstance = ofAccount(() => new ManagerQuestion());

  private overUTC = 0;
  private answers: proto.QuestionnaireSurveyData[] = [];

  /** The notices don't pop up either on a day on which the player has seen the questionnaire. */
  saveQuestionRedDotTip(): void {
    saveDailyFlag(false);
  }

  /** Until the player has opened the questionnaire, each day anew. */
  getRedDotTipVisible(): boolean {
    return getDailyFlag();
  }

  saveOverUTCTimes(seconds: number): void {
    this.overUTC = seconds;
  }

  getOverUTCTimes(): number {
    return this.overUTC;
  }

  // --- The answers, until they are sent or given up ---

  pushQuestionMsg(answer: proto.QuestionnaireSurveyData): void {
    this.answers.push(answer);
  }

  cleanCollectionList(): void {
    this.answers = [];
  }

  sendQuestion(): void {
    Net.requestOnce(Ptl.SubmitQuestionReceiveRewardReq, { answers: this.answers });
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyClosedQuestionEntry);
  }
}
