import { type Button, Component, type Label, type Node, type Skeleton } from "@/engine";

/** A box that the boss has left behind. */
export class BossBox extends Component {
  boxSpineNode!: Skeleton;
  boxSpineNode_received!: Node;
  lbhasDrop!: Label;
  btnBox!: Button;
  tz_bxht!: Label;

  /** `otherwise`: why it can't be taken. */
  setStatus(canBeTaken: boolean, otherwise: string): void {
    this.boxSpineNode.node.active = canBeTaken;
    this.boxSpineNode_received.active = !canBeTaken;
    this.btnBox.interactable = canBeTaken;
    this.lbhasDrop.text = canBeTaken ? "点击领取宝箱" : otherwise;
    if (canBeTaken) this.boxSpineNode.play("boss_4", true);
  }

  setCount(count: number): void {
    this.tz_bxht.text = `击杀宝箱 x${count}`;
  }
}
