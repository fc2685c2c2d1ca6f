/*
 * Keeps six specials for each player: a free one, and five paid ones drawn with the season and
 * grade in mind. `specialsToday` draws them at the first look of a day, and the shop's `show` and
 * the refresh request go through it. `buy` reads the kept list as it is, pays, and lowers `left`.
 * A refresh takes an advert, replaces what follows the free slot, and sets the time of the next
 * one. Prices come from the worth of the goods, so they follow the economy's values.
 */
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { draw } from "../draw";
import { brings, worthOf } from "../economy";
import { advertsUsed, useAdvert } from "../players/adverts";
import { canUse } from "../players/gates";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { boxReward, itemReward } from "../players/rewards";
import { stock } from "../players/shelves";
import { now, startOf, today } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CTI_Gold, CTI_Diamond, CTI_SummonXingshi, CTI_AdvertTicket } = proto.ConstItemID;
const { CTI_BiochemicalLvUpItem, CTI_SummonBiochemical, CTI_PetFood } = proto.ConstItemID;
const { CTI_BlindBoxVoucher, CTI_ZhaoHuanXingChen } = proto.ConstItemID;
const { RewardType_BoxGroupType } = tab.RewardType;
const { ItemQuality_Blue, ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;
const { AdvertPosType_RefreshEveryDaySpecialOfferShop: ADVERT } = tab.AdvertPosType;

const SWEEP_TICKET = 8;
const BOX_GROUP = 1;
/** Between two refreshes, in seconds. */
const PAUSE = 600;
/** The same is sold elsewhere for its worth. */
const DISCOUNT = 0.9;

interface Special {
  readonly rewardType: number;
  readonly rewardId: number;
  readonly rewardCount: number;
  /** None of what is free. */
  cost?: { readonly itemId: number; readonly itemCount: number };
  left: number;
}

/** They change when the player looks at them, so that a purchase always gets what was shown. */
const specialsOf = keep<{ specials: { day: number; nextRefresh: number; goods: Special[] } }>({
  specials: { day: 0, nextRefresh: 0, goods: [] },
});

/**
 * An untouched player has day 0, so the first look draws as well. `nextRefresh` of 0 allows a
 * refresh at once.
 */
function specialsToday(player: Player) {
  const kept = specialsOf(player);
  if (kept.specials.day !== today()) {
    const goods = [...draw(free, 1).map((reward) => special(reward)), ...drawPaid(player)];
    kept.specials = { day: today(), nextRefresh: 0, goods };
  }
  return kept.specials;
}

const free = [
  itemReward(CTI_Gold, 1000),
  itemReward(CTI_Diamond, 20),
  itemReward(CTI_AdvertTicket, 2),
  itemReward(SWEEP_TICKET, 2),
];

const useful = [
  itemReward(CTI_SummonXingshi, 1),
  itemReward(CTI_AdvertTicket, 5),
  itemReward(SWEEP_TICKET, 5),
  itemReward(CTI_BiochemicalLvUpItem, 100),
  itemReward(CTI_SummonBiochemical, 3),
  itemReward(CTI_PetFood, 100),
  itemReward(CTI_BlindBoxVoucher, 1),
  itemReward(CTI_ZhaoHuanXingChen, 1),
];

brings("free daily special", "sign-ins and shop", () => worthOf(free[0]!));

const special = (
  { rewardType, rewardId, rewardCount }: proto.RewardSimpleInfo,
  cost?: Special["cost"],
): Special => ({ rewardType, rewardId, rewardCount, cost, left: 1 });

/**
 * A reward worth 333, in a currency worth 1 apiece, costs 0.9 * 333 = 299.7, which becomes 300.
 * Rounding up keeps the price of anything with a worth from falling to 0.
 */
const costIn = (currency: number, reward: proto.RewardSimpleInfo) => ({
  itemId: currency,
  itemCount: Math.ceil((DISCOUNT * worthOf(reward)) / worthOf(itemReward(currency, 1))),
});

/** With the player's grade the box gets better, and dearer. */
const boxCost = ({ role }: Player) =>
  costIn(CTI_Diamond, boxReward(boxOfGroup(BOX_GROUP, gradeOfScore(role.rankData.score))));

/** The last slots, which open with higher grades, have the best. */
function drawPaid(player: Player): Special[] {
  const { role } = player;
  const inDiamonds = (reward: proto.RewardSimpleInfo) =>
    special(reward, costIn(CTI_Diamond, reward));
  // One random card of this quality from the player's season, `count` times. An empty draw gives
  // no special, which would move the slots after it forward.
  const card = (quality: tab.ItemQuality, count: number) =>
    draw(cardsOfSeason(role.rankData.fightId, quality), 1).map((id) => itemReward(id, count));
  // Names the group and not the box, so the kept special stays right when the grade changes; its
  // price is what has to be renewed.
  const boxGroup = { rewardType: RewardType_BoxGroupType, rewardId: BOX_GROUP, rewardCount: 1 };
  // The order makes the slots. After the free one at 0 come a useful item at 1, the box at 2, then
  // blue, violet and golden cards at 3 to 5. `buy` looks up the unlock grade by this index.
  return [
    ...draw(
      useful.filter(({ rewardId }) => canUse(player, rewardId)),
      1,
    ).map((reward) => inDiamonds(reward)),
    special(new proto.RewardSimpleInfo(boxGroup), boxCost(player)),
    ...card(ItemQuality_Blue, 10).map((reward) => special(reward, costIn(CTI_Gold, reward))),
    ...card(ItemQuality_Violet, 4).map((reward) => inDiamonds(reward)),
    ...card(ItemQuality_Golden, 1).map((reward) => inDiamonds(reward)),
  ];
}

/**
 * Goes down by itself as `useAdvert` counts, so there is no counter to keep here.
 */
const refreshesLeft = (player: Player): number =>
  tab.Data.GetKeyValue_ConfigTable().ShopSpecialRefreshCount - advertsUsed(player, ADVERT);

/**
 * Takes `cost` and `left` out, and what remains has the fields of a reward. The free one has no
 * cost and is shown without one.
 */
const shown = ({ cost, left, ...goods }: Special): proto.EveryDaySpecialShop =>
  new proto.EveryDaySpecialShop({
    goods: new proto.RewardSimpleInfo(goods),
    cost: cost && new proto.ItemSimpleInfo(cost),
    leftBuyTimes: left,
  });

stock(proto.ShopGoodsType.Special, {
  show(player) {
    const { goods, nextRefresh } = specialsToday(player);
    const box = goods.find(({ rewardType }) => rewardType === RewardType_BoxGroupType);
    // Written into the kept list, so that `buy` takes the price shown here, even if the grade
    // changes in between.
    if (box) box.cost = boxCost(player);
    return {
      specialList: goods.map(shown),
      specialNextRefreshTime: startOf(today() + 1),
      specialNextFreeRefreshTime: nextRefresh,
      specialFreeRefreshLeftTimes: refreshesLeft(player),
      specialSixRefreshTimes: advertsUsed(player, ADVERT),
    };
  },

  buy(player, index) {
    // Not `specialsToday`, which would draw anew after midnight and put something else at this
    // index. An index outside the list gives undefined and is refused below.
    const special = specialsOf(player).specials.goods[index];
    const { ShopSpecialUnlockRankScore } = tab.Data.GetKeyValue_ConfigTable();
    const grade = gradeOfScore(player.role.rankData.historyMaxScore);
    // Goes by the best score, so a slot that has opened stays open when the score falls. An index
    // without an entry needs no grade.
    if (!special || special.left <= 0 || grade < (ShopSpecialUnlockRankScore[index] ?? 0))
      return null;
    const { cost, left: _, ...goods } = special;
    // Comes after the other checks, because it takes the money. If it fails, `left` is untouched
    // and the special can still be bought.
    if (cost && !player.pay({ [cost.itemId]: cost.itemCount })) return null;
    special.left--;
    return player.give([new proto.RewardSimpleInfo(goods)]);
  },
});

answer(Ptl.FreeRefreshSpecialGoodsReq, (_message, player) => {
  const specials = specialsToday(player);
  const isAllowed = refreshesLeft(player) > 0 && specials.nextRefresh <= now();
  // `useAdvert` is reached only when the limit and the pause allow a refresh, so a refusal for
  // these doesn't use up an advert.
  if (!isAllowed || !useAdvert(player, ADVERT)) {
    player.send(Ptl.FreeRefreshSpecialGoodsRsp, { result: Failed });
    return;
  }
  // Replaces everything from position 1 on, in the kept list itself. Position 0 stays with its
  // `left`, so a refresh brings no second free special.
  specials.goods.splice(1, Number.POSITIVE_INFINITY, ...drawPaid(player));
  specials.nextRefresh = now() + PAUSE;
  player.send(Ptl.FreeRefreshSpecialGoodsRsp, {
    result: Succeed,
    leftTimes: refreshesLeft(player),
    nextRefreshTime: specials.nextRefresh,
    specialList: specials.goods.map(shown),
    specialSixRefreshTimes: advertsUsed(player, ADVERT),
  });
});
