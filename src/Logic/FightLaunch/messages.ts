/*
 * Brings the server's answers about streak rewards to the manager: a status replaces what it knew,
 * a successful claim is marked and its rewards are shown.
 */
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { pvpLauncherRewardManager } from "./pvpLauncherRewardManager";

const { Succeed } = proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode;

/**
 * Fetched for each message rather than kept, so the handlers use the instance that is valid at
 * that moment.
 */
const manager = () => pvpLauncherRewardManager.getInstance();

export default function listen(): void {
  Net.listen(Ptl.GetContinuousWinBoxRewardStatusRsp, (status) => manager().take(status));

  Net.listen(Ptl.GetContinuousWinBoxRewardRsp, ({ result, id, rewards }) => {
    // A refused claim changes nothing, and its step stays open.
    if (result !== Succeed) return;
    manager().markClaimed(id);
    popRewardLayer_Ex(rewards, undefined, true);
  });
}
