import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Asks before diamonds are spent; other features have questions of their own. */
export class HeroIllustrateGiftNode_itemSign_BuQian extends PopLayer {
  lbcost0!: Label;
  lbcost1!: Label;
  lbText!: Label;

  private callBack: (() => void) | null = null;

  setInfo(cost: number, callBack: () => void, question: string): void {
    this.lbcost0.text = cost;
    this.lbcost1.text = cost;
    this.callBack = callBack;
    this.lbText.text = question;
  }

  onConfirm(): void {
    if (this.isClosing) return;
    this.callBack?.();
    this.hide();
  }
}
