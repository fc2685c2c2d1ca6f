/*
 * Stores the server's advert data and handles claims. A claim that succeeded isn't marked here:
 * the data is requested again, and the answer brings the new state to all who listen.
 */
import { refuseClaim } from "@/Logic/Activity/signInDay/refuseClaim";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { SevenADData } from "./SevenADData";

const { Succeed } = proto.Msg_SevenDayAdvertRewardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.SevenDayAdvertDataRsp, (info) => {
    SevenADData.getInstance().info = info;
  });

  Net.listen(Ptl.SevenDayAdvertRewardRsp, ({ result, rewardList }) => {
    if (result !== Succeed) return refuseClaim(result);
    popRewardLayer_Ex(rewardList);
    Net.request(Ptl.SevenDayAdvertDataReq);
  });
}
