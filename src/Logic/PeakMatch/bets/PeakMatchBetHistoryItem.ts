/*
 * Fills one row of the betting record from a `BetResult`, looking up the stake by its round
 * because the result doesn't carry it.
 */
import type { Label, Sprite } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { peakMatchManager } from "../peakMatchManager";
import type { BetResult } from "./betResults";
import { betTerms } from "./betTerms";

/** One of the player's bets. */
export class PeakMatchBetHistoryItem extends InfiniteCell<BetResult> {
  ty_tk_2!: Sprite;
  lbTopType!: Label;
  lbname!: Label;
  lbresult!: Label;
  lbcoin!: Label;

  UpdateContent({ round, name, isGood }: BetResult): void {
    const cost = betTerms(round).BetCost;
    this.lbTopType.text = peakMatchManager.getPosString2(round);
    this.lbname.text = name;
    // Null has to be tested first, or an undecided bet would read as a wrong guess. With a stake
    // of 10, a good guess shows 20 and a wrong one 10.
    if (isGood === null) this.setResult("未结束", "--");
    else this.setResult(isGood ? "猜中" : "未猜中", isGood ? 2 * cost : cost);
  }

  private setResult(result: string, coins: string | number): void {
    this.lbresult.text = result;
    this.lbcoin.text = coins;
  }
}
