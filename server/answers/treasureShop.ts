/*
 * Sells the goods of the treasure draw, for coins through a message of its own and for money
 * through sellBags. Three records of the player count purchases: one for good, one for the day's
 * goods and one for the day's payments. What kind of good it is decides which of them applies. The
 * limit, the list for the client and the sale all go through the same helpers and therefore agree
 * on the count.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { sellBags } from "../players/bagsOfActivity";
import type { Player } from "../players/Player";
import { times } from "../players/rewards";
import { isTreasureOn, periodOf, treasureDay, treasuresOf } from "../players/treasureDraw";
import { today } from "../time";

const { Successed, Failed, AlreadyOwned } = proto.Msg_BuyTreasureDrawGoodsRsp.ErrorCode;
const { RefreshType_NoRefresh } = tab.RefreshType;

/* Gift bags for money, and goods for coins, for money or for free. */

type Good = tab.LimitActivityTreasureDrawShopTable;

/**
 * Such goods are counted in a record that outlasts the day. The others are counted in the day's
 * record and can be bought again when a new one begins.
 */
const isForever = ({ RefreshType }: Good): boolean => RefreshType === RefreshType_NoRefresh;

/** It is a gift bag with the same id as what is paid for. */
const isForMoney = ({ PurchaseType }: Good): boolean =>
  PurchaseType === tab.PurchaseType.PurchaseType_Recharge;

/** What is sold for coins. */
const countsFor = (player: Player, good: Good): Record<number, number> =>
  isForever(good) ? treasuresOf(player).treasureGoods : treasureDay(player).goods;

/**
 * For goods sold for money CostItemId holds the recharge id, and their count is found under it
 * among the bags. Goods for coins are counted under their own ID. A missing entry means none
 * bought.
 */
const boughtOf = (player: Player, good: Good): number =>
  (isForMoney(good)
    ? treasureDay(player).bags[good.CostItemId]
    : countsFor(player, good)[good.ID]) ?? 0;

/**
 * A LimitBuyTimes of 0 means no limit, and the huge number lets the caller compare as usual. With
 * a limit of 10 and 8 bought, 2 are left and an order of 3 is refused.
 */
const leftOf = (player: Player, good: Good): number =>
  good.LimitBuyTimes === 0 ? Number.MAX_SAFE_INTEGER : good.LimitBuyTimes - boughtOf(player, good);

/** The client takes goods that aren't in it for sold out. */
export const goodsBought = (player: Player): Map<number, number> =>
  new Map(
    tab.Data.LimitActivityTreasureDrawShopTable.map((good) => [good.ID, boughtOf(player, good)]),
  );

const rewardsIn = ({ RewardIDSet, RewardCountSet, RewardTypeSet }: Good) =>
  rewardsOf(RewardIDSet, RewardCountSet, RewardTypeSet);

export const freeGoods = (): proto.RewardSimpleInfo[] =>
  tab.Data.LimitActivityTreasureDrawShopTable.filter(
    ({ CostItemCount }) => CostItemCount === 0,
  ).flatMap(rewardsIn);

answer(Ptl.BuyTreasureDrawGoodsReq, ({ goodsId, goodsNum }, player) => {
  const refuse = (result: number) => player.send(Ptl.BuyTreasureDrawGoodsRsp, { result, goodsId });
  const good = tab.Data.LimitActivityTreasureDrawShopTableByID.getValue(goodsId);
  // Goods sold for money can't be had by this message, which would otherwise charge a recharge id
  // as if it were an item. Goods of a later Cycle have to wait for their period.
  if (!good || isForMoney(good) || good.Cycle > periodOf()) return refuse(Failed);
  // A negative number would turn the price negative and lower the count, so it stops here.
  if (!isTreasureOn(player) || goodsNum < 1) return refuse(Failed);
  // An order is filled whole or not at all.
  if (leftOf(player, good) < goodsNum) return refuse(isForever(good) ? AlreadyOwned : Failed);
  if (!player.pay({ [good.CostItemId]: good.CostItemCount * goodsNum })) return refuse(Failed);
  const boughtNum = boughtOf(player, good) + goodsNum;
  // The count is written to the same record that boughtOf reads, so the next order sees it.
  countsFor(player, good)[good.ID] = boughtNum;
  const awards = player.give(times(goodsNum, rewardsIn(good)));
  player.send(Ptl.BuyTreasureDrawGoodsRsp, { result: Successed, goodsId, boughtNum, awards });
});

// --- For money ---

export const bagsBought = (player: Player): Map<number, number> =>
  new Map(Object.entries(treasureDay(player).bags).map(([id, count]) => [Number(id), count]));

sellBags(tab.RechargeGoodsType.RechargeGoodsType_TreasureGiftPackage, {
  isFor: isTreasureOn,
  // This record is also the one boughtOf reads for goods sold for money, so a payment shows up in
  // the shop's list as well.
  boughtBy: (player) => treasureDay(player).bags,
  round: today,
  tell(player, { giftId, boughtNum, awards }) {
    // The recharge id may belong to a row of the shop or to a gift bag. A row is answered with its
    // own ID, such as goods 2 for recharge 4605, and a bag with the paid id.
    const good = tab.Data.LimitActivityTreasureDrawShopTable.find(
      (good) => isForMoney(good) && good.CostItemId === giftId,
    );
    if (good) player.send(Ptl.BuyTreasureDrawGoodsRsp, { goodsId: good.ID, boughtNum, awards });
    else player.send(Ptl.BuyTreasureDrawGiftRsp, { giftId, boughtNum, awards });
  },
  refuse: (player) =>
    player.send(Ptl.BuyTreasureDrawGiftRsp, {
      result: proto.Msg_BuyTreasureDrawGiftRsp.ErrorCode.Failed,
    }),
});
