import { Component } from "../Component";
import type { PictureLook } from "../Look";
import type { Picture } from "../resource/Picture";

/** Shows a picture, stretched to the node's size unless told otherwise. */
export class Sprite extends Component {
  private _picture: Picture | null = null;
  private _fit: PictureLook["fit"] = "stretched";

  get picture(): Picture | null {
    return this._picture;
  }
  /** A node without a size takes the picture's. */
  set picture(picture: Picture | null) {
    this._picture = picture;
    if (picture && this.node.width === 0 && this.node.height === 0) {
      this.node.setSize(picture.width, picture.height);
    }
    this.show();
  }

  get fit(): PictureLook["fit"] {
    return this._fit;
  }
  set fit(fit: PictureLook["fit"]) {
    this._fit = fit;
    this.show();
  }

  private show(): void {
    this.node.look = { kind: "picture", picture: this._picture, fit: this._fit };
  }
}
