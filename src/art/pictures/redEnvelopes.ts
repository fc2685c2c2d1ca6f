/*
 * Draws a red envelope closed and opened on sheets of equal size. Both start with paper and put
 * the flap's edge at the same height, so one picture can take the other's place without a jump.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, round, sign, solid } from "../shapes";
import { LINE, palette } from "../style";

const WIDTH = 268;
const HEIGHT = 300;
const MARGIN = 8;

const sheet = (draw: (pen: Pen) => void): PictureData => ({
  width: WIDTH,
  height: HEIGHT,
  source: draw,
});

const paper = (pen: Pen, color: Color) =>
  solid(
    pen,
    block(MARGIN, MARGIN, WIDTH - 2 * MARGIN, HEIGHT - 2 * MARGIN - 4, 20),
    color,
    [MARGIN, HEIGHT],
    4,
  );

const RED = "#d8383f";
const middle = WIDTH / 2;

export default {
  "RedEnvelope/closed": sheet((pen) => {
    paper(pen, RED);
    const edge = `M${MARGIN} 62Q${middle} 128 ${WIDTH - MARGIN} 62`;
    pen.path(
      `${edge}V28Q${WIDTH - MARGIN} ${MARGIN} ${WIDTH - 28} ${MARGIN}H28Q${MARGIN} ${MARGIN} ${MARGIN} 28Z`,
      {
        fill: shade(RED, 0.16),
      },
    );
    pen.path(edge, { line: palette.yellow, lineWidth: LINE });
    // The edge is lowest midway between 62 and 128, at y 95, so the seal around y 94 sits on its
    // tip. It has to follow if the curve moves.
    solid(pen, round(middle, 94, 22), palette.yellow, [72, 116]);
    sign(pen, "star", middle, 94, palette.yellow, 0.6);
    gleam(pen, "M24 48V32Q25 25 34 24H58");
  }),
  "RedEnvelope/opened": sheet((pen) => {
    paper(pen, "#ffe9d2");
    pen.path(`M${MARGIN + 4} 62Q${middle} 128 ${WIDTH - MARGIN - 4} 62`, {
      line: "#f0c39c",
      lineWidth: LINE,
    });
  }),
} satisfies Record<string, PictureData>;
