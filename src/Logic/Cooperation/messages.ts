/*
 * Handles the server's answers about cooperation that matter whichever page is open. Status and
 * claims go into the reward manager, which the track and the red dot rely on, and rewards open
 * their pop-ups. Pages may listen to the same answers, but just for their own display.
 */
import { PullCardResult } from "@/Logic/PullCard/PullCardResult";
import {
  openPopup,
  popRewardLayer_Ex,
  ShowTips,
  ShowTipsOfCustomString,
} from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { pveLauncherNew_RewardManager } from "./pveLauncherNew_RewardManager";

const { Succeed } = proto.CommonErrorCode;

const manager = () => pveLauncherNew_RewardManager.getInstance();

export default function listen(): void {
  Net.listen(Ptl.GetPveStatusRsp, (status) => manager().take(status));

  Net.listen(Ptl.GetPveClearRewardRsp, ({ result, clearRewards, reward }) => {
    // A refused claim leaves the list as it was, so the reward stays on offer.
    if (result !== Succeed) return ShowTips("CommonErrorCode_fail");
    manager().setClaimed(clearRewards);
    popRewardLayer_Ex(reward, undefined, true);
  });

  Net.listen(Ptl.GetCooperateBoxRewardRsp, async ({ result, rewards }) => {
    if (result !== Succeed) return;
    const reveal = await openPopup("prefab/getItem");
    reveal?.setItemData(rewards);
  });

  Net.listen(Ptl.PveSweepRsp, ({ result, reward }) => {
    // The server may report success and still send nothing; both cases are told to the player as a
    // used-up day.
    if (result !== Succeed || reward.length === 0) {
      ShowTipsOfCustomString("今日次数已用完，无法进行扫荡。");
      return;
    }
    PullCardResult.showAward_withoutFlag(reward);
    // A sweep counts like a fight, so the status, the boss boxes and the raid's boss info are
    // fetched again.
    Net.request(Ptl.GetPveStatusReq);
    Net.request(Ptl.BossBoxInfoReq);
    Net.request(Ptl.GetRaidPveBossInfoReq);
  });
}
