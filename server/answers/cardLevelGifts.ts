/*
 * Hands out the gifts that come with the levels of the week's new hero, one free and the others
 * for money. Claims and paid deliveries meet in one function that records the level, gives the
 * rewards and answers. How many are left is asked before a claim or an order, and depends on what
 * was recorded.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { giftsTaken, leftOfGift, tellNewHero } from "../players/newHeroes";
import type { Player } from "../players/Player";
import { times } from "../players/rewards";
import { thisWeek } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;
const { OpenFunctionName_CardLvGift } = tab.OpenFunctionName;

const rewardsIn = ({ RewardIds, RewardCounts, RewardTypes }: tab.CardLvGiftTable) =>
  rewardsOf(RewardIds, RewardCounts, RewardTypes);

/** All heroes have the same one. */
brings("a new hero's free gift", "activities", () => {
  const gift = tab.Data.CardLvGiftTable.find(({ RechargeID }) => RechargeID === 0);
  // The hero changes weekly, so the free gift is spread over seven days.
  return gift ? rewardsIn(gift).reduce((sum, reward) => sum + worthOf(reward), 0) / 7 : 0;
});

answer(Ptl.CardLvGiftInfoReq, (_message, player) => tellNewHero(player));

function take(player: Player, gift: tab.CardLvGiftTable, count = 1, isLate = false): void {
  const { levels } = giftsTaken(player);
  // A purchase of two at level 3 adds 3 twice, since repeated entries are the count. A late
  // delivery is left out, because the record by then belongs to the next hero; the rewards are
  // still given.
  if (!isLate) levels.push(...Array(count).fill(gift.Lv));
  const rewards = times(count, rewardsIn(gift));
  player.send(Ptl.GetCardLvGiftRsp, {
    result: Succeed,
    lv: gift.Lv,
    Rewards: player.give(rewards),
  });
}

answer(Ptl.GetCardLvGiftReq, ({ lv }, player) => {
  // RechargeID 0 marks the free rows. Without that condition a paid gift could be claimed by its
  // level alone.
  const gift = tab.Data.CardLvGiftTable.find(
    (row) => row.Lv === lv && row.RechargeID === 0 && leftOfGift(player, row) > 0,
  );
  if (gift && isOpen(player, OpenFunctionName_CardLvGift)) take(player, gift);
  else player.send(Ptl.GetCardLvGiftRsp, { result: Failed, lv });
});

const giftSold = ({ ID }: tab.RechargeTable) =>
  tab.Data.CardLvGiftTable.find(({ RechargeID }) => RechargeID === ID);

sell(tab.RechargeGoodsType.RechargeGoodsType_CardLvGift, {
  left(player, goods) {
    const gift = giftSold(goods);
    // A recharge without a gift and a player without the feature both have nothing to buy.
    return gift && isOpen(player, OpenFunctionName_CardLvGift) ? leftOfGift(player, gift) : 0;
  },
  /** Each week has another hero. */
  round: thisWeek,
  deliver(player, goods, count, _contents, isLate) {
    const gift = giftSold(goods);
    if (!gift) return;
    // The opening of the feature isn't checked again: what was paid for is delivered.
    take(player, gift, count, isLate);
    // The client counts one of the hero that it knows.
    tellNewHero(player);
  },
  refuse: (player) => player.send(Ptl.GetCardLvGiftRsp, { result: Failed }),
});
