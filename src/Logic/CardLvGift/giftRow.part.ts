/*
 * Builds the parts that gift rows have in common and returns them under the field names of
 * GiftRow. The buttons call the handlers of the given row at the time of the press, so each
 * subclass decides what buying and receiving do.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node } from "@/engine";
import { button, heading, inset, label, row, simpleItem, strong } from "@/kit";
import { ROW } from "@/Logic/Activity/window/activityPage.part";
import { CardLvGiftRewardItemCopy } from "./CardLvGiftRewardItemCopy";
import type { GiftRow } from "./GiftRow";

const ITEM = 84;

const reward = (parent: Node): CardLvGiftRewardItemCopy =>
  addPart(parent, CardLvGiftRewardItemCopy, { width: ITEM, height: ITEM }, (_, root) => ({
    item: simpleItem(root, { size: ITEM, named: false }),
  }));

/** What has to be reached stands above the rewards, the button beside them. */
export function giftRow<Row>(it: GiftRow<Row>, root: Node) {
  inset(root, ROW);
  // Positions count from the middle of the row, so this is 16 inside its left edge. The shelf is
  // anchored at its left end and grows rightwards: three rewards take 3 * 84 + 2 * 12 = 276.
  const left = 16 - ROW.width / 2;
  const shelf = row(root, { x: left, y: -20, anchor: [0, 0.5], spacing: 12 });
  // All three buttons lie on this one spot, and showButton activates one of them. Their right edge
  // is 86 - 74 = 12 inside the row's.
  const place = { x: ROW.width / 2 - 86, y: -14, width: 148, height: 70 } as const;
  const text = { ...place, fontSize: fontSizes.text } as const;
  // Has no text of its own, because lbprice lies on it and setPrice fills that in.
  const buy = button(root, "", { ...text, click: () => it.onBtnBuy() });
  const received = button(root, "已领取", {
    ...text,
    color: "blue",
    click: () => it.onBtnReceived(),
  });
  return {
    lbTitle: label(root, { ...strong, x: left, y: 46, align: "left" }),
    rewards: [reward(shelf), reward(shelf), reward(shelf)],
    buyNode: buy.node,
    lbprice: label(buy.node, { ...heading, y: 5 }),
    receiveNode: button(root, "领 取", { ...text, color: "green", click: () => it.onBtnReceive() })
      .node,
    receivedNode: received.node,
  };
}
