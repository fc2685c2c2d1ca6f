import type { BoneFrame, Picture, Piece } from "@/engine";

/* What flies about when something at a nest breaks. */

export interface Flying {
  readonly picture: Picture;
  readonly frames: readonly BoneFrame[];
}

/** Bones and pieces for what flies about, hidden until then. */
export function flying(name: string, all: readonly Flying[]) {
  const named = <T>(make: (one: Flying, bone: string) => T): Record<string, T> =>
    Object.fromEntries(all.map((one, i) => [`${name}${i}`, make(one, `${name}${i}`)]));
  return {
    bones: named(() => ({ opacity: 0 })),
    pieces: named(({ picture }, bone): Piece => ({ bone, picture })),
    movement: named(({ frames }) => frames),
  };
}

/** Out of the middle and down again; `from` says when. */
export function thrown(
  i: number,
  count: number,
  from: number,
  reach: number,
): readonly BoneFrame[] {
  const angle = Math.PI * (0.08 + (0.84 * i) / (count - 1));
  const [x, y] = [reach * Math.cos(angle), reach * Math.sin(angle)];
  const turn = 260 * (i % 2 === 0 ? 1 : -1);
  return [
    { at: from - 0.01, x: 0, y: 0, scale: 0.6, angle: 0, opacity: 0 },
    { at: from, opacity: 1 },
    { at: from + 0.3, x: x * 0.8, y: y * 0.9 + 18, scale: 1 },
    { at: from + 0.5, opacity: 1 },
    { at: from + 0.75, x, y: -50, scale: 0.8, angle: turn, opacity: 0 },
  ];
}
