/*
 * Builds the alliance shop: a head with the points, the rules and the donation button, above a
 * scrolling grid of goods. Each card comes from `good`, and shopPage gathers them in `items`,
 * whose order decides which record of the server a card gets. The page starts inactive and leaves
 * all texts that depend on data to the components.
 */
import { fontSizes } from "@/art/style";
import { Align, addNode, addPart, type Node, type NodeOptions } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  iconButton,
  inset,
  label,
  picture,
  redDot,
  remark,
  row,
  scrollArea,
  simpleItem,
  strong,
} from "@/kit";
import { ROW_WIDTH } from "../allianceRow.part";
import { NewAlliance_shopNode } from "./NewAlliance_shopNode";
import { NewAlliance_shopNode_item } from "./NewAlliance_shopNode_item";

const POINT = "ItemIcon/alliance_point";

/** As many as the server has. */
const GOODS = 9;
/**
 * Three columns with gaps of 10 take 3 * 182 + 2 * 10 = 566 in width.
 */
const SIZE = { width: 182, height: 256 } as const;
const HEAD = 76;

/**
 * A card has two faces, itemNode and lockNode, and initItem shows one of them at a time.
 */
function good(shelf: Node): NewAlliance_shopNode_item {
  return addPart(shelf, NewAlliance_shopNode_item, SIZE, (it, root) => {
    inset(root, SIZE);
    const itemNode = addNode(root);
    const place = { y: -86, width: 156, height: 66 } as const;
    // The button has no text of its own, as the row with icon and price is laid on it.
    const buy = button(itemNode, "", { ...place, name: "btnBuy", click: () => it.onBuy() });
    const price = row(buy.node, { y: 4, spacing: 6 });
    // Kept so that initItem can hide the icon when the price is zero.
    const costIcon = picture(price, POINT, { width: 34, height: 34 }).node;
    const lockNode = addNode(root);
    picture(lockNode, "UI/lock", { y: 20, width: 64, height: 76 });
    return {
      itemNode,
      lockNode,
      lb_lock_des: label(lockNode, { ...remark, y: -52 }),
      freeNode: redDot(root, { x: 84, y: 112, z: 1 }).node,
      simpleItem: simpleItem(itemNode, { y: 58, size: 104 }),
      lbTimes: label(itemNode, { ...caption, y: -34 }),
      costIcon,
      lbPrice: label(price, { ...strong, fontSize: fontSizes.text }),
    };
  });
}

export function shopPage(sheet: Node, edges: NodeOptions["edges"]): NewAlliance_shopNode {
  return addPart(sheet, NewAlliance_shopNode, { edges, active: false }, (it, root) => {
    const head = addNode(root, { edges: { top: 0 } });
    // Anchored at its left end, so a longer number grows to the right.
    const points = row(head, { x: -280, y: -34, anchor: [0, 0.5], spacing: 8 });
    picture(points, POINT, { width: 44, height: 44 });
    label(points, { text: "贡献点" });
    const lbsupport = label(points, { ...amount, fontSize: fontSizes.heading });
    iconButton(head, "UI/help", {
      name: "btn_rule",
      x: 254,
      y: -34,
      width: 52,
      height: 52,
      click: () => it.onShowRule(),
    });
    button(head, "捐献", {
      ...heading,
      name: "btn_donate",
      x: 142,
      y: -34,
      width: 150,
      height: 64,
      color: "green",
      click: () => it.onShowAllianceDonate(),
    });
    const shelf = scrollArea(root, {
      width: ROW_WIDTH,
      height: 100,
      kind: "grid",
      columns: 3,
      spacing: 10,
    });
    shelf.node.add(Align).edges = { centerX: 0, top: HEAD, bottom: 4 };
    // `show` fills the cards only if the reply holds exactly GOODS records.
    return { lbsupport, items: Array.from({ length: GOODS }, () => good(shelf.content)) };
  });
}
