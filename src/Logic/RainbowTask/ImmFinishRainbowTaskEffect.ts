import type { Label, Skeleton } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** Seconds after which it closes in any case. */
const LONGEST = 2;

/** Celebrates a task that was finished at once. */
export class ImmFinishRainbowTaskEffect extends PopLayer {
  override notCloseWhenClickEmpty = 1;

  node_spine!: Skeleton;
  lbl_star_lv!: Label;

  initData(starLevel: number): void {
    this.lbl_star_lv.text = starLevel;
    this.node_spine.whenCompleted = () => this.hide();
    this.node_spine.play("idle1");
    this.node_spine.queue("idle1_2");
    this.scheduleOnce(this.hide, LONGEST);
  }
}
