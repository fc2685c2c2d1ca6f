import type { Color } from "./Pen";
import type { Picture } from "./resource/Picture";

/**
 * What a node shows, as plain data: widgets make it, the view paints it, tests read it.
 * A look fills the node's box; the node's own color, opacity and grey flag apply to it.
 */
export type Look = PictureLook | TextLook | ShapeLook | FigureLook;

export interface PictureLook {
  readonly kind: "picture";
  readonly picture: Picture | null;
  readonly fit: "stretched" | "sliced" | "tiled" | Sector;
  /** The picture repeats and drifts across the box: by all its size while `time` grows by 1. */
  readonly effect?: { readonly name: "scroll"; readonly time: number };
}

/**
 * Shows a part of the picture only; all numbers are shares, from 0 to 1. They are counted from
 * the left, from below or, when radial, anticlockwise from the hand that points to the right.
 */
export interface Sector {
  readonly shape: "horizontal" | "vertical" | "radial";
  readonly start: number;
  /** Negative runs backwards (clockwise, when radial). */
  readonly range: number;
  /** Where the hands of a radial sector meet. */
  readonly center: readonly [x: number, y: number];
}

export interface TextLook {
  readonly kind: "text";
  readonly lines: readonly TextLine[];
  readonly fontSize: number;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly underline: boolean;
  readonly outline: { readonly color: Color; readonly width: number } | null;
}

export interface TextLine {
  readonly text: string;
  /** The left end and the middle of the line, from the node's own origin. */
  readonly x: number;
  readonly y: number;
  /** The width that the layout counted with; the view fits the glyphs to it. */
  readonly width: number;
}

export interface ShapeLook {
  readonly kind: "shape";
  readonly shapes: readonly Shape[];
}

export interface Shape {
  /** x, y, x, y ... from the node's own origin. */
  readonly points: readonly number[];
  readonly closed: boolean;
  readonly fill?: Color;
  readonly line?: Color;
  readonly lineWidth?: number;
}

/** A skeleton's pieces in one pose, in drawing order. */
export interface FigureLook {
  readonly kind: "figure";
  readonly pieces: readonly FigurePiece[];
}

export interface FigurePiece {
  readonly picture: Picture;
  /** The picture's middle, from the node's own origin. */
  readonly x: number;
  readonly y: number;
  readonly scaleX: number;
  readonly scaleY: number;
  /** Degrees, anticlockwise. */
  readonly angle: number;
  /** 0 to 255. */
  readonly opacity: number;
}
