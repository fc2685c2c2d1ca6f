/*
 * Sells gift bags that belong to steps of the rank score table. A recharge row leads to its gift
 * bag and from there to the step, whose score both opens the sale and is the key for counting
 * purchases.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { sell } from "../players/deliveries";
import type { Player } from "../players/Player";

// What is for sale with a grade of the season ladder, to whoever has reached it.
sell(tab.RechargeGoodsType.RechargeGoodsType_RankGift, {
  // With a limit of 2 and 1 bought, 1 is left; below the step's score it is 0.
  left(player, goods) {
    const { gift, step } = offerOf(goods);
    const isReached = step.Score <= player.role.rankData.maxScore;
    return isReached ? gift.LimitBuyTimes - boughtBy(player, step) : 0;
  },

  deliver(player, goods) {
    const { gift, step } = offerOf(goods);
    const boughtNum = boughtBy(player, step) + 1;
    player.role.rankData.boughtScoreGift.set(String(step.Score), boughtNum);
    const Rewards = player.give(rewardsOf(gift.AwardIDSet, gift.AwardCountSet, gift.AwardTypeSet));
    player.send(Ptl.BuyRankGiftRsp, { Rewards, score: step.Score, boughtNum });
  },
});

function offerOf({ ID }: tab.RechargeTable) {
  const gift = tab.Data.GiftBagTable.find(({ RechargeID }) => RechargeID === ID);
  const step = tab.Data.RankScoreRewardTable.find(({ GiftBagID }) => GiftBagID === gift?.GiftBagID);
  // Goods of this type need a row in both tables, so a gap in them fails loudly here.
  if (!gift || !step) throw new Error(`No grade has the gift of ${ID}`);
  return { gift, step };
}

/**
 * Keys are strings, so reading and writing must both convert the score. No entry means none
 * bought.
 */
const boughtBy = ({ role }: Player, { Score }: tab.RankScoreRewardTable): number =>
  role.rankData.boughtScoreGift.get(String(Score)) ?? 0;
