/*
 * Builds one gift bag row: the name above four item slots at the left, the purchase count above
 * the price button at the right. It sets no data; the nodes it returns are for the row's component
 * to fill.
 */
import { addNode, type Node } from "@/engine";
import { button, caption, heading, inset, label, row, simpleItem, strong } from "@/kit";
import { ROW } from "./activityPage.part";
import type { GiftBagRow } from "./GiftBagRow";

/** A gift bag's name and what is in it, and beside them its price and how often it was bought. */
export function giftBagRow(it: Pick<GiftBagRow, "onClickBuy">, root: Node) {
  inset(root, ROW);
  const left = 16 - ROW.width / 2;
  const shelf = row(root, { x: left, y: -20, anchor: [0, 0.5], spacing: 12 });
  // Centre of the right column: half of the 148 wide button is 74, which leaves 12 to the row's
  // edge.
  const right = ROW.width / 2 - 86;
  const place = { x: right, y: -20, width: 148, height: 70 } as const;
  const buy = button(root, "", { ...place, click: () => it.onClickBuy() });
  // Covers the same place as the button, so the two are meant to show in turn.
  const soldOut = addNode(root, place);
  label(soldOut, { ...heading, text: "售罄" });
  const count = row(root, { x: right, y: 46, spacing: 2 });
  label(count, { ...caption, text: "购买次数：" });
  return {
    lbName: label(root, { ...strong, x: left, y: 46, align: "left" }),
    items: [0, 1, 2, 3].map(() => simpleItem(shelf, { size: 84, named: false })),
    lbCount: label(count, caption),
    btnBuy: buy.node,
    lbPrice: label(buy.node, { ...heading, y: 5 }),
    soldOut,
  };
}
