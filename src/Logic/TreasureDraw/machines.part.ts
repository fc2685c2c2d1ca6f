/*
 * Builds the two machines that TreasureDrawMain chooses from, one with toys in a glass and one
 * with a ring. Both have ten slots and the same controls, and differ in where the slots lie and
 * which parts their animation needs. The order of the slots is the order in which the prizes fill
 * them, so it decides which prize gets which place.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, type NodeOptions, prefab, Skeleton } from "@/engine";
import { button, caption, checkBox, figure, label, picture, simpleItem, strong } from "@/kit";
import { TreasureDrawLottery } from "./TreasureDrawLottery";
import { TreasureDrawNode } from "./TreasureDrawNode";
import type { TreasureDrawNodeUI } from "./TreasureDrawNodeUI";
import { TreasureDrawToy } from "./TreasureDrawToy";

const MACHINE = { width: 560, height: 500 } as const;

/**
 * Both labels keep 8 away from the item, whatever its size: for size 76 they lie at 46 above and
 * below the middle.
 */
const slot = (parent: Node, size: number, place: NodeOptions): TreasureDrawToy =>
  addPart(parent, TreasureDrawToy, place, (_, root) => {
    const text = { ...caption, fontSize: 17, z: 1 } as const;
    return {
      item: simpleItem(root, { size, named: false }),
      limit: label(root, { ...text, y: -size / 2 - 8 }),
      total: label(root, { ...text, y: size / 2 + 8 }),
    };
  });

/** Whether the machine may take its time, and how likely each prize is. */
function controls(it: TreasureDrawNodeUI, root: Node) {
  // Measured from the middle of the machine: 26 - 250 = -224, just above its lower edge.
  const y = 26 - MACHINE.height / 2;
  const tog = checkBox(root, {
    x: -MACHINE.width / 2,
    y,
    anchor: [0, 0.5],
    text: { ...strong, text: "跳过动画", fontSize: fontSizes.small },
    change: (isOn) => it.onSkip(isOn),
  });
  // Half the width, 62, is taken off, so the button's right edge meets the machine's at 280.
  const place = { x: MACHINE.width / 2 - 62, y, width: 124, height: 56 } as const;
  const click = () => it.onClickRate();
  button(root, "概率说明", { ...place, color: "blue", fontSize: fontSizes.small, click });
  return tog;
}

/** In the machine's glass: the grand prize has the top, and the second one lies below it. */
const toys = [
  [0, 140, 104],
  [0, 18, 80],
  [-112, 126, 76],
  [112, 126, 76],
  [-140, 30, 76],
  [140, 30, 76],
  [-180, -64, 76],
  [-60, -64, 76],
  [60, -64, 76],
  [180, -64, 76],
] as const;

const toyMachine = prefab(TreasureDrawNode, MACHINE, (it, root) => {
  const anim = figure(root, "spine/treasure/machine");
  // The slots hang on this node and not on the root, so one fade makes all toys vanish while the
  // machine and its controls stay visible.
  const shelf = addNode(root);
  return {
    anim,
    shelf,
    slots: toys.map(([x, y, size]) => slot(shelf, size, { x, y })),
    tog: controls(it, root),
  };
});

const ring = prefab(TreasureDrawLottery, MACHINE, (it, root) => {
  const y = 24;
  picture(root, "TreasureDraw/ring", { y });
  return {
    spineNode: addNode(root, { y: y - 66, scale: 0.8 }).add(Skeleton),
    bigSpineNode: addNode(root, { y: y - 66, scale: 0.8 }).add(Skeleton),
    slots: Array.from({ length: 10 }, (_, i) => {
      // Sine for x and cosine for y start the ring at the top and run clockwise: slot 0 lies at
      // (0, 200), slot 1 near (103, 166) and slot 5 at the bottom, at (0, -152).
      const angle = (2 * Math.PI * i) / 10;
      return slot(root, 84, { x: 176 * Math.sin(angle), y: y + 176 * Math.cos(angle) });
    }),
    tog: controls(it, root),
  };
});

/** By their kind. */
export const machines = [toyMachine, ring];
