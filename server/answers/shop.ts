/*
 * Answers for the shop as a whole, while the shelves hold the goods. Each shelf adds its part to
 * the page, and a purchase goes to the shelf that `buyType` names.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { answer } from "../answer";
import { lifelongGoods } from "../players/paidCards";
import { shelves } from "../players/shelves";
import { leftToPick } from "../players/unpackRebate";

const { Succeed, Failed } = proto.CommonErrorCode;

answer(Ptl.GetShopInfoReq, (_message, player) => {
  const parts = [...shelves.values()].map(({ show }) => show(player));
  const leftBuySuperBoxCount = leftToPick(player);
  // Parts are merged in the order of the shelves: on equal field names the later one wins.
  player.send(
    Ptl.GetShopInfoRsp,
    Object.assign({ leftBuySuperBoxCount, lifeLongGoods: lifelongGoods(player) }, ...parts),
  );
});

answer(Ptl.BuyShopGoodsReq, ({ index, buyType }, player) => {
  // An unknown shelf, one without `buy` and a refused purchase all end as null.
  const goods = shelves.get(buyType)?.buy?.(player, index) ?? null;
  const result = goods ? Succeed : Failed;
  player.send(Ptl.BuyShopGoodsRsp, { result, buyType, index, goods: goods ?? [] });
});
