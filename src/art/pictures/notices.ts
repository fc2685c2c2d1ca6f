import type { PictureData } from "@/engine";
import { rounded } from "../shade";
import { LINE, palette } from "../style";

const notices: Readonly<Record<string, PictureData>> = {
  /** What a short notice stands on, over any ground. */
  "UI/toast": {
    width: 96,
    height: 64,
    borders: [32, 31, 32, 31],
    source(pen) {
      pen.box(0, 0, 96, 64, 32, { fill: palette.ink, alpha: 0.88 });
    },
  },
  /** Calls for attention. */
  "UI/horn": {
    width: 44,
    height: 40,
    source(pen) {
      const outline = { line: palette.ink, lineWidth: 2 * LINE };
      const bell = "M16 14L31 5V35L16 26Z";
      const grip = "M5 15H16V25H14L16 34H9L7 25H5Z";
      for (const path of [bell, grip]) pen.path(path, outline);
      pen.path(bell, { fill: rounded(palette.yellow, 5, 35) });
      pen.path(grip, { fill: rounded(palette.red, 14, 34) });
      pen.path("M36 14Q40 20 36 26", { line: palette.yellow, lineWidth: 4 });
    },
  },
  /** A ring of beads that grow towards the one that leads. */
  "UI/waiting": {
    width: 120,
    height: 120,
    source(pen) {
      const colors = [palette.yellow, palette.green, palette.blue, palette.red];
      for (let i = 0; i < 8; i++) {
        const angle = (i / 8) * 2 * Math.PI;
        const x = 60 + 44 * Math.sin(angle);
        const y = 60 - 44 * Math.cos(angle);
        const size = 6 + i;
        pen.ellipse(x, y, size, size, { fill: palette.ink });
        pen.ellipse(x, y, size - LINE + 1, size - LINE + 1, { fill: colors[i % 4] });
      }
    },
  },
};

export default notices;
