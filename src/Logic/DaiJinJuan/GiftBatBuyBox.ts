import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Buys several gift bags at once. */
export class GiftBatBuyBox extends PopLayer {
  /** `affordable`: how many the player can pay for; `most`: how many may still be bought. */
  setGiftView(_rechargeId: number, _affordable: number, _giftBagId: number, _most: number): void {}
}
