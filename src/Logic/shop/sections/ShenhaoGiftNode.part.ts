/*
 * Builds the recharge gift: a background with goods on the left, a pay button on the right and a
 * discount badge in the corner. Texts, pictures and goods are left for `ShenhaoGiftNode` to fill,
 * as they change with the gift.
 */
import { addPart, type Node } from "@/engine";
import { button, caption, headline, label, picture, row, simpleItem, strong } from "@/kit";
import { ShenhaoGiftNode } from "./ShenhaoGiftNode";
import { sectionPanel, sectionPlace } from "./section.part";

const [WIDTH, HEIGHT] = [572, 230];

export const shenhaoGiftNode = (page: Node): ShenhaoGiftNode =>
  addPart(page, ShenhaoGiftNode, sectionPlace("shenhaoGiftNode"), (it, root) => {
    const panel = sectionPanel(root, "充值优惠");
    const bg = picture(panel, "", { width: WIDTH, height: HEIGHT, fit: "sliced" });
    // Positions count from the middle of the background: 24 - 572 / 2 is -262, which is 24 in from
    // the left edge. Anchored at its left, the row grows rightwards from there.
    const goods = row(bg.node, { x: 24 - WIDTH / 2, y: 24, anchor: [0, 0.5], spacing: 12 });
    const buyButton = button(bg.node, "", {
      name: "button_pay",
      x: 196,
      y: -20,
      width: 150,
      height: 76,
      click: () => it.onBtnBuy(),
    });
    const price = row(buyButton.node, { y: 4, spacing: 2 });
    const lbPrice = label(price, headline);
    label(price, { ...strong, text: "元" });
    const discount = picture(bg.node, "HeroIllustrate/discount", { x: 242, y: 86, z: 1 });
    return {
      bg,
      lbzhekou: label(discount.node, { ...strong, y: 2 }),
      items: Array.from({ length: 3 }, () => simpleItem(goods, { size: 106, named: false })),
      lbDaiJinJuan: label(bg.node, { ...caption, x: 24 - WIDTH / 2, y: -80, align: "left" }),
      lbtimes: label(bg.node, { ...caption, x: 196, y: -80 }),
      buyButton,
      lbPrice,
    };
  });
