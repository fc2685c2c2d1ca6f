/*
 * Paints a hot spring and what belongs to it, as a table from path to picture. An entry states its
 * size and has a source function that draws once it is handed a pen. Shapes go down from back to
 * front, so the order of the calls decides what stays visible.
 */
import type { Color, PictureData } from "@/engine";
import { shade } from "../shade";
import { icon, round, solid } from "../shapes";
import { LINE, palette, RADIUS } from "../style";

const WATER = "#4fb6e8";
const BLOSSOM = "#ff9cc0";

/** Warm water between stones. */
const pool = (water: Color, rim: Color): PictureData => ({
  width: 220,
  height: 200,
  borders: [60, 60, 60, 60],
  source(pen) {
    pen.box(0, 0, 220, 200, RADIUS + 14, { fill: palette.ink });
    pen.box(LINE, LINE, 220 - 2 * LINE, 200 - 2 * LINE, RADIUS + 12, {
      fill: { from: [0, 0], to: [0, 200], colors: [shade(rim, 0.15), shade(rim, -0.15)] },
    });
    // Ink reaches 4 units beyond the water on each side, and its radius is larger by the same 4,
    // so the outline stays equally wide around the corners.
    pen.box(16, 62, 188, 124, 34, { fill: palette.ink });
    pen.box(20, 66, 180, 116, 30, {
      fill: { from: [0, 62], to: [0, 186], colors: [shade(water, 0.3), shade(water, -0.12)] },
    });
  },
});

const petal = (x: number, y: number, angle: number) =>
  `M${x} ${y}q${8 * Math.cos(angle)} ${8 * Math.sin(angle)} 0 12q-9 -4 0 -12Z`;

export default {
  "hotspring/pool/0": pool(WATER, "#8fa3c4"),
  "hotspring/pool/1": pool("#ff9fb8", "#b98ad6"),
  "hotspring/steam": {
    width: 120,
    height: 76,
    source(pen) {
      const wisps = [
        [24, 50],
        [60, 68],
        [96, 46],
      ] as const;
      for (const [x, height] of wisps) {
        // The t mirrors the first bend to the other side, and each half rises by height / 2. For
        // [60, 68] the line starts at y 72, passes 38 and ends at 4.
        const path = `M${x} 72q-14 ${-height / 4} 0 ${-height / 2}t0 ${-height / 2}`;
        pen.path(path, { line: "#ffffff", lineWidth: 9, alpha: 0.4 });
      }
    },
  },
  /** Where somebody stands in the water. */
  "hotspring/ripple": {
    width: 112,
    height: 34,
    source(pen) {
      pen.ellipse(56, 17, 54, 15, { fill: "#ffffff", alpha: 0.35 });
      pen.ellipse(56, 15, 44, 11, { fill: "#ffffff", alpha: 0.45 });
    },
  },
  /** Over who has been in for too long. */
  "hotspring/heat": {
    width: 60,
    height: 40,
    source(pen) {
      for (const x of [14, 30, 46])
        pen.path(`M${x} 36Q${x - 10} 26 ${x} 18T${x} 4`, { line: palette.red, lineWidth: 6 });
    },
  },
  "ItemIcon/box_blossom": icon((pen) => {
    solid(pen, "M10 46H90V86Q90 92 84 92H16Q10 92 10 86Z", BLOSSOM, [46, 92]);
    solid(pen, "M10 46V34Q10 14 30 14H70Q90 14 90 34V46Z", shade(BLOSSOM, 0.2), [14, 46]);
    solid(pen, round(50, 50, 12), palette.yellow, [38, 62], 4);
    // Five dots 72 degrees apart, 7 from the middle and 5 in radius: neighbours are about 8.2
    // apart, so they overlap into one flower.
    for (let i = 0; i < 5; i++) {
      const angle = (i * 2 * Math.PI) / 5;
      pen.ellipse(26 + 7 * Math.cos(angle), 70 + 7 * Math.sin(angle), 5, 5, { fill: "#ffffff" });
      pen.ellipse(74 + 7 * Math.cos(angle), 70 + 7 * Math.sin(angle), 5, 5, { fill: "#ffffff" });
    }
    pen.path(petal(40, 24, 0), { fill: "#ffffff", alpha: 0.8 });
  }),
} satisfies Record<string, PictureData>;
