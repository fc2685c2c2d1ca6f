/*
 * Builds a card's place for a core: a pressable slot with layered pictures, a bar of copies and
 * labels, all handed to a `CoreInfoItem`, which decides what they show.
 */
import { addNode, addPart, Button, type Node, type NodeOptions, Sprite } from "@/engine";
import { caption, label, picture, redDot, strong } from "@/kit";
import { copiesBar, copiesText } from "@/kit/cardCopies";
import { CoreInfoItem } from "./CoreInfoItem";

const SLOT = { width: 124, height: 150 } as const;

/** One of a card's places for cores. */
export function coreSlot(parent: Node, place: NodeOptions = {}): CoreInfoItem {
  return addPart(parent, CoreInfoItem, { ...SLOT, ...place }, fill);
}

function fill(it: CoreInfoItem, root: Node) {
  const button = root.add(Button);
  button.greysOut = false;
  // Looks `onClick` up at each press, so it need not be set while the slot is being built.
  button.onClick = () => it.onClick();
  const face = addNode(root, { y: 24 });
  const ground = addNode(face, { scale: 0.88 }).add(Sprite);
  const portrait = addNode(face, { scale: 0.62 }).add(Sprite);
  const badge = addNode(face, { x: -34, y: 34, scale: 0.9 }).add(Sprite);

  const bar = addNode(root, { y: -34, width: 108, height: 24 });
  const { prog_bar_exp, spr_bar_full, spr_up_arrow, spr_not_up_arrow } = copiesBar(bar);
  // `copiesBar` makes both arrows; this slot keeps only the one that it hands on as `up_arrow`.
  spr_not_up_arrow.destroy();
  const { node } = prog_bar_exp;
  // Under the bar's own node, like the labels and the frame below, the arrow disappears whenever
  // the bar is switched off.
  node.addChild(spr_up_arrow);
  const text = { ...copiesText(bar), width: 76, height: 24 };
  return {
    button,
    face,
    ground,
    portrait,
    badge,
    lbl_name: label(root, { ...caption, y: -60, width: SLOT.width, height: 26 }),
    lock: picture(root, "UI/lock", { y: 24, scale: 0.8 }).node,
    missing: label(root, { ...caption, text: "未获得", y: -34 }).node,
    red: redDot(root, { x: 38, y: 58, active: false }).node,
    progress: prog_bar_exp,
    lbl_progress: label(node, text),
    full: spr_bar_full,
    up_arrow: spr_up_arrow,
    quality_frame: addNode(node, { x: -50, y: 1, z: 2, scale: 0.8 }).add(Sprite),
    lbl_count: label(node, { ...strong, ...text }),
  };
}
