/*
 * Runs three offers: goods for a yuan, a legend at a special price, and gifts for the levels of
 * golden heroes. Each tells sell when it can be bought and how it is delivered. The first two note
 * their recharge ids in one kept list and are sold once; the yuan offer also has an end, which is
 * set when the client first asks about it with the function open. The gifts keep their progress on
 * the hero's own item, so a purchase moves that hero on to the next gift.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { conditionOf, giftOf, isGiftOpen } from "@/Logic/Offers/levelGifts.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { goodsOf, sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import { giveInGroups } from "../players/give";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward } from "../players/rewards";
import { now } from "../time";

const { RechargeGoodsType, OpenFunctionName } = tab;

/** Seconds for which the offer for a yuan runs, from when the player first sees it. */
const ONE_YUAN_TIME = 3 * 24 * 3600;
/** What it holds, by its row. */
const ONE_YUAN_GOODS = 2;

const offersOf = keep<{ oneYuanUntil: number; offersBought: number[] }>({
  oneYuanUntil: 0,
  offersBought: [],
});

const isBought = (player: Player, rechargeID: number): boolean =>
  offersOf(player).offersBought.includes(rechargeID);

const contentsOf = (rewardID: number): proto.RewardSimpleInfo[] => {
  // An unknown id gives two empty lists, and so no rewards instead of an error. A missing count is
  // taken as 1.
  const { AwardID = [], AwardCnt = [] } = tab.Data.RewardTableByID.getValue(rewardID) ?? {};
  return AwardID.map((id, i) => itemReward(id, AwardCnt[i] ?? 1));
};

// --- For one yuan ---

answer(Ptl.GetOneYuanToBuyInfoReq, (_message, player) => {
  const kept = offersOf(player);
  const isOffered = isOpen(player, OpenFunctionName.OpenFunctionName_OneYuanToBuy);
  // The 0 means that the time hasn't begun. Setting it just then keeps a later request from
  // prolonging the offer, and while the function is closed no time runs.
  if (isOffered && kept.oneYuanUntil === 0) kept.oneYuanUntil = now() + ONE_YUAN_TIME;
  player.send(Ptl.GetOneYuanToBuyInfoRsp, {
    buy: isBought(player, goodsOf(RechargeGoodsType.RechargeGoodsType_OneYuanToBuy)?.ID ?? 0),
    overTimes: kept.oneYuanUntil,
    rewardList: contentsOf(ONE_YUAN_GOODS),
  });
});

sell(RechargeGoodsType.RechargeGoodsType_OneYuanToBuy, {
  // An end of 0 is already past, so the offer can't be bought before the client has asked about
  // it.
  left: (player, { ID }) =>
    now() < offersOf(player).oneYuanUntil && !isBought(player, ID) ? 1 : 0,
  deliver(player, { ID }) {
    offersOf(player).offersBought.push(ID);
    const rewardList = giveInGroups(player, contentsOf(ONE_YUAN_GOODS));
    player.send(Ptl.ReceiveOneYuanRewardRsp, { rewardList });
  },
  // Runs in place of deliver when a paid order can't be fulfilled, so that the client still hears
  // of it.
  refuse: (player) =>
    player.send(Ptl.ReceiveOneYuanRewardRsp, {
      result: proto.Msg_ReceiveOneYuanRewardRsp.ErrorCode.AlreadyReceived,
    }),
});

// --- A legend at a special price ---

answer(Ptl.SpecialRateActivityInfoReq, (_message, player) => {
  const { SpecialRateActRechargeId } = tab.Data.GetKeyValue_ConfigTable();
  player.send(Ptl.SpecialRateActivityInfoRsp, {
    isBuy: isBought(player, SpecialRateActRechargeId),
  });
});

sell(RechargeGoodsType.RechargeGoodsType_SpecialRateActivity, {
  left: (player, { ID }) =>
    isOpen(player, OpenFunctionName.OpenFunctionName_SpecialRate25Activity) && !isBought(player, ID)
      ? 1
      : 0,
  deliver(player, { ID }) {
    // This is the same list as for the yuan offer; the recharge id keeps the two apart.
    offersOf(player).offersBought.push(ID);
    const { SpecialRateActAwardId } = tab.Data.GetKeyValue_ConfigTable();
    const awards = giveInGroups(player, contentsOf(SpecialRateActAwardId));
    player.send(Ptl.BuySpecialRateActivityNotice, { awards });
  },
});

// --- For a golden hero's next levels ---

/** The hero whose next gift it is, if that can be bought. */
const heroFor = ({ role }: Player, { ID }: tab.RechargeTable): proto.ItemData | undefined =>
  role.items.find((card) => giftOf(card)?.RechargeID === ID && isGiftOpen(card));

sell(RechargeGoodsType.RechargeGoodsType_SpecificHeroGift, {
  left: (player, goods) => (heroFor(player, goods) ? 1 : 0),
  deliver(player, goods) {
    const hero = heroFor(player, goods);
    const gift = hero && giftOf(hero);
    if (!hero || !gift) return;
    // Read before the hero is changed, because the next gift is found from the id of this
    // condition.
    const condition = conditionOf(hero)!;
    hero.buyNum++;
    // With a limit of 1 the first purchase already moves the hero on. With a limit of 2 it leaves
    // buyNum at 1 and the gift in place.
    if (hero.buyNum >= gift.LimitBuyTimes) {
      // The conditions follow each other by id, as 141302 follows 141301. Without a next row the
      // hero gets the gift id -1.
      const next = tab.Data.CardLevelGiftCondByID.getValue(condition.ID + 1);
      Object.assign(hero, { giftId: next?.ID ?? -1, buyNum: 0 });
    }
    const { AwardIDSet, AwardCountSet, AwardTypeSet } = gift;
    // The gift was looked up before the hero moved on, so these are the rewards of the one that
    // was bought, while the reply below carries the hero's new gift id and count.
    const Rewards = player.give(rewardsOf(AwardIDSet, AwardCountSet, AwardTypeSet));
    player.send(Ptl.BuyCardLvUpGiftRsp, {
      cardUuid: hero.id,
      giftId: hero.giftId,
      buyNum: hero.buyNum,
      Rewards,
    });
  },
});
