import { Component, type Node } from "@/engine";
import type { RedDot } from "@/Logic/Common/redDots/RedDot";

/** How high an entry is when its scene has its own size. */
const USUAL = 450;

/** An entry of the social page: a picture of what it leads to. */
export class SocietyItem extends Component {
  reddot!: RedDot;
  /** Stands on the lower edge, and is as large as there is room for. */
  scene!: Node;

  place(y: number, height: number): void {
    this.node.y = y;
    this.node.height = height;
    this.scene.setScale(Math.min(1.1, height / USUAL));
  }
}
