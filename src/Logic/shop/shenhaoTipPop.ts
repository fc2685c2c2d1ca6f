import { PopLayer } from "@/Logic/Utils/PopLayer";
import { showShopSection } from "./showShopSection";

/** Tells that there is a gift for those who have spent much. */
export class shenhaoTipPop extends PopLayer {
  onJumpShop(): void {
    showShopSection("shenhaoGiftNode");
  }
}
