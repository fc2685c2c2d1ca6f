/*
 * Writes two ranks into their labels; whether there was a rise is for the caller to decide.
 */
import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** The player has climbed. */
export class ArenaContestUpTipNode extends PopLayer {
  lblast!: Label;
  lbnow!: Label;

  setView(lastRank: number, nowRank: number): void {
    this.lblast.text = lastRank;
    this.lbnow.text = nowRank;
  }
}
