/*
 * Takes in the server's answers and pushes about the hot spring, stores them in HotspringManager
 * and tells the views. Data is written before the local messages go out, since the listeners read
 * it from the manager. Answers to entering, leaving and opening bring counts and rewards; changes
 * to the bathers and the boxes arrive through PushAllianceStatus.
 */
import { popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { HotspringManager } from "./HotspringManager";

const { NormalAllianceHotspring } = proto.AllianceHotspringType;
const Opened = proto.Msg_AllianceHotspringBoxRsp.ErrorCode;

/**
 * Success has no entry, as it is dealt with before this is looked up.
 */
const boxRefusals = {
  [Opened.Fail]: "Msg_AllianceHotspringBoxRsp_Fail",
  [Opened.BoxCountNoAvail]: "Msg_AllianceHotspringBoxRsp_BoxCountNoAvail",
  [Opened.UserCountNoAvail]: "Msg_AllianceHotspringBoxRsp_UserCountNoAvail",
} as const;

/**
 * Asked for at each message rather than kept, so that the handlers use the instance that is valid
 * then.
 */
const spring = () => HotspringManager.getInstance();

export default function listen(): void {
  Net.listen(Ptl.AllianceHotspringHomeRsp, (answer) => {
    // A failed answer leaves the earlier data in place.
    if (answer.result !== proto.Msg_AllianceHotspringHomeRsp.ErrorCode.Succeed) return;
    spring().AllianceHotspringData = answer;
    // Other home answers update the data and the red dot without redrawing the page.
    if (answer.WantHotspringInfo) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshButton);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshPool);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshRewardList);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshBoxCount);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshHotspringNum);
    }
    spring().checkHotspringRed();
  });

  Net.listen(Ptl.PushAllianceStatus, (status) => spring().apply(status));

  Net.listen(Ptl.AllianceHotspringEnterRsp, ({ result, hotspringType, count }) => {
    if (result !== proto.Msg_AllianceHotspringEnterRsp.ErrorCode.Succeed) {
      ShowTips("AllianceHotspringEnterRsp_error");
      return;
    }
    // Only the count changes here; the player's figure appears with the push about members.
    const { AllianceHotspringData } = spring();
    if (hotspringType === NormalAllianceHotspring) AllianceHotspringData.normalCount = count;
    else AllianceHotspringData.speicalCount = count;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshHotspringNum);
    spring().checkHotspringRed();
  });

  Net.listen(Ptl.AllianceHotspringLeaveRsp, ({ result, reward }) => {
    if (result === proto.Msg_AllianceHotspringLeaveRsp.ErrorCode.Succeed) popRewardLayer_Ex(reward);
    else ShowTips("AllianceHotspringLeaveRsp_error");
  });

  Net.listen(Ptl.AllianceHotspringBoxRsp, ({ result, reward, availCount }) => {
    if (result !== Opened.Succeed) {
      ShowTips(boxRefusals[result]);
      return;
    }
    popRewardLayer_Ex(reward);
    // The box itself isn't marked as opened here; its openers come with a push.
    spring().AllianceHotspringData.availCount = availCount;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_AllianceHotspring_RefreshBoxCount);
  });
}
