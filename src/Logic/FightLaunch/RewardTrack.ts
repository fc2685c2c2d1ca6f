import { Component, type LayoutBox, type Node, type Prefab, type ScrollView } from "@/engine";
import { ItemStatus, type PveLauncherNew_RewardItem } from "./PveLauncherNew_RewardItem";

/** From the middle of a reward to its left. */
const MARGIN = 50;

/** The rewards that a launch pop-up shows in a row. */
export abstract class RewardTrack extends Component {
  scroll!: ScrollView;
  rows!: LayoutBox;
  template!: Prefab<PveLauncherNew_RewardItem>;

  /** Makes a row for each step, and begins with the first reward to be taken. */
  protected showSteps<Step>(
    steps: readonly Step[],
    fill: (row: PveLauncherNew_RewardItem, step: Step) => ItemStatus,
  ): void {
    const list = this.rows.node;
    for (const row of list.children) row.destroy();
    let firstReady: Node | null = null;
    for (const step of steps) {
      const row = this.template.instantiate();
      list.addChild(row.node);
      if (fill(row, step) === ItemStatus.can) firstReady ??= row.node;
    }
    this.rows.layOut();
    if (firstReady) this.scroll.scrollTo({ x: firstReady.x - MARGIN });
  }
}
