/*
 * Draws the icons of the side columns from a table of functions, one for each name. Shapes that
 * recur, such as presents, calendars, phones and cards, are helpers that take colors and a sign,
 * and many icons add a small mark on top. The export wraps each function as an icon and puts
 * "sideButtons/" before its name, so a key in the table is part of a public path. What is drawn
 * later covers what came before, so the order of calls within an icon is its stacking.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { block, cord, gleam, icon, round, type Sign, sign, solid } from "../shapes";
import { palette } from "../style";
import { person, sword } from "./lobby";

/* The icons of the columns at the sides of the home page. */

const { ink, red, yellow, green, blue, violet, orange, teal, pink } = palette;
const paper = "#fff3d6";
const wood = "#c98a4b";
const steel = "#dfe7f7";

/** A present with a bow. */
function present(pen: Pen, color: Color, ribbon: Color): void {
  // The bow comes first so that the lid hides its lower end, and the ribbon last so that it
  // crosses both lid and box. It stops a unit short of their outer edges, at 31 and 91, to leave
  // the outline in view.
  solid(pen, "M50 32Q22 36 20 18T50 28Q78 2 80 18T50 32Z", ribbon, [8, 34]);
  solid(pen, block(14, 44, 72, 48, 8), color, [44, 92]);
  solid(pen, block(8, 30, 84, 21, 7), color, [30, 51]);
  pen.box(42, 31, 16, 60, 0, { fill: rounded(ribbon, 30, 92) });
  gleam(pen, "M17 38H35");
}

/** A sheet of a calendar. */
function calendar(pen: Pen, color: Color, what: Sign | { letter: string }): void {
  solid(pen, block(10, 16, 80, 76, 12), paper, [16, 92]);
  // The header repeats the sheet's upper corners of radius 12; a change to one needs the same in
  // the other. Below it the sheet runs from 40 to 92, which puts the sign's center at 66.
  solid(pen, "M10 40V28Q10 16 22 16H78Q90 16 90 28V40Z", color, [16, 40]);
  for (const x of [32, 68]) solid(pen, block(x - 4, 6, 8, 20, 4), steel, [6, 26]);
  sign(pen, what, 50, 66, color, 0.95);
}

/** A small round mark at the lower right. */
function mark(pen: Pen, color: Color, what: Sign | { letter: string }): void {
  // Call this after the main drawing, because it lies over the lower right of it.
  solid(pen, round(75, 74, 19), color, [55, 93]);
  sign(pen, what, 75, 74, color, 0.6);
}

function coin(pen: Pen, x: number, y: number, r: number): void {
  // The pair holds the top and bottom of the disc, so the shading follows the coin wherever it is
  // placed and however large it is.
  solid(pen, round(x, y, r), yellow, [y - r, y + r]);
  pen.ellipse(x, y, r * 0.74, r * 0.74, { line: shade(yellow, -0.25), lineWidth: 3 });
}

function phone(pen: Pen, color: Color): void {
  solid(pen, block(24, 6, 52, 88, 12), color, [6, 94]);
  solid(pen, block(32, 18, 36, 58, 4), "#cfe6ff", [18, 76]);
  pen.ellipse(50, 85, 4, 4, { fill: ink });
}

function gamepad(pen: Pen, color: Color): void {
  // Each T mirrors the control point before it: 90, 28 around 94, 62 gives 98, 96. Moving a Q
  // therefore bends the curve after it too.
  const body = "M28 28H72Q90 28 94 62T78 80Q70 80 64 66H36Q30 80 22 80T6 62Q10 28 28 28Z";
  solid(pen, body, color, [28, 80]);
  pen.path("M32 38V56M23 47H41", { line: "#ffffff", lineWidth: 7 });
  for (const [x, y] of [
    [64, 52],
    [74, 42],
  ] as const)
    pen.ellipse(x, y, 5, 5, { fill: "#ffffff" });
}

function card(pen: Pen, x: number, angle: number, color: Color, what: Sign): void {
  // Card and sign are drawn around a local origin, so they tilt together. The height is fixed at
  // 52; callers choose only the place across and the angle.
  pen.within(x, 52, 1, angle, () => {
    solid(pen, block(-22, -34, 44, 66, 8), color, [-34, 32]);
    sign(pen, what, 0, 0, color, 0.75);
  });
}

const drawings: Readonly<Record<string, (pen: Pen) => void>> = {
  // --- Offers, events and tasks ---

  recharge(pen) {
    present(pen, red, yellow);
    mark(pen, violet, "star");
  },
  task(pen) {
    solid(pen, block(16, 14, 68, 80, 10), wood, [14, 94]);
    pen.box(24, 24, 52, 62, 4, { fill: paper });
    solid(pen, block(34, 6, 32, 17, 6), steel, [6, 23]);
    // Only the height changes from row to row, since tick and line continue with relative steps.
    // The last tick is pale, unlike the two green ones.
    for (const [y, color] of [
      [40, green],
      [57, green],
      [74, "#d8c9a6"],
    ] as const) {
      pen.path(`M30 ${y}l4 5l8 -9`, { line: color, lineWidth: 5 });
      pen.path(`M49 ${y}h20`, { line: "#b39a6a", lineWidth: 5 });
    }
  },
  SeasonSign: (pen) => calendar(pen, orange, "check"),
  Activity(pen) {
    // The ribbon tails go first, so that the medal covers the place where they meet.
    solid(pen, "M34 52L22 94L40 86L50 96L60 86L78 94L66 52Z", blue, [52, 96]);
    solid(pen, round(50, 40, 33), orange, [7, 73]);
    pen.ellipse(50, 40, 25, 25, { line: paper, lineWidth: 4 });
    sign(pen, "star", 50, 40, orange, 0.85);
  },
  heroload(pen) {
    // The post runs behind both boards and shows again in the gap between 42 and 48.
    cord(pen, "M50 12V94", wood, 8);
    solid(pen, "M20 16H72L88 29L72 42H20Z", blue, [16, 42]);
    solid(pen, "M80 48H30L14 61L30 74H80Z", yellow, [48, 74]);
    gleam(pen, "M27 23H50");
  },
  Rainbow(pen) {
    // Each arc is a half circle that stands on y = 70. The radii differ by 10 and the cords are 9
    // wide, so the bands lie side by side.
    for (const [r, color] of [
      [42, red],
      [32, yellow],
      [22, teal],
    ] as const)
      cord(pen, `M${50 - r} 70A${r} ${r} 0 0 1 ${50 + r} 70`, color, 9);
    for (const x of [16, 84]) {
      // The clouds hide the feet of the arcs. The left one reaches from 2 to 30 and the feet stand
      // at 8, 18 and 28; the right one mirrors this with 70 to 98.
      const cloud = `M${x - 14} 86a11 11 0 0 1 4 -20a12 12 0 0 1 21 2a10 10 0 0 1 3 18Z`;
      solid(pen, cloud, "#ffffff", [60, 86]);
    }
  },
  Achievement(pen) {
    // The handles come before the cup, which covers their ends.
    cord(pen, "M26 20H10Q10 46 32 48M74 20H90Q90 46 68 48", yellow, 6);
    solid(pen, "M44 54H56V78H44Z", yellow, [54, 78]);
    solid(pen, "M24 8H76Q78 58 50 62Q22 58 24 8Z", yellow, [8, 62]);
    solid(pen, block(28, 76, 44, 17, 6), violet, [76, 93]);
    sign(pen, "star", 50, 32, yellow, 0.75);
  },
  SevenSignIn: (pen) => calendar(pen, blue, { letter: "7" }),
  LimitBagGift(pen) {
    present(pen, violet, yellow);
    // The same disc as in mark, drawn here because its content is a pair of clock hands and not a
    // sign. A change of place or size in mark has to be repeated here.
    solid(pen, round(75, 74, 19), "#ffffff", [55, 93]);
    pen.path("M75 63V75L83 79", { line: ink, lineWidth: 5 });
  },
  OverBagGift(pen) {
    solid(pen, "M36 34Q4 62 14 84Q18 94 32 94H68Q82 94 86 84Q96 62 64 34Z", wood, [34, 94]);
    solid(pen, "M34 30L24 10L40 14L50 6L60 14L76 10L66 30Z", wood, [6, 30]);
    // Ties the sack where its two parts meet, and so hides the seam between them.
    cord(pen, "M33 33H67", red, 6);
    coin(pen, 50, 67, 18);
  },
  DiscountsGiftBag(pen) {
    solid(pen, "M50 6L84 26V86Q84 94 76 94H24Q16 94 16 86V26Z", green, [6, 94]);
    pen.ellipse(50, 26, 7, 7, { fill: paper, line: ink, lineWidth: 4 });
    // The slanted line and the two rings below make up a percent sign.
    pen.path("M36 78L64 46", { line: "#ffffff", lineWidth: 7 });
    for (const [x, y] of [
      [37, 50],
      [63, 74],
    ] as const)
      pen.ellipse(x, y, 7, 7, { line: "#ffffff", lineWidth: 6 });
  },
  OneYuanToBuy(pen) {
    solid(pen, round(50, 50, 43), yellow, [7, 93]);
    pen.ellipse(50, 50, 33, 33, { line: shade(yellow, -0.25), lineWidth: 4 });
    sign(pen, { letter: "1" }, 50, 50, yellow, 1.2);
    gleam(pen, "M18 38Q24 22 38 16");
  },
  CardLvGift(pen) {
    card(pen, 42, 0, violet, "star");
    solid(pen, "M74 40L96 66H84V94H64V66H52Z", green, [40, 94]);
  },
  SpecialRate(pen) {
    card(pen, 50, 0, yellow, "crown");
    pen.within(0, 0, 1, 0, () => mark(pen, red, "bolt"));
  },
  CumulativeGift(pen) {
    // Each stack is listed from the bottom up, so that a higher coin covers the one beneath it.
    // The left stack ends at y = 55, which leaves room for the star above.
    for (const [x, y] of [
      [32, 80],
      [32, 67],
      [68, 80],
      [68, 67],
      [68, 54],
      [68, 41],
    ] as const)
      solid(pen, round(x, y, 24, 12), yellow, [y - 12, y + 12], 5);
    sign(pen, "star", 32, 32, orange, 0.8);
  },
  SevenAdvert(pen) {
    solid(pen, block(8, 36, 84, 56, 8), violet, [36, 92]);
    solid(pen, "M8 34L86 10L91 25L13 49Z", "#ffffff", [10, 49]);
    for (const x of [22, 46, 70]) {
      // Follows the slanted upper edge of the bar, which rises 24 over a width of 78, about 0.31
      // for each unit. At x = 46 that gives 22.22.
      const y = 34 - (x - 8) * 0.31;
      pen.path(`M${x} ${y}l12 -4l-4 16l-12 4Z`, { fill: ink });
    }
    sign(pen, "play", 50, 67, violet, 0.85);
  },
  SpringFestival(pen) {
    cord(pen, "M50 4V20M50 76V94", yellow, 5);
    solid(pen, round(50, 48, 40, 29), red, [19, 77]);
    for (const rx of [24, 9]) pen.ellipse(50, 48, rx, 28, { line: "#ffb04d", lineWidth: 3 });
    // The two caps come last and cover the ends of the lantern's body as well as the cords that
    // enter it.
    for (const y of [12, 73]) solid(pen, block(32, y, 36, 12, 4), yellow, [y, y + 12]);
  },
  WuYi(pen) {
    // The hammer is drawn upright and the turn by 45 degrees tilts it whole. Its head follows the
    // handle and covers the top of it.
    pen.within(50, 52, 1, 45, () => {
      solid(pen, block(-6, -28, 12, 72, 5), wood, [-28, 44]);
      solid(pen, block(-30, -42, 60, 24, 7), steel, [-42, -18]);
    });
    mark(pen, red, { letter: "5" });
  },
  TreasureDraw(pen) {
    solid(pen, "M8 24L36 12L64 24L92 12V78L64 90L36 78L8 90Z", paper, [12, 90]);
    // The folds lie where the outline bends, at 36 and 64, each a unit short of the edge at both
    // ends.
    pen.path("M36 13V77M64 25V89", { line: "#d8c08c", lineWidth: 3 });
    pen.path("M18 72Q28 50 44 58T66 42", { line: orange, lineWidth: 5 });
    pen.path("M66 30L80 46M80 30L66 46", { line: red, lineWidth: 8 });
  },
  FlyKnife(pen) {
    // From the largest to the smallest: in any other order a wider disc would cover a narrower
    // one.
    for (const [r, color] of [
      [42, red],
      [29, "#ffffff"],
      [16, red],
    ] as const)
      solid(pen, round(46, 54, r), color, [54 - r, 54 + r]);
    pen.within(68, 32, 0.62, -135, () => sword(pen));
  },
  RedEnvelope(pen) {
    solid(pen, block(18, 6, 64, 88, 9), red, [6, 94]);
    solid(pen, "M18 30V15Q18 6 27 6H73Q82 6 82 15V30Q50 56 18 30Z", "#ff7a6b", [6, 44]);
    // The flap's curve is lowest at y = 43, halfway between 30 and its control point at 56, so the
    // coin sits on its tip like a seal.
    coin(pen, 50, 44, 15);
  },
  Question(pen) {
    solid(
      pen,
      "M16 8H84Q94 8 94 20V62Q94 74 84 74H50L28 94V74H16Q6 74 6 62V20Q6 8 16 8Z",
      teal,
      [8, 94],
    );
    sign(pen, { letter: "?" }, 50, 41, teal, 1.15);
  },

  // --- All else ---

  HeroIllustrate(pen) {
    // The cover goes beneath the pages and is larger on all sides, so that it shows as an edge
    // around them.
    solid(pen, "M4 22Q30 10 50 24Q70 10 96 22V86Q70 76 50 90Q30 76 4 86Z", violet, [14, 90]);
    const pages = "M12 22Q34 14 50 28Q66 14 88 22V76Q66 68 50 82Q34 68 12 76Z";
    pen.path(pages, { fill: paper });
    pen.path("M50 28V82", { line: "#d8c08c", lineWidth: 4 });
    sign(pen, "star", 31, 47, orange, 0.6);
    for (const y of [40, 52, 64])
      pen.path(`M60 ${y}L79 ${y - 4}`, { line: "#c7b183", lineWidth: 4 });
  },
  CollectCore(pen) {
    solid(pen, "M50 4L90 27V73L50 96L10 73V27Z", violet, [4, 96]);
    solid(pen, round(50, 50, 25), teal, [25, 75]);
    sign(pen, "bolt", 50, 50, teal, 0.8);
    gleam(pen, "M19 34L42 20");
  },
  WorldBoss(pen) {
    // The horns are drawn before the head, which hides their roots.
    solid(pen, "M22 40Q2 30 8 4Q20 22 40 20ZM78 40Q98 30 92 4Q80 22 60 20Z", paper, [4, 40]);
    solid(pen, round(50, 54, 38), red, [16, 92]);
    sign(pen, "skull", 50, 55, red, 1.15);
  },
  mail(pen) {
    solid(pen, block(6, 20, 88, 64, 10), "#ffffff", [20, 84]);
    pen.path("M10 78L38 52M90 78L62 52", { line: "#b9c4e6", lineWidth: 5 });
    // The flap must follow the fold lines, and the seal the flap: it reaches from 41 to 65 and so
    // covers the tip at 60.
    solid(pen, "M8 24Q10 20 16 20H84Q90 20 92 24L50 60Z", "#dfe7ff", [20, 60]);
    solid(pen, round(50, 53, 12), red, [41, 65]);
  },
  /** A screen: others fight on it. */
  BattleLive(pen) {
    // The antenna's lower point, at 26, disappears behind the set, which begins at 24.
    pen.path("M32 6L50 26L68 6", { line: ink, lineWidth: 9 });
    solid(pen, block(6, 24, 88, 66, 16), red, [24, 90]);
    solid(pen, block(18, 36, 64, 42, 8), "#cfe6ff", [36, 78]);
    sign(pen, "play", 50, 57, red, 0.8);
  },
  RankingList(pen) {
    solid(pen, block(6, 58, 30, 36, 5), blue, [58, 94]);
    solid(pen, block(64, 66, 30, 28, 5), orange, [66, 94]);
    // The middle step is drawn after its neighbors and overlaps each of them by 3, so no gap opens
    // between the steps.
    solid(pen, block(33, 40, 34, 54, 5), yellow, [40, 94]);
    sign(pen, { letter: "1" }, 50, 68, yellow, 0.7);
    solid(pen, "M34 32L30 10L42 19L50 6L58 19L70 10L66 32Z", yellow, [6, 32]);
  },
  ChangeCard(pen) {
    card(pen, 32, -12, blue, "drop");
    card(pen, 67, 12, orange, "burst");
  },
  BoxSpeedUp(pen) {
    solid(pen, "M12 48V36Q12 14 34 14H66Q88 14 88 36V48Z", wood, [14, 48]);
    solid(pen, block(12, 46, 76, 42, 8), wood, [46, 88]);
    // The lock comes last because it lies across the seam of lid and chest.
    solid(pen, block(40, 38, 20, 22, 5), yellow, [38, 60]);
    mark(pen, green, "forward");
  },
  InviteFriend(pen) {
    // The shift applies after the scale: the point 42, 30 lands at 44.3, 38.5.
    pen.within(-4, 4, 1.15, 0, () => person(pen, 42, 30, "#7a4a2b", teal));
    mark(pen, green, { letter: "+" });
  },
  InviteEveryDay(pen) {
    pen.within(-4, 4, 1.15, 0, () => person(pen, 42, 30, "#ff9d2e", pink));
    mark(pen, red, "heart");
  },
  GameClub: (pen) => gamepad(pen, green),
  QQGameClub: (pen) => gamepad(pen, blue),
  QQClientTask(pen) {
    phone(pen, blue);
    mark(pen, green, "check");
  },
  QQSaveToDesktop(pen) {
    phone(pen, violet);
    // Three tiles of a grid with steps of 17; its fourth place, at 53, 41, stays empty.
    for (const [x, y, color] of [
      [36, 24, red],
      [53, 24, green],
      [36, 41, orange],
    ] as const)
      pen.box(x, y, 12, 12, 3, { fill: color });
    mark(pen, yellow, "star");
  },
};

/** Unfolds a column, or folds it: an arrow down or up. */
const arrow = (path: string): PictureData => ({
  width: 96,
  height: 40,
  source(pen) {
    // The same line twice: the wide one in ink leaves an edge of 3.5 on either side of the narrow
    // one, and must therefore come first.
    pen.path(path, { line: ink, lineWidth: 14 });
    pen.path(path, { line: palette.rim, lineWidth: 7 });
  },
});

/**
 * The icons are wrapped once, while the module loads. The two arrows stand after the spread, so
 * they would win over a drawing named "unfold" or "fold".
 */
export default {
  ...Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [`sideButtons/${name}`, icon(draw, 64)]),
  ),
  "sideButtons/unfold": arrow("M36 14L48 26L60 14"),
  "sideButtons/fold": arrow("M36 26L48 14L60 26"),
} satisfies Record<string, PictureData>;
