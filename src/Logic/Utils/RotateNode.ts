import { Component } from "@/engine";

/** Degrees a second. */
const SPEED = 50;

/** Keeps its node turning while the children stay upright. */
export class RotateNode extends Component {
  private time = 0;

  override update(dt: number): void {
    this.time -= SPEED * dt;
    this.node.angle = this.time;
    for (const child of this.node.children) child.angle = -this.time;
  }
}
