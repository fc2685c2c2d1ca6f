/*
 * Shows the button while the questionnaire is running and its reward hasn't been received. The
 * server's answer decides both, and local messages can hide the button or its dot sooner.
 * Submitting answers or reconnecting asks the server again, which brings the button up to date.
 */
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { ManagerQuestion } from "@/Logic/QuestionnaireSurvey/ManagerQuestion";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { TimedButton } from "./TimedButton";

/** Leads to the questionnaire, until the player has answered it. */
export class QuestionButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetQuestionRsp,
      ({ startUTC, overUTC, bReceivedReward }) => {
        const now = getServerUtcTime();
        const manager = ManagerQuestion.getInstance();
        manager.saveOverUTCTimes(overUTC);
        // The start counts as open and the end doesn't: from 100 to 200, the button shows at 100
        // and is gone at 200.
        this.show(startUTC <= now && now < overUTC && !bReceivedReward);
        this.setRed(manager.getRedDotTipVisible());
      },
      this,
    );
    const {
      LocalMsg_NotifyClosedQuestionRedDot,
      LocalMsg_NotifyClosedQuestionEntry,
      LocalMsg_Reconnect,
    } = LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyClosedQuestionRedDot, () => this.setRed(false), this);
    Net.listenLoaclMessage(LocalMsg_NotifyClosedQuestionEntry, () => this.show(false), this);
    // Answers that were lost or refused can be given again.
    Net.listenLoaclMessage(LocalMsg_Reconnect, searchQuestion, this);
    // The reply itself isn't read; the new request brings back whether the reward was received.
    Net.listen(Ptl.SubmitQuestionReceiveRewardRsp, searchQuestion, this);
  }

  private setRed(red: boolean): void {
    this.dot.setFlag("unseen", red);
  }

  override async press(): Promise<void> {
    const popup = await openPopup("prefab/QuestionnaireSurveyLayer");
    popup?.initData();
  }
}

/**
 * Sends nothing while the function is closed to the player, so no answer comes to show the button.
 */
export function searchQuestion(): void {
  if (checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_QuestionnaireSurvey))
    Net.request(Ptl.GetQuestionReq);
}
