/*
 * Offers gifts for money that stay on sale for a day. `offerSummonGift` puts one kind on sale, the
 * info request lists what can be bought now, and a purchase stamps the offer and hands out the
 * rewards. The kept record holds one offer per kind, and `isForSale` judges it for the list, for
 * the payment and for the next offer.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { now } from "../time";

const { HasBuy } = proto.Msg_BuySummonGiftRsp.ErrorCode;
const { RechargeGoodsType_SummonGift } = tab.RechargeGoodsType;

const DAY = 24 * 3600;

interface Gift {
  readonly endTimeStamp: number;
  /**
   * 0 until it is bought, which is how `isForSale` knows.
   */
  buyTimeStamp: number;
}

/** The last of each kind. */
const giftsOf = keep<{ summonGifts: Record<number, Gift> }>({ summonGifts: {} });

function isForSale(player: Player, kind: number): boolean {
  const gift = giftsOf(player).summonGifts[kind];
  // The end itself is no longer part of the offer.
  return gift !== undefined && gift.buyTimeStamp === 0 && now() < gift.endTimeStamp;
}

/** For a day. */
export function offerSummonGift(player: Player): void {
  // Kinds on sale now are left out, so a running offer isn't prolonged. Bought and expired ones
  // can come back, and the new offer takes the place of the old.
  const others = tab.Data.SummonGiftTable.filter(({ ID }) => !isForSale(player, ID));
  for (const { ID } of draw(others, 1))
    giftsOf(player).summonGifts[ID] = { endTimeStamp: now() + DAY, buyTimeStamp: 0 };
}

function shown(player: Player, id: number): proto.SummonGift {
  const gift = giftsOf(player).summonGifts[id];
  // The id is built from the kind, so a later offer of the same kind has the same one. Without an
  // offer the spread adds nothing.
  return new proto.SummonGift({ uuid: `summon-gift-${id}`, id, ...gift });
}

answer(Ptl.GetSummonGiftInfoReq, (_message, player) => {
  const kinds = tab.Data.SummonGiftTable.map(({ ID }) => ID);
  const forSale = kinds.filter((kind) => isForSale(player, kind));
  player.send(Ptl.GetSummonGiftInfoRsp, { summonGifts: forSale.map((id) => shown(player, id)) });
});

function rowOf({ ID }: tab.RechargeTable): tab.SummonGiftTable {
  const row = tab.Data.SummonGiftTable.find(({ Recharge }) => Recharge === ID);
  // Goods of this type need a row in the gift table; without one there is nothing to deliver, so
  // it stops here.
  if (!row) throw new Error(`There is no summon gift for ${ID}`);
  return row;
}

sell(RechargeGoodsType_SummonGift, {
  left: (player, goods) => (isForSale(player, rowOf(goods).ID) ? 1 : 0),

  deliver(player, goods) {
    const { ID, RewardIDArr, RewardCountArr, RewardTypeArr } = rowOf(goods);
    const gift = giftsOf(player).summonGifts[ID];
    // Stamped before the reply is built, so that `shown` carries the time of purchase. The rewards
    // don't depend on the offer: an order paid after its end still brings them.
    if (gift) gift.buyTimeStamp = now();
    const awards = player.give(rewardsOf(RewardIDArr, RewardCountArr, RewardTypeArr));
    player.send(Ptl.BuySummonGiftRsp, { awards, gift: shown(player, ID) });
  },

  refuse: (player, goods) =>
    player.send(Ptl.BuySummonGiftRsp, { result: HasBuy, gift: shown(player, rowOf(goods).ID) }),
});
