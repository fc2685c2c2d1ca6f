import { Component, type Label, type Node, type ProgressBar } from "@/engine";
import { tab } from "@/Table/table_gen";

/** The energy that the player's kills bring, in a battle of many. Full, it sends enemies to the target. */
export class DSTPowerSkill extends Component {
  /** Covers what is still missing. */
  skillbar!: ProgressBar;
  skillnumber!: Label;
  tips!: Node;

  override onLoad(): void {
    this.showtips(false);
    this.node.on("touch-end", () => this.onTouchend(), this);
  }

  setView(energy: number): void {
    this.skillbar.progress = 1 - energy / tab.Data.GetKeyValue_ConfigTable().DaTaoShaFullEnergy;
    this.skillnumber.text = energy;
  }

  showtips(visible: boolean): void {
    this.tips.active = visible;
  }

  onTouchend(): void {
    this.showtips(!this.tips.active);
  }
}
