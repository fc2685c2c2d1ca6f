/*
 * Holds the terms of three paid cards, how long they run for a player, and which days' rewards are
 * still owed. `extend` moves a card's end and, after a gap, its first unsent day; `takeDays`
 * counts the days due and moves that day on. Both share two records kept by goods. For the
 * lifelong card a flag in the role, not the stored end, decides whether days are due. The
 * remaining functions describe the cards to the client.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { CLOUD_CITY } from "../../tables/battleMaps";
import { dayAt, now, today } from "../time";
import { goodsOf } from "./deliveries";
import type { Player } from "./Player";
import { keep } from "./PlayerData";
import { itemReward } from "./rewards";

const { CTI_Gold, CTI_Diamond } = proto.ConstItemID;
const {
  RechargeGoodsType_MonthCard,
  RechargeGoodsType_AdvertCard,
  RechargeGoodsType_LifelongCard,
} = tab.RechargeGoodsType;

interface Card {
  readonly goods: tab.RechargeGoodsType;
  /** None lasts for good. */
  readonly days?: number;
  readonly atOnce: readonly proto.RewardSimpleInfo[];
  readonly daily: readonly proto.RewardSimpleInfo[];
}

export const monthCard: Card = {
  goods: RechargeGoodsType_MonthCard,
  days: 30,
  atOnce: [itemReward(CTI_Diamond, 300)],
  daily: [itemReward(CTI_Diamond, 40), itemReward(CTI_Gold, 500)],
};

/** Its greatest worth is in the adverts that nobody has to watch. */
export const advertCard: Card = {
  goods: RechargeGoodsType_AdvertCard,
  days: 7,
  atOnce: [itemReward(CTI_Diamond, 180)],
  daily: [itemReward(CTI_Diamond, 20), itemReward(CTI_Gold, 500)],
};

export const lifelongCard: Card = {
  goods: RechargeGoodsType_LifelongCard,
  atOnce: [itemReward(CTI_Gold, 50_000), itemReward(CTI_Diamond, 980)],
  daily: [itemReward(CTI_Gold, 500), itemReward(CTI_Diamond, 20)],
};

/** By goods. `unsentDays`: the first day whose rewards weren't sent yet. */
const kept = keep({
  cardEnds: {} as Record<number, number>,
  unsentDays: {} as Record<number, number>,
});

/** 0 without the card. */
const endOf = (player: Player, { goods }: Card): number => kept(player).cardEnds[goods] ?? 0;

/** What is left of it isn't lost. */
export function extend(player: Player, card: Card): number {
  const { cardEnds, unsentDays } = kept(player);
  const before = endOf(player, card);
  // Of a day on which one ends and the next begins, the reward may have been sent.
  if (before <= now()) unsentDays[card.goods] = Math.max(today(), unsentDays[card.goods] ?? 0);
  // A running card grows from its end, a lapsed one from now: with 10 days left, another month
  // card makes it 40.
  const end = Math.max(now(), before) + (card.days ?? 0) * 24 * 3600;
  cardEnds[card.goods] = end;
  return end;
}

/** How many days' rewards are due, those included on which the player was away. Each counts once. */
export function takeDays(player: Player, card: Card): number {
  const { unsentDays } = kept(player);
  const first = unsentDays[card.goods] ?? today();
  // A card that has ended still yields its unsent days up to its last one, but none after it.
  const last = Math.min(today(), lastDayOf(player, card));
  if (last < first) return 0;
  // With `first` 100, today 103 and a last day of 101, the mark becomes 102 and the answer is 2;
  // asking again gives 0.
  unsentDays[card.goods] = last + 1;
  return last - first + 1;
}

function lastDayOf(player: Player, card: Card): number {
  // The end itself is no longer covered, so a card that ends just as a day begins doesn't earn
  // that day. The comparison is by identity: a copy of `lifelongCard` would land here.
  if (card !== lifelongCard) return dayAt(endOf(player, card) - 1);
  // Infinity leaves today as the limit in `takeDays`; 0 comes before the first unsent day, so
  // nothing is due.
  return player.role.isLifelongPrivilegePass ? Number.POSITIVE_INFINITY : 0;
}

export const goodsOfCard = ({ goods }: Card): tab.RechargeTable => {
  const row = goodsOf(goods);
  if (!row) throw new Error(`Nothing sells the card ${goods}`);
  return row;
};

/**
 * The message has room for one immediate reward, so a second entry in `atOnce` wouldn't be shown.
 */
const infoOf = (player: Player, card: Card): proto.MonthAndWeekCardData =>
  new proto.MonthAndWeekCardData({
    overTimes: endOf(player, card),
    rechargeID: goodsOfCard(card).ID,
    reward: card.atOnce[0],
    everyDayMailReward: [...card.daily],
  });

export const cardsOf = (player: Player): proto.MonthAndWeekCardDataGroup =>
  new proto.MonthAndWeekCardDataGroup({
    monthCardData: infoOf(player, monthCard),
    advertCardData: infoOf(player, advertCard),
  });

export const lifelongAwards = (): proto.RewardSimpleInfo[] => [
  ...lifelongCard.atOnce,
  new proto.RewardSimpleInfo({
    rewardType: tab.RewardType.RewardType_BattleMap,
    rewardId: CLOUD_CITY,
    rewardCount: 1,
  }),
];

export const lifelongGoods = ({ role }: Player): proto.LifeLongGoodsInfo =>
  new proto.LifeLongGoodsInfo({
    rechargeID: goodsOfCard(lifelongCard).ID,
    price: goodsOfCard(lifelongCard).Price,
    award: lifelongAwards(),
    mailAward: [...lifelongCard.daily],
    bBought: role.isLifelongPrivilegePass,
  });
