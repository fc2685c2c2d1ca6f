import { reportError } from "../errors";
import type { PictureLook } from "../Look";
import { type HostCanvas, Picture } from "../resource/Picture";
import { getLoaded, hasSource, loadForWidget } from "../resource/resources";
import { SelfSized } from "./SelfSized";

/** Shows a picture, stretched to the node's size; without a size, the node takes the picture's. */
export class Sprite extends SelfSized {
  private _picture: Picture | null = null;
  private _fit: PictureLook["fit"] = "stretched";
  private _effect: PictureLook["effect"];
  /** The path that was asked for last: pictures may arrive in another order. */
  private wanted = "";

  get picture(): Picture | null {
    return this._picture;
  }
  set picture(picture: Picture | null) {
    this.wanted = "";
    if (picture === this._picture) return;
    this._picture = picture;
    this.layOut();
    this.show();
  }

  /** How the picture fills the box. A sector shows only a part of it, such as a cooldown's rest. */
  get fit(): PictureLook["fit"] {
    return this._fit;
  }
  set fit(fit: PictureLook["fit"]) {
    this._fit = fit;
    this.show();
  }

  /** A moving effect: set it anew with each new `time`. */
  get effect(): PictureLook["effect"] {
    return this._effect;
  }
  set effect(effect: PictureLook["effect"]) {
    this._effect = effect;
    this.show();
  }

  /** Shows the picture of a path once it has arrived; without one, nothing changes. */
  async setTexture(path: string): Promise<void> {
    if (path === "") return;
    this.wanted = path;
    const loaded = getLoaded(Picture, path);
    if (loaded) {
      this.picture = loaded;
      return;
    }
    const picture = await loadForWidget(Picture, path).catch(() => null);
    if (!picture) reportMissing(path);
    else if (this.wanted === path && this.valid) this.picture = picture;
  }

  /** Shows what somebody else draws on: called each frame, it follows the changes. */
  showCanvas(canvas: HostCanvas): void {
    const { width, height } = canvas;
    const shown = this._picture;
    if (shown?.source === canvas && shown.width === width && shown.height === height) this.show();
    else this.picture = new Picture({ width, height, source: canvas });
  }

  protected override layOut(): void {
    // A ground is as large as what is lined up on it.
    if (!this._picture || this.node._childrenChanged) return;
    this.takeSize(this._picture.width, this._picture.height);
  }

  private show(): void {
    const { _picture: picture, _fit: fit, _effect: effect } = this;
    this.node.look = { kind: "picture", picture, fit, ...(effect && { effect }) };
  }
}

/** A client that has no pictures at all misses none. */
function reportMissing(path: string): void {
  console.warn(`setTexture error :${path}`);
  if (hasSource(Picture)) reportError(new Error(`There is no picture "${path}"`), "Sprite");
}
