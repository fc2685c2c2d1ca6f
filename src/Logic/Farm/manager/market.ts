/*
 * Keeps the goods of the black market in the order and selection that the player sees, and sends
 * the requests to buy and swap. The requests change nothing here; lookups and purchase counts work
 * on the list that `setGoodsList` stored last.
 */
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FarmManager } from "../FarmManager";

type Good = proto.BlackMarketGoodsInfo;

/** What the black market sells, and what sprites can be swapped for. */
export const market = {
  req_Msg_FarmBlackMarketInfoReq(this: FarmManager): void {
    Net.request(Ptl.FarmBlackMarketInfoReq);
  },

  req_Msg_FarmBlackMarketBuyReq(this: FarmManager, id: number, amount: number): void {
    Net.requestOnce(Ptl.FarmBlackMarketBuyReq, { id, amount });
  },

  /** Skins that the player has come last. */
  setGoodsList(this: FarmManager, goods: readonly Good[]): void {
    // Only the first reward decides, looked up among farm and sprite skins alike. A good without
    // rewards counts as not owned.
    const isOwned = ({ rewards: [first] }: Good): boolean =>
      first !== undefined &&
      [...this.skinList, ...this.FarmProductSkinList].some(({ id }) => id === first.rewardId);
    const mayPay = checkRechargeInterfaceIsOpen();
    // Each half keeps the given order: A, B, C with B owned becomes A, C, B. While recharging is
    // closed, only goods with `purchaseType` 0 stay.
    this.goodsList = [...goods.filter((good) => !isOwned(good)), ...goods.filter(isOwned)].filter(
      ({ purchaseType }) => mayPay || purchaseType === 0,
    );
  },

  getGoodByID(this: FarmManager, goodId: number): Good | null {
    return this.goodsList.find(({ id }) => id === goodId) ?? null;
  },

  /** `amount`: how many more were bought. */
  updateGoodInfo(this: FarmManager, goodId: number, amount: number): void {
    for (const good of this.goodsList) if (good.id === goodId) good.buyTimes += amount;
  },

  req_Msg_FarmShopExchangeReq(
    this: FarmManager,
    exchangeID: number,
    amount: number,
    cardID: number,
  ): void {
    Net.requestOnce(Ptl.FarmShopExchangeReq, { exchangeID, amount, cardID });
  },
};
