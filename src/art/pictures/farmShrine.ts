/*
 * Paints a room, a golden gate and a cushion as three separate pictures. The room uses the
 * coordinates of its picture, while gate and cushion are drawn around a middle at x = 0, which
 * lets left and right parts come from the same numbers with the sign switched. The function around
 * then moves that middle onto the canvas.
 */
import type { Pen, PictureData } from "@/engine";
import { lantern, walls } from "../farm/rooms";
import { rounded, shade } from "../shade";
import { block, cord, gleam, round, solid } from "../shapes";
import { palette } from "../style";

/* Where the lucky cat sits. */

const { red, yellow } = palette;
const LACQUER = "#d2434b";

/**
 * x is the middle of the window. The panes lie 10 inside the frame on all four sides, and the bars
 * and the ring come last to cover them.
 */
function lattice(pen: Pen, x: number): void {
  pen.within(x, 150, 1, 0, () => {
    solid(pen, block(-44, -74, 88, 148, 12), shade(LACQUER, -0.25), [-74, 74]);
    pen.box(-34, -64, 68, 128, 7, { fill: rounded("#ffe9a8", -64, 64, 0.1) });
    pen.path("M-34 -28H34M-34 28H34M-12 -64V64M12 -64V64", {
      line: shade(LACQUER, -0.2),
      lineWidth: 5,
    });
    pen.ellipse(0, 0, 17, 17, { fill: "#ffe9a8", line: shade(LACQUER, -0.2), lineWidth: 5 });
  });
}

function room(pen: Pen): void {
  walls(pen, 580, 420, "#e8645a");
  // 66 and 514 lie equally far from the picture's edges, as do the lanterns at 146 and 434.
  for (const x of [66, 514]) lattice(pen, x);
  solid(pen, "M4 320H576V396Q576 416 556 416H24Q4 416 4 396Z", "#b5624a", [320, 416]);
  pen.path("M60 350H520M20 384H560", { line: "#8f4536", lineWidth: 3 });
  lantern(pen, 146, 8, "#ff9d3a", 0.95);
  lantern(pen, 434, 8, "#ff9d3a", 0.95);
}

const CLOUD = "M-38 12a12 12 0 0 1 4 -23a18 18 0 0 1 32 -6a15 15 0 0 1 27 8a11 11 0 0 1 7 21Z";

/** A golden gate with a sun behind it. */
function shrine(pen: Pen): void {
  solid(pen, "M-128 180V-40Q-128 -120 0 -120T128 -40V180Z", "#a52f45", [-120, 180]);
  // Nine rays fan out from 80 degrees on one side to 80 on the other. Their inner ends lie under
  // the two discs that follow.
  for (let angle = -80; angle <= 80; angle += 20)
    pen.within(0, 60, 1, angle, () =>
      pen.path("M-7 -40L-17 -168H17L7 -40Z", { fill: "#ffcf5c", alpha: 0.28 }),
    );
  pen.ellipse(0, 40, 96, 96, { fill: "#ffe27d", alpha: 0.35 });
  pen.ellipse(0, 40, 76, 76, { fill: "#fff0a8", alpha: 0.5 });
  // With side 1 the pillar covers 117 to 151, with -1 the mirror image, so both hide the edges of
  // the back wall at 128.
  for (const side of [-1, 1] as const) {
    solid(pen, block(side * 134 - 17, -84, 34, 268, 8), red, [-84, 184]);
    pen.box(side * 134 - 17, -62, 34, 12, 0, { fill: yellow });
    pen.box(side * 134 - 17, 150, 34, 12, 0, { fill: yellow });
    pen.within(side * 88, 128, side, 0, () => solid(pen, CLOUD, "#fff3da", [-28, 12]));
  }
  solid(
    pen,
    "M-186 -100Q-196 -136 -206 -144Q-100 -126 0 -126T206 -144Q196 -136 186 -100Q90 -90 0 -90T-186 -100Z",
    yellow,
    [-144, -90],
    4,
  );
  solid(
    pen,
    "M-150 -118Q-80 -168 0 -172Q80 -168 150 -118Q70 -130 0 -130T-150 -118Z",
    red,
    [-172, -118],
  );
  solid(pen, block(-74, -122, 148, 50, 10), "#7a2338", [-122, -72]);
  // Four letters 34 apart stand at -51, -17, 17 and 51, even about the middle; another count needs
  // another start.
  for (const [i, letter] of [..."招财进宝"].entries())
    pen.text(letter, -51 + 34 * i, -97, 30, { fill: "#ffe14d" });
  for (const side of [-1, 1] as const) cord(pen, `M${side * 100} -92V-60`, red, 4);
  gleam(pen, "M-120 -128Q-70 -154 -16 -160", 5);
}

function cushion(pen: Pen): void {
  pen.ellipse(0, 28, 148, 22, { fill: palette.ink, alpha: 0.25 });
  solid(pen, "M-132 -6Q-152 22 -126 32Q0 44 126 32Q152 22 132 -6Z", palette.violet, [-10, 38]);
  solid(pen, round(0, -10, 132, 24), shade(palette.violet, 0.2), [-34, 14]);
  pen.ellipse(0, -11, 104, 16, { line: yellow, lineWidth: 4 });
  for (const side of [-1, 1] as const) {
    solid(pen, round(136 * side, 22, 9), yellow, [13, 31]);
    cord(pen, `M${138 * side} 30L${143 * side} 42`, yellow, 5);
  }
}

const around = (
  width: number,
  height: number,
  y: number,
  draw: (pen: Pen) => void,
): PictureData => ({
  width,
  height,
  // The given y must leave room above and below: the shrine reaches from -172 to 184, so 180 puts
  // it between 8 and 364 of 370.
  source: (pen) => pen.within(width / 2, y, 1, 0, () => draw(pen)),
});

export default {
  "farm/farmStore/zcm_bg1": { width: 580, height: 420, source: room },
  "farm/farmStore/zcm_bg2": around(424, 370, 180, shrine),
  "farm/farmStore/zcm_dianzi": around(310, 90, 40, cushion),
} satisfies Record<string, PictureData>;
