import { looks } from "@/art/heroes";
import { lords } from "@/art/heroes/lords";
import type { Samples } from "@/dev/samples";
import { addNode, type Node, Skeleton } from "@/engine";
import { label, picture } from "@/kit";
import { tab } from "@/Table/table_gen";
import { boardMovements } from "./movements";

const ids = Object.keys(looks);

/** The small pictures that tell about a card. */
function marks(): string[] {
  const { CardAttrTable = [], CardTable = [], TalentTable = [] } = tab.Data;
  const paths = [
    ...CardAttrTable.map(({ IconPath }) => IconPath),
    ...CardTable.map(({ AttrTypeImg }) => AttrTypeImg),
    ...TalentTable.map(({ Icon }) => Icon),
  ];
  return [...new Set(paths)].filter(Boolean);
}

function figure(
  parent: Node,
  path: string,
  x: number,
  y: number,
  scale = 1,
  movement = "idle",
): void {
  const skeleton = addNode(parent, { x, y, scale }).add(Skeleton);
  skeleton.setData(path);
  skeleton.play(movement, true);
}

/** Nine of them as they are presented. */
const page = (number: number) => (scene: Node) => {
  for (const [i, id] of ids.slice(9 * (number - 1), 9 * number).entries()) {
    const [x, y] = [110 + (i % 3) * 210, 780 - Math.floor(i / 3) * 370];
    figure(scene, `spine/portrait/${id}`, x, y, 0.95);
  }
};

const pages = Array.from({ length: Math.ceil(ids.length / 9) }, (_, i) => i + 1);

export default {
  /** As cards, and as they stand on the board. */
  small(scene) {
    for (const [i, id] of ids.entries()) {
      const [x, y] = [38 + (i % 10) * 62, 1090 - Math.floor(i / 10) * 72];
      const cell = addNode(scene, { x, y, scale: 0.5 });
      for (const path of ["quality/blue/ground", `card/${id}`, "quality/blue/frame"]) {
        picture(cell, path);
      }
      figure(scene, `spine/hero/${id}`, x, y - 560, 0.5);
    }
  },
  /** All that a figure on the board can do. */
  movements(scene) {
    for (const [i, name] of Object.keys(boardMovements).entries()) {
      const cell = addNode(scene, { x: 80 + (i % 4) * 160, y: 1000 - Math.floor(i / 4) * 170 });
      figure(cell, "spine/hero/14170", 0, 0, 1, name);
      label(cell, { text: name, y: -28, fontSize: 18 });
    }
  },
  lords(scene) {
    for (const [i, id] of Object.keys(lords).entries()) {
      const [x, y] = [110 + (i % 3) * 210, 1010 - Math.floor(i / 3) * 220];
      const cell = addNode(scene, { x, y, scale: 0.65 });
      const quality = ["white", "blue", "violet", "golden"][i % 4];
      const size = { width: 290, height: 310, fit: "sliced" } as const;
      picture(cell, `lordPanel/${quality}/ground`, size);
      picture(cell, `lord/${id}`, { width: 270, height: 270 });
      picture(cell, `lordPanel/${quality}/frame`, size);
    }
    for (const [i, path] of marks().entries()) {
      picture(scene, path, {
        x: 60 + (i % 10) * 56,
        y: 360 - Math.floor(i / 10) * 56,
        scale: 0.42,
      });
    }
  },
  ...Object.fromEntries(pages.map((number) => [`large ${number}`, page(number)])),
} satisfies Samples;
