import { type ClipPlayer, Component } from "@/engine";

/** The second of its clip from which on it leaves. */
const LEAVES = 4;

/** Tells some news at the upper edge of the lobby for a few seconds. */
export abstract class Banner extends Component {
  node_animation!: ClipPlayer;

  private callback: (() => void) | null = null;

  override onLoad(): void {
    this.node_animation.whenFinished = () => this.callback?.();
  }

  /** Runs each time that the banner has gone. */
  setCallback(callback: () => void): void {
    this.callback = callback;
  }

  /** Comes anew, whatever it showed before. */
  protected play(): void {
    this.node_animation.play("pushtasktips");
  }

  onClose(): void {
    const { node_animation: banner } = this;
    if (banner.time < LEAVES) banner.time = LEAVES;
  }
}
