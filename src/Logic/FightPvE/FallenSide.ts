import { Component, type Label } from "@/engine";

/** Lies over the half of a player who is out for a while, and counts the seconds. */
export class FallenSide extends Component {
  lblSeconds!: Label;
  private left = 0;

  show(seconds: number): void {
    if (this.node.active) return;
    this.node.active = true;
    this.left = Math.ceil(seconds);
    this.showLeft();
    this.schedule(this.countDown, 1);
  }

  hide(): void {
    this.node.active = false;
    this.unschedule(this.countDown);
  }

  private readonly countDown = (): void => {
    this.left = Math.max(0, this.left - 1);
    this.showLeft();
  };

  private showLeft(): void {
    this.lblSeconds.text = `${this.left}秒`;
  }
}
