import { ActivityController } from "@/Logic/Activity/ActivityController";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What was paid for is shown even if the shop has closed meanwhile. */
export default function listen(): void {
  Net.listen(Ptl.BuyVoucherPush, ({ items, voucherID }) => {
    popRewardLayer_Ex(items);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_BuyVoucherPush, voucherID);
    ActivityController.getInstance().reqLimitActivity();
  });
}
