/*
 * Passes the festival's server messages on to its manager: the whole calendar, a purchase and the
 * answer to a claim. A refused claim changes nothing there; an accepted one marks the day before
 * the rewards are shown.
 */
import { refuseClaim } from "@/Logic/Activity/signInDay/refuseClaim";
import { popRewardLayer_Vec_Recycle } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { ManagerSpringFestivalData } from "./ManagerSpringFestivalData";

const { Succeed } = proto.Msg_ReceiveSpringFestivalRewardRsp.ErrorCode;

export default function listen(): void {
  // Looked up anew for each message, since the manager is kept per account.
  const calendar = () => ManagerSpringFestivalData.getInstance();
  Net.listen(Ptl.SearchSpringFestivalInfoRsp, (info) => calendar().saveInfo(info));
  Net.listen(Ptl.PushSpringFestivalCharge, (charge) => calendar().setCharge(charge));

  Net.listen(Ptl.ReceiveSpringFestivalRewardRsp, ({ result, day, rewardList }) => {
    if (result !== Succeed) return refuseClaim(result);
    calendar().setCurrDayReceived(day);
    popRewardLayer_Vec_Recycle(rewardList);
  });
}
