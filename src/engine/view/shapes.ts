/*
 * Turns the vector shapes of a look into one texture: their common bounds are measured first, then
 * all are painted in list order, later ones on top. Points have y growing upwards and the canvas
 * downwards, so measuring and painting must both negate y.
 */
import type { Shape, ShapeLook } from "../Look";
import { greyOf } from "./colors";
import type { Box } from "./nets";
import { drawOnce, newSheet, type Sheet } from "./textures";

/** Draws all shapes of a look together. */
export function drawShapes(look: ShapeLook, resolution: number, grey: boolean): Sheet {
  return drawOnce(look, `${resolution} ${grey}`, () =>
    newSheet(boundsOf(look.shapes), resolution, (context) => {
      // This runs once for each piece of a tall sheet, so it has to paint the same every time.
      for (const shape of look.shapes) draw(context, shape, grey);
    }),
  );
}

function boundsOf(shapes: readonly Shape[]): Box {
  let [minX, minY, maxX, maxY] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { points, line, lineWidth = 1 } of shapes) {
    // A stroke lies half on either side of its path: a width of 4 reaches 2 units out.
    const reach = line ? lineWidth / 2 : 0;
    for (let i = 0; i < points.length; i += 2) {
      minX = Math.min(minX, points[i]! - reach);
      maxX = Math.max(maxX, points[i]! + reach);
      minY = Math.min(minY, -points[i + 1]! - reach);
      maxY = Math.max(maxY, -points[i + 1]! + reach);
    }
  }
  return { minX, minY, maxX, maxY };
}

function draw(context: CanvasRenderingContext2D, shape: Shape, grey: boolean): void {
  const shade = (color: string) => (grey ? greyOf(color) : color);
  const { points, closed, fill, line, lineWidth = 1 } = shape;
  context.beginPath();
  // On an empty path the first `lineTo` only sets the starting point.
  for (let i = 0; i < points.length; i += 2) context.lineTo(points[i]!, -points[i + 1]!);
  if (closed) context.closePath();
  if (fill) {
    context.fillStyle = shade(fill);
    context.fill();
  }
  if (line) {
    context.strokeStyle = shade(line);
    context.lineWidth = lineWidth;
    context.lineJoin = "round";
    context.lineCap = "round";
    context.stroke();
  }
}
