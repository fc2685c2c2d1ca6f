/*
 * Takes the answers about medal boxes into MedalBoxes and shows the rewards they bring. These
 * listeners belong to no component, so the data is kept up whether or not the page is open. The
 * page listens to the same answers and redraws from MedalBoxes.
 */
import { Role } from "@/Logic/Common/account/Role";
import { popRewardLayer_Ex, popRewardLayer_Vec_Recycle, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { MedalBoxes } from "./MedalBoxes";

const One = proto.Msg_ReceiveAllianceBoxRewardRsp.ErrorCode;
const All = proto.Msg_AutoReceiveAllianceBoxRewardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.GetAllianceBoxInfoRsp, (info) => MedalBoxes.getInstance().setBoxInfo(info));
  // A season takes its medals along.
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewSeasonJustBeginning, () => {
    // Outside an alliance there are no boxes to ask about.
    if (Role.Instance.isInAlliance) Net.request(Ptl.GetAllianceBoxInfoReq);
  });

  Net.listen(Ptl.ReceiveAllianceBoxRewardRsp, ({ result, id, bLeft, rewards }) => {
    if (result === One.NoReward) ShowTips("Msg_ReceiveAllianceBoxRewardRsp_NoReward");
    // A failed claim changes nothing in MedalBoxes; results other than NoReward end here without a
    // tip.
    if (result !== One.Succeed) return;
    MedalBoxes.getInstance().addReceived(id, bLeft);
    popRewardLayer_Ex(rewards);
  });

  Net.listen(Ptl.AutoReceiveAllianceBoxRewardRsp, (answer) => {
    const { result, receivedLeftRewardIds, receivedRightRewardIds, rewards } = answer;
    if (result === All.NoReward) ShowTips("Msg_ReceiveAllianceBoxRewardRsp_NoReward");
    if (result !== All.Succeed) return;
    // This answer names the boxes of both sides by row id, in two lists, where a single claim adds
    // one id and its side.
    MedalBoxes.getInstance().setReceived(receivedLeftRewardIds, receivedRightRewardIds);
    popRewardLayer_Vec_Recycle(rewards);
  });
}
