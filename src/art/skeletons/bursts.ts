/*
 * Builds bursts of light: turning rays with seven stars, coins or gems around them. The table
 * gives a path its color and, if need be, the thing that flies; `burst` joins these with two
 * shared movements, one that flies apart once and one that goes on shining. The movements are made
 * as the module loads, so the constants they use must stand above them. `rays` and `burst` also
 * serve other figures.
 */
import {
  type BoneFrame,
  type Color,
  type Movement,
  Picture,
  type PictureData,
  type Piece,
  type SkeletonParts,
  type Vec2,
} from "@/engine";
import coins from "../pictures/coins";
import gems from "../pictures/gems";
import { shade } from "../shade";
import type { SkeletonKind } from "../skeletons";
import { LINE, palette, qualityColors } from "../style";

interface Burst {
  /**
   * Has to be written as "#rrggbb": `rays` appends two digits of alpha to it, and `shade` reads
   * its channels by position.
   */
  readonly color: Color;
  /** What flies out of it in place of stars. */
  readonly pieces?: () => PictureData | undefined;
}

const bursts: Readonly<Record<string, Burst>> = {
  "spine/reward/star": { color: palette.yellow },
  "spine/reward/levelUp": { color: palette.green },
  "spine/reward/gold": { color: palette.yellow, pieces: () => coins["ItemIcon/gold"] },
  "spine/reward/diamond": { color: palette.blue, pieces: () => gems["ItemIcon/diamond"] },
  "spine/box/light": { color: palette.blue },
  // Behind what the player gets, by its quality.
  "spine/light/0": { color: qualityColors.white },
  "spine/light/1": { color: qualityColors.blue },
  "spine/light/2": { color: qualityColors.violet },
  "spine/light/3": { color: qualityColors.golden },
};

const STARS = 7;
/** Across. */
const SIZE = 48;
const numbers = Array.from({ length: STARS }, (_, i) => i);

export function rays(color: Color): Picture {
  return new Picture({
    width: 300,
    height: 300,
    source(pen) {
      // Eight rays, narrow and strong near the middle, wide and clear at the rim. As they are 45
      // degrees apart, any turn by a multiple of 45 looks the same, and `shine` relies on that.
      for (let angle = 0; angle < 360; angle += 45) {
        pen.within(150, 150, 1, angle, () => {
          pen.path("M-7 -30L-30 -148L30 -148L7 -30Z", {
            fill: { from: [0, -148], to: [0, -30], colors: [`${color}00`, `${color}b0`] },
          });
        });
      }
      for (const radius of [70, 54, 40]) {
        pen.ellipse(150, 150, radius, radius, { fill: shade(color, 0.6), alpha: 0.35 });
      }
    },
  });
}

function star(color: Color): Picture {
  const shape = "M24 4L30 17L44 19L34 29L37 43L24 36L11 43L14 29L4 19L18 17Z";
  return new Picture({
    width: SIZE,
    height: SIZE,
    source(pen) {
      pen.path(shape, { line: palette.ink, lineWidth: 2 * LINE });
      pen.path(shape, { fill: shade(color, 0.25), line: shade(color, 0.25), lineWidth: 2 });
    },
  });
}

/** Gives each star frames of its own; `direction` spreads them around the middle. */
function eachStar(frames: (direction: Vec2, i: number) => readonly BoneFrame[]): Movement["bones"] {
  const bones: Record<string, readonly BoneFrame[]> = {};
  for (const i of numbers) {
    const angle = (i / STARS) * 2 * Math.PI + 0.4;
    bones[`star${i}`] = frames({ x: Math.cos(angle), y: Math.sin(angle) }, i);
  }
  return bones;
}

/** Stars fly out of a flash and fall. */
const fly: Movement = {
  duration: 0.8,
  bones: {
    rays: [
      { at: 0, scale: 0.2, angle: 0 },
      { at: 0.25, scale: 1.1 },
      { at: 0.4, opacity: 1 },
      { at: 0.8, scale: 0.9, angle: 40, opacity: 0 },
    ],
    ...eachStar(({ x, y }, i) => {
      // Height and sideways way have frames of their own, which bends the path: a star is highest
      // at 0.35, but moves outwards until 0.5. From 20 above its reach it then sinks to 25 below,
      // a fall of 45.
      const reach = i % 2 === 0 ? 130 : 95;
      return [
        { at: 0, x: 0, y: 0, scale: 0.3, angle: 0 },
        { at: 0.35, y: reach * y + 20, scale: 1 },
        { at: 0.5, x: reach * x, opacity: 1 },
        { at: 0.8, y: reach * y - 25, scale: 0.4, angle: 2 * reach, opacity: 0 },
      ];
    }),
  },
};

/** Goes on turning and twinkling behind something. */
const shine: Movement = {
  duration: 4,
  bones: {
    // By two of its rays, so that it goes round without a jolt.
    rays: [
      { at: 0, angle: 0, opacity: 1, toNext: "linear" },
      { at: 4, angle: 90 },
    ],
    ...eachStar(({ x, y }, i) => {
      // Steps of 3 round 7 give each star a start of its own, and neighbors don't light up in
      // turn: 0, 1.35, 2.7, 0.9, 2.25, 0.45, 1.8. The latest is done at 3.7, within the 4 seconds.
      const at = ((i * 3) % STARS) * 0.45;
      return [
        { at, x: 110 * x, y: 110 * y, scale: 0.2, opacity: 0 },
        { at: at + 0.5, scale: 0.7, opacity: 1 },
        { at: at + 1, scale: 0.2, opacity: 0 },
      ];
    }),
  },
};

/** Rays, and stars or other things that fly out of them. */
export function burst({ color, pieces }: Burst): SkeletonParts {
  // Without a function, or when it finds no picture, stars fly instead. The scale brings a picture
  // of any width to 48 across, so a coin 96 wide would get 0.5.
  const piece = pieces?.();
  const picture = piece ? new Picture(piece) : star(color);
  const scale = SIZE / picture.width;
  const stars = numbers.map((i): [string, Piece] => [
    `star${i}`,
    { bone: `star${i}`, picture, scale },
  ]);
  return {
    bones: {
      rays: { opacity: 0 },
      ...Object.fromEntries(numbers.map((i) => [`star${i}`, { opacity: 0 }])),
    },
    pieces: { rays: { bone: "rays", picture: rays(color) }, ...Object.fromEntries(stars) },
    animations: { idle: fly, idle1: fly, idle1_2: shine, idle2: shine, idle2_2: shine },
  };
}

const burstAt: SkeletonKind = (path) => (bursts[path] ? burst(bursts[path]) : null);

export default burstAt;
