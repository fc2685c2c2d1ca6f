/*
 * Sells a chain of gifts to players whose total payments have reached a threshold. Payments raise
 * the total and purchases raise a single counter; from these two numbers the current gift is
 * worked out anew each time. The client is told at login, after each payment and on request.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { login, payment } from "../occasions";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { paidBy } from "../players/recharge";
import { times } from "../players/rewards";

/** Yuan that a player has spent before there is a gift. */
const OPENS_AT = 100;

/**
 * One counter for the whole chain, not one per gift. Reordering the table or changing its BuyTimes
 * would therefore shift where existing players stand.
 */
const giftsOf = keep({ bigSpenderGifts: 0 });

/** Which one comes next, and how often it can be bought. */
function giftOf(player: Player): { giftId: number; leftBuyTimes: number } {
  const { totalRecharge } = paidBy(player);
  let bought = giftsOf(player).bigSpenderGifts;
  // Walks the chain and takes off what earlier gifts used up. With BuyTimes of 2 and 3 and a
  // counter of 3, the first leaves 1, and 1 < 3 makes the second current with 2 left. Below the
  // threshold the loop has no rows.
  for (const { ID, BuyTimes } of totalRecharge < OPENS_AT ? [] : tab.Data.ShenHaoGiftTable) {
    if (bought < BuyTimes) return { giftId: ID, leftBuyTimes: BuyTimes - bought };
    bought -= BuyTimes;
  }
  // Reached when gifts aren't open yet or all are bought; id 0 stands for no gift.
  return { giftId: 0, leftBuyTimes: 0 };
}

const tell = (player: Player): void => {
  const { totalRecharge } = paidBy(player);
  player.send(Ptl.ShenHaoGiftInfoRsp, { totalRecharge, ...giftOf(player) });
};

answer(Ptl.ShenHaoGiftInfoReq, (_message, player) => tell(player));

// What the player has spent opens features: the client doesn't always ask.
login.on(tell);
payment.on((player, yuan) => {
  // Raised before telling, so that the payment which crosses the threshold already shows the first
  // gift.
  paidBy(player).totalRecharge += yuan;
  tell(player);
});

sell(tab.RechargeGoodsType.RechargeGoodsType_ShenHaoGift, {
  left(player, { ID }) {
    const { giftId, leftBuyTimes } = giftOf(player);
    const gift = tab.Data.ShenHaoGiftTableByID.getValue(giftId);
    // Only the current gift can be bought; earlier and later ones have nothing left.
    return gift?.RechargeID === ID ? leftBuyTimes : 0;
  },
  deliver(player, { ID }, count) {
    const gift = tab.Data.ShenHaoGiftTable.find(({ RechargeID }) => RechargeID === ID);
    if (!gift) throw new Error(`There is no gift for ${ID}`);
    // Has to rise before giftOf is asked below, so that the reply names the gift that follows this
    // purchase.
    giftsOf(player).bigSpenderGifts += count;
    const { RewardID, RewardCount, RewardType } = gift;
    const reward = player.give(times(count, rewardsOf(RewardID, RewardCount, RewardType)));
    const { giftId: nextGiftId, leftBuyTimes } = giftOf(player);
    player.send(Ptl.BuyShenHaoGiftRsp, { leftBuyTimes, nextGiftId, reward });
  },
  refuse: (player) =>
    player.send(Ptl.BuyShenHaoGiftRsp, {
      result: proto.Msg_BuyShenHaoGiftRsp.ErrorCode.Failed,
    }),
});
