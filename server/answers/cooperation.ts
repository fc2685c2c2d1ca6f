import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { advertsUsed, useAdvert } from "../players/adverts";
import { keepToday } from "../players/PlayerData";

const { Succeed, Failed } = proto.CommonErrorCode;
const { AdvertPosType_CooperationAddCount } = tab.AdvertPosType;

/** Fights at another player's side. */
export const cooperationToday = keepToday<{ cooperation: { used: number } }>({
  cooperation: { used: 0 },
});

answer(Ptl.GetPveStatusReq, (_message, player) => {
  const { used: pveCount } = cooperationToday(player).cooperation;
  const pveAdCount = advertsUsed(player, AdvertPosType_CooperationAddCount);
  player.send(Ptl.GetPveStatusRsp, { pveCount, pveAdCount });
});

// For an advert, one of the fights counts as not yet used.
answer(Ptl.BuyPveCountReq, ({ byAd }, player) => {
  const { cooperation } = cooperationToday(player);
  const isBought =
    byAd && cooperation.used > 0 && useAdvert(player, AdvertPosType_CooperationAddCount);
  if (isBought) cooperation.used--;
  const result = isBought ? Succeed : Failed;
  player.send(Ptl.BuyPveCountRsp, { result, pveCount: cooperation.used });
});
