/*
 * Paints the raid boss's lair by combining a land's ground color and plant with a boss's body. The
 * layers run from sky over hills, plants and lava to the boss, and the frame comes last so that
 * nothing covers it.
 */
import type { PictureData } from "@/engine";
import { bosses } from "../enemies/bosses";
import { lands } from "../lands";
import { shade } from "../shade";
import { LINE, palette, RADIUS } from "../style";

const WIDTH = 550;
const HEIGHT = 200;
const GROUND = 138;

const dusk = { from: [0, 0], to: [0, GROUND], colors: ["#3a1f5c", "#ff8a4a"] } as const;

/** Where the raid boss waits: a river of lava among volcanoes. */
const lair: PictureData = {
  width: WIDTH,
  height: HEIGHT,
  source(pen) {
    // Without a land at this index the hills turn ink-colored and the plants are left out; lava
    // and boss are still drawn.
    const land = lands[7];
    pen.box(0, 0, WIDTH, HEIGHT, RADIUS, { fill: dusk });
    const ground = land?.ground ?? palette.ink;
    // T mirrors the first control point, so the ground bulges up on the left and dips on the
    // right.
    const hills = `M0 ${GROUND}Q140 ${GROUND - 34} 275 ${GROUND - 4}T${WIDTH} ${GROUND}`;
    const bottom = `V${HEIGHT - RADIUS}q0 ${RADIUS} ${-RADIUS} ${RADIUS}H${RADIUS}q${-RADIUS} 0 ${-RADIUS} ${-RADIUS}Z`;
    pen.path(hills + bottom, { fill: ground });
    for (const [x, y, size] of [
      [64, 132, 1.5],
      [486, 134, 1.6],
      [142, 148, 0.9],
      [414, 150, 1],
    ] as const) {
      pen.within(x, y, size, 0, () => land?.plant(pen));
    }
    pen.ellipse(275, 174, 150, 20, { fill: shade(ground, -0.4) });
    pen.ellipse(275, 173, 142, 15, { fill: "#ff8a2a" });
    pen.ellipse(275, 171, 110, 8, { fill: "#ffd24a" });
    pen.within(275, 118, 1.2, 0, () => bosses[109].body(pen));
    pen.box(0, 0, WIDTH, HEIGHT, RADIUS, { line: palette.ink, lineWidth: LINE });
  },
};

export default { "Raid/lair": lair };
