import { Component, type Label, type Node, runningScene, type Vec2 } from "@/engine";
import { tab } from "@/Table/table_gen";

/** Tells how much gold there is to be had. The next touch removes it, and is felt beneath, too. */
export class PveRewardTips extends Component {
  lbl_gold!: Label;
  root!: Node;

  override onLoad(): void {
    runningScene()?.on("capture:touch-start", () => this.node.destroy(), this);
  }

  /** `point`: on the screen. */
  setData(gold: number, point: Vec2): void {
    this.lbl_gold.text = tab.Data.GetKeyValue_ConfigTable().MultiFlag + gold;
    const { x, y } = this.node.toLocal(point);
    this.root.setPosition(x, y);
  }
}
