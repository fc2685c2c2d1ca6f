/*
 * Lays out one card for a box that newcomers can buy: the box on the left, its contents by quality
 * in the middle, price and purchase count on the right. The component it returns gets the parts as
 * its fields, and its setView fills them.
 */
import { addPart, type Node, type NodeOptions } from "@/engine";
import { button, caption, figure, headline, label, picture, row, strong } from "@/kit";
import { qualityRows } from "@/kit/qualityRows";
import { NewPlayerBagGiftRewardInfo2 } from "./NewPlayerBagGiftRewardInfo2";

const SIZE = { width: 592, height: 236 };

/**
 * `place` is spread last and so can replace the width and height, but the pictures inside keep
 * SIZE.
 */
export const rookieBoxGift = (parent: Node, place: NodeOptions = {}): NewPlayerBagGiftRewardInfo2 =>
  addPart(parent, NewPlayerBagGiftRewardInfo2, { ...SIZE, ...place }, (it, root) => {
    picture(root, "shop/bag_blue", { ...SIZE, fit: "sliced" });
    const shine = { ...SIZE, fit: "sliced", active: false } as const;
    const flagNode = picture(root, "rankBoxes/ready", shine).node;
    picture(root, "quality/golden/rays", { x: -212, width: 180, height: 180, opacity: 150 });
    const worth = picture(root, "seasonPass/worth", { x: -256, y: 76, z: 1, scale: 0.6 }).node;
    // Shared by the button and the note that replaces it once the box is sold out.
    const place = { x: 216, y: -14 };
    const buy = button(root, "", { ...place, width: 144, height: 78, click: () => it.onClick() });
    // The row keeps number and currency side by side however long the price is. Only the number is
    // a field, so setView writes it without the unit.
    const price = row(buy.node, { y: 4, spacing: 2 });
    const lbPrice = label(price, headline);
    label(price, { ...strong, text: "元" });
    return {
      boxspinenode: figure(root, "spine/box/all", { x: -212, y: -8, scale: 0.46 }),
      ...qualityRows(root, { x: -10, scale: 0.62 }),
      price: lbPrice,
      beishu: label(worth, { ...headline, angle: 8, fontSize: 34 }),
      limitTimestxt: label(root, { ...strong, x: 216, y: 64 }),
      curTimes: label(root, { ...caption, x: 216, y: -82 }),
      flagNode,
      AleadyBuyNode: label(root, { ...strong, text: "已购买", ...place, active: false }).node,
      buyBtn: buy,
    };
  });
