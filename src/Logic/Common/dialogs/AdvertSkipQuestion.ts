import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Asks whether to pay for not having to watch an advert. */
export abstract class AdvertSkipQuestion extends PopLayer {
  label!: Label;
  OK: (() => void) | null = null;
  Cancle: (() => void) | null = null;

  /** What depends on prices and on what the player has. */
  protected abstract describe(): string;

  override start(): void {
    this.label.text = this.describe();
  }

  setOKCallback(callback: () => void): void {
    this.OK = callback;
  }

  setCancleCallback(callback: () => void): void {
    this.Cancle = callback;
  }

  /** A second tap while it closes must not pay again. */
  onOK(): void {
    if (this.isClosing) return;
    this.OK?.();
    this.hide();
  }

  onCancle(): void {
    if (this.isClosing) return;
    this.Cancle?.();
    this.hide();
  }
}
