/*
 * Tells the player what they are short of and leads to that part of the shop. Which of the two
 * tips is active is the only record of the currency, and the jump reads it from there.
 */
import type { Label } from "@/engine";
import { ShopItemType } from "@/Logic/Common/CommonInterface";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const { ShopItemType_GoldCoin, ShopItemType_Diamond } = ShopItemType;

/** Gold or diamonds are short, and the shop has them. */
export class JumpShop extends PopLayer {
  lbl_gold_tip!: Label;
  lbl_diamond_tip!: Label;

  override onLoad(): void {
    // Gold is assumed until `initData` is called with true.
    this.initData(false);
  }

  initData(needsDiamonds: boolean): void {
    this.lbl_gold_tip.node.active = !needsDiamonds;
    this.lbl_diamond_tip.node.active = needsDiamonds;
  }

  onClickJumpShop(): void {
    // A second tap while the window closes must not send the player to the shop again.
    if (this.isClosing) return;
    const shopItem = this.lbl_gold_tip.node.active ? ShopItemType_GoldCoin : ShopItemType_Diamond;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, { shopItem, bPlayEffect: true });
    this.hide();
  }
}
