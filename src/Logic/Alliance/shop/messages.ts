import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

export default function listen(): void {
  // The first good is free.
  Net.listen(Ptl.GetAllianceShopInfoRsp, ({ shopInfo: [free] }) => {
    const isLeft = free !== undefined && free.buyTimes < free.maxBuyTimes;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.AllianceShop_Free_Red, isLeft);
  });
}
