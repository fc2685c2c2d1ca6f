/*
 * Paints an autumn landscape and sets it in motion as one skeleton. The drawing functions work in
 * coordinates of their own, and `autumn` hangs their pictures on bones whose movements share one
 * round of six seconds. What stays put is merged into two large still pictures, while whatever
 * sways, turns or flies has its own bone. Names tie bones, pieces and movements together, so a
 * renamed bone has to change in all three. The falling leaves bring their own share of each and
 * are spread in last.
 */
import type { BoneFrame, Color, Pen, SkeletonParts } from "@/engine";
import { shade } from "../../shade";
import { block, cord, gleam, round, solid } from "../../shapes";
import { drawn } from "../../skeletons/fight";
import { palette } from "../../style";
import { falling } from "../falling";
import {
  at,
  drifting,
  ground,
  HEIGHT,
  hill,
  land,
  movingCloud,
  sky,
  standing,
  still,
  sun,
  swaying,
} from "../scenery";
import { mapleLeaf, themes } from "../themes";
import { mapleTree } from "../trees";

/**
 * Leaves, sails and swaying derive their times from this round. The sparrow's are written out up
 * to 4.45, so a shorter round would end before its second hop does.
 */
const SECONDS = 6;
const FIELD = "#f0c552";
const WOOD = "#b5703c";

/** Rows of corn that meet at the horizon. */
function rows(pen: Pen): void {
  // Thirteen rows fan out, their tops 16 apart and their feet 60. For i = -6 a row runs from x =
  // 334 to 100, for i = 6 from 526 to 820, past the right edge.
  for (let i = -6; i <= 6; i++) {
    const foot = 460 + 60 * i;
    pen.path(`M${430 + 16 * i} 430Q${440 + 24 * i} 450 ${foot} 500`, {
      line: shade("#e8a93a", -0.15),
      lineWidth: 5,
    });
  }
}

function far(pen: Pen): void {
  sky(pen, ["#ff9d5c", "#ffcf7a", "#fff2c4"]);
  sun(pen, 300, 330, 58, "#fff0a0");
  hill(pen, "M0 410Q110 336 260 392T640 360V520H0Z", "#e88a4f");
  // Crowns 52 wide stand 46 apart, so they close into a wood, and the sine moves them up or down
  // by at most 10. The remainder stays within the three colours; FIELD is there for the type of
  // the lookup.
  for (let i = 0; i < 15; i++) {
    const color = ["#e8622f", "#ff9a3a", "#d9482f"][i % 3] ?? FIELD;
    pen.ellipse(i * 46, 412 - 10 * Math.sin(i * 0.9), 26, 22, { fill: color });
  }
  // Comes after the wood to cover the lower rim of the crowns, and before the corn that grows on
  // it.
  hill(pen, "M0 436Q170 396 330 432T640 416V540H0Z", "#f2b84b");
  rows(pen);
}

function hay(pen: Pen): void {
  const straw = "#f2c04f";
  pen.ellipse(0, 4, 62, 10, { fill: palette.ink, alpha: 0.2 });
  // The pair that ends a call of `solid` holds the top and bottom of the shape, here -62 and 4.
  // Whoever changes an outline has to change its pair as well.
  solid(pen, "M-14 -62H36A30 32 0 0 1 36 4H-14Z", straw, [-62, 4]);
  pen.path("M26 -54H52M30 -40H60M22 -26H56M30 -12H58", { line: shade(straw, -0.25), lineWidth: 3 });
  solid(pen, round(-16, -29, 32, 33), shade(straw, 0.25), [-62, 4]);
  pen.path("M-16 -29m-5 0a5 5 0 1 1 10 2a11 11 0 0 1 -20 -2a17 17 0 0 1 32 -4a23 23 0 0 1 -8 23", {
    line: shade(straw, -0.35),
    lineWidth: 4,
  });
}

function pumpkin(pen: Pen, x: number, y: number, size: number): void {
  // Everything inside is measured from the foot of the pumpkin, so `size` scales shadow, ribs and
  // stalk together.
  pen.within(x, y, size, 0, () => {
    pen.ellipse(0, 2, 34, 7, { fill: palette.ink, alpha: 0.2 });
    solid(pen, round(0, -20, 32, 23), palette.orange, [-43, 3]);
    pen.path("M-12 -41Q-20 -20 -12 1M12 -41Q20 -20 12 1", { line: "#c95a12", lineWidth: 3.5 });
    cord(pen, "M0 -42Q0 -52 9 -55", "#4f9a3f", 5);
    gleam(pen, "M-24 -26Q-21 -34 -15 -37", 4);
  });
}

function fields(pen: Pen): void {
  ground(pen, "M0 462Q160 446 320 462T640 456", FIELD, themes[28].litter);
  pen.within(72, 1172, 1, 0, () => hay(pen));
  pumpkin(pen, 148, 1182, 0.9);
  pumpkin(pen, 500, 1180, 1.05);
  // Overlaps the one before it, being only 44 to the right, and stands a little lower, so it has
  // to be drawn later to lie in front.
  pumpkin(pen, 544, 1190, 0.75);
}

/**
 * Drawn without sails, as those turn on a bone of their own. That bone sits at y = 366 and the
 * foot of the mill at 482, which puts the hub 116 up, near the top of the wall.
 */
const millHouse = (pen: Pen): void => {
  pen.ellipse(0, 2, 62, 12, { fill: palette.ink, alpha: 0.2 });
  solid(pen, "M-34 -118H34L48 0H-48Z", "#fff0d2", [-118, 0]);
  for (const [x, y] of [
    [-26, -30],
    [22, -66],
    [30, -18],
    [-20, -88],
  ] as const)
    pen.box(x - 9, y, 18, 8, 3, { fill: "#e3c294" });
  solid(pen, "M-44 -114Q-34 -160 0 -164Q34 -160 44 -114Z", palette.red, [-164, -114]);
  solid(pen, "M-13 0V-24a13 14 0 0 1 26 0V0Z", WOOD, [-38, 0]);
  solid(pen, round(0, -72, 10), "#8fe0ff", [-82, -62]);
};

const sails = drawn(220, 220, (pen) => {
  // The four sails must stay alike and evenly spaced: a round turns them by 90 degrees and starts
  // over, so one that differed would seem to jump to its neighbour's place.
  for (const angle of [0, 90, 180, 270])
    pen.within(0, 0, 1, angle, () => {
      cord(pen, "M0 0V-98", WOOD, 5);
      solid(pen, block(3, -98, 25, 72, 4), "#fffbe8", [-98, -26]);
      pen.path("M5 -80H26M5 -62H26M5 -44H26M15 -96V-28", { line: WOOD, lineWidth: 2.5 });
    });
  solid(pen, round(0, 0, 11), palette.yellow, [-11, 11]);
});

/** Bound, with the ears on top. */
const sheaf = (pen: Pen): void => {
  const straw = "#e8ad38";
  pen.ellipse(0, 2, 34, 8, { fill: palette.ink, alpha: 0.2 });
  solid(pen, "M-32 0Q-12 -30 -14 -48L-34 -84H34L14 -48Q12 -30 32 0Q0 8 -32 0Z", straw, [-84, 4]);
  pen.path("M-18 0Q-6 -26 -8 -48L-20 -78M0 2V-78M18 0Q6 -26 8 -48L20 -78", {
    line: shade(straw, -0.3),
    lineWidth: 3,
  });
  // Listed from the outside in, so that the upright ear in the middle comes last and lies over its
  // neighbours. The third number tilts an ear outward.
  for (const [x, y, lean] of [
    [-34, -82, -24],
    [34, -82, 24],
    [-18, -90, -10],
    [18, -90, 10],
    [0, -94, 0],
  ] as const)
    pen.within(x, y, 1, lean, () => {
      solid(pen, "M0 -24Q12 -8 8 10Q0 16 -8 10Q-12 -8 0 -24Z", "#ffd45c", [-24, 12]);
      pen.path("M-5 2L0 7L5 2M-5 -7L0 -2L5 -7", { line: "#c98420", lineWidth: 2.5 });
    });
  // The band follows the stalks because it covers their waist, which is narrowest at y = -48.
  solid(pen, block(-18, -54, 36, 11, 5), palette.red, [-54, -43]);
};

const scarecrow = (pen: Pen): void => {
  pen.ellipse(0, 2, 30, 7, { fill: palette.ink, alpha: 0.2 });
  // The cross comes first: shirt and head then hide it except for the foot of the pole and the
  // tips of the arms.
  cord(pen, "M0 0V-80M-52 -70H52", WOOD, 6);
  solid(pen, "M-46 -82H46L44 -58L22 -60L26 -18H-26L-22 -60L-44 -58Z", palette.blue, [-82, -18]);
  pen.box(-10, -44, 18, 16, 3, { fill: palette.yellow });
  for (const side of [-1, 1] as const)
    pen.path(
      `M${46 * side} -78L${60 * side} -84M${46 * side} -70H${63 * side}M${46 * side} -62L${59 * side} -56`,
      {
        line: "#f2c04f",
        lineWidth: 4,
      },
    );
  solid(pen, round(0, -104, 24, 22), "#ffe0a0", [-126, -82]);
  for (const side of [-1, 1] as const) pen.ellipse(9 * side, -106, 3.6, 4.6, { fill: palette.ink });
  pen.path("M-8 -96Q0 -89 8 -96", { line: palette.ink, lineWidth: 3 });
  solid(
    pen,
    "M-38 -116Q0 -128 38 -116Q28 -124 20 -126Q12 -152 0 -152Q-14 -152 -20 -126Q-28 -124 -38 -116Z",
    "#d98b3f",
    [-152, -116],
  );
};

/**
 * Faces right as drawn; `hopping` turns it to the left with a scaleX of -1 and back again.
 */
const sparrow = drawn(60, 50, (pen) => {
  solid(
    pen,
    "M-24 4L-12 -4Q-8 -18 6 -16Q18 -14 18 -2Q16 14 0 14Q-10 14 -14 8Z",
    "#8a5b45",
    [-17, 14],
  );
  pen.ellipse(4, 6, 8, 6, { fill: "#fff0d2" });
  pen.ellipse(9, -7, 2.6, 3, { fill: palette.ink });
  solid(pen, "M18 -7L26 -3L18 0Z", palette.orange, [-7, 0]);
});

/** Off to the south. */
const flock = drawn(120, 70, (pen) => {
  // The leader, then two pairs, each farther back and farther out: a wedge that points right, the
  // way the flock flies.
  for (const [x, y] of [
    [40, 0],
    [16, -12],
    [16, 12],
    [-8, -22],
    [-8, 22],
  ] as const)
    pen.path(
      `M${x - 11} ${y - 4}Q${x - 5} ${y - 8} ${x} ${y}Q${x + 5} ${y - 8} ${x + 11} ${y - 4}`,
      { line: "#7a4a3a", lineWidth: 4 },
    );
});

const leaf = (color: Color) => drawn(34, 36, (pen) => mapleLeaf(color)(pen));

/**
 * Makes 24 bones, as each of the six columns gets one leaf more than `rows`. Pictures and sizes
 * both come in threes, so a colour keeps its size: the third is drawn at 1.5 in both of its
 * columns.
 */
const leaves = falling("leaf", {
  pictures: [leaf("#e8502f"), leaf("#ff9a2e"), leaf("#ffd24d")],
  seconds: SECONDS,
  columns: 6,
  rows: 3,
  sway: 58,
  tumbles: true,
  sizes: [1.25, 0.9, 1.5],
});

/** Four sails: a quarter turn ends as it began. */
const turning: readonly BoneFrame[] = [
  { at: 0, angle: 0, toNext: "linear" },
  { at: SECONDS, angle: -90 },
];

/** Looks about on the scarecrow's arm. */
const hopping: readonly BoneFrame[] = [
  { at: 0, y: 0, scaleX: 1 },
  { at: 1.6, y: 0, scaleX: 1, toNext: "jump" },
  { at: 1.7, y: 9, scaleX: -1 },
  { at: 1.85, y: 0 },
  { at: 4.2, y: 0, scaleX: -1, toNext: "jump" },
  { at: 4.3, y: 9, scaleX: 1 },
  { at: 4.45, y: 0 },
];

/**
 * Pieces are listed from back to front. Keyframes count from the place of the bone: the flock
 * rests at x = -60 and moves by 760 to 700, out of view at both ends, so its return goes unseen.
 * The sparrow is a child of the scarecrow and sways along with it; y counts upward for bones, so
 * 78 sets it on the sleeve. The sheaves sway twice a round, which still ends where it began.
 */
export const autumn = (): SkeletonParts => ({
  bones: {
    ...land,
    cloud: at(480, 270),
    mill: at(402, 482),
    sails: at(402, 366),
    left: at(44, 506),
    right: at(606, 514),
    near: at(524, 488),
    sheaf: at(602, 800),
    other: at(608, 970),
    flock: at(-60, 300),
    scarecrow: at(596, 1182),
    sparrow: { parent: "scarecrow", x: -38, y: 78 },
    ...leaves.bones,
  },
  pieces: {
    far: still(0, 540, far),
    cloud: { bone: "cloud", picture: movingCloud("#fff8e3", "#ffe0a8") },
    fields: still(430, HEIGHT, fields),
    mill: standing("mill", 140, 190, millHouse),
    sails: { bone: "sails", picture: sails },
    near: standing("near", 170, 190, mapleTree("#ff9a3a"), 0.6),
    left: standing("left", 170, 190, mapleTree("#f0702f")),
    right: standing("right", 170, 190, mapleTree("#e2502f"), 1.1),
    sheaf: standing("sheaf", 110, 140, sheaf, 0.8),
    other: standing("other", 110, 140, sheaf, 0.9),
    flock: { bone: "flock", picture: flock },
    scarecrow: standing("scarecrow", 150, 170, scarecrow, 0.86),
    sparrow: { bone: "sparrow", picture: sparrow, scale: 0.7 },
    ...leaves.pieces,
  },
  animations: {
    idle: {
      duration: SECONDS,
      bones: {
        cloud: drifting(SECONDS, -18),
        sails: turning,
        near: swaying(SECONDS, 1.6),
        left: swaying(SECONDS, -1.4),
        right: swaying(SECONDS, 1.4),
        sheaf: swaying(SECONDS / 2, 1.6),
        other: swaying(SECONDS / 2, -1.6),
        flock: [
          { at: 0, x: 0, y: 0, toNext: "linear" },
          { at: SECONDS, x: 760, y: 90 },
        ],
        scarecrow: swaying(SECONDS, 2),
        sparrow: hopping,
        ...leaves.movement,
      },
    },
  },
});
