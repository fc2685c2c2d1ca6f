import { type ClipPlayer, Component, type Label } from "@/engine";

/** A speech bubble that goes by itself. */
export class BubbleTip extends Component {
  tip!: Label;
  anim!: ClipPlayer;

  override start(): void {
    this.anim.whenFinished = () => this.node.destroy();
  }

  setData(text: string): void {
    this.tip.text = text;
  }
}
