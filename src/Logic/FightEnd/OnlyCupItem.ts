import { Component, type Label, type Node, type Sprite } from "@/engine";
import { ItemTips } from "@/Logic/Common/ItemTips";
import { Role } from "@/Logic/Common/Role";
import { getTimeText, setTexture } from "@/Logic/Utils/GameUtils";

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

  /** Tells how long the score goes on counting double. */
  onClick(): void {
    const left = getTimeText(Math.max(0, Role.Instance.getDoubleTime()));
    ItemTips.show(this.doubleSpr, `在持续时间内，获得积分双倍\n剩余时间：${left}`);
  }
}
