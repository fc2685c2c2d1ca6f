/*
 * Builds the popup for the chains of gifts: a list with two gifts to a cell, arrows and dots to
 * move between chains, and the name, worth and time left of the one on show. The cell is a prefab
 * of its own, handed over as `item_prefab`. Clicks go to the component, which gets the nodes it
 * has to change by their field names.
 */
import { addNode, addPart, Button, type Node, prefab } from "@/engine";
import {
  button,
  caption,
  heading,
  iconButton,
  label,
  list,
  picture,
  popup,
  redDot,
  row,
  simpleItem,
  strong,
} from "@/kit";
import { LimitBagGift } from "./LimitBagGift";
import { GiftSlot, LimitBagGiftItem } from "./LimitBagGiftItem";

const CELL = { width: 540, height: 275 } as const;

/** As many as may run at the same time. */
const CHAINS = 3;

/**
 * One half of a cell, 142 to the left or right of its middle. `across` is moved back by the same
 * 142 and so lies in the middle of the cell, turned by 0 degrees in the left slot and 180 in the
 * right. `down` lies at y -138, on the lower edge of a cell 275 high.
 */
const slot = (parent: Node, side: -1 | 1, buy: () => void) =>
  addPart(parent, GiftSlot, { x: side * 142 }, (_, node) => {
    const ground = picture(node, "giftChain/blue");
    const goods = row(node, { y: 46, spacing: 10 });
    // There is room for two kinds of goods in a gift.
    const items = [0, 1].map(() => simpleItem(goods, { size: 88, named: false }));
    label(node, { ...caption, text: "限购次数：0/1", y: -24 });
    const pay = button(node, "", { y: -76, width: 180, height: 62, color: "green", click: buy });
    // Shared by the lock and the tick, which both start hidden. The lock then overrides place and
    // size to stand at the left of the button, while the tick covers its middle.
    const mark = { width: 70, height: 70, y: -76, z: 2, active: false };
    return {
      ground,
      items,
      price: label(pay.node, strong),
      // Beside the price: what a gift will cost is worth knowing before.
      lock: picture(node, "UI/item_locked", { ...mark, x: -66, width: 48, height: 48 }).node,
      taken: picture(node, "UI/item_received", mark).node,
      across: picture(node, "giftChain/arrow", { x: -142 * side, z: 1, angle: 90 + 90 * side }),
      down: picture(node, "giftChain/arrow", { y: -138, z: 1, angle: -90 }),
    };
  });

const item = prefab(LimitBagGiftItem, CELL, (it, root) => ({
  left: slot(root, -1, () => it.onBuy1()),
  right: slot(root, 1, () => it.onBuy2()),
}));

export default popup(LimitBagGift, { title: "限时礼包", size: [600, 820] }, (it, body) => {
  const worth = picture(body, "seasonPass/worth", { x: 196, y: 290, z: 2, scale: 0.8 }).node;
  // In a row, so that the words stand behind the time.
  const time = row(body, { y: 276, spacing: 6 });
  const timeleft = label(time, { ...strong, fontSize: 22 });
  label(time, { ...caption, text: "后结束" });
  // The angle is 180 for the left arrow and 0 for the right, so one picture serves both.
  const arrow = (side: -1 | 1, click: () => void) =>
    iconButton(body, "UI/arrow", { x: side * 276, z: 3, angle: 90 - 90 * side, click }).node;
  const [left, right] = [arrow(-1, () => it.onLeft()), arrow(1, () => it.onRight())];
  const pages = row(body, { y: -376 });
  // The dots are numbered from 0, and that number is what `onPage` gets. The button is on the
  // outer node of 48 by 56, not on the picture.
  const dot = (_: unknown, page: number) => {
    // Larger than it looks, for a thumb.
    const node = addNode(pages, { width: 48, height: 56 });
    picture(node, "giftChain/dot");
    node.add(Button).onClick = () => it.onPage(page);
    return node;
  };
  return {
    list: list(body, { y: -56, width: 560, height: 590 }),
    item_prefab: item,
    timeleft,
    left,
    right,
    red1: redDot(left, { x: 22, y: 26, z: 1 }).node,
    red2: redDot(right, { x: 22, y: 26, z: 1 }).node,
    dots: Array.from({ length: CHAINS }, dot),
    limitNum: label(worth, { ...heading, angle: 8 }),
    lblName: label(body, { ...heading, y: 316 }),
  };
});
