import { Component, type Label, type Node } from "@/engine";

/** How many others the player has put out, in a battle of many. */
export class DSTKillCount extends Component {
  label!: Label;
  tips!: Node;

  override onLoad(): void {
    this.showtips(false);
    this.node.on("touch-end", () => this.onTouchend(), this);
  }

  setKillCount(count: number): void {
    this.label.text = count;
  }

  showtips(visible: boolean): void {
    this.tips.active = visible;
  }

  onTouchend(): void {
    this.showtips(!this.tips.active);
  }
}
