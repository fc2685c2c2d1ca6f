import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { CLOUD_CITY } from "../../tables/battleMaps";
import { now } from "../time";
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

const endsOf = keep<{ cardEnds: Record<number, number> }>({ cardEnds: {} });

/** 0 without the card. */
export const endOf = (player: Player, { goods }: Card): number =>
  endsOf(player).cardEnds[goods] ?? 0;

/** What is left of it isn't lost. */
export function extend(player: Player, card: Card): number {
  const end = Math.max(now(), endOf(player, card)) + (card.days ?? 0) * 24 * 3600;
  endsOf(player).cardEnds[card.goods] = end;
  return end;
}

export const goodsOfCard = ({ goods }: Card): tab.RechargeTable => {
  const row = goodsOf(goods);
  if (!row) throw new Error(`Nothing sells the card ${goods}`);
  return row;
};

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
