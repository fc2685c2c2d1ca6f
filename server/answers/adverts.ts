/*
 * Answers a request to skip an advert for a price, and takes reports of watched ones. A skip is
 * priced by its currency, charged through paySkip and answered with success or failure. A report
 * gets no answer; it only raises today's count for its place.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { advertsToday, paySkip } from "../players/adverts";
import type { Goods } from "../players/Player";

const { BuyAVDItem, BuyAVDGold, BuyADVDiamond } = proto.BuyAVDType;
const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const { Succeed, Failed } = proto.Msg_CostSomeThingToGetAvdRewardRsp.ErrorCode;

const WATCHED = 1;

answer(Ptl.CostSomeThingToGetAvdRewardReq, ({ ntype, advertType }, player) => {
  const price = priceOf(ntype);
  // Of places that there aren't, only one is kept.
  const place = advertType in tab.AdvertPosType ? advertType : 0;
  // A null price ends the check before paySkip is called, so an unknown currency charges nothing
  // and gets Failed.
  const result = price && paySkip(player, place, price) ? Succeed : Failed;
  player.send(Ptl.CostSomeThingToGetAvdRewardRsp, { result });
});

answer(Ptl.ReportedAdvertTypeReq, ({ AdvertType, viewStatus }, player) => {
  const { adverts } = advertsToday(player);
  // The place comes from the client, so numbers outside the table must not become keys of the
  // day's counts.
  if (viewStatus === WATCHED && AdvertType in tab.AdvertPosType)
    adverts[AdvertType] = (adverts[AdvertType] ?? 0) + 1;
});

/** What is paid in place of watching an advert. */
function priceOf(type: proto.BuyAVDType): Goods | null {
  const config = tab.Data.GetKeyValue_ConfigTable();
  switch (type) {
    case BuyAVDItem:
      return { [config.AdvertTicketItemID]: 1 };
    case BuyAVDGold:
      return { [CTI_Gold]: config.BuyAVDAwardGoldCost };
    case BuyADVDiamond:
      return { [CTI_Diamond]: config.H5AdvertisingDiamondConsumption };
    default:
      return null;
  }
}
