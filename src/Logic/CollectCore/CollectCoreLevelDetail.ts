/*
 * Fills the popup once, on start, from the table rows of the present level and the one after. Both
 * columns go through setLabel, which turns a row's weights into percentages.
 */
import type { Label, ProgressBar } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import { collectCoreManager } from "./collectCoreManager";
import { drawRates } from "./drawRates";

/** How likely the cores of each quality are, now and at the next level. */
export class CollectCoreLevelDetail extends PopLayer {
  lblv!: Label;
  /** Both from white to golden. */
  lb0!: readonly Label[];
  lb1!: readonly Label[];
  progressBar!: ProgressBar;
  lbprogress!: Label;

  override start(): void {
    const level = collectCoreManager.getCoreLvByExp();
    const rows = tab.Data.CollectCoreStallTableByID;
    const [row, next] = [rows.getValue(level), rows.getValue(level + 1)];
    this.lblv.text = level;
    this.setLabel(this.lb0, row);
    // Without a next row the level counts as the last, so the lines below can rely on next.
    if (collectCoreManager.isMaxLv() || !next) {
      for (const label of this.lb1) label.text = "已满级";
      this.progressBar.progress = 1;
      this.lbprogress.text = "";
      return;
    }
    this.setLabel(this.lb1, next);
    // TotalExp is where a level begins. From 100 to 200 with 130 gathered, the label says 30/100
    // and the bar stands at 0.3.
    const begin = row?.TotalExp ?? 0;
    const [done, need] = [collectCoreManager.getExp() - begin, next.TotalExp - begin];
    this.progressBar.progress = done / need;
    this.lbprogress.text = `${done}/${need}`;
  }

  /**
   * Without a row the rates come from an empty list of weights.
   */
  private setLabel(labels: readonly Label[], row?: tab.CollectCoreStallTable): void {
    const rates = drawRates(row?.CoreWeight ?? []);
    for (const [quality, label] of labels.entries()) label.text = `${rates[quality]}%`;
  }
}
