/*
 * Builds the skeleton of a hatching egg, which rocks, cracks in two stages, swells and vanishes
 * while light spreads and shards fly off. The fixed frames of egg, cracks and light stand in
 * `shell`, those of the shards come from `flying` and `thrown`, and `hatching` joins both in one
 * `idle` movement. Egg and shards are drawn for each entry of `eggs` and offered as skins, while
 * cracks and light are shared.
 */
import type { BoneFrame, Color, Movement, Picture, SkeletonParts } from "@/engine";
import { type Egg, eggs } from "../farm/eggs";
import { flying, thrown } from "../farm/scraps";
import { shade } from "../shade";
import { solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { palette } from "../style";
import { rays } from "./bursts";
import { drawn } from "./fight";

/** Eggs lie a little below the middle of their pictures, which have room for a crown. */
const MIDDLE = -10;

/**
 * The second around which the egg vanishes and the shards are thrown. The egg's earlier frames are
 * fixed up to 0.8, so a value below 0.82 would put its frames out of order.
 */
const BURSTS = 0.85;

const crack = (path: string): Picture =>
  drawn(90, 100, (pen) => {
    pen.path(path, { line: palette.ink, lineWidth: 5 });
    pen.path(path, { line: "#fffbe0", lineWidth: 1.5 });
  });

/**
 * Both stages begin with this path, so the second lengthens the crack from its end at 0 2 and adds
 * branches without shifting what already shows.
 */
const FIRST = "M-20 -28L-8 -18L-14 -6L0 2";
const cracks = [
  crack(FIRST),
  crack(`${FIRST}L-6 14L8 22M0 2L14 -6L10 -18L24 -26M-14 -6L-30 -2`),
] as const;

/**
 * Outlines repeat after three shards and colors after two, so shards 6 and 7 look like 0 and 1.
 */
const shard = (color: Color, i: number): Picture =>
  drawn(44, 44, (pen) => {
    const shape = [
      "M-14 8L-8 -13L13 -6L8 12Z",
      "M-12 -9L12 -11L4 13Z",
      "M-14 -4L2 -14L14 4L-4 12Z",
    ];
    solid(pen, shape[i % shape.length] ?? "", i % 2 === 0 ? color : shade(color, 0.4), [-14, 14]);
  });

const SHARDS = 8;

/** An egg before it bursts, and what is left of it. */
const pictures = ({ color, draw }: Egg) => ({
  egg: drawn(140, 150, draw),
  shards: Array.from({ length: SHARDS }, (_, i) => shard(color, i)),
});

/**
 * For 0.28 the frames fall at 0.27, 0.28 and 0.36: it shows almost at once, and reaches full size
 * a little later.
 */
const appearing = (at: number): readonly BoneFrame[] => [
  { at: at - 0.01, opacity: 0, scale: 0.8 },
  { at, opacity: 1 },
  { at: at + 0.08, scale: 1 },
];

/** Something knocks from inside, three times and then four. */
const knocking = [0.1, 0.18, 0.26, 0.42, 0.5, 0.58, 0.66].flatMap((at, i) => [
  { at: at - 0.04, angle: i % 2 === 0 ? 7 : -7 },
  { at, angle: 0 },
]);

/**
 * `crack0` fades out from 0.5 to 0.56, the moment `crack1` is there.
 */
const shell: Movement["bones"] = {
  egg: [
    { at: 0, angle: 0 },
    ...knocking,
    { at: 0.7, scaleX: 1, scaleY: 1 },
    { at: 0.8, scaleX: 1.12, scaleY: 0.9 },
    { at: BURSTS - 0.02, opacity: 1 },
    { at: BURSTS, scaleX: 0.95, scaleY: 1.12 },
    { at: BURSTS + 0.02, opacity: 0 },
  ],
  crack0: [...appearing(0.28), { at: 0.5, opacity: 1 }, { at: 0.56, opacity: 0 }],
  crack1: appearing(0.56),
  light: [
    { at: BURSTS - 0.2, opacity: 0, scale: 0.2, angle: 0 },
    { at: BURSTS + 0.05, opacity: 1, scale: 0.9 },
    { at: 1.25, opacity: 1 },
    { at: 1.65, opacity: 0, scale: 1.1, angle: 60 },
  ],
};

/** Its skins "1" to "6" are the eggs of that number. */
function hatching(): SkeletonParts {
  const { egg, shards } = pictures(eggs[0]);
  const flights = flying(
    "shard",
    shards.map((picture, i) => ({
      picture,
      frames: thrown(i, SHARDS, BURSTS, i % 2 === 0 ? 125 : 90),
    })),
  );
  // Keys count from 1, so `eggs[0]` is skin "1". The names `shard0` to `shard7` have to agree with
  // those built from the prefix "shard" above.
  const skins = eggs.map((own, i) => {
    const { egg, shards } = pictures(own);
    const named = shards.map((picture, i) => [`shard${i}`, picture]);
    return [i + 1, { egg, ...Object.fromEntries(named) }];
  });
  const [crack0, crack1] = cracks;
  return {
    bones: {
      light: { opacity: 0 },
      egg: { y: MIDDLE },
      crack0: { parent: "egg", opacity: 0 },
      crack1: { parent: "egg", opacity: 0 },
      ...flights.bones,
    },
    pieces: {
      light: { bone: "light", picture: rays(palette.yellow) },
      egg: { bone: "egg", picture: egg },
      crack0: { bone: "crack0", picture: crack0 },
      crack1: { bone: "crack1", picture: crack1 },
      ...flights.pieces,
    },
    animations: { idle: { duration: 1.65, bones: { ...shell, ...flights.movement } } },
    skins: Object.fromEntries(skins),
  };
}

/** Takes the place of an egg's picture. */
const farmHatching: SkeletonKind = (path) =>
  path === "spine/farm/slot/hatched" ? hatching() : null;

export default farmHatching;
