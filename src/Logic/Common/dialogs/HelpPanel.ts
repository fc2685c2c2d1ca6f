import { type ClipPlayer, Component, type Label } from "@/engine";

/** Explains a window when its help button is pressed; the window closes it on other touches. */
export class HelpPanel extends Component {
  lbl_help_info!: Label;
  clip!: ClipPlayer;

  toggle(): void {
    if (this.node.opacity === 255) this.close();
    else {
      this.node.touchable = true;
      this.clip.play("expand_rainbow_help");
    }
  }

  close(): void {
    this.clip.stop();
    this.node.opacity = 0;
    this.node.touchable = false;
  }
}
