import type { Color, Pen, PictureData } from "@/engine";
import { shade } from "../shade";
import { block, gleam, icon, round, sign, solid } from "../shapes";
import { palette, qualityColors } from "../style";

/** Boxes are shown large, too. */
export const LARGE = 280;

/** A box opens: what of it stays, and its lid, drawn over it. */
interface Chest {
  body(pen: Pen): void;
  lid(pen: Pen): void;
}

/** A treasure chest with two bands and a lock. */
const chest = (wood: Color, metal: Color): Chest => ({
  body(pen) {
    solid(pen, "M10 50V86Q10 94 18 94H82Q90 94 90 86V50Z", shade(wood, -0.1), [50, 94]);
    for (const x of [16, 70]) {
      solid(pen, `M${x} 50V94H${x + 14}V50Z`, shade(metal, -0.15), [50, 94]);
    }
  },
  lid(pen) {
    solid(pen, "M6 50V36Q6 10 32 10H68Q94 10 94 36V50Z", wood, [10, 50]);
    for (const [x, left, right] of [
      [16, 17, 12],
      [70, 12, 17],
    ] as const) {
      solid(pen, `M${x} 50V${left}Q${x + 7} 10 ${x + 14} ${right}V50Z`, metal, [10, 50]);
    }
    solid(pen, block(36, 40, 28, 27, 7), metal, [40, 67]);
    pen.path("M50 48a5 5 0 0 1 3 9l1 5h-8l1 -5a5 5 0 0 1 3 -9Z", { fill: palette.ink });
    gleam(pen, "M40 18H58", 5);
  },
});

/** The boss's own: horns on its lid and a skull for a lock. */
function bossChest(): Chest {
  const { body, lid } = chest("#c8324f", "#6c5a9e");
  const smaller = (pen: Pen, draw: () => void) => pen.within(4, 10, 0.92, 0, draw);
  return {
    body: (pen) => smaller(pen, () => body(pen)),
    lid(pen) {
      solid(pen, "M30 24Q14 22 8 2Q26 4 42 16Z", "#fff0d0", [2, 24]);
      solid(pen, "M70 24Q86 22 92 2Q74 4 58 16Z", "#fff0d0", [2, 24]);
      smaller(pen, () => {
        lid(pen);
        solid(pen, round(50, 54, 20), palette.yellow, [34, 74]);
        sign(pen, "skull", 50, 54, palette.yellow, 0.72);
      });
    },
  };
}

/** The player chooses what is in it. */
function choiceChest(): Chest {
  const { body, lid } = chest(palette.teal, palette.yellow);
  return {
    body,
    lid(pen) {
      lid(pen);
      solid(pen, round(50, 54, 18), palette.pink, [36, 72]);
      sign(pen, "heart", 50, 54, palette.pink, 0.6);
    },
  };
}

const chests: Readonly<Record<string, Chest>> = {
  "ItemIcon/box_wood": chest("#c98449", "#c3cbe0"),
  "ItemIcon/box_silver": chest("#4f8fe8", "#e4ebfa"),
  "ItemIcon/box_magic": chest(palette.violet, "#ffc629"),
  "ItemIcon/box_gold": chest("#ffb21f", "#fff0a8"),
  "ItemIcon/box_choice": choiceChest(),
  "ItemIcon/xz10": bossChest(),
};

/** The two halves of a box, on sheets of the same size. */
export function halvesOf(path: string): Record<keyof Chest, PictureData> | null {
  const chest = chests[path];
  return chest ? { body: icon(chest.body, LARGE), lid: icon(chest.lid, LARGE) } : null;
}

/** Three cards, of which the player may have one. */
function choice(pen: Pen, color: Color): void {
  for (const [x, angle] of [
    [-17, -16],
    [17, 16],
    [0, 0],
  ] as const) {
    pen.within(50 + x, 50 + Math.abs(x) / 4, 1, angle, () => {
      solid(pen, block(-20, -38, 40, 62, 8), x === 0 ? color : shade(color, -0.2), [-38, 24]);
    });
  }
  sign(pen, "star", 50, 40, color, 0.75);
  solid(pen, round(50, 78, 17), palette.green, [61, 95]);
  sign(pen, "check", 50, 78, palette.green, 0.6);
}

/** Two have won it: each has a half of the lid. */
function sharedBox(pen: Pen): void {
  chest(palette.green, "#ffe9a8").body(pen);
  chest(palette.blue, "#ffe9a8").lid(pen);
  pen.path("M50 14H68Q86 14 86 36V46H50Z", { fill: palette.red, alpha: 0.9 });
  solid(pen, round(50, 54, 18), palette.yellow, [36, 72]);
  sign(pen, "star", 50, 54, palette.yellow, 0.62);
}

const silver = "#aebae0";

const others: Readonly<Record<string, PictureData>> = {
  "ItemIcon/cooperation_box": icon(sharedBox),
  "ItemIcon/kxfl_xiangzi0": icon((pen) => choice(pen, silver)),
  "ItemIcon/kxfl_xiangzi4": icon((pen) => choice(pen, qualityColors.blue)),
  "ItemIcon/kxfl_xiangzi2": icon((pen) => choice(pen, "#c46df0")),
  "ItemIcon/kxfl_xiangzi": icon((pen) => choice(pen, palette.yellow)),
  /** A card that nobody knows yet. */
  "ItemIcon/random_card": icon((pen) =>
    pen.within(50, 50, 1, 8, () => {
      solid(pen, block(-30, -42, 60, 84, 12), palette.yellow, [-42, 42]);
      pen.path(block(-22, -34, 44, 68, 7), { fill: shade(palette.yellow, -0.2) });
      sign(pen, { letter: "?" }, 0, 0, palette.yellow, 1.2);
    }),
  ),
};

function box(path: string): PictureData | null {
  const chest = chests[path];
  if (!chest) return null;
  return icon((pen) => {
    chest.body(pen);
    chest.lid(pen);
  }, LARGE);
}

export default [others, box];
