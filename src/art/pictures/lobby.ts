/*
 * Draws the furniture of the lobby: bars, buttons, marks and the icons of its tabs. Pictures with
 * a fixed path stand in a table, while a tab's icon is made on request by a function that takes
 * the tab's name from the path; the default export offers both. The sword and the person are drawn
 * around their own origin, so that callers can move and turn them. Everything is layered from back
 * to front.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

const { ink } = palette;
const steel = "#dfe7f7";
const gold = palette.yellow;

/** Two eyes and a smile. */
function face(pen: Pen, x: number, y: number): void {
  for (const side of [-1, 1]) pen.ellipse(x + side * 8, y, 3.2, 4.4, { fill: ink });
  pen.path(`M${x - 5} ${y + 8}q5 5 10 0`, { line: ink, lineWidth: 3 });
}

/** Upright, its blade around the point (0, 0). */
export function sword(pen: Pen): void {
  // The order hides the joints: the guard, from 25 to 35, covers the blade's end at 28 and the
  // grip's start at 34, and the pommel covers the grip's end at 50.
  solid(pen, block(-5, 34, 10, 16, 3), palette.blue, [34, 50]);
  solid(pen, "M0 -60L9 -38V28H-9V-38Z", steel, [-60, 28]);
  pen.path("M0 -57L8 -37V28H0Z", { fill: shade(steel, -0.2) });
  solid(pen, block(-17, 25, 34, 10, 5), gold, [25, 35]);
  solid(pen, round(0, 51, 6), gold, [45, 57]);
}

/**
 * The point (x, y) is the middle of the head. The coat begins at 16 below it and the head reaches
 * down to 21, so the head must come second to cover the collar.
 */
export function person(pen: Pen, x: number, y: number, hair: Color, coat: Color): void {
  pen.within(x, y, 1, 0, () => {
    solid(pen, "M-25 46V34Q-25 16 0 16T25 34V46Z", coat, [16, 46]);
    solid(pen, round(0, 0, 21), "#ffdfba", [-21, 21]);
    pen.path("M-21 2C-22 -30 22 -30 21 2Q15 -10 -2 -10T-21 2Z", {
      fill: hair,
      line: ink,
      lineWidth: 2,
    });
    face(pen, 0, 3);
  });
}

/** What the tabs of the lobby lead to. */
const tabs: Readonly<Record<string, (pen: Pen) => void>> = {
  /** A market stall. */
  ShopLayer(pen) {
    solid(pen, block(16, 40, 68, 50, 8), "#ffb45e", [40, 90]);
    solid(pen, block(28, 52, 44, 24, 5), "#8a4a2f", [52, 76]);
    solid(pen, round(50, 66, 11), gold, [55, 77]);
    solid(pen, block(10, 76, 80, 15, 6), "#ffcf8a", [76, 91]);
    const awning = "M18 10H82L94 38V42a8.8 9 0 0 1 -17.6 0";
    // With the arc that ends the awning's first part these make five, and 5 * 17.6 leads from the
    // right edge at 94 back to 6.
    const scallops = "a8.8 9 0 0 1 -17.6 0".repeat(4);
    solid(pen, `${awning}${scallops}V38Z`, palette.red, [10, 52]);
    // The second and fourth of five stripes. Each is 12.8 wide at the top and 17.6 at the bottom,
    // so the second starts at 18 + 12.8 = 30.8 and at 6 + 17.6 = 23.6.
    for (const [top, bottom] of [
      [30.8, 23.6],
      [56.4, 58.8],
    ] as const) {
      pen.path(`M${top} 10h12.8L${bottom + 17.6} 38v4a8.8 9 0 0 1 -17.6 0v-4Z`, {
        fill: rounded("#ffffff", 10, 52),
      });
    }
  },
  /** A crystal ball with a star in it. */
  SummonCardLayer(pen) {
    solid(pen, "M30 70H70L80 92H20Z", gold, [70, 92]);
    solid(pen, round(50, 42, 35), palette.violet, [7, 77]);
    pen.ellipse(50, 50, 24, 20, { fill: "#ffffff", alpha: 0.18 });
    sign(pen, "star", 50, 43, palette.violet, 0.95);
    gleam(pen, "M24 34Q29 19 43 15");
  },
  /** A hand of cards. */
  DeckLayer(pen) {
    // The cards turn around a point below them, (50, 88), which fans them out. The upright one
    // comes last to lie on top.
    for (const [angle, color] of [
      [-20, palette.teal],
      [20, palette.pink],
      [0, "#fff3d6"],
    ] as const) {
      pen.within(50, 88, 1, angle, () => {
        solid(pen, block(-24, -78, 48, 72, 9), color, [-78, -6]);
      });
    }
    solid(pen, "M34 42L30 22L41 30L50 16L59 30L70 22L66 42Z", gold, [16, 42]);
    solid(pen, round(50, 54, 19), palette.orange, [35, 73]);
    face(pen, 50, 53);
  },
  /** Crossed swords. */
  BattleLayer(pen) {
    solid(pen, round(50, 46, 33), palette.red, [13, 79]);
    // Turned by 45 degrees, the tip 60 away from the middle lies about 42 to the side and 42 up,
    // which keeps it within the icon.
    for (const angle of [45, -45]) pen.within(50, 47, 1, angle, () => sword(pen));
  },
  /** A flag on a summit. */
  ChallengLayer(pen) {
    solid(pen, "M66 40L96 90H46Z", "#6f7fd6", [40, 90]);
    solid(pen, "M40 32L78 90H4Z", "#8fa2f5", [32, 90]);
    pen.path("M40 32L54 54L46 51L40 58L33 51L25 55Z", { fill: "#ffffff" });
    // The pole reaches down to 38, past the summit at 32, so no gap opens between them.
    solid(pen, block(37, 4, 6, 34, 3), steel, [4, 38]);
    solid(pen, "M43 6L74 14L43 27Z", palette.orange, [6, 27]);
  },
  /** Friends. */
  AllianceLayer(pen) {
    person(pen, 68, 32, "#7a4a2b", palette.teal);
    person(pen, 34, 44, "#ff9d2e", palette.blue);
  },
};

const others: Readonly<Record<string, PictureData>> = {
  /** What the player's belongings stand on, at the upper edge of the screen. */
  "Lobby/top": {
    width: 16,
    height: 84,
    source(pen) {
      // Ink fills the whole strip first; the boxes above it end at 80, which leaves the last 4
      // units as a dark edge. Nothing changes from left to right, so the strip can be widened
      // freely.
      pen.box(0, 0, 16, 84, 0, { fill: ink });
      pen.box(0, 75, 16, 5, 0, { fill: palette.rim });
      const fill = { from: [0, 0], to: [0, 75], colors: ["#2c3186", "#4a53c0"] } as const;
      pen.box(0, 0, 16, 75, 0, { fill });
    },
  },
  /** A shield for the player's level. */
  "Lobby/level": icon((pen) => {
    const shield = "M50 4L90 16V50Q88 80 50 96Q12 80 10 50V16Z";
    solid(pen, shield, palette.blue, [4, 96]);
    gleam(pen, "M20 24L46 16");
  }, 72),
  /** What the tabs stand in, to the lower edge of the screen. */
  "Lobby/tabs": {
    width: 16,
    height: 108,
    source(pen) {
      pen.box(0, 0, 16, 108, 0, { fill: ink });
      pen.box(0, LINE, 16, 5, 0, { fill: palette.rim });
      // The colors of the upper bar in reverse: both bars are lighter on the side that faces the
      // middle of the screen.
      const fill = { from: [0, 9], to: [0, 108], colors: ["#4a53c0", "#2c3186"] } as const;
      pen.box(0, LINE + 5, 16, 99, 0, { fill });
    },
  },
  /** Three lines: more is folded away here. */
  "Lobby/more": icon((pen) => {
    solid(pen, block(8, 8, 84, 84, 22), palette.blue, [8, 92]);
    for (const y of [28, 46, 64])
      pen.box(27, y, 46, 10, 5, { fill: "#ffffff", line: ink, lineWidth: 3 });
  }, 72),
  "Lobby/last_standing": icon((pen) => {
    solid(pen, block(8, 8, 84, 84, 22), palette.violet, [8, 92]);
    sign(pen, "crown", 50, 50, palette.violet, 1.35);
  }, 80),
  "Lobby/present": icon((pen) => {
    solid(pen, "M50 30Q24 34 20 18T50 28Q76 4 80 18T50 30Z", palette.yellow, [8, 32]);
    solid(pen, block(12, 44, 76, 48, 8), palette.red, [44, 92]);
    solid(pen, block(5, 28, 90, 22, 7), palette.red, [28, 50]);
    // Runs from 30 to 90, just short of the lid's top at 28 and the box's bottom at 92, so the
    // ribbon leaves the outer edges alone.
    pen.box(42, 30, 16, 60, 0, { fill: rounded(gold, 30, 90) });
    gleam(pen, "M14 36H34");
  }, 84),
  "Lobby/add": icon((pen) => {
    solid(pen, block(8, 8, 84, 84, 24), palette.green, [8, 92]);
    // The wider ink cross has to come first; (26 - 15) / 2 leaves 5.5 units of it along either
    // side of the white one.
    pen.path("M50 28V72M28 50H72", { line: ink, lineWidth: 26 });
    pen.path("M50 30V70M30 50H70", { line: "#ffffff", lineWidth: 15 });
  }, 44),
  "Lobby/speech": icon((pen) => {
    const bubble = "M14 14H86Q94 14 94 24V62Q94 72 86 72H48L26 92V72H14Q6 72 6 62V24Q6 14 14 14Z";
    solid(pen, bubble, "#ffffff", [14, 92]);
    for (const x of [30, 50, 70]) pen.ellipse(x, 43, 6, 6, { fill: palette.blue });
  }, 40),
  /** What the player's favourite hero stands on. */
  "Lobby/pedestal": {
    width: 340,
    height: 96,
    source(pen) {
      pen.ellipse(170, 54, 168, 42, { fill: ink, alpha: 0.35 });
      pen.ellipse(170, 50, 150, 36, { fill: ink });
      pen.ellipse(170, 48, 145, 32, { fill: "#6a74e0" });
      // The same ellipse as the one before, 6 units higher: what still shows of the darker one
      // below becomes the side of the stone.
      pen.ellipse(170, 42, 145, 32, { fill: rounded("#aab6ff", 10, 74, 0.15) });
      pen.ellipse(170, 42, 108, 22, { line: "#ffffff", lineWidth: 4, alpha: 0.6 });
    },
  },
  "UI/red_dot": {
    width: 30,
    height: 30,
    source(pen) {
      pen.ellipse(15, 15, 15, 15, { fill: ink });
      pen.ellipse(15, 15, 11.5, 11.5, { fill: rounded("#ff3b3b", 3, 27, 0.2) });
      pen.ellipse(12, 10.5, 4.5, 3, { fill: "#ffffff", alpha: 0.7 });
    },
  },
  /** The block that lifts the marked tab out of them. */
  "Lobby/tab_on": {
    width: 80,
    height: 140,
    borders: [32, 40, 32, 30],
    source(pen) {
      // At 180 the box is 40 taller than the picture, which puts its lower rounded corners below
      // the edge. The gradient still ends at 140, where the picture does.
      pen.box(0, 0, 80, 180, RADIUS + LINE, { fill: ink });
      pen.box(LINE, LINE, 80 - 2 * LINE, 180, RADIUS, { fill: shade(gold, -0.3) });
      pen.box(LINE + 4, LINE, 80 - 2 * LINE - 8, 180, RADIUS - 2, {
        fill: rounded(gold, 0, 140, 0.2),
      });
      pen.box(18, 11, 44, 7, 3.5, { fill: "#ffffff", alpha: 0.55 });
    },
  },
};

function lobby(path: string): PictureData | null {
  // The prefix is 10 characters long, so "Lobby/tab_ShopLayer" gives "ShopLayer". The rest must
  // match a key of tabs exactly, odd spellings included. "Lobby/tab_on" matches none, gives null
  // here and is found in the table instead.
  const draw = path.startsWith("Lobby/tab_") && tabs[path.slice(10)];
  return draw ? icon(draw) : null;
}

export default [others, lobby];
