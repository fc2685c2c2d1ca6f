/*
 * Offers a weekly set of gifts, one free and the others sold as recharge goods. The set is rolled
 * when the player first asks for the list and kept for the week along with the purchase counts.
 * Claims and sales look a gift up in that kept set and never roll one, so the list has to be asked
 * for before anything can be had. What is shown, what is left and what is delivered thus all come
 * from the same records.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { brings, countForYuan, worthOf } from "../economy";
import { sell } from "../players/deliveries";
import { canUse, isOpen } from "../players/gates";
import type { Player } from "../players/Player";
import { keepThisWeek } from "../players/PlayerData";
import { itemReward, skinReward, times } from "../players/rewards";
import { nextWeek, thisWeek } from "../time";

const { Succeed, Failed, TimesNotEnough } = proto.Msg_BuyWeeklyGiftBagRsp.ErrorCode;
const { CTI_Gold, CTI_Diamond, CTI_SummonXingshi, CTI_YuanShi } = proto.ConstItemID;
const { CTI_BiochemicalLvUpItem, CTI_SummonBiochemical, CTI_PetFood, CTI_BlindBoxVoucher } =
  proto.ConstItemID;
const { CTI_WorldBossSummonTicket } = proto.ConstItemID;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;
const { RechargeGoodsType_WeeklyGiftBag } = tab.RechargeGoodsType;
const { OpenFunctionName_NewShopPage1 } = tab.OpenFunctionName;

/** Of the free one. The others have that of their recharge row. */
const FREE = 1;
const freeReward = itemReward(CTI_Diamond, 50);

// The gift comes once a week, so a seventh of its worth is counted for a day.
brings("free weekly gift", "sign-ins and shop", () => worthOf(freeReward) / 7);

/** How often each of the others can be bought. */
const LIMIT = 3;

/**
 * A rolled gift. The id of a paid one is that of its recharge row, by which the sale finds it
 * again.
 */
interface Gift {
  readonly id: number;
  /**
   * Either an item or a skin. Which one is told by looking it up in the skin table, so an item
   * must not share its id with a skin.
   */
  readonly itemId: number;
  /**
   * Pieces in one purchase, not the number of purchases.
   */
  readonly count: number;
  bought: number;
}

const keptOf = keepThisWeek<{ weeklyGifts: Gift[] }>({ weeklyGifts: [] });

/** Rolled when the player first looks at them in a week; some wait until there is a use for them. */
function giftsOf(player: Player): Gift[] {
  // Leaving before the roll means that the set is drawn only once the shop is open, from the
  // player's state at that time.
  if (!isOpen(player, OpenFunctionName_NewShopPage1)) return [];
  const kept = keptOf(player);
  // Empty means not rolled yet. A rolled set holds at least the free gift, so it isn't rolled
  // again within the week.
  if (kept.weeklyGifts.length === 0) kept.weeklyGifts = drawGifts(player);
  // Only the view is filtered. A gift without a use stays in the kept set and shows up in the same
  // week once there is one.
  return kept.weeklyGifts.filter(({ itemId }) => canUse(player, itemId));
}

const isSkin = (id: number): boolean => tab.Data.SkinTableByID.containsKey(id);

const skinsToCome = ({ cardSkin }: proto.RoleData): number[] =>
  tab.Data.SkinTable.map(({ ID }) => ID).filter((id) => !cardSkin.has(id));

/** How many more the player may buy this week. Of a skin nobody needs a second one. */
function leftOf({ role }: Player, { id, itemId, bought }: Gift): number {
  // Ownership decides here, not the purchase count, so a skin that came from elsewhere can't be
  // bought either.
  if (isSkin(itemId)) return role.cardSkin.has(itemId) ? 0 : 1;
  return (id === FREE ? 1 : LIMIT) - bought;
}

/** In the order of the recharge table. */
function drawGifts({ role }: Player): Gift[] {
  const card = (quality: tab.ItemQuality) => draw(cardsOfSeason(role.rankData.fightId, quality), 1);
  const goods = [
    CTI_YuanShi,
    CTI_Gold,
    ...card(ItemQuality_Violet),
    CTI_SummonXingshi,
    ...card(ItemQuality_Golden),
    CTI_BiochemicalLvUpItem,
    CTI_SummonBiochemical,
    CTI_PetFood,
    ...draw(skinsToCome(role), 1),
    CTI_BlindBoxVoucher,
    CTI_WorldBossSummonTicket,
  ];
  const rows = tab.Data.RechargeTable.filter(
    ({ GoodsType }) => GoodsType === RechargeGoodsType_WeeklyGiftBag,
  );
  // Rows and goods are paired by position, and a row without goods yields no gift.
  const paid = rows.flatMap(({ ID, Price }, i) => {
    const itemId = goods[i];
    if (!itemId) return [];
    const count = isSkin(itemId) ? 1 : countForYuan(Price, itemId);
    return [{ id: ID, itemId, count, bought: 0 }];
  });
  const { rewardId: itemId, rewardCount: count } = freeReward;
  return [{ id: FREE, itemId, count, bought: 0 }, ...paid];
}

/**
 * Checks the use again, so that a hidden gift can't be bought by sending its id.
 */
const giftOf = (player: Player, id: number): Gift | undefined =>
  keptOf(player).weeklyGifts.find((gift) => gift.id === id && canUse(player, gift.itemId));

const inside = ({ itemId, count }: Gift): proto.RewardSimpleInfo =>
  isSkin(itemId) ? skinReward(itemId) : itemReward(itemId, count);

answer(Ptl.GetWeeklyGiftBagInfoReq, (_message, player) => {
  const giftBagList = giftsOf(player).map((gift) => {
    const isFree = gift.id === FREE;
    // The maximum is worked out from what is left: a gift bought once shows 1 of 3, a skin just
    // bought 1 of 1.
    return new proto.WeeklyGiftBagInfo({
      id: gift.id,
      rechargeID: isFree ? 0 : gift.id,
      buyTimes: gift.bought,
      maxBuyTimes: gift.bought + leftOf(player, gift),
      free: isFree,
      reward: inside(gift),
    });
  });
  player.send(Ptl.GetWeeklyGiftBagInfoRsp, { giftBagList, nextRefreshTime: nextWeek() });
});

answer(Ptl.BuyWeeklyGiftBagReq, ({ id }, player) => {
  // Other ids aren't even looked up, so a paid gift ends in Failed and is never given for nothing.
  const gift = id === FREE ? giftOf(player, id) : undefined;
  if (!gift || gift.bought > 0) {
    player.send(Ptl.BuyWeeklyGiftBagRsp, { result: gift ? TimesNotEnough : Failed, id });
    return;
  }
  gift.bought = 1;
  const rewards = player.give([inside(gift)]);
  player.send(Ptl.BuyWeeklyGiftBagRsp, { result: Succeed, id, buyTimes: 1, rewards });
});

sell(RechargeGoodsType_WeeklyGiftBag, {
  left(player, { ID }) {
    const gift = giftOf(player, ID);
    return gift ? leftOf(player, gift) : 0;
  },

  // The contents of a single purchase; deliver multiplies them by the count.
  contents(player, { ID }) {
    const gift = giftOf(player, ID);
    return gift ? [inside(gift)] : [];
  },

  round: thisWeek,

  deliver(player, { ID }, count, contents, isLate) {
    // The week may have changed since the order, and the gift may be gone. The contents are handed
    // in, so they are given all the same, and only the counting is skipped.
    const gift = giftOf(player, ID);
    if (gift && !isLate) gift.bought += count;
    const rewards = player.give(times(count, contents));
    // Here buyTimes is the number just bought, not the total of the week.
    player.send(Ptl.BuyWeeklyGiftBagRsp, { result: Succeed, id: ID, buyTimes: count, rewards });
  },

  refuse: (player, { ID }) =>
    player.send(Ptl.BuyWeeklyGiftBagRsp, { result: TimesNotEnough, id: ID }),
});
