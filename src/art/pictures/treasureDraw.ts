/*
 * Draws two banners that show a white name beside a small scene, and a ring on which prizes lie.
 * Both banners go through one helper, which sets sky and hills and draws the scene before the
 * name, so that the name stays on top where they meet. The default export maps picture paths to
 * this data.
 */
import type { Color, Pen, PictureData } from "@/engine";
import { banner } from "../banner";
import { shade } from "../shade";
import { block, gleam, round, sign, solid } from "../shapes";
import { LINE, palette } from "../style";

const { ink, yellow, violet, teal, pink, orange } = palette;

/** The name of the game between what it is played with. */
const title = (sky: Color, hill: Color, name: string, scene: (pen: Pen) => void): PictureData =>
  banner({
    width: 572,
    height: 120,
    sky,
    hills: [
      [92, 22, shade(hill, 0.15)],
      [104, 14, hill],
    ],
    scene(pen) {
      scene(pen);
      pen.text(name, 316, 46, 50, { fill: "#ffffff", line: ink, lineWidth: 10 });
    },
  });

const capsule = (pen: Pen, x: number, y: number, r: number, color: Color): void => {
  // The whole ball is painted white first; the half circle after it runs from the left edge over
  // the top, so the lower half stays white. The seam comes last, or the color would cover half of
  // its width.
  solid(pen, round(x, y, r), "#ffffff", [y - r, y + r]);
  pen.path(`M${x - r} ${y}a${r} ${r} 0 0 1 ${2 * r} 0Z`, { fill: color });
  pen.path(`M${x - r} ${y}H${x + r}`, { line: ink, lineWidth: LINE });
  gleam(pen, `M${x - 0.6 * r} ${y - 0.3 * r}Q${x - 0.5 * r} ${y - 0.6 * r} ${x} ${y - 0.7 * r}`, 4);
};

const MIDDLE = 230;

/** Under the prizes, with room for the pet in its middle. */
const ring: PictureData = {
  width: 2 * MIDDLE,
  height: 2 * MIDDLE,
  source(pen) {
    const disc = (radius: number, fill: Color) =>
      pen.ellipse(MIDDLE, MIDDLE, radius, radius, { fill, line: ink, lineWidth: LINE });
    disc(226, shade(teal, -0.35));
    disc(220, teal);
    // The beads stand 18 degrees apart at 9, 27 and so on up to 351, on the band between the discs
    // of 204 and 220. Their even count keeps the two colors alternating all the way round.
    for (let i = 0; i < 20; i++)
      pen.within(MIDDLE, MIDDLE, 1, 18 * i + 9, () =>
        pen.ellipse(0, -212, 4, 4, { fill: i % 2 ? yellow : "#ffffff" }),
      );
    disc(204, palette.panel);
    disc(122, shade(teal, -0.2));
    disc(114, palette.inset);
    pen.ellipse(MIDDLE, MIDDLE + 66, 76, 22, { fill: palette.rim, alpha: 0.35 });
  },
};

export default {
  "TreasureDraw/pic_hd_hdbz_biaoti1": title("#8a5be0", "#5a3aa8", "萌宠扭蛋机", (pen) => {
    capsule(pen, 66, 66, 34, pink);
    capsule(pen, 124, 84, 22, yellow);
  }),
  "TreasureDraw/pic_hd_hdbz_biaoti2": title("#2f9fb5", "#1f7488", "幸运寻宝环", (pen) => {
    solid(pen, block(34, 52, 88, 48, 6), orange, [52, 100]);
    solid(pen, "M34 56Q34 26 78 26T122 56Z", orange, [26, 56]);
    solid(pen, round(78, 60, 13), yellow, [47, 73]);
    sign(pen, "star", 78, 60, yellow, 0.4);
    capsule(pen, 140, 88, 14, violet);
  }),
  "TreasureDraw/ring": ring,
} satisfies Record<string, PictureData>;
