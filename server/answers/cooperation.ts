import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";

const { Succeed, Failed } = proto.CommonErrorCode;
const { AdvertPosType_CooperationAddCount } = tab.AdvertPosType;

answer(Ptl.GetPveStatusReq, (_message, player) => {
  const { used, bought } = player.today.cooperation;
  player.send(Ptl.GetPveStatusRsp, { pveCount: used, pveAdCount: bought });
});

// For an advert, one of the fights counts as not yet used.
answer(Ptl.BuyPveCountReq, ({ byAd }, player) => {
  const { cooperation } = player.today;
  const place = tab.Data.AdvertPosTableByAdvertPos.getValue(AdvertPosType_CooperationAddCount);
  const isLeft = cooperation.bought < (place?.EveryDayAdvertCount ?? 0);
  const result = byAd && isLeft && cooperation.used > 0 ? Succeed : Failed;
  if (result === Succeed) {
    cooperation.used--;
    cooperation.bought++;
  }
  player.send(Ptl.BuyPveCountRsp, { result, pveCount: cooperation.used });
});
