import { Component } from "../Component";
import { keepHeight, screen } from "../screen";

/**
 * On the root of a scene that can't be laid out anew. While that runs, the stage is as high as it
 * was for the layout, and is scaled to whatever becomes of the window.
 */
export class KeepsHeight extends Component {
  private readonly height = screen.height;

  override onLoad(): void {
    keepHeight(this.height);
  }

  override onDestroy(): void {
    keepHeight(null);
  }
}
