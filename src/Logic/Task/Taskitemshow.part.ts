/*
 * Builds the cell that shows a reward and its points, used for the daily gifts and in the task
 * rows. An empty slot and the filled item share the same square, and Taskitemshow shows one of the
 * two.
 */
import { addNode, addPart, Button, type Node, type NodeOptions } from "@/engine";
import { amount, figure, label, picture, row } from "@/kit";
import { itemCall, itemFace, itemMark } from "@/kit/itemFace";
import { Taskitemshow } from "./Taskitemshow";

const SIZE = 96;

/** A reward with its points below. */
export const taskItem = (parent: Node, place: NodeOptions): Taskitemshow =>
  addPart(parent, Taskitemshow, { ...place, width: SIZE, height: SIZE + 36 }, (it, root) => {
    const button = root.add(Button);
    button.onClick = () => it.onClick();
    // The cell is 132 high, so this square runs from -30 to 66 and leaves the lowest 36 for the
    // points, whose row is centred there at -48.
    const place = { y: 18, width: SIZE, height: SIZE } as const;
    const emptyicon = picture(root, "UI/inset", { ...place, fit: "sliced" }).node;
    // Hidden until a view is set, so a new cell looks empty.
    const itemnode = addNode(root, { ...place, active: false });
    const spine = figure(itemnode, "spine/light/3", { scale: 0.55 });
    const { sheet, ground, icon, frame, count, name } = itemFace(itemnode);
    name.node.active = false;
    const score = row(root, { y: -48, spacing: 2 });
    return {
      itemnode,
      emptyicon,
      spine,
      ItemsBG: ground,
      ItemsIcon: icon,
      ItemsFrame: frame,
      itemcount: count,
      lightNode: picture(sheet, "quality/golden/rays", { z: -1, active: false }).node,
      stateaward: itemCall(sheet, "UI/item_claimable").node,
      getawardtxt: itemCall(sheet, "UI/tag_claim", { y: -46, z: 2, scale: 1.2 }).node,
      rightmark: itemMark(sheet, "UI/item_received").node,
      taskscoreicon: picture(score, "task/score", { width: 32, height: 32 }).node,
      addnumber: label(score, amount),
    };
  });
