import type { Pen } from "../Pen";
import { Asset } from "./Asset";

/** Widths that keep their size when a picture is stretched: left, top, right, bottom. */
type Borders = readonly [left: number, top: number, right: number, bottom: number];

/** Somebody else draws on it, again and again. */
export interface HostCanvas {
  width: number;
  height: number;
}

export interface PictureData {
  readonly width: number;
  readonly height: number;
  readonly borders?: Borders;
  /** Nothing but one color, or some that fade into each other: drawn small, whatever its size. */
  readonly smooth?: boolean;
  /** Drawn by the view when first shown, the address of a file, or a canvas that changes. */
  readonly source: ((pen: Pen) => void) | string | HostCanvas;
}

/** What a sprite shows. Its size is known without drawing it. */
export class Picture extends Asset {
  readonly width: number;
  readonly height: number;
  readonly borders: Borders;
  readonly smooth: boolean;
  readonly source: PictureData["source"];

  constructor(data: PictureData) {
    super();
    this.width = data.width;
    this.height = data.height;
    this.borders = data.borders ?? [0, 0, 0, 0];
    this.smooth = data.smooth ?? false;
    this.source = data.source;
  }
}
