/*
 * Sets up the day's share types, shows the reward for sharing, and reports to the native side how
 * a share went. reportShare isn't in the list because it answers a local message, which
 * MainMessage registers separately.
 */
import { ManagerShareType } from "@/Logic/Common/ManagerShareType";
import { Native2JsInterface } from "@/Logic/Common/Native2JsInterface";
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { on } from "./handler";

const { AlreadyReceivedReward, NoneFirstWinOfToday, Succeed } =
  proto.Msg_AfterSharedRewardRsp.ErrorCode;

export const sharingHandlers = [
  on(Ptl.PushSharedOfToday, ({ sharedList }) => {
    ManagerShareType.getInstance().initShareTypeData(sharedList);
  }),

  on(Ptl.AfterSharedRewardRsp, ({ result, reward }) => {
    // Only a granted reward is shown and counted in the analytics. The two refusals below give a
    // tip, and other results pass silently.
    if (result === Succeed) {
      popRewardLayer_Ex(reward);
      Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.ClickShareFirst);
    } else if (result === AlreadyReceivedReward) ShowTips("AleadyGet");
    else if (result === NoneFirstWinOfToday) ShowTips("NotFirstWindOfToday");
  }),
];

/** The app has shared something through WeChat; 0: it went well. */
export function reportShare(code: number): void {
  Native2JsInterface.getInstance().ReportedShare(code === 0);
}
