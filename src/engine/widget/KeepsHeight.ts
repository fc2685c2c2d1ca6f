import { Component } from "../Component";
import { keepHeight, screen } from "../screen";

/**
 * On the root of what can't be laid out anew. While that is there, the stage is as high as it was
 * for the layout, and is scaled to whatever becomes of the window.
 */
export class KeepsHeight extends Component {
  private static count = 0;

  private readonly height = screen.height;

  override onLoad(): void {
    if (KeepsHeight.count++ === 0) keepHeight(this.height);
  }

  override onDestroy(): void {
    if (--KeepsHeight.count === 0) keepHeight(null);
  }
}
