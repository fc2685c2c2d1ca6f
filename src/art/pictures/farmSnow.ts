/*
 * Paints the same snowy valley five times, in the light of five hours. An Hour holds what differs:
 * colours, whether the lamps are lit, and a function for what the sky contains; valley turns one
 * into a picture and keeps the landscape the same. It works from far to near, so a low sun sinks
 * behind the mountains. The places of stars and lights come from formulas rather than chance, so
 * repeated painting gives the same picture.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { cloud, ground, HEIGHT, HORIZON, hill, sky, sun, WIDTH } from "../farm/scenery";
import { spriteLooks, wholeSprite } from "../farm/sprites";
import { themes } from "../farm/themes";
import { pineTree } from "../farm/trees";
import { rounded, shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";

/* Behind the falling snow: one valley, at five hours of the day. */

interface Hour {
  readonly sky: readonly Color[];
  readonly mountains: Color;
  readonly hills: Color;
  readonly snow: Color;
  /** Whether somebody has lit the lamps. */
  readonly isDark: boolean;
  /** What stands in the sky. */
  readonly above: (pen: Pen) => void;
}

function stars(pen: Pen): void {
  for (let i = 0; i < 46; i++) {
    // Fractions of multiples scatter the stars: number 1 lies at 0.7549 of the width and 199 down,
    // number 2 at 0.5098 and 49. The factor 350 keeps them in the upper sky.
    const [x, y] = [((i * 0.7549) % 1) * WIDTH, ((i * 0.5698) % 1) * 350];
    const size = i % 7 === 0 ? 3 : 1.6;
    pen.ellipse(x, y, size, size, { fill: "#ffffff", alpha: i % 3 === 0 ? 1 : 0.65 });
  }
}

/** Curtains of light, of narrow strips that lie over each other. */
function northernLights(pen: Pen): void {
  for (const [y, color, height] of [
    [290, "#b57dff", 210],
    [330, "#5cf0e0", 170],
    [388, "#3dffa0", 190],
  ] as const)
    for (let x = -14; x < WIDTH; x += 14) {
      // y is also part of the wave's phase, so the three curtains don't sway in step.
      const foot = y + 26 * Math.sin(x / 74 + y) + 9 * Math.sin(x / 23);
      // The height changes by at most 36 either way, so the shortest strip still has 134 and the
      // box can't turn over.
      const top = foot - height - 36 * Math.sin(x / 47 + y);
      // Two hex digits of opacity are appended, which needs colours of six hex digits. Both ends
      // are transparent; 70 means 112 of 255, the strongest part, nearer the foot.
      const colors = [`${color}00`, `${color}30`, `${color}70`, `${color}00`];
      // Strips are 28 wide but 14 apart, so neighbours overlap by half. Beginning at -14 gives the
      // left edge its second layer as well.
      pen.box(x, top, 28, foot - top, 0, { fill: { from: [0, top], to: [0, foot], colors } });
    }
}

/**
 * The order counts: the position plus 1 becomes the number in the picture's name.
 */
const hours: readonly Hour[] = [
  {
    sky: ["#7f8ff0", "#ffb3d0", "#ffe3c2"],
    mountains: "#c3a9e8",
    hills: "#f5d9ee",
    snow: "#fdeaf4",
    isDark: false,
    above: (pen) => sun(pen, 306, 372, 46, "#ffe39a"),
  },
  {
    sky: ["#3fa4ff", "#9fdcff", "#eefaff"],
    mountains: "#9fbdf0",
    hills: "#dcebfd",
    snow: "#f2f8ff",
    isDark: false,
    above(pen) {
      sun(pen, 312, 268, 40, "#fff3a0");
      pen.within(470, 300, 0.9, 0, () => cloud()(pen));
      pen.within(120, 180, 1.1, 0, () => cloud()(pen));
    },
  },
  {
    sky: ["#6a4fc0", "#ff7f6a", "#ffd08a"],
    mountains: "#a8699f",
    hills: "#efb5b5",
    snow: "#ffe0d0",
    isDark: true,
    above: (pen) => sun(pen, 300, 366, 60, "#ffd35c"),
  },
  {
    sky: ["#0f1850", "#26398f", "#5a78cf"],
    mountains: "#44589f",
    hills: "#7f9bd9",
    snow: "#a9c2ee",
    isDark: true,
    above(pen) {
      stars(pen);
      // A faint halo, then the moon itself; they come after the stars, so the opaque moon hides
      // those behind it.
      pen.ellipse(312, 280, 60, 60, { fill: "#fff8d0", alpha: 0.14 });
      pen.ellipse(312, 280, 38, 38, { fill: "#fff6c9" });
      for (const [x, y, size] of [
        [300, 268, 8],
        [326, 288, 6],
        [306, 298, 4.5],
      ] as const)
        pen.ellipse(x, y, size, size, { fill: "#ecdfa0" });
    },
  },
  {
    sky: ["#0b1440", "#17406b", "#2f8f96"],
    mountains: "#2f5a85",
    hills: "#6fb3bf",
    snow: "#a6dbe0",
    isDark: true,
    above(pen) {
      stars(pen);
      northernLights(pen);
    },
  },
];

/**
 * width is measured from the peak to one side, so the mountain is twice as wide. Its foot lies 10
 * below the horizon.
 */
function mountain(pen: Pen, x: number, height: number, width: number, color: Color): void {
  const top = HORIZON - height;
  pen.path(`M${x - width} ${HORIZON + 10}L${x} ${top}L${x + width} ${HORIZON + 10}Z`, {
    fill: rounded(color, top, HORIZON, 0.2),
  });
  // Nearly equal shares of width and height put the corners of the snow cap about on the slopes:
  // with 170 and 150 the cap reaches 57.8 across at 54 down, where the slope is at 57.4.
  const [across, down] = [width * 0.34, height * 0.36];
  pen.path(
    `M${x} ${top}L${x + across} ${top + down}L${x + across * 0.5} ${top + down * 0.8}L${x + across * 0.1} ${top + down * 1.15}` +
      `L${x - across * 0.4} ${top + down * 0.75}L${x - across} ${top + down}Z`,
    { fill: "#ffffff", alpha: 0.85 },
  );
}

const GLOW = "#ffd86b";

/** With smoke, and snow on its roof. */
function cabin(pen: Pen, isDark: boolean): void {
  const wood = isDark ? "#8a5a48" : "#b5703c";
  // The two discs overlap into a glow that is stronger near the house; painted first, they stay
  // behind it.
  if (isDark)
    for (const radius of [120, 84])
      pen.ellipse(0, -34, radius, radius * 0.7, { fill: GLOW, alpha: 0.13 });
  pen.ellipse(0, 3, 84, 12, { fill: palette.ink, alpha: 0.16 });
  solid(pen, block(26, -134, 20, 46, 3), "#8b90b5", [-134, -88]);
  solid(pen, block(-60, -62, 120, 62, 5), wood, [-62, 0]);
  for (const y of [-46, -30, -14])
    pen.path(`M-56 ${y}H56`, { line: shade(wood, -0.3), lineWidth: 3 });
  solid(pen, "M-80 -54L0 -122L80 -54Q40 -62 0 -62Q-40 -62 -80 -54Z", "#ffffff", [-122, -54]);
  solid(pen, "M-13 0V-30a13 13 0 0 1 26 0V0Z", shade(wood, -0.3), [-43, 0]);
  for (const x of [-36, 36]) {
    solid(pen, block(x - 12, -42, 24, 22, 4), isDark ? GLOW : "#a9def5", [-42, -20]);
    pen.path(`M${x} -40V-22M${x - 10} -31H${x + 10}`, { line: wood, lineWidth: 3 });
  }
  for (const [x, y, size] of [
    [38, -150, 9],
    [48, -170, 12],
    [40, -194, 15],
  ] as const)
    pen.ellipse(x, y, size, size * 0.85, { fill: "#ffffff", alpha: 0.55 });
}

function snowman(pen: Pen): void {
  pen.ellipse(0, 4, 42, 9, { fill: palette.ink, alpha: 0.18 });
  cord(pen, "M-26 -54L-56 -72M26 -54L54 -78M-46 -66L-52 -56", "#8a5638", 4);
  solid(pen, round(0, -24, 36, 30), "#ffffff", [-54, 6]);
  solid(pen, round(0, -74, 27, 25), "#ffffff", [-99, -49]);
  // The two balls overlap between -54 and -49; the scarf comes after them and covers the joint.
  solid(pen, "M-27 -60Q0 -44 27 -60L25 -48Q0 -34 -25 -48Z", palette.red, [-60, -40]);
  solid(pen, "M12 -48L24 -46L21 -20L10 -22Z", palette.red, [-48, -20]);
  for (const x of [-9, 9]) pen.ellipse(x, -80, 3.4, 4.2, { fill: palette.ink });
  solid(pen, "M0 -75L24 -70L0 -66Z", palette.orange, [-75, -66]);
  for (const y of [-28, -14]) pen.ellipse(0, y, 3, 3, { fill: palette.ink });
  solid(pen, block(-27, -104, 54, 10, 5), palette.violet, [-104, -94]);
  solid(pen, block(-17, -130, 34, 28, 6), palette.violet, [-130, -102]);
  gleam(pen, "M-10 -123H4", 4);
}

/** Somebody has found out how smooth it is. */
function pond(pen: Pen, snow: Color): void {
  // These are coordinates of the whole picture, unlike in cabin and snowman. The ice lies 2 lower
  // than its rim, which therefore shows 7 at the top and 3 at the bottom.
  pen.ellipse(96, 1170, 82, 27, { fill: shade(snow, -0.3) });
  pen.ellipse(96, 1172, 74, 22, { fill: "#9fdcf5" });
  pen.path("M52 1168L84 1162M70 1180L128 1170M112 1184L140 1178", {
    line: "#ffffff",
    lineWidth: 4,
    alpha: 0.8,
  });
  pen.within(98, 1148, 0.66, 9, () => wholeSprite(spriteLooks.pond)(pen));
}

/**
 * The field sky is renamed to colors because the imported function sky is called below with them.
 */
const valley = ({ sky: colors, mountains, hills, snow, isDark, above }: Hour): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    sky(pen, colors);
    above(pen);
    mountain(pen, 120, 150, 170, mountains);
    mountain(pen, 560, 170, 190, mountains);
    mountain(pen, 330, 96, 150, shade(mountains, 0.2));
    hill(pen, "M0 424Q120 378 270 420T640 404V520H0Z", hills);
    ground(pen, "M0 456Q160 436 320 458T640 450", snow, themes[26].litter);
    // Listed from back to front: y grows and the size never shrinks, so a nearer tree covers a
    // farther one.
    for (const [x, y, size] of [
      [246, 452, 0.36],
      [494, 458, 0.5],
      [534, 472, 0.72],
      [90, 486, 0.72],
      [30, 502, 1],
      [604, 512, 1.05],
    ] as const)
      pen.within(x, y, size, 0, () => pineTree(pen));
    pen.within(390, 478, 0.98, 0, () => cabin(pen, isDark));
    pond(pen, snow);
    pen.within(586, 1180, 0.9, 0, () => snowman(pen));
  },
});

/** "farm/farmSkin/nc_qhzy_tu_1" to "…_5", from dawn to the northern lights. */
export default Object.fromEntries(
  hours.map((hour, i) => [`farm/farmSkin/nc_qhzy_tu_${i + 1}`, valley(hour)]),
);
