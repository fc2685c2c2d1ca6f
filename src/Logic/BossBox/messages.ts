import { Role } from "@/Logic/Common/account/Role";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { bossboxmanager } from "./BossBoxManager";
import { ManagerDoubleEnergy } from "./ManagerDoubleEnergy";
import { storePass } from "./seasonPass";

export default function listen(): void {
  Net.listen(Ptl.BossBoxInfoRsp, storePass);

  Net.listen(Ptl.SearchDoubleEnergyInfoRsp, ({ startUTC, overUTC }) =>
    ManagerDoubleEnergy.getInstance().setData(startUTC, overUTC),
  );

  Net.listen(Ptl.BuyDemonPassRsp, () => {
    Role.Instance.setBuyevilData();
    ShowTips("AleadyBugEvilPass");
    openPopup("prefab/BossBoxLayer");
    Analytics.Instance.EventSuccess(CAEvtID.EventTracking, CAEvtName.JumpToBossBox);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_OnBuyEvilPass);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Recharge_Success);
    Net.request(Ptl.BossBoxInfoReq);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Check_AutoPop_EvilPassBuy, () =>
    bossboxmanager.checkAutoPopEvilPass(),
  );
}
