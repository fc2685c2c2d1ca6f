/*
 * Keeps the advert donation's red dot up to date and handles the outcome of a donation. A
 * successful one refreshes everything it touches, namely the counts, shop, boxes and alliance
 * data, and then shows the reward. The first of those requests comes back to the listener above
 * it, which updates the dot.
 */
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";

const { AllianceDonateType_AdvDonate } = tab.AllianceDonateType;

export default function listen(): void {
  Net.listen(Ptl.SyncRoleAllianceContributeInfoRsp, ({ contributeInfo }) => {
    const advert = contributeInfo.find(({ type }) => type === AllianceDonateType_AdvDonate);
    // At 1/3 the dot shows; at 3/3, or without an advert entry, it goes out.
    const isLeft = advert !== undefined && advert.curTimes < advert.maxTimes;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewAlliance_JuanXian_AD, isLeft);
  });

  Net.listen(Ptl.AllianceDonateContributeRsp, ({ result, type, rewardList }) => {
    if (result !== proto.Msg_AllianceDonateContributeRsp.ErrorCode.Succeed) return;
    // Points and medals have grown, and there is one donation less today.
    Net.request(Ptl.SyncRoleAllianceContributeInfoReq);
    Net.request(Ptl.GetAllianceShopInfoReq);
    Net.request(Ptl.GetAllianceBoxInfoReq);
    // The rules tell what today has brought the alliance.
    AllianceDataCacheManager.getInstance().query();
    // The ticket message is passed along as a callback of the reward layer, and is sent for advert
    // donations alone.
    popRewardLayer_Ex(rewardList, () => {
      if (type === AllianceDonateType_AdvDonate)
        Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_TodayAD_Check_ADTicket);
    });
  });
}
