import { Component } from "../Component";

/**
 * A widget whose node is as large as what it shows. A side that somebody sets on the node
 * stays as given, and what is shown keeps to it.
 */
export abstract class SelfSized extends Component {
  /** Null where the content decides. */
  protected givenWidth = this.node.width || null;
  protected givenHeight = this.node.height || null;
  private ownWidth = this.node.width;
  private ownHeight = this.node.height;
  private sizing = false;

  /** The sides that somebody has set on the node. */
  get given(): Readonly<Record<"width" | "height", number | null>> {
    return { width: this.givenWidth, height: this.givenHeight };
  }

  /** Lays out what is shown, and tells its size to `takeSize`. */
  protected abstract layOut(): void;

  protected takeSize(width: number, height: number): void {
    this.ownWidth = this.givenWidth ?? width;
    this.ownHeight = this.givenHeight ?? height;
    this.sizing = true;
    this.node.setSize(this.ownWidth, this.ownHeight);
    this.sizing = false;
  }

  override _resized(): void {
    if (this.sizing) return;
    const { width, height } = this.node;
    if (width !== this.ownWidth) this.givenWidth = width;
    if (height !== this.ownHeight) this.givenHeight = height;
    this.ownWidth = width;
    this.ownHeight = height;
    this.layOut();
  }
}
