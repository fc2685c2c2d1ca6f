/*
 * Turns shapes and text with an ink into calls on a 2D canvas context. Shapes become a path that
 * is filled and then outlined, and text goes its own way. Before each drawing the ink is copied
 * into the context, whose state is shared by all calls.
 */
import type { Gradient, Ink, Pen } from "../Pen";
import { BASELINE, fontOf } from "./fonts";

/** Draws pictures on a canvas whose scale is that of the picture's own units. */
export class CanvasPen implements Pen {
  constructor(private readonly context: CanvasRenderingContext2D) {
    context.lineJoin = "round";
    context.lineCap = "round";
    context.textAlign = "center";
  }

  box(x: number, y: number, width: number, height: number, radius: number, ink: Ink): void {
    const path = new Path2D();
    path.roundRect(x, y, width, height, radius);
    this.paint(path, ink);
  }

  ellipse(x: number, y: number, radiusX: number, radiusY: number, ink: Ink): void {
    const path = new Path2D();
    path.ellipse(x, y, radiusX, radiusY, 0, 0, 2 * Math.PI);
    this.paint(path, ink);
  }

  path(data: string, ink: Ink): void {
    this.paint(new Path2D(data), ink);
  }

  text(text: string, x: number, y: number, size: number, ink: Ink): void {
    this.context.font = fontOf(size, true, false);
    const baseline = y + BASELINE * size;
    // The outline comes first, so that the fill covers its inner half and the letters keep their
    // full weight; shapes do it the other way round.
    if (this.takeLine(ink)) this.context.strokeText(text, x, baseline);
    if (this.takeFill(ink)) this.context.fillText(text, x, baseline);
  }

  within(x: number, y: number, scale: number, angle: number, draw: () => void): void {
    const { context } = this;
    context.save();
    // Moved first and scaled last, so `draw` works in its own units around (x, y). `angle` is in
    // degrees.
    context.translate(x, y);
    context.rotate((angle * Math.PI) / 180);
    context.scale(scale, scale);
    try {
      draw();
    } finally {
      // Also when `draw` throws, or later pictures would be drawn moved and turned.
      context.restore();
    }
  }

  private paint(path: Path2D, ink: Ink): void {
    if (this.takeFill(ink)) this.context.fill(path);
    if (this.takeLine(ink)) this.context.stroke(path);
  }

  private takeFill({ fill, alpha = 1 }: Ink): boolean {
    if (!fill) return false;
    this.context.fillStyle = typeof fill === "string" ? fill : this.gradient(fill);
    // Set each time, back to 1 if the ink names none, so that the alpha of an earlier ink doesn't
    // linger.
    this.context.globalAlpha = alpha;
    return true;
  }

  private takeLine({ line, lineWidth = 1, alpha = 1 }: Ink): boolean {
    if (!line) return false;
    this.context.strokeStyle = line;
    this.context.lineWidth = lineWidth;
    this.context.globalAlpha = alpha;
    return true;
  }

  private gradient({ from, to, colors }: Gradient): CanvasGradient {
    const gradient = this.context.createLinearGradient(...from, ...to);
    for (const [i, color] of colors.entries()) {
      // Spreads the colors evenly: three stand at 0, 0.5 and 1. A single one stands at 0, as 0 / 0
      // would be no valid offset.
      gradient.addColorStop(colors.length > 1 ? i / (colors.length - 1) : 0, color);
    }
    return gradient;
  }
}
