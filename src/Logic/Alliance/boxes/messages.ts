import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { MedalBoxes } from "./MedalBoxes";

export default function listen(): void {
  Net.listen(Ptl.GetAllianceBoxInfoRsp, (info) => MedalBoxes.getInstance().setBoxInfo(info));

  Net.listen(Ptl.ReceiveAllianceBoxRewardRsp, ({ result, id, bLeft }) => {
    if (result === proto.Msg_ReceiveAllianceBoxRewardRsp.ErrorCode.Succeed)
      MedalBoxes.getInstance().addReceived(id, bLeft);
  });

  Net.listen(Ptl.AutoReceiveAllianceBoxRewardRsp, (answer) => {
    const { result, receivedLeftRewardIds, receivedRightRewardIds } = answer;
    if (result === proto.Msg_AutoReceiveAllianceBoxRewardRsp.ErrorCode.Succeed)
      MedalBoxes.getInstance().setReceived(receivedLeftRewardIds, receivedRightRewardIds);
  });
}
