import { tab } from "@/Table/table_gen";
import type { Player } from "./Player";

interface Delivery {
  readonly deliver: (player: Player, goods: tab.RechargeTable) => void;
  /** How many the player may still buy. Without it there is no limit. */
  readonly left?: (player: Player, goods: tab.RechargeTable) => number;
}

const deliveries = new Map<tab.RechargeGoodsType, Delivery>();

/** Says how the player gets goods of a kind, once they are paid. */
export function sell(type: tab.RechargeGoodsType, delivery: Delivery): void {
  if (deliveries.has(type)) throw new Error(`Goods ${type} are delivered twice`);
  deliveries.set(type, delivery);
}

function offerOf(rechargeID: number) {
  const goods = tab.Data.RechargeTableByID.getValue(rechargeID);
  const delivery = goods && deliveries.get(goods.GoodsType);
  return delivery && { goods, delivery };
}

/** Whenever an order is opened, and before anything is taken for it. */
export function canBuy(player: Player, rechargeID: number, count = 1): boolean {
  const offer = offerOf(rechargeID);
  if (!offer) return false;
  const { left } = offer.delivery;
  return !left || count <= left(player, offer.goods);
}

/** False, and nothing happens, if the player can't buy it any more. */
export function deliver(player: Player, rechargeID: number): boolean {
  const offer = offerOf(rechargeID);
  if (!offer || !canBuy(player, rechargeID)) return false;
  offer.delivery.deliver(player, offer.goods);
  return true;
}
