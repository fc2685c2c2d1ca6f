/*
 * Paints a valley of cherry trees in bloom, with a stream running down from a gate, and animates
 * it in a round of six seconds. Distance and valley are two still pictures; trees, gate, clouds
 * and petals are pieces on bones of their own. `blossom` joins them with the bones, pieces and
 * movements that `falling` makes for the petals in the air. Three more petals drift on the water,
 * so their places and paths depend on the course of STREAM.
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
  swaying,
} from "../scenery";
import { themes } from "../themes";
import { leafyTree } from "../trees";

const SECONDS = 6;
const GRASS = "#b4e886";
const WATER = "#7fd8f5";

/** Woods in full bloom, seen from afar. */
function bloom(pen: Pen, y: number, color: Color): void {
  for (let i = 0; i < 17; i++) {
    // Remainders vary the crowns without chance, so the wood looks the same each time: i = 5 gives
    // x = 200, a size of 30 + 35 % 12 = 41 and a drop of 65 % 14 = 9. With 42 between them and
    // radii of at least 30, they overlap.
    const x = i * 42 - 10;
    const size = 30 + ((i * 7) % 12);
    pen.ellipse(x, y + ((i * 13) % 14), size, size * 0.8, { fill: shade(color, (i % 3) * 0.12) });
  }
}

function far(pen: Pen): void {
  sky(pen, ["#8fc8ff", "#ffd3ea", "#fff1f7"]);
  pen.path("M170 440L330 236Q352 214 376 236L560 440Z", {
    fill: { from: [0, 220], to: [0, 440], colors: ["#a9b4f0", "#d9cdf5"] },
  });
  // The snow cap repeats the summit of the mountain, from 330 236 to 376 236, so both paths have
  // to change together.
  pen.path("M330 236Q352 214 376 236L420 285L396 274L380 296L356 270L332 296L314 272L284 294Z", {
    fill: "#ffffff",
  });
  hill(pen, "M0 410Q120 340 280 396T640 372V520H0Z", "#f7b9dc");
  bloom(pen, 408, "#ffb3d6");
  // Drawn after the blooming wood, whose lower edge it hides.
  hill(pen, "M0 446Q160 400 330 440T640 424V540H0Z", "#c9ee9a");
}

/** From the gate down between the nests. */
const STREAM =
  "M386 456C386 510 290 510 290 590T288 800T280 1020T292 1180T250 1400L230 1570H350Q360 1400 352 1300T340 1180T316 1020T326 800T338 590C338 530 408 520 408 456Z";

function bridge(pen: Pen): void {
  const red = "#e8483f";
  pen.ellipse(0, 20, 96, 12, { fill: palette.ink, alpha: 0.18 });
  solid(pen, "M-98 14Q0 -54 98 14V30Q0 -34 -98 30Z", red, [-24, 30]);
  for (const x of [-84, -44, 0, 44, 84]) {
    // A parabola lets the posts follow the arch: y is -20 in the middle, about -12 at x = 44 and
    // about 10 at x = 84.
    const y = -20 + 0.0043 * x * x;
    solid(pen, block(x - 6, y - 36, 12, 40, 4), red, [y - 36, y + 4]);
    solid(pen, round(x, y - 38, 7, 6), palette.yellow, [y - 44, y - 32]);
  }
  // The handrail comes last, to run in front of the posts.
  cord(pen, "M-84 -14Q0 -68 84 -14", red, 6);
}

function valley(pen: Pen): void {
  ground(pen, "M0 462Q160 440 320 460T640 452", GRASS, themes[27].litter);
  // Half of this line falls outside the stream. The fill that follows covers the inner half and
  // leaves a bank 6 wide, so the order matters.
  pen.path(STREAM, { line: shade(GRASS, -0.3), lineWidth: 12 });
  pen.path(STREAM, { fill: WATER });
  pen.path(
    "M330 520q-14 30 -14 60M306 660q-4 40 -4 70M300 860q-4 40 -4 80M312 1100q4 40 8 60M300 1260q0 50 -8 90",
    {
      line: "#ffffff",
      lineWidth: 5,
      alpha: 0.7,
    },
  );
  pen.within(310, 1176, 0.95, 0, () => bridge(pen));
  for (const [x, y] of [
    [70, 1168],
    [536, 1176],
  ] as const)
    pen.within(x, y, 1, 0, () => stoneLamp(pen));
}

function stoneLamp(pen: Pen): void {
  const stone = "#c3bfd9";
  pen.ellipse(0, 4, 30, 7, { fill: palette.ink, alpha: 0.2 });
  // Built from the ground up, each stone part reaching 2 into the one below, so that no gap shows
  // between them.
  solid(pen, "M-20 4L-14 -8H14L20 4Z", stone, [-8, 4]);
  solid(pen, block(-8, -38, 16, 32, 3), stone, [-38, -6]);
  solid(pen, block(-17, -64, 34, 28, 5), stone, [-64, -36]);
  pen.box(-9, -58, 18, 16, 4, { fill: "#ffe98f" });
  solid(pen, "M-30 -62Q-12 -70 0 -86Q12 -70 30 -62Z", stone, [-86, -62]);
}

const gate = (pen: Pen): void => {
  const red = "#e8483f";
  for (const side of [-1, 1] as const) {
    // The pillars lean inward, from 54 off the middle at the foot to 50 at the top. The beams come
    // later and cover their upper ends.
    solid(
      pen,
      `M${side * 50 - 7} -124H${side * 50 + 7}L${side * 54 + 8} 0H${side * 54 - 8}Z`,
      red,
      [-124, 0],
    );
    solid(pen, block(side * 54 - 12, -12, 24, 14, 3), "#4a4568", [-12, 2]);
  }
  solid(pen, block(-66, -102, 132, 13, 3), red, [-102, -89]);
  solid(pen, block(-9, -122, 18, 26, 3), palette.yellow, [-122, -96]);
  solid(
    pen,
    "M-88 -140Q-40 -128 0 -128T88 -140L82 -120Q40 -112 0 -112T-82 -120Z",
    red,
    [-140, -112],
  );
  solid(
    pen,
    "M-94 -152Q-40 -138 0 -138T94 -152L90 -138Q40 -126 0 -126T-90 -138Z",
    "#4a4568",
    [-152, -126],
  );
  gleam(pen, "M-52 -84V-30", 4);
};

const cherry = leafyTree("#ff9ccb", "#8a5a4a", (pen) => {
  // Five petals, 72 degrees apart, with the yellow centre drawn over their inner ends.
  for (let angle = 0; angle < 360; angle += 72)
    pen.within(0, 0, 1, angle, () => pen.ellipse(0, -3.6, 2.6, 3, { fill: "#fff0f7" }));
  pen.ellipse(0, 0, 1.8, 1.8, { fill: "#ffc23d" });
});

const petal = (color: Color) =>
  drawn(26, 20, (pen) =>
    pen.path("M-11 0C-7 -8 2 -9 9 -5Q6 0 9 5C2 9 -7 8 -11 0Z", { fill: color }),
  );

/**
 * Seven columns of four petals make 28 bones. Two pictures and four sizes tie each size to one
 * colour: 1.3 and 1.6 go with the first, 0.9 and 1.1 with the second.
 */
const petals = falling("petal", {
  pictures: [petal("#ff8fc0"), petal("#ffb3d6")],
  seconds: SECONDS,
  columns: 7,
  rows: 3,
  sway: 46,
  tumbles: true,
  sizes: [1.3, 0.9, 1.6, 1.1],
});

/** Down the stream, where the nests leave it open. */
const floating = (x: number): readonly BoneFrame[] => [
  { at: 0, x: 0, y: 0, opacity: 0, toNext: "linear" },
  { at: 1, opacity: 1, toNext: "linear" },
  { at: SECONDS - 1, opacity: 1, toNext: "linear" },
  { at: SECONDS, x, y: -150, opacity: 0 },
];

/**
 * Pieces are listed from back to front. `others` has no movement, so the second cloud stands
 * still. The floating petals travel 150 down the stream, the first from y = 640 to 790, and are
 * transparent at both ends of the round, which hides their return. Their small shifts in x keep
 * them on the water where it bends.
 */
export const blossom = (): SkeletonParts => ({
  bones: {
    ...land,
    cloud: at(250, 250),
    others: at(520, 300),
    gate: at(392, 476),
    left: at(40, 500),
    right: at(604, 510),
    near: at(520, 486),
    first: at(318, 640),
    second: at(304, 860),
    third: at(330, 1240),
    ...petals.bones,
  },
  pieces: {
    far: still(0, 540, far),
    cloud: { bone: "cloud", picture: movingCloud("#ffffff", "#ffe3f1") },
    others: { bone: "others", picture: movingCloud("#ffffff", "#ffe3f1"), scale: 0.7 },
    valley: still(430, HEIGHT, valley),
    gate: standing("gate", 200, 180, gate),
    near: standing("near", 170, 190, cherry, 0.6),
    left: standing("left", 170, 190, cherry),
    right: standing("right", 170, 190, cherry, 1.1),
    first: { bone: "first", picture: petal("#ff8fc0") },
    second: { bone: "second", picture: petal("#ffc2de") },
    third: { bone: "third", picture: petal("#ff8fc0") },
    ...petals.pieces,
  },
  animations: {
    idle: {
      duration: SECONDS,
      bones: {
        cloud: drifting(SECONDS, 16),
        near: swaying(SECONDS, 1.6),
        left: swaying(SECONDS, -1.4),
        right: swaying(SECONDS, 1.4),
        first: floating(-8),
        second: floating(-6),
        third: floating(-20),
        ...petals.movement,
      },
    },
  },
});
