import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** Shows one reward. A run of single rewards goes through one pop-up. */
export class GetOneItem extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  private nothide = false;
  private closecall: (() => void) | null = null;

  showAward_Ex(_reward: proto.RewardSimpleInfo): void {
    this.node.opacity = 255;
  }

  /** Keeps the pop-up open after its button. */
  setNotHide(stays: boolean): void {
    this.nothide = stays;
  }

  setOneCloseBack(callback: () => void): void {
    this.closecall = callback;
  }

  /** The button. What it calls may show the next reward right here. */
  onclose(): void {
    this.node.opacity = 0;
    const callback = this.closecall;
    this.closecall = null;
    callback?.();
    this.scheduleOnce(this.hideUnlessKept, 0.5);
  }

  private hideUnlessKept(): void {
    if (!this.nothide) this.hide();
  }
}
