import { Component, Sprite } from "@/engine";

/** Lets the picture of its node drift for ever. */
export class InfiniteBg extends Component {
  /** Pictures a second. */
  speed = 0.05;

  private time = 0;
  private sprite: Sprite | null = null;

  override start(): void {
    this.time = 0;
    this.sprite = this.node.get(Sprite);
  }

  override update(dt: number): void {
    this.time += dt * this.speed;
    if (this.sprite) this.sprite.effect = { name: "scroll", time: this.time };
  }
}
