import type { Color, Pen } from "@/engine";
import { shade } from "./shade";
import { gleam, solid } from "./shapes";

export const CYAN = "#35d0d8";

/** What makes a core glow, on a sheet of 100 by 100. */
export function gem(pen: Pen, color: Color): void {
  solid(pen, "M50 24L73 37V63L50 76L27 63V37Z", color, [24, 76]);
  pen.path("M50 24L73 37L50 50L27 37Z", { fill: shade(color, 0.55) });
  pen.path("M50 50L73 37V63L50 76Z", { fill: shade(color, -0.2) });
  gleam(pen, "M40 36L49 31", 4);
}
