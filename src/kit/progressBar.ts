/*
 * Draws a bar as two sliced pictures, a trough and a coloured filling, and gives the filling to
 * the ProgressBar component.
 */
import { addPart, type Node, type NodeOptions, ProgressBar } from "@/engine";
import { picture } from "./picture";

interface ProgressBarOptions extends Omit<NodeOptions, "color"> {
  color?: "yellow" | "green" | "blue" | "red";
}

/** How much of something is done. */
export function progressBar(
  parent: Node,
  { color = "green", width = 400, height = 32, ...place }: ProgressBarOptions = {},
): ProgressBar {
  return addPart(parent, ProgressBar, { width, height, ...place }, (_, root) => {
    picture(root, "UI/bar", { width, height, fit: "sliced" });
    // Anchored at its left end, 4 inside the trough: at width 400 it reaches from -196 to 196.
    const bar = picture(root, `UI/bar_${color}`, {
      anchor: [0, 0.5],
      x: 4 - width / 2,
      width: width - 8,
      height: height - 8,
      fit: "sliced",
    });
    return { bar };
  });
}
