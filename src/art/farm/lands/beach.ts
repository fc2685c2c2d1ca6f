/*
 * Paints a beach with its sea and brings it to life in a round of eight seconds. Sky, water and
 * shore are still pictures; boat, birds, crab, crests and waves hang on bones that `beach` pairs
 * with small keyframe makers. These makers end a round in the pose it began with, or carry a thing
 * along by a distance chosen to hide the jump back. Two large sheets of water in front of the sand
 * slide up and down against each other as the surf.
 */
import type { BoneFrame, Pen, SkeletonParts } from "@/engine";
import { rounded, shade } from "../../shade";
import { cord, gleam, round, solid } from "../../shapes";
import { drawn } from "../../skeletons/fight";
import { palette } from "../../style";
import {
  at,
  drifting,
  ground,
  HEIGHT,
  land,
  movingCloud,
  sky,
  standing,
  still,
  sun,
  swaying,
  WIDTH,
} from "../scenery";
import { themes } from "../themes";
import { palmTree } from "../trees";

/**
 * Some movements have the times of this round written out, such as 2, 4 and 6 in `rocking` or the
 * 17 beats of `flapping`, so changing this number alone would pull them apart.
 */
const SECONDS = 8;
const SAND = "#ffe2a0";
const SEA = "#25b4e6";
const SEA_TOP = 385;

function far(pen: Pen): void {
  sky(pen, ["#2ea6ff", "#7fd8ff", "#dff8ff"]);
  sun(pen, 330, 262, 44, "#fff3a0");
  const colors = [shade(SEA, -0.25), SEA, "#7fe6e8"];
  // The water reaches down to 545, while the edge of the sand lies between 480 and 500, so the
  // shore overlaps it and leaves no gap.
  pen.box(0, SEA_TOP, WIDTH, 160, 0, { fill: { from: [0, SEA_TOP], to: [0, 520], colors } });
  // Glints below the sun: both are centred on x = 330 and have to move together.
  for (const [y, width] of [
    [392, 46],
    [402, 62],
    [414, 40],
    [428, 74],
    [446, 50],
  ] as const)
    pen.box(330 - width / 2, y, width, 4, 2, { fill: "#fffbe0", alpha: 0.7 });
  pen.path("M34 388Q70 352 120 366Q160 350 196 388Z", { fill: rounded("#58bf7a", 350, 388) });
}

function castle(pen: Pen): void {
  const sand = "#f0bd6a";
  solid(pen, "M-62 8Q-56 -14 -30 -14H30Q56 -14 62 8Z", sand, [-14, 8]);
  for (const [x, height] of [
    [-32, 52],
    [32, 44],
    [0, 74],
  ] as const) {
    // Towers grow upward from y = -8, so a height of 74 puts the top at -82. The flagpole below
    // starts at that very number and has to follow if the middle tower changes.
    const top = -8 - height;
    // Three teeth 8 wide with two gaps of 6 between them, cut 8 deep: 36 across in all, centred on
    // x.
    const merlons = `M${x - 18} -8V${top}H${x - 10}V${top + 8}H${x - 4}V${top}H${x + 4}V${top + 8}H${x + 10}V${top}H${x + 18}V-8Z`;
    solid(pen, merlons, sand, [top, -8]);
  }
  solid(pen, "M-9 -6V-22a9 10 0 0 1 18 0V-6Z", shade(sand, -0.4), [-32, -6]);
  cord(pen, "M0 -82V-104", "#fff3da", 3);
  solid(pen, "M2 -105L24 -97L2 -89Z", palette.red, [-105, -89]);
}

function parasol(pen: Pen): void {
  pen.ellipse(2, 4, 54, 10, { fill: palette.ink, alpha: 0.18 });
  cord(pen, "M0 4L-10 -104", "#fff3da", 6);
  const top =
    "M-78 -84Q-66 -136 -12 -138Q42 -138 58 -98Q44 -108 28 -94Q10 -106 -10 -90Q-32 -102 -48 -86Q-64 -94 -78 -84Z";
  solid(pen, top, palette.red, [-138, -84]);
  // White panels laid over the red top. Their lower points lie close to its scalloped rim, so the
  // two paths have to be changed together.
  pen.path(
    "M-12 -138Q-46 -126 -48 -87Q-32 -102 -10 -91Q-4 -124 -12 -138ZM-12 -138Q26 -126 28 -95Q44 -107 57 -99Q40 -136 -12 -138Z",
    {
      fill: "#ffffff",
    },
  );
}

/** Where the waves run up the sand, it stays dark. */
function shore(pen: Pen): void {
  ground(pen, "M0 498Q160 480 320 500T640 492", SAND, [
    (pen) => pen.path("M-12 0q6 -5 12 0t12 0", { line: shade(SAND, -0.25), lineWidth: 3 }),
    ...themes[25].litter,
  ]);
  // Wet sand, beginning about where the surf turns: the edge of `shallow` rests near 1390 - 200 +
  // 20 = 1210 and rises by 34 to 1176. It goes under castle and parasol, which are painted next.
  pen.path(`M0 1178q80 -22 160 0t160 0t160 0t160 0V${HEIGHT}H0Z`, { fill: shade(SAND, -0.22) });
  pen.within(86, 1166, 0.82, 0, () => castle(pen));
  pen.within(588, 1176, 0.92, 0, () => parasol(pen));
}

/** Broader than the screen, as it moves to the side, too. */
const BREAKER = { width: 760, height: 440 } as const;

/**
 * The sheet is 760 wide and centred on x = 320, so it spans -60 to 700. Shifted by the 30 of
 * `lapping` it spans -30 to 730 and still covers the screen.
 */
const breaker = (color: string, alpha: number) =>
  drawn(BREAKER.width, BREAKER.height, (pen) =>
    pen.within(-380, -200, 1, 0, () => {
      const edge = `M0 20${"q40 -26 80 0t80 0".repeat(5)}`;
      pen.path(`${edge}V420H0Z`, {
        fill: { from: [0, 0], to: [0, 300], colors: [shade(color, 0.45), color] },
        alpha,
      });
      // Steps of 173, wrapped at 700, scatter the ripples without chance: 20, 193, 366, 539, 712,
      // then 185. No two of the fourteen share an x.
      for (let i = 0; i < 14; i++)
        pen.path(`M${20 + ((i * 173) % 700)} ${90 + 26 * i}q9 -8 18 0t18 0`, {
          line: "#d8fbff",
          lineWidth: 4,
        });
      pen.path(edge, { line: "#ffffff", lineWidth: 15 });
      pen.path(`M0 44${"q40 -22 80 0t80 0".repeat(5)}`, {
        line: "#ffffff",
        lineWidth: 4,
        alpha: 0.6,
      });
    }),
  );

const foam = drawn(760, 40, (pen) =>
  pen.path(`M-380 0${"q40 -14 80 0t80 0".repeat(5)}`, {
    line: "#ffffff",
    lineWidth: 9,
    alpha: 0.9,
  }),
);

const crests = drawn(800, 60, (pen) => {
  // The pattern repeats every 160, and the movements rely on it: `others` shifts by -160, and
  // `crests`, drawn at 0.8, by 128, which is one repeat in either case.
  for (let x = -400; x < 400; x += 160) {
    pen.path(`M${x + 10} -14q9 -8 18 0t18 0M${x + 92} 14q9 -8 18 0t18 0`, {
      line: "#d8fbff",
      lineWidth: 4,
    });
  }
});

const boat = drawn(120, 130, (pen) => {
  cord(pen, "M0 28V-50", "#a5693a", 5);
  solid(pen, "M6 -50Q46 -20 42 20H6Z", "#ffffff", [-50, 20]);
  solid(pen, "M-6 -38Q-34 -10 -34 20H-6Z", palette.red, [-38, 20]);
  solid(pen, "M-46 28H50Q42 52 24 52H-22Q-40 52 -46 28Z", "#c98449", [28, 52]);
  gleam(pen, "M-30 35H14", 4);
});

const gull = drawn(70, 30, (pen) => {
  // The same stroke twice, 10 wide in ink and then 5 in white, leaves an outline of 2.5 on both
  // sides. The shape is symmetric, so one picture serves birds flying either way.
  pen.path("M-30 -4Q-16 -14 0 4Q16 -14 30 -4", { line: palette.ink, lineWidth: 10 });
  pen.path("M-30 -4Q-16 -14 0 4Q16 -14 30 -4", { line: "#ffffff", lineWidth: 5 });
});

const crab = drawn(90, 60, (pen) => {
  // Legs and eye stalks go first so that the body covers their inner ends: the stalks start at y =
  // -8, inside a shell that reaches up to -11.
  for (const side of [-1, 1] as const) {
    cord(pen, `M${16 * side} 10L${30 * side} 20M${18 * side} 4L${33 * side} 9`, "#f0653f", 4);
    cord(pen, `M${20 * side} -2L${31 * side} -12`, "#f0653f", 5);
    solid(pen, round(32 * side, -17, 8), "#ff7d52", [-25, -9]);
    cord(pen, `M${7 * side} -8V-17`, "#ff7d52", 4);
  }
  solid(pen, round(0, 4, 23, 15), "#ff7d52", [-11, 19]);
  for (const side of [-1, 1] as const) pen.ellipse(7 * side, -18, 4, 4.5, { fill: palette.ink });
  pen.path("M-5 7Q0 11 5 7", { line: palette.ink, lineWidth: 3 });
});

/** Runs up the sand and back, twice a round. */
const lapping = (late: number): readonly BoneFrame[] =>
  [0, 1, 2, 3, 4].map((i) => ({
    at: 2 * i,
    y: (i + late) % 2 === 0 ? 0 : 34,
    x: i % 4 < 2 ? 0 : 30,
  }));

/**
 * Up and down twice a round, tilting from one side to the other. A size of 0 leaves just the rise
 * of 5, which is how the foam uses it.
 */
const rocking = (size: number): readonly BoneFrame[] => [
  { at: 0, y: 0, angle: -size },
  { at: 2, y: 5, angle: size },
  { at: 4, y: 0, angle: -size },
  { at: 6, y: 5, angle: size },
  { at: SECONDS, y: 0, angle: -size },
];

const passing = (far: number): readonly BoneFrame[] => [
  { at: 0, x: 0, toNext: "linear" },
  { at: SECONDS, x: far },
];

/**
 * Beats from 0 to 8 in half seconds. The odd count makes the last one even, so the wings end
 * spread as they began.
 */
const flapping = Array.from({ length: 17 }, (_, i) => ({
  at: i / 2,
  scaleY: i % 2 === 0 ? 1 : 0.3,
}));

/**
 * Pieces are listed from back to front, with the crab before the water that can wash over it.
 * `lapping` gets 0 for one sheet and 1 for the other, so one is up while the other is down. The
 * gulls cross between x = -40 and 680, hidden at both ends. Their flight and wing beats can share
 * a list because one sets x and the other scaleY.
 */
export const beach = (): SkeletonParts => ({
  bones: {
    ...land,
    cloud: at(470, 300),
    crests: at(320, 430),
    others: at(320, 468),
    boat: at(404, 408),
    foam: at(320, 494),
    deep: at(320, 1424),
    shallow: at(320, 1390),
    crab: at(470, 1180),
    left: at(40, 524),
    right: at(606, 526),
    gull: at(-40, 250),
    second: at(680, 330),
  },
  pieces: {
    far: still(0, 540, far),
    cloud: { bone: "cloud", picture: movingCloud() },
    crests: { bone: "crests", picture: crests, scale: 0.8 },
    boat: { bone: "boat", picture: boat, scale: 0.9 },
    others: { bone: "others", picture: crests },
    foam: { bone: "foam", picture: foam },
    shore: still(470, HEIGHT, shore),
    left: standing("left", 210, 240, palmTree),
    right: standing("right", 210, 240, palmTree, 1.1),
    crab: { bone: "crab", picture: crab, scale: 0.8 },
    shallow: { bone: "shallow", picture: breaker("#7fe6e8", 0.75) },
    deep: { bone: "deep", picture: breaker(SEA, 0.95) },
    gull: { bone: "gull", picture: gull },
    second: { bone: "second", picture: gull, scale: 0.7 },
  },
  animations: {
    idle: {
      duration: SECONDS,
      bones: {
        cloud: drifting(SECONDS, 26),
        crests: passing(128),
        others: passing(-160),
        boat: rocking(4),
        left: swaying(SECONDS / 2, 2),
        right: swaying(SECONDS, -2.5),
        foam: rocking(0),
        shallow: lapping(1),
        deep: lapping(0),
        crab: [
          { at: 0, x: 0, y: 0 },
          ...Array.from({ length: 8 }, (_, i) => ({ at: 0.4 + 0.2 * i, y: i % 2 === 0 ? 4 : 0 })),
          { at: 0.4, x: 0, toNext: "linear" },
          { at: 2, x: 70 },
          ...Array.from({ length: 8 }, (_, i) => ({ at: 4.4 + 0.2 * i, y: i % 2 === 0 ? 4 : 0 })),
          { at: 4.4, x: 70, toNext: "linear" },
          { at: 6, x: 0 },
        ],
        gull: [...passing(720), ...flapping],
        second: [...passing(-720), ...flapping],
      },
    },
  },
});
