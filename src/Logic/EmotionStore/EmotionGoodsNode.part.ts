/*
 * Builds a cell of 180 by 230 for an emote on sale, with its name above, the figure in the middle
 * and the price below. The returned nodes become the fields of EmotionGoodsNode, and a tap
 * anywhere on the root goes to its onClick.
 */
import { addNode, addPart, Button, type Node } from "@/engine";
import { inset, label, picture, row, strong } from "@/kit";
import { EmotionGoodsNode } from "./EmotionGoodsNode";

const SIZE = { width: 180, height: 230 } as const;

/**
 * The cell starts inactive, and initData doesn't switch it on: whoever fills it has to.
 */
export const emotionGoodsNode = (parent: Node): EmotionGoodsNode =>
  addPart(parent, EmotionGoodsNode, { ...SIZE, active: false }, (it, root) => {
    inset(root, SIZE);
    root.add(Button).onClick = () => it.onClick();
    const price = row(root, { y: -86, spacing: 6 });
    picture(price, "ItemIcon/diamond", { width: 34, height: 34 });
    // The price and the mark for a bought emote share nearly the same spot, as changeBuyState
    // shows just one of them.
    return {
      lbname: label(root, { ...strong, y: 90 }),
      idle: addNode(root, { y: 8, scale: 0.9 }),
      preview: addNode(root, { y: 8, z: 1, scale: 1.1 }),
      price,
      lbcost: label(price, strong),
      bought: picture(root, "UI/item_received", { y: -84, width: 48, height: 48, active: false })
        .node,
    };
  });
