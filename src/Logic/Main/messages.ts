/*
 * Shows the rewards of an exchange code once the server accepts it; any other result shows nothing
 * here. Two or more rewards set the last argument.
 */
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  // Its window may have closed meanwhile.
  Net.listen(Ptl.ExchangeCodeRsp, ({ result, rewards }) => {
    if (result === proto.Msg_ExchangeCodeRsp.ErrorCode.Succeed)
      popRewardLayer_Ex(rewards, undefined, rewards.length > 1);
  });
}
