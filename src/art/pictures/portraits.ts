import type { Pen, PictureData } from "@/engine";
import { skeletonAt } from "../skeletons";

interface Frame {
  /** The height of the figure that comes to the middle of the picture. */
  readonly middle: number;
  readonly scale: number;
  /** How far it stands to the right. */
  readonly x?: number;
  readonly size?: number;
}

/** Draws a figure as it stands at rest, its feet on the origin. */
export function standing(figure: string): ((pen: Pen) => void) | null {
  const data = skeletonAt(figure);
  if (!data) return null;
  return (pen) => {
    for (const { picture, x, y, scaleX, angle, opacity } of data.poseAt("", 0, "").pieces) {
      const { source, width, height } = picture;
      if (opacity === 0 || typeof source !== "function") continue;
      pen.within(x, -y, scaleX, -angle, () =>
        pen.within(-width / 2, -height / 2, 1, 0, () => source(pen)),
      );
    }
  };
}

function portrait(figure: string, { middle, scale, x = 0, size = 100 }: Frame): PictureData | null {
  const draw = standing(figure);
  if (!draw) return null;
  const [left, top] = [size / 2 + scale * x, size / 2 + scale * middle];
  return {
    width: size,
    height: size,
    source: (pen) => pen.within(left, top, scale, 0, () => draw(pen)),
  };
}

const hero: readonly [string, Frame] = ["hero", { middle: 74, scale: 0.93 }];

/** Cards, skins, pets, emotes and enemies look like the figures that they stand for. */
const kinds: Readonly<Record<string, readonly [figure: string, frame: Frame]>> = {
  card: hero,
  skin: hero,
  /** Up to where the water begins. */
  bather: ["hero", { middle: 101, scale: 0.9, size: 130 }],
  /** As a whole, to stand somewhere by itself. */
  lord: ["portrait", { middle: 168, scale: 0.94, size: 330 }],
  enemy: ["enemy", { middle: 54, scale: 0.7, x: 9 }],
  enemyFigure: ["enemy", { middle: 60, scale: 1, x: 9, size: 150 }],
  emote: ["emote", { middle: 0, scale: 0.7 }],
  pet: ["pet", { middle: 62, scale: 0.62 }],
};

export default function portraitAt(path: string): PictureData | null {
  const [kind = "", name = ""] = path.split("/");
  const known = kinds[kind];
  return known ? portrait(`spine/${known[0]}/${name}`, known[1]) : null;
}
