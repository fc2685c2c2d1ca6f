import {
  addNode,
  type Label,
  type Node,
  type NodeOptions,
  repeatForever,
  runAction,
  Sprite,
  scaleTo,
  sequence,
} from "@/engine";
import { label } from "./label";
import { picture } from "./picture";
import { strong } from "./texts";

/** Across, as items are drawn. */
const NATURAL_SIZE = 120;

export interface ItemPlace extends Omit<NodeOptions, "width" | "height"> {
  /** Across; the name goes below. */
  size?: number;
}

/** What all views of an item have in common. */
interface ItemFace {
  /** Takes what else belongs to the item, drawn for the usual size. */
  readonly sheet: Node;
  readonly ground: Sprite;
  readonly icon: Sprite;
  readonly frame: Sprite;
  readonly count: Label;
  readonly name: Label;
}

export const placeOfItem = ({ size = NATURAL_SIZE, ...place }: ItemPlace): NodeOptions => ({
  ...place,
  width: size,
  height: size,
});

/** Fills the root, whatever its size. */
export function itemFace(root: Node): ItemFace {
  const sheet = addNode(root, { name: "sheet", scale: root.width / NATURAL_SIZE });
  return {
    sheet,
    ground: picture(sheet, "quality/white/ground"),
    icon: addNode(sheet).add(Sprite),
    frame: picture(sheet, "quality/white/frame"),
    count: label(sheet, {
      ...strong,
      x: 50,
      y: -39,
      z: 2,
      align: "right",
      width: 100,
      height: 36,
      fontSize: 30,
    }),
    name: label(sheet, { ...strong, y: -78, width: 136, height: 34, fontSize: 26 }),
  };
}

/** Something that is laid over an item, hidden until it is needed. */
export function itemMark(sheet: Node, path: string, place: NodeOptions = {}): Sprite {
  return picture(sheet, path, { active: false, z: 1, ...place });
}

/** The same for one that calls the player. */
export function itemCall(sheet: Node, path: string, place?: NodeOptions): Sprite {
  const mark = itemMark(sheet, path, place);
  runAction(mark.node, repeatForever(sequence(scaleTo(0.5, 1.06), scaleTo(0.5, 1))));
  return mark;
}

/** What is still locked is there to be seen: the lock hangs on its corner. */
export const itemLock = (sheet: Node): Sprite =>
  itemMark(sheet, "UI/lock", { x: -42, y: 38, width: 72, height: 72 });
