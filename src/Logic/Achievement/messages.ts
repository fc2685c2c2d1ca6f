/*
 * Connects server answers and local events to the achievement manager. The handlers look the
 * manager up when they run, so they reach the one that is current then.
 */
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { achieventManager } from "./achieventManager";

const { Succeed, Failed } = proto.Msg_GetAchievementAwardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.GetAchievementInfoRsp, (info) => achieventManager.onInfo(info));

  Net.listen(Ptl.GetAchievementAwardRsp, ({ result, awards, achievementId }) => {
    if (result === Failed) ShowTips("Msg_GetAchievementAwardRsp_Failed");
    // Any result but Succeed ends here, so the step stays claimable; Failed alone also shows a
    // tip.
    if (result !== Succeed) return;
    popRewardLayer_Ex(awards);
    achieventManager.updateStatus(achievementId);
  });

  for (const event of [
    LOCAL_MESSAGE.LocalMsg_UpdateNewLevel,
    LOCAL_MESSAGE.LocalMsg_Achievement_OnCheckRed,
    // The answer to a claim may have been lost.
    LOCAL_MESSAGE.LocalMsg_Reconnect,
  ])
    Net.listenLoaclMessage(event, () => achieventManager.req_Msg_GetAchievementInfoReq());
}
