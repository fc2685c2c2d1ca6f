/*
 * Shows the way to the questionnaire while it runs and its reward is not yet taken. ask sends for
 * the info, and the answer sets the end time, the button and the red dot. Sending the
 * questionnaire hides the button at once through a local message; the server's reply to it asks
 * again, which can bring the button back.
 */
import { checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { TimedButton } from "@/Logic/Main/battle/buttons/TimedButton";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ManagerQuestion } from "./ManagerQuestion";

/** Leads to the questionnaire, until the player has answered it. */
export class QuestionButton extends TimedButton {
  override onLoad(): void {
    super.onLoad();
    Net.listen(
      Ptl.GetQuestionRsp,
      ({ startUTC, overUTC, bReceivedReward }) => {
        const manager = ManagerQuestion.getInstance();
        // Stored for the popup, whose countdown reads it.
        manager.saveOverUTCTimes(overUTC);
        const isOn = startUTC <= getServerUtcTime() && !bReceivedReward;
        // showUntil gets 0 before the start and once the reward is taken.
        this.showUntil(isOn ? overUTC : 0);
        this.setRed(manager.getRedDotTipVisible());
      },
      this,
    );
    const { LocalMsg_NotifyClosedQuestionRedDot, LocalMsg_NotifyClosedQuestionEntry } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_NotifyClosedQuestionRedDot, () => this.setRed(false), this);
    Net.listenLoaclMessage(LocalMsg_NotifyClosedQuestionEntry, () => this.show(false), this);
    // Answers that were lost or refused can be given again.
    Net.keepUpToDate(ask, this);
    Net.listen(Ptl.SubmitQuestionReceiveRewardRsp, ask, this);
  }

  private setRed(red: boolean): void {
    this.dot.setFlag("unseen", red);
  }

  override async press(): Promise<void> {
    const popup = await openPopup("prefab/QuestionnaireSurveyLayer");
    // The first page is filled by initData, so it has to follow the opening.
    popup?.initData();
  }
}

function ask(): void {
  // While the function is closed no request goes out.
  if (checkFunctionIsOpen(tab.OpenFunctionName.OpenFunctionName_QuestionnaireSurvey))
    Net.request(Ptl.GetQuestionReq);
}
