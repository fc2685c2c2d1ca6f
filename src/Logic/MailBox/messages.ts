import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  Net.listen(Ptl.PushNewMailTip, ({ bNewMail }) => {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewMail, bNewMail);
  });
}
