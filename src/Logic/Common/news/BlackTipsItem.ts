import { type ClipPlayer, Component, type Label } from "@/engine";

/** One notice. It lives as long as its animation. */
export class BlackTipsItem extends Component {
  animation!: ClipPlayer;
  lblTips!: Label;

  SetString(text: string): void {
    this.lblTips.text = text;
    this.animation.whenFinished = () => this.node.destroy();
    this.animation.play();
  }
}
