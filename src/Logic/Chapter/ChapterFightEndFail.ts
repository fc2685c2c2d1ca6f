/*
 * Holds what both endings of a pass share: `setFightEndData` plays the outcome and keeps the
 * callback, and `onClickOk` runs it and closes the popup. The popup for a victory extends this
 * class.
 */
import { ignoreHaste } from "@/Logic/FightEnd/ignoreHaste";
import { playOutcome } from "@/Logic/FightEnd/results";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";

/** A pass that the player has lost. */
export class ChapterFightEndFail extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  private okCallback: (() => void) | null = null;

  override onLoad(): void {
    ignoreHaste(this);
  }

  setFightEndData({ isWin }: proto.Msg_FightEnd, callback: (() => void) | null): void {
    // Takes the result from the message, because the subclass for victories comes through here
    // too.
    playOutcome(isWin);
    this.okCallback = callback;
  }

  onClickOk(): void {
    // Runs before the popup hides; with no callback the button just closes it.
    this.okCallback?.();
    this.hide();
  }
}
