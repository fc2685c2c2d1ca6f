/*
 * Listens to the shop's replies apart from its page: one keeps the red dot of the free good up to
 * date, the other fetches the list anew after each purchase reply and shows the rewards if it
 * succeeded.
 */
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  // The first good is free.
  Net.listen(Ptl.GetAllianceShopInfoRsp, ({ shopInfo: [free] }) => {
    // An empty list leaves `free` undefined and puts the dot out.
    const isLeft = free !== undefined && free.buyTimes < free.maxBuyTimes;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceShop_Free_Red, isLeft);
  });

  Net.listen(Ptl.AllianceShopBuyRsp, ({ result, rewards }) => {
    // Refused, the list was out of date.
    Net.request(Ptl.GetAllianceShopInfoReq);
    if (result === proto.Msg_AllianceShopBuyRsp.ErrorCode.Succeed) popRewardLayer_Ex(rewards);
  });
}
