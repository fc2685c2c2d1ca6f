/*
 * Brings the server's sign-in messages into the shared manager. A pushed calendar is saved there;
 * the answer to a claim marks its day as received and then shows the rewards.
 */
import { ManagerSevenSignInData } from "@/Logic/Activity/SevenSignIn/ManagerSevenSignInData";
import { refuseClaim } from "@/Logic/Activity/signInDay/refuseClaim";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

const { Succeed } = proto.Msg_ReceiveSevenDaySignInRewardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.PushSevenDaySignInData, ({ actDataList, startTime, overTimes, curLoginDay }) => {
    const calendar = ManagerSevenSignInData.getInstance();
    calendar.saveSevenSignInInfo(actDataList, startTime, overTimes, curLoginDay);
  });

  Net.listen(Ptl.ReceiveSevenDaySignInRewardRsp, ({ result, day, rewardList }) => {
    // A refused claim ends here, so its day stays unmarked and no rewards are shown.
    if (result !== Succeed) return refuseClaim(result);
    ManagerSevenSignInData.getInstance().setCurrDayReceived(day);
    popRewardLayer_Ex(rewardList);
  });
}
