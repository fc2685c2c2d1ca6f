import type { Label, ProgressBar } from "@/engine";
import { tab } from "@/Table/table_gen";

/** Where the second and the third part of the way begin. Each part fills the whole bar. */
const PARTS = [0, 0.45, 0.8, 1] as const;

/** One bar for a long load: it fills three times, each time under another text, and never runs back. */
export class LoadingSteps {
  private last = 0;

  constructor(
    private readonly bar: ProgressBar,
    private readonly percent: Label,
    private readonly text: Label,
  ) {}

  /** `overall`: from 0 to 1. */
  show(overall: number): void {
    if (overall <= this.last) return;
    const part = this.partOf(overall);
    const start = PARTS[part] ?? 0;
    const end = PARTS[part + 1] ?? 1;
    if (this.last < start) {
      // The part before is seen to fill up first.
      this.fill(1);
      this.last = start;
      return;
    }
    this.last = overall;
    this.fill((overall - start) / (end - start));
    const { LoadingProgress1, LoadingProgress2, LoadingProgress3 } =
      tab.Data.GetKeyValue_ConfigTable();
    this.text.text = [LoadingProgress1, LoadingProgress2, LoadingProgress3][part] ?? "";
  }

  private partOf(overall: number): number {
    if (overall < PARTS[1]) return 0;
    return overall < PARTS[2] ? 1 : 2;
  }

  private fill(share: number): void {
    this.bar.progress = share;
    // Sums of shares fall a hair short of whole percents.
    this.percent.text = `${Math.floor(100 * share + 1e-9)}%`;
  }
}
