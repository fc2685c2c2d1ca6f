import { Component } from "../Component";
import type { Shape } from "../Look";

type ShapeInk = Pick<Shape, "fill" | "line" | "lineWidth">;

/** Points on the quarter circle of a rounded corner. */
const STEPS = 6;

/** Draws simple shapes, in the node's own space. */
export class Drawing extends Component {
  private shapes: readonly Shape[] = [];

  /** A rectangle given by its lower left corner. */
  rectangle(x: number, y: number, width: number, height: number, ink: ShapeInk, radius = 0): void {
    this.draw({ ...ink, points: outline(x, y, width, height, radius), closed: true });
  }

  /** A line through points: x, y, x, y ... */
  stroke(points: readonly number[], ink: ShapeInk): void {
    this.draw({ ...ink, points, closed: false });
  }

  clear(): void {
    this.shapes = [];
    this.node.look = null;
  }

  private draw(shape: Shape): void {
    this.shapes = [...this.shapes, shape];
    this.node.look = { kind: "shape", shapes: this.shapes };
  }
}

function outline(x: number, y: number, width: number, height: number, radius: number): number[] {
  if (radius <= 0) return [x, y, x + width, y, x + width, y + height, x, y + height];
  const r = Math.min(radius, width / 2, height / 2);
  const corners = [
    [x + width - r, y + height - r],
    [x + r, y + height - r],
    [x + r, y + r],
    [x + width - r, y + r],
  ] as const;
  return corners.flatMap(([centerX, centerY], corner) =>
    Array.from({ length: STEPS + 1 }, (_, step) => {
      const angle = ((corner + step / STEPS) * Math.PI) / 2;
      return [centerX + r * Math.cos(angle), centerY + r * Math.sin(angle)];
    }).flat(),
  );
}
