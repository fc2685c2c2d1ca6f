/*
 * Paints the market stall and its merchant as two pictures, so that he can be placed in front of
 * the wall separately. The stall is layered from the wall over the window and the shelves to the
 * goods and the counter. The merchant is built around an origin in his face and moved into his
 * picture as a whole. Both show the eggs of the farm, scaled down.
 */
import type { Pen, PictureData } from "@/engine";
import { eggs } from "../farm/eggs";
import { lantern, lights, walls } from "../farm/rooms";
import { shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";

const { ink, yellow, violet, red } = palette;
const WIDTH = 580;
const HEIGHT = 300;
const WOOD = "#a9683f";

/** Potions, each in its own glass. */
function bottle(pen: Pen, x: number, y: number, color: string): void {
  // The origin is the bottom of the glass, so y says where the bottle stands: 126 and 210, each 2
  // above the top of its shelf.
  pen.within(x, y, 1, 0, () => {
    solid(
      pen,
      "M-5 -40H5V-28Q17 -22 17 -10Q17 0 8 0H-8Q-17 0 -17 -10Q-17 -22 -5 -28Z",
      color,
      [-40, 0],
    );
    // The cork reaches from -46 to -37 and the neck starts at -40, so it covers the opening.
    solid(pen, block(-7, -46, 14, 9, 3), WOOD, [-46, -37]);
    gleam(pen, "M-10 -14Q-10 -19 -6 -22", 3.5);
  });
}

function shelf(pen: Pen, x: number, y: number, width: number): void {
  solid(pen, block(x, y, width, 11, 4), WOOD, [y, y + 11], 3);
}

/** The back wall of a stall that opens at night. */
function stall(pen: Pen): void {
  walls(pen, WIDTH, HEIGHT, "#4a3d9e");
  solid(pen, round(96, 92, 50), WOOD, [42, 142]);
  pen.ellipse(96, 92, 40, 40, { fill: "#18205c" });
  pen.path("M106 66a28 28 0 1 0 16 40a24 24 0 0 1 -16 -40Z", { fill: "#fff3a8" });
  for (const [px, py] of [
    [72, 72],
    [68, 108],
    [124, 80],
  ] as const)
    pen.ellipse(px, py, 2.2, 2.2, { fill: "#ffffff" });
  shelf(pen, 176, 128, 190);
  shelf(pen, 40, 212, 170);
  shelf(pen, 236, 212, 130);
  // The gap between 254 and 340 is left for the bottle at 298. The second list holds the egg for
  // each place.
  for (const [i, x] of [204, 254, 340].entries())
    pen.within(x, 102, 0.46, 0, () => eggs[[1, 3, 4][i] ?? 0]?.draw(pen));
  bottle(pen, 298, 126, "#4fdcc0");
  // One color for each place; a fourth bottle without a color of its own would turn red.
  for (const [i, x] of [66, 110, 158].entries())
    bottle(pen, x, 210, ["#ff8ac0", "#ffc34a", "#6fb8ff"][i] ?? red);
  pen.within(268, 186, 0.46, 8, () => eggs[2]?.draw(pen));
  pen.within(320, 188, 0.42, -6, () => eggs[0].draw(pen));
  lights(pen, 10, 300, 16, 12);
  lights(pen, 300, 570, 16, 12);
  lantern(pen, 392, 12, red, 0.9);
  lantern(pen, 548, 12, "#ff9d3a", 0.72);
  // Last of all, because the counter stands in front of everything on the wall.
  solid(pen, "M4 252H576V278Q576 296 558 296H22Q4 296 4 278Z", WOOD, [252, 296]);
  pen.box(4, 252, 572, 9, 0, { fill: shade(WOOD, 0.4) });
}

const FUR = "#a3a6c9";
const MASK = "#4a4770";

/** A raccoon who doesn't tell where it has all that from. */
function merchant(pen: Pen): void {
  solid(pen, "M-86 118Q-92 36 -42 14H42Q92 36 86 118Z", violet, [14, 118]);
  // The opening of the cloak; the scarf then covers its upper end.
  pen.path("M-14 24L0 118L14 24Z", { fill: shade(violet, -0.4) });
  solid(pen, "M-58 26Q0 62 58 26L52 8Q0 34 -52 8Z", red, [8, 50]);
  // The ears precede the head, which hides their lower parts.
  for (const side of [-1, 1] as const) {
    solid(pen, round(48 * side, -78, 19), FUR, [-97, -59]);
    pen.ellipse(48 * side, -76, 9, 9, { fill: MASK });
  }
  solid(
    pen,
    "M0 -92C46 -92 74 -62 76 -28C78 4 46 24 0 24C-46 24 -78 4 -76 -28C-74 -62 -46 -92 0 -92Z",
    FUR,
    [-92, 24],
  );
  // Multiplying x by side mirrors the mask, brow and white of the eye.
  for (const side of [-1, 1] as const) {
    pen.path(
      `M${8 * side} -38Q${40 * side} -58 ${71 * side} -22Q${60 * side} 4 ${36 * side} 0Q${14 * side} -6 ${8 * side} -38Z`,
      { fill: MASK },
    );
    pen.path(`M${12 * side} -50Q${36 * side} -64 ${58 * side} -46`, {
      line: "#ffffff",
      lineWidth: 8,
    });
    pen.ellipse(33 * side, -24, 12, 14, { fill: "#ffffff" });
    // The 3 is added after mirroring, so the pupils sit at 36 and -30 and both eyes look the same
    // way.
    pen.ellipse(33 * side + 3, -22, 7.5, 9.5, { fill: ink });
    pen.ellipse(33 * side + 5.5, -26, 3, 3.6, { fill: "#ffffff" });
  }
  pen.ellipse(0, -2, 24, 17, { fill: "#f2f0ff" });
  pen.ellipse(0, -12, 8, 5.5, { fill: ink });
  pen.path("M-18 0Q0 16 20 -3", { line: ink, lineWidth: 4 });
  pen.path("M9 5L12.5 11L16 2Z", { fill: "#ffffff", line: ink, lineWidth: 2 });
  // The hat covers the top of the head and needs to follow it; the star lies on the hat.
  solid(pen, "M-64 -62Q-56 -118 2 -120Q60 -118 64 -62Q0 -92 -64 -62Z", violet, [-120, -62]);
  solid(
    pen,
    "M0 -116L4 -106L14 -105L6 -98L9 -88L0 -94L-9 -88L-6 -98L-14 -105L-4 -106Z",
    yellow,
    [-116, -88],
  );
  // Something shiny is for sale.
  cord(pen, "M62 74Q92 62 90 30", violet, 24);
  // The paw closes the end of the sleeve at (90, 30), and the egg comes after it, to be held up in
  // front.
  solid(pen, round(90, 22, 15), FUR, [7, 37]);
  pen.within(96, -14, 0.44, 10, () => eggs[4]?.draw(pen));
  solid(pen, round(-58, 104, 18, 14), FUR, [90, 118]);
}

export default {
  "farm/bg/cj_sgbj1": { width: WIDTH, height: HEIGHT, source: stall },
  /** He stands behind the counter: his lower edge belongs on its upper one. */
  "farm/bg/cj_shangren": {
    width: 220,
    height: 248,
    // The hat's top at -120 moves to 8 and the cloak's lower edge at 118 to 246, so he just fits
    // into the height of 248. Moving the origin would shift the edge that meets the counter.
    source: (pen) => pen.within(102, 128, 1, 0, () => merchant(pen)),
  },
} satisfies Record<string, PictureData>;
