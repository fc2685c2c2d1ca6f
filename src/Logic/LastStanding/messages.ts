/*
 * Passes reward news from the server to the manager; a successful claim is marked there before its
 * rewards are shown and handed to tellOfCups.
 */
import { tellOfCups } from "@/Logic/Season/tellOfCups";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { pvpLauncherDTSRewardManager } from "./pvpLauncherDTSRewardManager";

const { Succeed } = proto.Msg_GetDTSBoxRewardRsp.ErrorCode;

const manager = () => pvpLauncherDTSRewardManager.getInstance();

export default function listen(): void {
  Net.listen(Ptl.GetDTSBoxRewardStatusRsp, (status) => manager().take(status));

  Net.listen(Ptl.GetDTSBoxRewardRsp, ({ result, id, rewards }) => {
    // Any other result marks nothing, so the step stays ready to claim.
    if (result !== Succeed) return;
    manager().markClaimed(id);
    popRewardLayer_Ex(rewards, undefined, true);
    tellOfCups(rewards);
  });
}
