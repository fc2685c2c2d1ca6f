/*
 * Turns the reply to the submitted answers into what the player sees: the rewards, or a hint with
 * the reason. Results without a text of their own share the general failure hint.
 */
import { popRewardLayer_Vec_Recycle, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

const { Succeed, ActivityOver, AlreadyReceived } =
  proto.Msg_SubmitQuestionReceiveRewardRsp.ErrorCode;

/** Shows what the answers brought, whether or not the window is still open. */
export default function listen(): void {
  Net.listen(Ptl.SubmitQuestionReceiveRewardRsp, ({ result, rewardList }) => {
    if (result === Succeed) popRewardLayer_Vec_Recycle(rewardList);
    else if (result === ActivityOver) ShowTips("QuestionnaireSurveyOver");
    else if (result === AlreadyReceived) ShowTips("AlreadyReceivedQuestionReward");
    else ShowTips("QuestionnaireSurveyFailed");
  });
}
