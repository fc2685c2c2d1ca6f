/*
 * Draws the start scene from plain shapes: lettered blocks, sky, cloud, beams, flowery hills and
 * toy towers. Each picture holds its size and a source function that paints once it is given a
 * pen. Fixed pictures are looked up by their whole path, while a tower is put together from the
 * last part of its path, which picks both hat and color. Later shapes cover earlier ones, so the
 * order inside a source matters.
 */
import type { Pen, PictureData } from "@/engine";
import { rounded, shade } from "../shade";
import { LINE, palette, SHADOW } from "../style";

const { ink } = palette;

/** A wooden block with a letter on it. */
function block(letter: string, color: string): PictureData {
  const size = 140;
  // The colored top is 12 shorter than the dark box under it, so a darker strip of 12 stays in
  // sight at the foot and gives the block its thickness.
  const face = size - 2 * LINE - 12;
  return {
    width: size,
    height: size + SHADOW.height,
    source(pen) {
      pen.box(0, SHADOW.height, size, size, 32, { fill: ink, alpha: SHADOW.alpha });
      pen.box(0, 0, size, size, 32, { fill: ink });
      pen.box(LINE, LINE, size - 2 * LINE, size - 2 * LINE, 28, { fill: shade(color, -0.3) });
      pen.box(LINE, LINE, size - 2 * LINE, face, 28, { fill: rounded(color, LINE, face) });
      pen.box(20, 12, 56, 9, 4.5, { fill: "#ffffff", alpha: 0.6 });
      pen.text(letter, size / 2, 66, 92, { fill: "#ffffff", line: ink, lineWidth: 12 });
    },
  };
}

/** One ring of a stacking toy. */
function ring(pen: Pen, y: number, width: number, height: number, color: string): void {
  const x = 100 - width / 2;
  // Half the height makes the ends fully round; taking LINE off it for the inner box keeps the
  // dark rim equally wide around the bends.
  const radius = height / 2;
  pen.box(x, y, width, height, radius, { fill: ink });
  pen.box(x + LINE, y + LINE, width - 2 * LINE, height - 2 * LINE, radius - LINE, {
    fill: rounded(color, y, y + height, 0.2),
  });
  pen.box(x + radius, y + height - 22, width * 0.3, 6, 3, { fill: "#ffffff", alpha: 0.5 });
}

function face(pen: Pen, y: number): void {
  // Both sides mirror around 100, the middle of the tower, with the cheeks 14 further out, at 66
  // and 134.
  for (const x of [80, 120]) {
    pen.ellipse(x, y, 9, 12, { fill: ink });
    pen.ellipse(x + 3, y - 5, 3.5, 4, { fill: "#ffffff" });
    pen.ellipse(x + (x < 100 ? -14 : 14), y + 15, 8, 5, { fill: palette.red, alpha: 0.55 });
  }
  pen.path(`M90 ${y + 10}Q100 ${y + 22} 110 ${y + 10}`, { line: ink, lineWidth: 5 });
}

const hats: Readonly<Record<string, (pen: Pen) => void>> = {
  /** A cannon that looks over the edge. */
  red(pen) {
    pen.within(104, 46, 1, -24, () => {
      pen.box(-30, -20, 88, 40, 14, { fill: ink });
      pen.box(-26, -16, 80, 32, 10, { fill: rounded("#6d7296", -16, 16, 0.25) });
      pen.box(40, -24, 20, 48, 8, { fill: ink });
      pen.box(44, -20, 12, 40, 5, { fill: rounded("#8b90b5", -20, 20, 0.25) });
    });
  },
  /** A crown. */
  yellow(pen) {
    pen.path("M58 66L50 14L80 38L100 4L120 38L150 14L142 66Z", {
      fill: rounded("#ff9d2e", 4, 66),
      line: ink,
      lineWidth: LINE * 2,
    });
    // The outline straddles the path, half of it inside. Filling the same path again hides that
    // inner half and leaves a rim of LINE outside; the blue hat does the same.
    pen.path("M58 66L50 14L80 38L100 4L120 38L150 14L142 66Z", {
      fill: rounded("#ffa63d", 4, 66, 0.2),
    });
    for (const x of [76, 100, 124]) pen.ellipse(x, 54, 5, 5, { fill: "#ffffff", alpha: 0.9 });
  },
  /** A pointed hat with a star. */
  blue(pen) {
    const hat = "M52 70Q84 58 96 14Q104 2 112 16Q120 58 148 70Z";
    pen.path(hat, { fill: ink, line: ink, lineWidth: LINE * 2 });
    pen.path(hat, { fill: rounded("#8d5cf0", 0, 70, 0.2) });
    pen.path("M100 30L105 41L117 42L108 50L111 62L100 55L89 62L92 50L83 42L95 41Z", {
      fill: palette.highlight,
    });
  },
};

/** A tower is a stacking toy with a face: a wide foot, rings, and a head with a hat. */
function tower(name: string): PictureData | null {
  // The hats decide which towers exist: a name without one gives null before a color is looked up.
  const hat = hats[name];
  if (!hat) return null;
  const color = { red: palette.red, yellow: palette.yellow, blue: palette.blue }[name] ?? "#ffffff";
  return {
    width: 200,
    height: 300,
    // Painted from the foot up, since each part overlaps the one below: the middle ring ends at
    // 176 + 56 = 232, 10 below the top of the foot at 222. The hat comes last to sit over the
    // head.
    source(pen) {
      pen.ellipse(100, 284, 96, 14, { fill: ink, alpha: SHADOW.alpha });
      ring(pen, 222, 180, 62, shade(color, -0.12));
      ring(pen, 176, 150, 56, "#ffffff");
      ring(pen, 132, 132, 54, color);
      pen.ellipse(100, 104, 58, 52, { fill: ink });
      pen.ellipse(100, 104, 54, 48, { fill: rounded(shade(color, 0.25), 56, 152, 0.15) });
      face(pen, 106);
      hat(pen);
    },
  };
}

const flowers = [
  [48, 262, "#ffffff"],
  [76, 312, "#ffd1ec"],
  [604, 250, "#ffd1ec"],
  [566, 342, "#ffffff"],
  [30, 384, "#ffffff"],
  [612, 392, "#ffd1ec"],
] as const;

const pictures: Readonly<Record<string, PictureData>> = {
  "StartScene/block_0": block("叮", palette.red),
  "StartScene/block_1": block("咚", palette.yellow),
  "StartScene/block_2": block("叠", palette.green),
  "StartScene/block_3": block("塔", palette.blue),
  "StartScene/sky": {
    width: 16,
    height: 512,
    smooth: true,
    source: (pen) =>
      pen.box(0, 0, 16, 512, 0, {
        fill: { from: [0, 0], to: [0, 512], colors: ["#3fa9ff", "#7fd4ff", "#d3f4ff"] },
      }),
  },
  "StartScene/cloud": {
    width: 220,
    height: 100,
    source(pen) {
      pen.path(
        "M42 94A32 32 0 0 1 46 32A42 42 0 0 1 124 26A34 34 0 0 1 180 50A23 23 0 0 1 184 94Z",
        {
          fill: { from: [0, 10], to: [0, 92], colors: ["#ffffff", "#e3f6ff"] },
        },
      );
    },
  },
  /** Beams of light, to be turned behind the towers. */
  "StartScene/rays": {
    width: 900,
    height: 900,
    source(pen) {
      for (let angle = 0; angle < 360; angle += 30) {
        // Twelve beams, 30 degrees apart. Each spreads about 16 degrees and fades from half clear
        // in the middle to fully clear at its end.
        pen.within(450, 450, 1, angle, () => {
          const fill = { from: [0, 0], to: [0, -450], colors: ["#ffffffa0", "#ffffff00"] } as const;
          pen.path("M0 0L-62 -450H62Z", { fill });
        });
      }
    },
  },
  "StartScene/hills": {
    width: 640,
    height: 420,
    source(pen) {
      pen.path("M0 70Q160 -30 330 60T640 30V420H0Z", { fill: "#9be673" });
      pen.path("M0 160C120 90 230 90 340 130S560 170 640 120V420H0Z", {
        fill: { from: [0, 110], to: [0, 420], colors: ["#6fd250", "#3fae4a"] },
      });
      for (const [x, y, color] of flowers) {
        for (let angle = 0; angle < 360; angle += 72) {
          pen.within(x, y, 1, angle, () => pen.ellipse(0, -7, 5, 6, { fill: color }));
        }
        pen.ellipse(x, y, 4, 4, { fill: "#ffb020" });
      }
    },
  },
};

/**
 * The prefix is 17 characters long, so "StartScene/tower_red" hands "red" to tower. Whoever
 * changes the prefix has to change the slice with it. Other unknown paths give null.
 */
export default (path: string): PictureData | null =>
  pictures[path] ?? (path.startsWith("StartScene/tower_") ? tower(path.slice(17)) : null);
