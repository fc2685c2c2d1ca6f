import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

export type Contents = readonly proto.RewardSimpleInfo[];

interface Delivery {
  /**
   * All of a purchase at once, with one answer for it: `sumUp` and `give` take care of counts.
   * `isLate`: it was ordered in an earlier round, and counts in none now.
   */
  readonly deliver: (
    player: Player,
    goods: tab.RechargeTable,
    count: number,
    contents: Contents,
    isLate: boolean,
  ) => void;
  /** What `left` is for, if it begins anew: the day, for instance. */
  readonly round?: (player: Player, goods: tab.RechargeTable) => number;
  /** What one of it holds, if that changes: the buyer gets what it was when the order was opened. */
  readonly contents?: (player: Player, goods: tab.RechargeTable) => Contents;
  /** How many the player may still buy: none while it isn't offered. Without it there is no limit. */
  readonly left?: (player: Player, goods: tab.RechargeTable) => number;
  /** Tells a player who has paid that all were sold in the meantime. */
  readonly refuse?: (player: Player, goods: tab.RechargeTable) => void;
}

const deliveries = new Map<tab.RechargeGoodsType, Delivery>();

/** Says how the player gets goods of a kind, once they are paid. */
export function sell(type: tab.RechargeGoodsType, delivery: Delivery): void {
  if (deliveries.has(type)) throw new Error(`Goods ${type} are delivered twice`);
  deliveries.set(type, delivery);
}

/** For kinds of which there is one. */
export const goodsOf = (type: tab.RechargeGoodsType): tab.RechargeTable | undefined =>
  tab.Data.RechargeTable.find(({ GoodsType }) => GoodsType === type);

function offerOf(rechargeID: number) {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  const delivery = goods && deliveries.get(goods.GoodsType);
  return delivery && { goods, delivery };
}

/** Of goods without a limit it's a number that nobody reaches. */
export function leftToBuy(player: Player, rechargeID: number): number {
  const offer = offerOf(rechargeID);
  if (!offer) return 0;
  const { left = () => Number.MAX_SAFE_INTEGER } = offer.delivery;
  return left(player, offer.goods);
}

/** Whenever an order is opened, and before anything is taken for it. */
export const canBuy = (player: Player, rechargeID: number, count = 1): boolean =>
  count <= leftToBuy(player, rechargeID);

export function contentsOf(player: Player, rechargeID: number): Contents {
  const offer = offerOf(rechargeID);
  return offer?.delivery.contents?.(player, offer.goods) ?? [];
}

export function roundOf(player: Player, rechargeID: number): number {
  const offer = offerOf(rechargeID);
  return offer?.delivery.round?.(player, offer.goods) ?? 0;
}

/** False, and nothing happens, if fewer are left. An order knows by itself how many, and of what. */
export function deliver(
  player: Player,
  rechargeID: number,
  count = 1,
  left = leftToBuy(player, rechargeID),
  contents = contentsOf(player, rechargeID),
  isLate = false,
): boolean {
  const offer = offerOf(rechargeID);
  if (!offer || count > left) return false;
  offer.delivery.deliver(player, offer.goods, count, contents, isLate);
  return true;
}

export function refuse(player: Player, rechargeID: number): void {
  const offer = offerOf(rechargeID);
  offer?.delivery.refuse?.(player, offer.goods);
}
