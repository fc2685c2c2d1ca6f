/*
 * Offers each player a set of gift bags a day, each with several copies of one card of the season,
 * as many as its price is worth. The set is drawn when it is first looked at on a new day, or
 * again when an advert pays for a refresh, and is kept with the player together with its day. The
 * hooks given to `sell` find the bag of a purchase in that set by its recharge id. They hand out
 * the contents the order was opened with, since a refresh may have replaced the bag by then.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { countForYuan } from "../economy";
import { advertsUsed, useAdvert } from "../players/adverts";
import { sell } from "../players/deliveries";
import { isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { itemReward, times } from "../players/rewards";
import { startOf, today } from "../time";
import { offerOptionalBox } from "./optionalBoxes";
import { offerSummonGift } from "./summonGifts";

const { Succeed, Failed } = proto.Msg_RefreshPickedGiftBagRsp.ErrorCode;
const { GiftBuyTimesNotEnough } = proto.Msg_BuyPickedGiftBagRsp.ErrorCode;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;
const { RechargeGoodsType_PickedGiftBag } = tab.RechargeGoodsType;
const { OpenFunctionName_PickedGiftBag } = tab.OpenFunctionName;
const { AdvertPosType_PickedGiftBagAdFresh: ADVERT } = tab.AdvertPosType;

/** How often each can be bought. */
const LIMIT = 3;
/** For fewer yuan a golden card would be too much. */
const GOLDEN_FROM = 10;

interface Bag {
  readonly id: number;
  readonly rechargeID: number;
  readonly cardId: number;
  readonly count: number;
  bought: number;
}

/**
 * Day 0 with no bags means that none were drawn yet, so the first look at the offers draws them.
 */
const pickedOf = keep<{ pickedBags: { day: number; bags: Bag[] } }>({
  pickedBags: { day: 0, bags: [] },
});

const priceOf = (rechargeID: number): number =>
  tab.Data.RechargeTableByID.getValue(rechargeID)?.Price ?? 0;

const inside = ({ cardId, count }: Bag) => [itemReward(cardId, count)];

/**
 * Replaces the whole set, and with it the purchases counted on the old bags: one bought 3 times
 * can be bought 3 times again after a refresh.
 */
function drawBags(player: Player): void {
  const cards = (quality: tab.ItemQuality) =>
    draw(cardsOfSeason(player.role.rankData.fightId, quality), Number.POSITIVE_INFINITY);
  const violet = cards(ItemQuality_Violet);
  const golden = cards(ItemQuality_Golden);
  const bags = tab.Data.PickedGiftBagTable.flatMap(({ ID, RechargeID }) => {
    const price = priceOf(RechargeID);
    // `pop` takes the card out of its pile, so that the next bag gets another. A price of 6 takes
    // a violet card and one of 10 a golden one.
    const cardId = (price < GOLDEN_FROM ? violet : golden).pop();
    // With its pile used up, a bag is left out of the set rather than offered empty.
    if (!cardId) return [];
    const count = countForYuan(price, cardId);
    return [{ id: ID, rechargeID: RechargeID, cardId, count, bought: 0 }];
  });
  pickedOf(player).pickedBags = { day: today(), bags };
}

function offersOf(player: Player) {
  // Right after a refresh the day already matches, so the new set isn't drawn a second time.
  if (pickedOf(player).pickedBags.day !== today()) drawBags(player);
  return {
    GiftBags: pickedOf(player).pickedBags.bags.map(
      (bag) =>
        new proto.PickedGiftBagInfo({
          GiftID: bag.id,
          BuyedTimes: bag.bought,
          MaxBuyTimes: LIMIT,
          Price: priceOf(bag.rechargeID),
          RechargeID: bag.rechargeID,
          Reward: inside(bag),
        }),
    ),
    AdvRefreshTimes: advertsUsed(player, ADVERT),
    ResetUTC: startOf(today() + 1),
  };
}

answer(Ptl.GetPickedGiftBagInfoReq, (_message, player) => {
  // While the function is closed the answer has no bags, and none are drawn.
  const offers = isOpen(player, OpenFunctionName_PickedGiftBag) ? offersOf(player) : {};
  player.send(Ptl.GetPickedGiftBagInfoRsp, offers);
});

answer(Ptl.RefreshPickedGiftBagReq, (_message, player) => {
  // The order matters: `useAdvert` is only reached when the function is open, so a closed one
  // costs no advert.
  if (!isOpen(player, OpenFunctionName_PickedGiftBag) || !useAdvert(player, ADVERT)) {
    player.send(Ptl.RefreshPickedGiftBagRsp, { result: Failed });
    return;
  }
  drawBags(player);
  // The first two of a day bring more than others of the same.
  const Customized = advertsUsed(player, ADVERT) === 1;
  // The advert of this refresh is already counted, so the second one reads 2 here.
  const OutSummonGift = advertsUsed(player, ADVERT) === 2;
  if (Customized) offerOptionalBox(player);
  if (OutSummonGift) offerSummonGift(player);
  const offers = offersOf(player);
  player.send(Ptl.RefreshPickedGiftBagRsp, {
    result: Succeed,
    ...offers,
    Customized,
    OutSummonGift,
  });
});

const bagOf = (player: Player, { ID }: tab.RechargeTable): Bag | undefined =>
  pickedOf(player).pickedBags.bags.find(({ rechargeID }) => rechargeID === ID);

/**
 * Looks in the table and not in the player's set, so an answer can name the bag even when the set
 * has none for these goods.
 */
const idOf = ({ ID }: tab.RechargeTable): number | undefined =>
  tab.Data.PickedGiftBagTable.find(({ RechargeID }) => RechargeID === ID)?.ID;

sell(RechargeGoodsType_PickedGiftBag, {
  left(player, goods) {
    const bag = bagOf(player, goods);
    return bag ? LIMIT - bag.bought : 0;
  },

  contents(player, goods) {
    const bag = bagOf(player, goods);
    return bag ? inside(bag) : [];
  },

  round: today,

  deliver(player, goods, count, contents, isLate) {
    const bag = bagOf(player, goods);
    // A late order is from another day, and the bag now found belongs to a newer set, so it isn't
    // counted there. Otherwise a bag bought once goes from 1 to 2, which leaves 1 of 3.
    if (bag && !isLate) bag.bought += count;
    const Rewards = player.give(times(count, contents));
    player.send(Ptl.BuyPickedGiftBagRsp, { giftBagID: idOf(goods), Rewards });
  },

  refuse: (player, goods) =>
    player.send(Ptl.BuyPickedGiftBagRsp, {
      result: GiftBuyTimesNotEnough,
      giftBagID: idOf(goods),
    }),
});
