/** `#rrggbb` or `#rrggbbaa`. */
export type Color = string;

export interface Gradient {
  /** From where to where, in the picture's own units. */
  readonly from: readonly [x: number, y: number];
  readonly to: readonly [x: number, y: number];
  readonly colors: readonly Color[];
}

export interface Ink {
  readonly fill?: Color | Gradient;
  readonly line?: Color;
  readonly lineWidth?: number;
  /** 0 to 1. */
  readonly alpha?: number;
}

/**
 * What drawn pictures are made with; the view fulfils it.
 * The picture's upper left corner is (0, 0), and y grows downwards.
 */
export interface Pen {
  box(x: number, y: number, width: number, height: number, radius: number, ink: Ink): void;
  ellipse(x: number, y: number, radiusX: number, radiusY: number, ink: Ink): void;
  /** Path data as in SVG: "M0 0L10 10Z". */
  path(data: string, ink: Ink): void;
  /** One line of text, centerd on the point. */
  text(text: string, x: number, y: number, size: number, ink: Ink): void;
  /** Draws with a shifted, scaled and turned (degrees) sheet. */
  within(x: number, y: number, scale: number, angle: number, draw: () => void): void;
}
