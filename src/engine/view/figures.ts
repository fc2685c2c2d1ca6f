/*
 * Turns a figure's look into textures, boxes and places ready for drawing, and keeps them by look,
 * resolution and greyness.
 */
import { Matrix, type Texture } from "pixi.js";
import type { FigureLook, FigurePiece } from "../Look";
import type { Box } from "./nets";
import { onUnload, textureOf } from "./textures";

/** A piece as the renderer needs it. */
interface DrawnPiece {
  readonly texture: Texture;
  /**
   * Centred on the picture's middle, before `place` is applied.
   */
  readonly box: Box;
  readonly place: Matrix;
  /** 0 to 1. */
  readonly alpha: number;
}

interface DrawnFigure {
  readonly resolution: number;
  readonly grey: boolean;
  readonly pieces: readonly DrawnPiece[];
}

/** Figures of a kind share their poses, and come back to each of them again and again. */
let figures = new WeakMap<FigureLook, DrawnFigure[]>();
// The pieces hold textures, so they go together with them; a WeakMap can't be emptied, only
// replaced.
onUnload(() => {
  figures = new WeakMap();
});

export function drawFigure(
  look: FigureLook,
  resolution: number,
  grey: boolean,
): readonly DrawnPiece[] {
  let drawn = figures.get(look);
  if (!drawn) {
    drawn = [];
    figures.set(look, drawn);
  }
  for (const one of drawn) {
    if (one.resolution === resolution && one.grey === grey) return one.pieces;
  }
  // Looks are known by identity: one whose pieces change after this still gets its old drawing.
  const pieces = look.pieces.map((piece) => drawPiece(piece, resolution, grey));
  drawn.push({ resolution, grey, pieces });
  return pieces;
}

/**
 * Scaled first, then turned, then moved: a piece grows and turns about its own middle. Angle and y
 * are negated, as the renderer's y grows downwards.
 */
function drawPiece(piece: FigurePiece, resolution: number, grey: boolean): DrawnPiece {
  const { width, height } = piece.picture;
  const radians = (-piece.angle * Math.PI) / 180;
  return {
    texture: textureOf(piece.picture, {
      resolution: [resolution, resolution],
      grey,
      repeats: false,
    }),
    box: { minX: -width / 2, maxX: width / 2, minY: -height / 2, maxY: height / 2 },
    place: new Matrix()
      .scale(piece.scaleX, piece.scaleY)
      .rotate(radians)
      .translate(piece.x, -piece.y),
    alpha: piece.opacity / 255,
  };
}
