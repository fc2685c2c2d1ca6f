import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { AllianceDonateType_AdvDonate } = tab.AllianceDonateType;

export default function listen(): void {
  Net.listen(Ptl.SyncRoleAllianceContributeInfoRsp, ({ contributeInfo }) => {
    const advert = contributeInfo.find(({ type }) => type === AllianceDonateType_AdvDonate);
    const isLeft = advert !== undefined && advert.curTimes < advert.maxTimes;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewAlliance_JuanXian_AD, isLeft);
  });
}
