import { ROUNDING } from "../clock";
import type { FigureLook, PictureLook, ShapeLook, TextLine, TextLook } from "../Look";
import type { Node } from "../Node";
import type { Color } from "../Pen";
import { channelsOf, greyOf } from "./colors";
import { drawFigure } from "./figures";
import { type Box, netOf } from "./nets";
import { drawDigits, isNumber, spell } from "./numbers";
import { type Ink, type PatchView, repaintAll } from "./patches";
import { drawShapes } from "./shapes";
import { drawLine } from "./texts";
import { textureOf } from "./textures";

/** Nobody sees that a texture is magnified by so little. */
const TOLERANCE = 1.25;
/** The sizes for which a picture is drawn are so far apart. */
const STEP = 1.1;

/** Device pixels a unit of the stage. */
let density = 1;

export function setDensity(pixelsPerUnit: number): void {
  density = pixelsPerUnit;
  repaintAll();
}

let lastBox: Box = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

/**
 * The node's box in the renderer's space. Nodes of one kind, which mostly are painted together,
 * share it: what is read for each of them in each frame has to be small.
 */
export function boxOf(node: Node): Box {
  const { x, y, width, height } = node.box;
  const box = { minX: x, maxX: x + width, minY: -y - height, maxY: -y };
  if (!isSame(box, lastBox)) lastBox = box;
  return lastBox;
}

function isSame(a: Box, b: Box): boolean {
  return a.minX === b.minX && a.minY === b.minY && a.maxX === b.maxX && a.maxY === b.maxY;
}

/** Shows a node's look on its view. */
export function paintLook(node: Node, view: PatchView): void {
  const { look } = node;
  if (look?.kind === "picture") paintPicture(node, view, look);
  else if (look?.kind === "text") paintText(node, view, look);
  else if (look?.kind === "shape") paintShapes(node, view, look);
  else if (look?.kind === "figure") paintFigure(node, view, look);
}

const inks = new Map<Color, Ink>();

function inkOf(color: Color): Ink {
  let ink = inks.get(color);
  if (!ink) {
    const [red, green, blue, opacity] = channelsOf(color);
    ink = { tint: (blue << 16) | (green << 8) | red, alpha: opacity / 255 };
    inks.set(color, ink);
  }
  return ink;
}

/** What a color looks like on a node, which may be shown without any. */
function colorOn(node: Node, color = node.color): Color {
  return node.grey ? greyOf(color) : color;
}

/**
 * Texts and figures grow and shrink by the dozen. Their resolution goes in steps of two, so that
 * they are drawn anew but a few times.
 */
function resolutionFor(view: PatchView): number {
  const step = 2 ** Math.ceil(Math.log2(Math.max(1, view.scaleOnStage) / TOLERANCE));
  view.sharpUpTo = step * TOLERANCE;
  return density * step;
}

/** Pictures can be as large as the screen: they get no more pixels than they cover. */
function pictureResolution(view: PatchView, stretch: number): number {
  const zoom = Math.max(1, view.scaleOnStage);
  view.sharpUpTo = zoom * TOLERANCE;
  return density * roundDown(stretch, STEP) * roundDown(zoom, TOLERANCE);
}

/** To a power of `step`, so that similar sizes share a drawing. */
function roundDown(factor: number, step: number): number {
  return step ** Math.floor(Math.log(factor) / Math.log(step) + ROUNDING);
}

function paintPicture(node: Node, view: PatchView, { picture, fit, effect }: PictureLook): void {
  const { width, height, grey } = node;
  if (!picture || !(width > 0 && height > 0)) return;
  const keepsSize = fit === "sliced" || fit === "tiled";
  const resolution = [
    pictureResolution(view, keepsSize ? 1 : width / picture.width),
    pictureResolution(view, keepsSize ? 1 : height / picture.height),
  ] as const;
  const repeats = fit === "tiled" || effect !== undefined;
  const texture = textureOf(picture, { resolution, grey, repeats });
  const box = boxOf(node);
  const plain = fit === "stretched" && !effect;
  const shape = plain ? box : netOf(picture, fit, box, effect ? effect.time % 1 : 0);
  view.put(texture, shape, inkOf(colorOn(node)));
}

function paintText(node: Node, view: PatchView, look: TextLook): void {
  const resolution = resolutionFor(view);
  const color = colorOn(node);
  const outline = look.outline && colorOn(node, look.outline.color);
  const inkFor = (color: Color): Ink => ({ ...inkOf(color), snaps: true });
  const paintDigits = (line: TextLine, border: number, color: Color) => {
    const digits = drawDigits(look, border, resolution);
    view.put(digits.texture, spell(line, digits), inkFor(color));
  };
  for (const line of look.lines) {
    if (line.text === "") continue;
    if (!look.underline && isNumber(line.text, look.fontSize)) {
      // All outlines come first, or one would lie over the digit beside it.
      if (outline) paintDigits(line, look.outline!.width, outline);
      paintDigits(line, 0, color);
    } else {
      // Without an outline, one white drawing serves all colors.
      const fill = outline ? color : "#ffffff";
      const { texture, box } = drawLine(line, look, { fill, outline }, resolution);
      view.put(texture, shifted(box, line.x, -line.y), inkFor(outline ? "#ffffff" : color));
    }
  }
}

function shifted({ minX, minY, maxX, maxY }: Box, x: number, y: number): Box {
  return { minX: minX + x, minY: minY + y, maxX: maxX + x, maxY: maxY + y };
}

function paintShapes(node: Node, view: PatchView, look: ShapeLook): void {
  const { grey } = node;
  const resolution = resolutionFor(view);
  const { texture, box } = drawShapes(look, resolution, grey);
  view.put(texture, box, inkOf(colorOn(node)));
}

/** Figures change in every frame: one serves all their pieces, as `put` copies it. */
const pieceInk = { tint: 0, alpha: 1 };

/** Colors its pieces like pictures of their own, each at its place. */
function paintFigure(node: Node, view: PatchView, look: FigureLook): void {
  const { tint, alpha } = inkOf(colorOn(node));
  for (const piece of drawFigure(look, resolutionFor(view), node.grey)) {
    pieceInk.tint = tint;
    pieceInk.alpha = alpha * piece.alpha;
    view.put(piece.texture, piece.box, pieceInk, piece.place);
  }
}
