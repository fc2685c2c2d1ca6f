/*
 * Draws the backgrounds of the social page in layers that are separate pictures: a sky, hills, a
 * castle and a shadow. Day and evening share the code for sky and hills and differ only in the
 * colors passed in. The castle is put together from towers and a wall, whose order decides what
 * hides what.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, cord, gleam, sign, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

/* Behind the entries of the lobby's social page, which are as high as there is room for. */

const WIDTH = 612;
const HILLS = 220;

const sky = (colors: readonly [Color, Color]): PictureData => ({
  width: 96,
  height: 128,
  borders: [32, 32, 32, 32],
  source(pen) {
    // The outer radius is larger by LINE, the same as the inset of the inner box, so the ink rim
    // keeps its width around the corners. The gradient spans the inner box alone.
    pen.box(0, 0, 96, 128, RADIUS + LINE, { fill: palette.ink });
    const fill = { from: [0, LINE], to: [0, 128 - LINE], colors } as const;
    pen.box(LINE, LINE, 96 - 2 * LINE, 128 - 2 * LINE, RADIUS, { fill });
  },
});

/** Within the rim of the sky, and closed along its round corners. */
const ground = (ridge: string): string => {
  // The ridge must start at x = LINE and end at this right edge: the path drops straight down from
  // its end, rounds both lower corners, and closing it draws the left side.
  const [right, bottom] = [WIDTH - LINE, HILLS - LINE];
  return (
    `${ridge}V${bottom - RADIUS}a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${RADIUS}H${LINE + RADIUS}` +
    `a${RADIUS} ${RADIUS} 0 0 1 ${-RADIUS} ${-RADIUS}ZM${right} ${bottom}`
  );
};

const hills = (far: Color, near: Color): PictureData => ({
  width: WIDTH,
  height: HILLS,
  source(pen) {
    const right = WIDTH - LINE;
    // The far ridge goes first, since the near one has to cover its lower part.
    pen.path(ground(`M${LINE} 66Q150 -20 330 54T${right} 30`), { fill: far });
    pen.path(ground(`M${LINE} 128C130 70 250 74 350 106S520 138 ${right} 96`), {
      fill: { from: [0, 80], to: [0, HILLS], colors: [shade(near, 0.1), shade(near, -0.15)] },
    });
  },
});

const WALL = "#b9c3ea";

/**
 * Everything hangs from top, the upper edge of the wall, while the foot stays at 300. With top at
 * 100 the roof peaks at 46 and the pole at 12; a top below 88 would push the pole out of the
 * picture.
 */
function tower(pen: Pen, x: number, top: number, width: number, flag: Color): void {
  const left = x - width / 2;
  cord(pen, `M${x} ${top - 34}V${top - 88}`, palette.yellow, 5);
  solid(pen, `M${x + 4} ${top - 88}L${x + 48} ${top - 74}L${x + 4} ${top - 58}Z`, flag, [
    top - 88,
    top - 58,
  ]);
  solid(pen, block(left, top, width, 300 - top, 6), WALL, [top, 300]);
  const roof = `M${left - 12} ${top + 10}L${x} ${top - 54}L${left + width + 12} ${top + 10}Z`;
  // The roof follows pole and wall because it hides the foot of the one and the upper edge of the
  // other.
  solid(pen, roof, flag, [top - 54, top + 10]);
  gleam(pen, `M${left + 12} ${top + 28}V${top + 70}`, 5);
  const window = `M${x - 10} ${top + 74}V${top + 50}a10 10 0 0 1 20 0V${top + 74}Z`;
  pen.path(window, { fill: palette.highlight, line: palette.ink, lineWidth: LINE });
}

/** The seat of an alliance. */
const castle: PictureData = {
  width: 360,
  height: 316,
  source(pen) {
    tower(pen, 62, 150, 74, palette.blue);
    tower(pen, 298, 150, 74, palette.blue);
    // The middle tower is higher and wider than the other two, and the wall drawn next covers it
    // below the battlements.
    tower(pen, 180, 100, 96, palette.red);
    // Five merlons, each 12 high, that mirror around x = 180, the middle of the castle.
    const merlons =
      "M80 204V182H108V194H126V182H154V194H172V182H188V194H206V182H234V194H252V182H280V204";
    solid(pen, `${merlons}V306H80Z`, shade(WALL, 0.15), [182, 306]);
    solid(pen, "M142 306V262a38 38 0 0 1 76 0V306Z", "#8a5638", [224, 306]);
    for (const x of [165, 195]) pen.path(`M${x} 236V304`, { line: "#5f3823", lineWidth: 4 });
    solid(pen, "M96 214H126V252L111 264L96 252Z", palette.violet, [214, 264]);
    sign(pen, "star", 111, 234, palette.violet, 0.5);
    solid(pen, "M234 214H264V252L249 264L234 252Z", palette.violet, [214, 264]);
    sign(pen, "star", 249, 234, palette.violet, 0.5);
  },
};

export default {
  "society/day/sky": sky(["#3fa4ff", "#c9f1ff"]),
  "society/day/hills": hills("#9be673", "#57c244"),
  "society/evening/sky": sky(["#4b46d6", "#ffb39a"]),
  "society/evening/hills": hills("#8a6cf0", "#5b49c2"),
  "society/castle": castle,
  /** Beneath those who stand there. */
  "society/shadow": {
    width: 220,
    height: 60,
    // Leaves a margin of 2 on each side, so the ellipse is not cut off.
    source: (pen) => pen.ellipse(110, 30, 108, 28, { fill: palette.ink, alpha: 0.22 }),
  },
} satisfies Readonly<Record<string, PictureData>>;
