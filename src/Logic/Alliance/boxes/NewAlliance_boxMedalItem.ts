/*
 * Shows how far one source of medals has come today, as a name, a bar and figures. The table of
 * names also serves the popup as a filter, so a source without an entry gets no row.
 */
import type { Label, ProgressBar } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const {
  AllianceMedalSource_PvePvpWin,
  AllianceMedalSource_AdvSource,
  AllianceMedalSource_DiamondSource,
} = tab.AllianceMedalSource;

/** The sources of medals that are listed; there are others. */
export const names: Readonly<Record<number, string>> = {
  [AllianceMedalSource_AdvSource]: "广告捐献",
  [AllianceMedalSource_DiamondSource]: "钻石捐献",
  [AllianceMedalSource_PvePvpWin]: "合作对战胜利",
};

/** One thing that brings medals. */
export class NewAlliance_boxMedalItem extends InfiniteCell<proto.AllianceMedalProgressInfo> {
  lb_name!: Label;
  bar!: ProgressBar;
  lb_progress!: Label;

  UpdateContent({ type, progress, topLimit }: proto.AllianceMedalProgressInfo): void {
    this.lb_name.text = names[type] ?? "";
    // A share between 0 and 1 while progress stays within the limit: 40 of 60 fills two thirds.
    // The limit must not be 0.
    this.bar.progress = progress / topLimit;
    this.lb_progress.text = `${progress}/${topLimit}`;
  }
}
