import { after } from "@/engine";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { WORKING } from "./changecardmlayer";

export default function listen(): void {
  // Whoever closes the machine while it works still learns which card came, and what is left.
  Net.listen(Ptl.ChangeCardRsp, ({ result, awards }) => {
    if (result !== proto.CommonErrorCode.Succeed) return;
    Net.request(Ptl.ChangeCardInfoReq);
    after(WORKING, () => popRewardLayer_Ex(awards));
  });
}
