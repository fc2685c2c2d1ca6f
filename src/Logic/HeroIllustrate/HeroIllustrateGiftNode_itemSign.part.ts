/*
 * Builds a sign-in cell in code, adds it to a parent and hands the component the nodes that it
 * switches by status. The picture with the button has z 2 and fills the whole cell, so it lies
 * over the reward while its node is active.
 */
import { addPart, Button, type Node, type NodeOptions } from "@/engine";
import { caption, everywhere, inset, label, picture, simpleItem, strong } from "@/kit";
import { itemCall } from "@/kit/itemFace";
import { HeroIllustrateGiftNode_itemSign } from "./HeroIllustrateGiftNode_itemSign";

/**
 * `place` is spread after the default size, so a caller can position the cell and also replace its
 * width or height.
 */
export const signCell = (parent: Node, place: NodeOptions = {}): HeroIllustrateGiftNode_itemSign =>
  addPart(
    parent,
    HeroIllustrateGiftNode_itemSign,
    { width: 102, height: 140, ...place },
    (it, root) => {
      inset(root, { edges: everywhere });
      const frame = picture(root, "rankBoxes/ready", { fit: "sliced", edges: everywhere });
      const item = simpleItem(root, { y: 16, size: 84, named: false });
      const dayNode = label(root, { ...caption, y: -50 });
      const btnsign = picture(root, "", { edges: everywhere, z: 2 }).node.add(Button);
      btnsign.onClick = () => it.onSign();
      return {
        _qv_item: item,
        zd_tx_xuanzhong: frame.node,
        aniNode: itemCall(item.node, "UI/item_claimable", { width: 92, height: 92 }).node,
        lbbuqian: label(root, { ...strong, text: "补签", y: -50 }).node,
        lbyiqian: picture(item.node, "UI/item_received", { scale: 0.7 }).node,
        dayNode: dayNode.node,
        lbday: dayNode,
        btnsign,
      };
    },
  );
