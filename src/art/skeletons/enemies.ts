/*
 * Builds a walking figure from the look that belongs to the number in a path. Every figure gets
 * the same bones, whatever it looks like, so that one set of board movements can serve them all;
 * the look contributes the drawing of the body, the colour of the feet, the gait and, if it has
 * one, a picture that replaces the feet. A path of another form, or a number without a look, gives
 * null.
 */
import { type Pen, Picture } from "@/engine";
import { enemyLooks } from "../enemies";
import type { EnemyLook } from "../enemies/look";
import { boardMovements, gaits } from "../movements";
import { cord, round, solid } from "../shapes";
import type { SkeletonKind } from "../skeletons";
import { light, shadow } from "../stand";
import { palette } from "../style";

/** A picture around the middle of its sheet. */
const sheet = (width: number, height: number, draw: (pen: Pen) => void): Picture =>
  new Picture({
    width,
    height,
    // Moves the origin to the middle: on a sheet of 44 by 44, the drawing's 0, 0 falls on 22, 22.
    source: (pen) => pen.within(width / 2, height / 2, 1, 0, () => draw(pen)),
  });

const key = sheet(44, 44, (pen) => {
  cord(pen, "M-2 0H18", palette.yellow);
  // The two loops are joined into one path and painted in a single call. Their holes are added
  // afterwards on top.
  solid(pen, `${round(-8, -9, 8)}${round(-8, 9, 8)}`, palette.yellow, [-17, 17]);
  for (const y of [-9, 9]) pen.ellipse(-8, y, 3, 3, { fill: palette.ink });
});

/**
 * The foot bones stay even when a lower picture takes the place of the feet; only the pieces
 * differ. The key's position of -50 holds just for a look that leaves it undefined. The gait is
 * set after the spread, so it wins over a board movement of the same name.
 */
function enemy({ color, gait, body, below, keyX = -50 }: EnemyLook): ReturnType<SkeletonKind> {
  const foot = sheet(46, 32, (pen) => solid(pen, round(0, 0, 18, 11), color, [-11, 11]));
  return {
    bones: {
      ground: {},
      root: {},
      leftFoot: { parent: "root", x: -21, y: 10 },
      rightFoot: { parent: "root", x: 21, y: 10 },
      wheel: { parent: "root", y: 22 },
      body: { parent: "root", y: 48 },
      flash: { parent: "body", opacity: 0 },
      key: { parent: "body", x: keyX },
    },
    pieces: {
      shadow: { bone: "ground", picture: shadow },
      flash: { bone: "flash", picture: light },
      key: { bone: "key", picture: key },
      ...(below
        ? { below: { bone: "wheel", picture: sheet(76, 76, below) } }
        : {
            leftFoot: { bone: "leftFoot", picture: foot },
            rightFoot: { bone: "rightFoot", picture: foot },
          }),
      body: { bone: "body", picture: sheet(140, 160, body) },
    },
    animations: { ...boardMovements, walk_0: gaits[gait] },
  };
}

/** "spine/enemy/7" */
const enemies: SkeletonKind = (path) => {
  // Without a match the id is undefined, Number makes NaN of it, and the lookup finds nothing, so
  // no separate check is needed. For "spine/enemy/7" the id is "7" and the look is number 7.
  const [, id] = /^spine\/enemy\/(\d+)$/.exec(path) ?? [];
  const look = enemyLooks[Number(id)];
  return look ? enemy(look) : null;
};

export default enemies;
