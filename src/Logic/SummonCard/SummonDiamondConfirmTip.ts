import type { Button, Label } from "@/engine";
import { showShopSection } from "@/Logic/shop/showShopSection";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** What the player is short of. */
export enum SummonDiamondConfirmTip_JumpLayerName {
  diamond = 0,
  coin = 1,
  summon = 2,
  core = 3,
  tech = 4,
}

const { diamond, summon, core, tech } = SummonDiamondConfirmTip_JumpLayerName;

/** What can't be bought is won. */
const offers: Partial<Record<SummonDiamondConfirmTip_JumpLayerName, string>> = {
  [summon]: "获取英雄",
  [core]: "获取核心",
  [tech]: "获取科技",
};

/** Something is missing: shall it be got? By itself it knows the way to the diamonds only. */
export class SummonDiamondConfirmTip extends PopLayer {
  lbl_tip1!: Label;
  /** On the button that agrees. */
  lbl_tip!: Label;
  btn_confirm!: Button;
  btn_cancel!: Button;

  private jump = diamond;
  private callback: (() => void) | null = null;

  setInfo(text: string, jump: SummonDiamondConfirmTip_JumpLayerName): void {
    this.lbl_tip1.text = text;
    this.jump = jump;
    const offer = offers[jump];
    if (offer) this.lbl_tip.text = offer;
  }

  /** Runs when the player agrees. */
  setCallBack(callback: () => void): void {
    this.callback = callback;
  }

  onClickConfirm(): void {
    const { callback } = this;
    this.callback = null;
    if (this.jump === diamond) showShopSection("node_zhuanshi");
    this.hide();
    callback?.();
  }
}
