import type { BoneFrame, Color, Pen, Picture, Piece, SkeletonParts, Vec2 } from "@/engine";
import { rounded, shade } from "../shade";
import { drawn } from "../skeletons/fight";

/*
 * What the landscapes behind the nests have in common. They are laid out from the upper left corner
 * of the tallest screen; others show the middle. The nests leave a window free at their top, between
 * 250 and 500 across, and a strip below the last row, around 1150.
 */

export const WIDTH = 640;
export const HEIGHT = 1560;
/** Where the ground begins. */
export const HORIZON = 445;

/** The place of a bone, for a point of the landscape. */
export const at = (x: number, y: number): Vec2 => ({ x: x - WIDTH / 2, y: HEIGHT / 2 - y });

/** A part of the landscape that stands still, from one height down to another. */
export function still(top: number, bottom: number, draw: (pen: Pen) => void): Piece {
  const picture = drawn(WIDTH, bottom - top, (pen) =>
    pen.within(-WIDTH / 2, -(top + bottom) / 2, 1, 0, () => draw(pen)),
  );
  return { bone: "land", picture, ...at(WIDTH / 2, (top + bottom) / 2) };
}

export function sky(pen: Pen, colors: readonly Color[]): void {
  pen.box(0, 0, WIDTH, HORIZON + 60, 0, { fill: { from: [0, 0], to: [0, HORIZON], colors } });
}

export function sun(pen: Pen, x: number, y: number, size: number, color: Color): void {
  for (const glow of [1.7, 1.35])
    pen.ellipse(x, y, size * glow, size * glow, { fill: shade(color, 0.5), alpha: 0.3 });
  pen.ellipse(x, y, size, size, { fill: color });
}

/** Some 150 across, around its middle. */
export const cloud =
  (color: Color = "#ffffff", below: Color = "#d9f3ff") =>
  (pen: Pen): void =>
    pen.path(
      "M-74 26A26 26 0 0 1 -66 -22A38 38 0 0 1 4 -34A32 32 0 0 1 54 -10A19 19 0 0 1 58 26Z",
      {
        fill: { from: [0, -40], to: [0, 26], colors: [color, below] },
      },
    );

export const movingCloud = (color?: Color, below?: Color): Picture =>
  drawn(190, 120, (pen) => pen.within(8, 24, 1, 0, () => cloud(color, below)(pen)));

/** From a crest down to the lower edge, with what lies about. */
export function ground(
  pen: Pen,
  crest: string,
  color: Color,
  litter: readonly ((pen: Pen) => void)[],
): void {
  const colors = [shade(color, 0.35), color, shade(color, -0.12)];
  pen.path(`${crest}V${HEIGHT}H0Z`, { fill: { from: [0, HORIZON], to: [0, HEIGHT], colors } });
  for (let i = 0; i < 70; i++) {
    // Evenly, and in no rows.
    const [x, y] = [((i * 0.7549) % 1) * WIDTH, 500 + ((i * 0.5698) % 1) * (HEIGHT - 520)];
    if (i % 2 === 0) pen.ellipse(x, y, 44, 15, { fill: shade(color, 0.3), alpha: 0.45 });
    else pen.within(x, y, 0.8, 0, () => litter[i % 3 === 0 ? i % litter.length : 0]?.(pen));
  }
}

export function hill(pen: Pen, path: string, color: Color): void {
  pen.path(path, { fill: rounded(color, 340, 500, 0.14) });
}

/** What all moving landscapes hang on. */
export const land: SkeletonParts["bones"] = { land: {} };

/** Something that stands on its bone, and so sways from its foot. */
export function standing(
  bone: string,
  width: number,
  height: number,
  draw: (pen: Pen) => void,
  scale = 1,
): Piece {
  const foot = 12;
  const picture = drawn(width * scale, height * scale, (pen) =>
    pen.within(0, (height / 2 - foot) * scale, scale, 0, () => draw(pen)),
  );
  return { bone, picture, y: (height / 2 - foot) * scale };
}

/** There and back. */
export const drifting = (seconds: number, x: number): readonly BoneFrame[] => [
  { at: 0, x: 0 },
  { at: seconds / 2, x },
  { at: seconds, x: 0 },
];

/** In the wind; one begins to the left, another to the right. */
export const swaying = (seconds: number, degrees: number): readonly BoneFrame[] => [
  { at: 0, angle: -degrees },
  { at: seconds / 2, angle: degrees },
  { at: seconds, angle: -degrees },
];
