/*
 * Paints what a knife-throwing scene needs: seven round targets, seven knives, a plank wall and
 * two small icons, exported as one record from picture path to drawing data. `target` lays an
 * outline and a rim under a face given as a function, and `knife` joins a named blade to a guard
 * and a handle. Faces place repeated parts with `around`, which turns the pen about the middle.
 * The position of an entry in its list becomes its number in the path, so reordering a list
 * changes which picture a path shows.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";
import { slice } from "../wheel";

const { ink, red, yellow, green, blue, violet, orange, teal, pink } = palette;
const wood = "#c98a4b";
const steel = "#dfe7f7";

// --- Targets: one sees each of them turn ---

const SIZE = 300;
const MIDDLE = SIZE / 2;

/**
 * The center is fixed at the middle of a target, so a disc can't be used inside `around`, where
 * the origin has already moved there.
 */
const disc = (pen: Pen, radius: number, color: Color): void =>
  pen.ellipse(MIDDLE, MIDDLE, radius, radius, { fill: color });

/** So many of the same around the middle, drawn as if they were above it. */
function around(pen: Pen, count: number, draw: (i: number) => void): void {
  // The origin moves to the middle and the pen turns by an equal share of 360 degrees, so `draw`
  // works around (0, 0) with negative y pointing outwards. A count of 4 gives turns of 0, 90, 180
  // and 270.
  for (let i = 0; i < count; i++) pen.within(MIDDLE, MIDDLE, 1, (360 / count) * i, () => draw(i));
}

/** `face` lies inside a rim of that color. */
const target = (rim: Color, face: (pen: Pen) => void): PictureData => ({
  width: SIZE,
  height: SIZE,
  source(pen) {
    // The ink disc touches the edges of the picture, and the rim, smaller by LINE, leaves a ring
    // of it as the outline. The face comes last and has to stay inside the rim, or it paints over
    // both.
    disc(pen, MIDDLE, ink);
    disc(pen, MIDDLE - LINE, rim);
    face(pen);
  },
});

const targets: readonly PictureData[] = [
  // A slice of a trunk.
  target("#8a5a34", (pen) => {
    disc(pen, 130, "#f0c88f");
    // The rings sit a little off the middle and are slightly flattened, so they look grown. The
    // largest reaches 4 + 112 + 3 = 119 from the middle, still on the disc of 130.
    for (const r of [112, 90, 66, 42, 18])
      pen.ellipse(MIDDLE + 4, MIDDLE - 3, r, r * 0.96, { line: wood, lineWidth: 6 });
    pen.path("M150 146L236 74M150 146L88 232", { line: wood, lineWidth: 6 });
  }),
  // Rings, as archers have them.
  target("#ffffff", (pen) => {
    // Largest first: a disc hides the middle of the one before it, and in reverse order just the
    // red one of 128 would remain.
    for (const [r, color] of [
      [128, red],
      [100, "#ffffff"],
      [72, red],
      [44, "#ffffff"],
      [20, red],
    ] as const)
      disc(pen, r, color);
    // From 128 down to 100, exactly the width of the outermost red ring.
    around(pen, 4, () => pen.box(-4, -128, 8, 28, 3, { fill: yellow }));
  }),
  // A watermelon.
  target(green, (pen) => {
    // The stripes end at 128 from the middle, where the pale disc painted next begins.
    around(pen, 12, () => pen.path("M-8 -146L8 -146L4 -128H-4Z", { fill: shade(green, -0.35) }));
    disc(pen, 128, "#e9ffd9");
    disc(pen, 118, red);
    // Nine seeds 40 degrees apart on the outer ring, five 72 degrees apart on the inner one.
    for (const [count, distance] of [
      [9, -88],
      [5, -48],
    ] as const)
      around(pen, count, () => pen.ellipse(0, distance, 5, 9, { fill: ink }));
  }),
  // A knight's shield.
  target(steel, (pen) => {
    disc(pen, 124, ink);
    // Colors alternate by `i % 2`, so the count must be even, or the first and last quarter would
    // match side by side.
    around(pen, 4, (i) => pen.path(slice(120, 4), { fill: i % 2 ? blue : yellow }));
    around(pen, 8, () => pen.ellipse(0, -136, 6, 6, { fill: shade(steel, -0.4) }));
    solid(pen, round(MIDDLE, MIDDLE, 34), steel, [116, 184]);
    sign(pen, "crown", MIDDLE, MIDDLE, yellow, 0.9);
  }),
  // Half an orange.
  target(orange, (pen) => {
    disc(pen, 130, "#fff3d6");
    // Shifting a slice by 12 along its own turn opens gaps between neighbors and around the
    // middle. The first one is yellow, the others a light orange.
    around(pen, 9, (i) =>
      pen.within(0, -12, 1, 0, () =>
        pen.path(slice(106, 10), { fill: i === 0 ? yellow : shade(orange, 0.2) }),
      ),
    );
  }),
  // A doughnut.
  target("#e0a55c", (pen) => {
    disc(pen, 132, pink);
    around(pen, 11, (i) => {
      // `i % 4` stays within the four colors; the fallback is there for the type checker.
      const color = [yellow, teal, "#ffffff", violet][i % 4] ?? yellow;
      // Turning by multiples of 50 and 80 degrees scatters the sprinkles without chance, so the
      // picture comes out the same every time.
      pen.within(0, -106, 1, 50 * i, () => pen.box(-4, -12, 8, 24, 4, { fill: color }));
      pen.within(6, -70, 1, 80 * i, () => pen.box(-4, -10, 8, 20, 4, { fill: color }));
    });
    disc(pen, 42, ink);
    disc(pen, 38, shade("#e0a55c", -0.4));
  }),
  // The sun itself.
  target(yellow, (pen) => {
    // The rays stand on the circle of radius 92 that is painted next, and its outline covers their
    // feet. Twelve is even, so orange and pale yellow alternate all the way round.
    around(pen, 12, (i) =>
      pen.path("M-26 -92L0 -142L26 -92Z", { fill: i % 2 ? orange : shade(yellow, 0.5) }),
    );
    solid(pen, round(MIDDLE, MIDDLE, 92), yellow, [58, 242]);
    for (const x of [118, 182]) pen.ellipse(x, 136, 10, 15, { fill: ink });
    pen.path("M108 176Q150 220 192 176", { line: ink, lineWidth: 10 });
    for (const x of [96, 204]) pen.ellipse(x, 168, 14, 9, { fill: orange });
  }),
];

// --- Knives: as wide at the guard as there is room on the circle ---

const WIDTH = 47;
const LENGTH = 140;

/** Blades point up, above the guard. */
const blades = {
  kitchen: "M18 66V22Q20 8 32 6V66Z",
  dagger: "M16 66V26L24 5L31 26V66Z",
  wavy: "M17 66Q9 54 17 42T18 20L24 5L30 20Q22 30 30 42T30 66Z",
  broad: "M12 66V18L24 5L35 18V66Z",
  arrow: "M20 66V34H8L24 5L39 34H27V66Z",
  leaf: "M20 66Q4 36 24 5Q43 36 27 66Z",
} as const;

/**
 * The parts share fixed heights: blades end at 66, the guard runs from 64 to 76, and the handle
 * from 76 to 132. A new blade must end at 66 as well, to reach under the guard.
 */
const knife = (
  blade: keyof typeof blades,
  color: Color,
  guard: Color,
  handle: Color,
): PictureData => ({
  width: WIDTH,
  height: LENGTH,
  source(pen) {
    solid(pen, blades[blade], color, [5, 66]);
    // One gleam serves every blade, so each has to cover x = 22 from y = 30 to 58.
    gleam(pen, "M22 30V58", 3);
    solid(pen, block(17, 76, 13, 56, 5), handle, [76, 132]);
    for (const y of [92, 104, 116])
      pen.path(`M18 ${y}H29`, { line: shade(handle, -0.35), lineWidth: 3 });
    // Last, because it hides the joint of blade and handle. Its width leaves LINE free at both
    // sides for the outline.
    solid(pen, block(LINE, 64, WIDTH - 2 * LINE, 12, 5), guard, [64, 76]);
  },
});

const knives: readonly PictureData[] = [
  knife("kitchen", steel, wood, wood),
  knife("dagger", steel, yellow, red),
  knife("wavy", "#bdf5c4", green, "#4f6b3a"),
  knife("broad", steel, blue, blue),
  knife("arrow", "#ffd9a0", orange, wood),
  knife("leaf", "#ffc9e6", pink, violet),
  knife("dagger", yellow, red, violet),
];

// --- The stage ---

const [ROOM, HEIGHT] = [616, 1100];

/** A wall of planks, on which a light falls. */
const ground: PictureData = {
  width: ROOM,
  height: HEIGHT,
  source(pen) {
    pen.box(0, 0, ROOM, HEIGHT, RADIUS, { fill: ink });
    // Position, size and corner radius for `pen.box`. An inset of 2 * LINE on both sides takes 4 *
    // LINE off the width and the height.
    const inside = [2 * LINE, 2 * LINE, ROOM - 4 * LINE, HEIGHT - 4 * LINE, RADIUS - 6] as const;
    pen.box(...inside, { fill: rounded("#4a3f8f", 0, HEIGHT, 0.3) });
    // Seams at 108, 208, 308, 408 and 508 make six planks; the limit keeps a seam off the right
    // edge.
    for (let x = 108; x < ROOM - 20; x += 100)
      pen.path(`M${x} 8V${HEIGHT - 8}`, { line: ink, lineWidth: 3, alpha: 0.35 });
    // The faint discs overlap, so the middle gets three layers and the outer ring one: a glow that
    // fades in steps.
    for (const r of [286, 240, 196])
      pen.ellipse(ROOM / 2, HEIGHT / 2 - 100, r, r, { fill: "#ffe9a8", alpha: 0.09 });
  },
};

/**
 * Counts from 1: the first target becomes "FlyKnife/target/1".
 */
const numbered = (folder: string, pictures: readonly PictureData[]) =>
  Object.fromEntries(pictures.map((picture, i) => [`FlyKnife/${folder}/${i + 1}`, picture]));

export default {
  ...numbered("target", targets),
  ...numbered("knife", knives),
  "FlyKnife/ground": ground,
  "FlyKnife/star": icon(
    (pen) =>
      solid(pen, "M50 4L64 34L97 38L73 61L79 94L50 78L21 94L27 61L3 38L36 34Z", yellow, [4, 94]),
    60,
  ),
  "FlyKnife/chip": icon((pen) => solid(pen, "M10 60L40 8L92 40L60 92Z", wood, [8, 92]), 22),
} satisfies Record<string, PictureData>;
