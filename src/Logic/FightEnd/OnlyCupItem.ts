/*
 * Shows one score as an icon with a count and a mark for double. The mark doesn't change the
 * number: whoever calls showDouble has to pass the doubled count to setCount as well.
 */
import { Component, type Label, type Node, type Sprite } from "@/engine";
import { showDoubleScoreTips } from "@/Logic/Common/items/doubleScore";
import { setTexture } from "@/Logic/Utils/GameUtils";

/** Score that a fight has brought. */
export class OnlyCupItem extends Component {
  cnt!: Label;
  cup!: Sprite;
  /** Marks a score that counts double. */
  doubleSpr!: Node;

  showDouble(visible: boolean): void {
    this.doubleSpr.active = visible;
  }

  setCount(count: number): void {
    this.cnt.text = `x${count}`;
  }

  setIcon(path: string): void {
    setTexture(this.cup, path);
  }

  onClick(): void {
    showDoubleScoreTips(this.doubleSpr);
  }
}
