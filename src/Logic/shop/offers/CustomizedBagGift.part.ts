/*
 * Builds the node tree of a CustomizedBagGift and returns the labels and nodes that the component
 * fills later. Taps go the other way, from the two buttons to onClickAdd and onClickBuy. After
 * building, setType has to come before initGiftBagData, which adds the term set there to the time
 * it is given.
 */
import { fontSizes } from "@/art/style";
import { addPart, Button, type Node, type NodeOptions } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  headline,
  inset,
  label,
  picture,
  row,
  simpleItem,
} from "@/kit";
import { CustomizedBagGift } from "./CustomizedBagGift";

const SIZE = { width: 572, height: 170 };
const SLOT = { x: -204, width: 124, height: 124 };

export const customizedBagGift = (parent: Node, place: NodeOptions = {}): CustomizedBagGift =>
  addPart(parent, CustomizedBagGift, { ...SIZE, ...place }, (it, root) => {
    picture(root, "shop/bag_violet", { ...SIZE, fit: "sliced" });
    // Shares SLOT with the card's picture. That picture takes no touches, so this button still
    // gets them once initCard has made it transparent, and the player can choose again.
    const add = inset(root, { name: "addButton", ...SLOT });
    add.add(Button).onClick = () => it.onClickAdd();
    label(add, { ...headline, text: "+", fontSize: 72, y: 4 });
    const words = { x: -124, align: "left" } as const;
    label(root, { ...heading, ...words, text: "自选英雄礼包", y: 44 });
    label(root, { ...caption, ...words, text: "想要谁，就选谁", y: 8 });
    // Anchored at its left end, so a longer time grows to the right and the words stay aligned.
    const time = row(root, { x: words.x, y: -42, anchor: [0, 0.5], spacing: 6 });
    label(time, { ...caption, text: "消失时间:" });
    const buy = button(root, "", {
      name: "buyButton",
      x: 196,
      y: -26,
      width: 150,
      height: 76,
      click: () => it.onClickBuy(),
    });
    const price = row(buy.node, { y: 4, spacing: 2 });
    const priceNumLabel = label(price, heading);
    label(price, { ...caption, text: "元" });
    return {
      limitTimeLabel: label(time, { ...amount, fontSize: fontSizes.small }),
      addBtnNode: add,
      simpleItemNode: simpleItem(root, {
        x: SLOT.x,
        size: SLOT.width,
        named: false,
        touchable: false,
        active: false,
      }),
      lbcnt: label(root, { ...heading, x: 196, y: 40 }),
      priceNumLabel,
    };
  });
