import { type Color, type Pen, Picture } from "@/engine";
import { boardMovements } from "../movements";
import { rounded, shade } from "../shade";
import type { SkeletonKind } from "../skeletons";
import { light, shadow } from "../stand";
import { LINE, palette, toyColors } from "../style";

const { ink } = palette;

function ball(width: number, height: number, color: Color, decorate?: (pen: Pen) => void): Picture {
  return new Picture({
    width,
    height,
    source(pen) {
      const [x, y] = [width / 2, height / 2];
      pen.ellipse(x, y, x, y, { fill: ink });
      const fill = rounded(color, LINE, height - LINE, 0.2);
      pen.ellipse(x, y, x - LINE, y - LINE, { fill });
      decorate?.(pen);
    },
  });
}

/** An angry look, with a tooth. */
function grin(pen: Pen, x: number, y: number): void {
  for (const side of [-1, 1]) {
    pen.ellipse(x + 14 * side, y, 9, 10, { fill: "#ffffff" });
    pen.ellipse(x + 11 * side, y + 1, 4, 5, { fill: ink });
    pen.path(`M${x + 25 * side} ${y - 14}L${x + 5 * side} ${y - 6}`, { line: ink, lineWidth: 5 });
  }
  pen.path(`M${x - 15} ${y + 18}Q${x} ${y + 10} ${x + 15} ${y + 18}`, { line: ink, lineWidth: 4 });
  pen.path(`M${x + 3} ${y + 14}l4 8 5 -6z`, { fill: "#ffffff", line: ink, lineWidth: 2 });
}

const horn = new Picture({
  width: 24,
  height: 30,
  source: (pen) =>
    pen.path("M4 28Q2 10 18 3Q14 16 21 26Z", { fill: "#fff3d0", line: ink, lineWidth: LINE }),
});

/** The key on the back of a toy that is wound up. */
const key = new Picture({
  width: 34,
  height: 30,
  source(pen) {
    pen.path("M16 15L34 15", { line: ink, lineWidth: 9 });
    for (const y of [8, 22]) {
      pen.ellipse(10, y, 7, 6, { fill: palette.yellow, line: ink, lineWidth: LINE });
    }
  },
});

/** A wound-up monster on two feet. */
function enemy(color: Color): ReturnType<SkeletonKind> {
  const foot = ball(30, 18, shade(color, -0.35));
  return {
    bones: {
      ground: {},
      root: {},
      leftFoot: { parent: "root", x: -17, y: 8 },
      rightFoot: { parent: "root", x: 17, y: 8 },
      body: { parent: "root", y: 44 },
      flash: { parent: "body", opacity: 0 },
    },
    pieces: {
      shadow: { bone: "ground", picture: shadow },
      flash: { bone: "flash", picture: light },
      key: { bone: "body", picture: key, x: -50, y: 4 },
      leftFoot: { bone: "leftFoot", picture: foot },
      rightFoot: { bone: "rightFoot", picture: foot },
      leftHorn: { bone: "body", picture: horn, x: -22, y: 38, angle: 20 },
      rightHorn: { bone: "body", picture: horn, x: 22, y: 38, angle: -10 },
      body: { bone: "body", picture: ball(84, 74, color, (pen) => grin(pen, 46, 34)) },
    },
    animations: boardMovements,
  };
}

/** "spine/enemy/7": each number has its own color. */
const enemies: SkeletonKind = (path) => {
  const [, id] = /^spine\/enemy\/(\d+)$/.exec(path) ?? [];
  return id === undefined ? null : enemy(toyColors[Number(id) % toyColors.length]!);
};

export default enemies;
