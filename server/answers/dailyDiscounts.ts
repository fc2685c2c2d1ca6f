/*
 * Sells one discounted pack a day, picked from the recharge table by the day's number. The info
 * request shows its contents, its value against the price and whether it was bought. `sell` ties
 * the same choice to purchases, and the flag kept for today links the two: a delivery sets it, and
 * both the info and `left` read it.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { worthOf } from "../economy";
import { sell } from "../players/deliveries";
import { giveInGroups } from "../players/give";
import { keepToday } from "../players/PlayerData";
import { startOf, today } from "../time";

/* Another pack at a discount each day, for players of mobile QQ. */

const { RechargeGoodsType_DiscountGiftBag } = tab.RechargeGoodsType;
const { AlreadyReceived } = proto.Msg_ReceiveDiscountsGiftBagRewardRsp.ErrorCode;

const todayOf = keepToday<{ hasBoughtDiscount: boolean }>({ hasBoughtDiscount: false });

function packOfToday(): tab.RechargeTable | undefined {
  const packs = tab.Data.RechargeTable.filter(
    ({ GoodsType }) => GoodsType === RechargeGoodsType_DiscountGiftBag,
  );
  // Goes round the list: with 7 packs, day 15 gives position 1. Without packs the remainder is
  // NaN, and the result is undefined.
  return packs[today() % packs.length];
}

function contentsOf(rechargeID: number): proto.RewardSimpleInfo[] {
  const row = tab.Data.GiftBagTable.find(({ RechargeID }) => RechargeID === rechargeID);
  return row ? rewardsOf(row.AwardIDSet, row.AwardCountSet, row.AwardTypeSet) : [];
}

answer(Ptl.GetDiscountsGiftBagInfoReq, (_message, player) => {
  // The defaults let the reply be built when there is no pack; a price of 1 avoids dividing by
  // zero.
  const { ID = 0, Price = 1 } = packOfToday() ?? {};
  const rewardList = contentsOf(ID);
  // Contents worth 240 at a price of 6 come out below as 10 * 240 / 6 = 400.
  const worth = rewardList.reduce((sum, reward) => sum + worthOf(reward), 0);
  player.send(Ptl.GetDiscountsGiftBagInfoRsp, {
    bBought: todayOf(player).hasBoughtDiscount,
    overTimes: startOf(today() + 1),
    rechargeID: ID,
    rewardList,
    // Percent of the price; a yuan is ten diamonds.
    discountsNum: Math.round((10 * worth) / Price),
  });
});

sell(RechargeGoodsType_DiscountGiftBag, {
  left: (player, { ID }) =>
    ID === packOfToday()?.ID && !todayOf(player).hasBoughtDiscount ? 1 : 0,
  round: () => today(),
  deliver(player, { ID }, _count, _contents, isLate) {
    // A late delivery still hands over the contents, but today's pack stays on sale.
    if (!isLate) todayOf(player).hasBoughtDiscount = true;
    const rewardList = giveInGroups(player, contentsOf(ID));
    player.send(Ptl.ReceiveDiscountsGiftBagRewardRsp, { rewardList });
  },
  refuse: (player) =>
    player.send(Ptl.ReceiveDiscountsGiftBagRewardRsp, { result: AlreadyReceived }),
});
