import type { MessageOf, Ptl, proto } from "@/Protocol/client_protocol";
import type { Player } from "./Player";

interface Shelf {
  /** Its part of what the shop's screen is told. It is filled here, and never by a purchase. */
  readonly show: (player: Player) => Partial<MessageOf<typeof Ptl.GetShopInfoRsp>>;
  /**
   * For what gold or diamonds buy: takes the price, gives the goods, and answers what to show of
   * them; null, and nothing happens, for whoever can't buy it.
   */
  readonly buy?: (player: Player, index: number) => proto.RewardSimpleInfo[] | null;
}

export const shelves = new Map<proto.ShopGoodsType, Shelf>();

/** Puts goods of a kind on the shop's main page. What money buys needs a `sell` besides. */
export function stock(type: proto.ShopGoodsType, shelf: Shelf): void {
  if (shelves.has(type)) throw new Error(`The shop has goods ${type} twice`);
  shelves.set(type, shelf);
}
