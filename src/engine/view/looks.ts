import type { PictureLook, TextLook } from "../Look";
import type { Node } from "../Node";
import type { Color } from "../Pen";
import { channelsOf, greyOf } from "./colors";
import { type Box, type Ink, type PatchView, repaintAll } from "./patches";
import { drawLine } from "./texts";
import { textureOf } from "./textures";

/** Device pixels a unit of the stage. */
let density = 1;

export function setDensity(pixelsPerUnit: number): void {
  density = pixelsPerUnit;
  repaintAll();
}

/** The node's box in the renderer's space. */
export function boxOf(node: Node): Box {
  const { x, y, width, height } = node.box;
  return { minX: x, maxX: x + width, minY: -y - height, maxY: -y };
}

/** Shows a node's look on its view. */
export function paintLook(node: Node, view: PatchView): void {
  const { look } = node;
  if (!look) return;
  switch (look.kind) {
    case "picture":
      return paintPicture(node, view, look);
    case "text":
      return paintText(node, view, look);
    case "shape":
      return;
    case "figure":
      return;
  }
}

function inkOf(color: Color, grey: boolean): Ink {
  const [red, green, blue, opacity] = channelsOf(grey ? greyOf(color) : color);
  return { tint: (blue << 16) | (green << 8) | red, alpha: opacity / 255 };
}

/**
 * How many pixels a unit a drawing needs that is shown `stretch` times as large as it is made.
 * Steps of two, so that a node that grows or shrinks is drawn anew but a few times.
 */
function resolutionFor(view: PatchView, stretch: number): number {
  const steps = 2 ** Math.ceil(Math.log2(stretch * Math.max(1, view.scaleOnStage)) - 0.3);
  view.sharpUpTo = Math.max(1, (steps * 1.23) / stretch);
  return density * steps;
}

function paintPicture(node: Node, view: PatchView, { picture }: PictureLook): void {
  if (!picture) return;
  const stretch = Math.max(node.width / picture.width, node.height / picture.height);
  if (!(stretch > 0)) return;
  const texture = textureOf(picture, resolutionFor(view, stretch), node.grey);
  view.put(texture, boxOf(node), inkOf(node.color, node.grey));
}

function paintText(node: Node, view: PatchView, look: TextLook): void {
  const { grey } = node;
  const color = grey ? greyOf(node.color) : node.color;
  const outline = look.outline && (grey ? greyOf(look.outline.color) : look.outline.color);
  // Without an outline one white drawing serves all colors.
  const fill = outline ? color : "#ffffff";
  const ink = inkOf(outline ? "#ffffff" : color, false);
  const resolution = resolutionFor(view, 1);
  for (const line of look.lines) {
    if (line.text === "") continue;
    const { texture, box } = drawLine(line, look, fill, outline, resolution);
    view.put(texture, {
      minX: line.x + box.minX,
      maxX: line.x + box.maxX,
      minY: -line.y + box.minY,
      maxY: -line.y + box.maxY,
    }, ink);
  }
}
