/*
 * Hands the awards in a claim's answer to the reward popup, apart from the task popup's own
 * listener.
 */
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.ReceiveQQClientTaskRsp, ({ awards }) => popRewardLayer_Ex(awards));
}
