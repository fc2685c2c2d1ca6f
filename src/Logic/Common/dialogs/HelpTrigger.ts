import { Component } from "@/engine";
import { HelpHint } from "./HelpHint";

/**
 * Explains its node when that is tapped:
 * `Object.assign(node.add(HelpTrigger), { ID: 1, y: 30, anchorY: 0 })`.
 */
export class HelpTrigger extends Component {
  /** Of the `HelpHintTable`. */
  ID = 0;
  /** Where the hint is shown, in the node's own space. */
  x = 0;
  y = 0;
  /** The place of the hint that comes to lie there. */
  anchorX = 0.5;
  anchorY = 0.5;

  override onLoad(): void {
    this.node.on("touch-end", () => this.onClick(), this);
  }

  onClick(): void {
    HelpHint.show(this.ID, this.node.toWorld(this.x, this.y), { x: this.anchorX, y: this.anchorY });
  }
}
