/*
 * Lays out one gift cell: the whole cell is a button that calls the component's onclick, and the
 * record returned at the end fills the component's fields. The texts that depend on the gift are
 * left for the component to set.
 */
import { addPart, Button, type Node, type NodeOptions } from "@/engine";
import { caption, heading, inset, label, picture, row, simpleItem, strong } from "@/kit";
import { specialSelectBagGift as Cell } from "./specialSelectBagGift";

const SIZE = { width: 186, height: 284 };
const FOOT = { y: -110, width: 158, height: 52, fit: "sliced" } as const;

/** Three stand side by side. */
export const specialSelectBagGift = (parent: Node, place: NodeOptions = {}): Cell =>
  addPart(parent, Cell, { ...SIZE, ...place }, (it, root) => {
    root.add(Button).onClick = () => it.onclick();
    inset(root, SIZE);
    const limit = row(root, { y: -68, spacing: 2 });
    label(limit, { ...caption, text: "限制购买次数:" });
    const { node: tag } = picture(root, "UI/button_yellow", FOOT);
    const price = row(tag, { y: 3, spacing: 2 });
    const price_num = label(price, heading);
    label(price, { ...strong, text: "元" });
    // Lies exactly where the price tag does and starts hidden, since only one of the two may show.
    // setCostInfo switches both by the same comparison.
    const { node: bought } = picture(root, "UI/button_blue", { ...FOOT, active: false });
    bought.grey = true;
    label(bought, { ...strong, y: 3, text: "已购买" });
    return {
      simpleItemNode: simpleItem(root, { y: 20, size: 116, named: false, touchable: false }),
      cardNameLable: label(root, { ...strong, y: 119, width: 170, height: 30 }),
      cardQualityLable: label(root, { ...caption, y: 95, width: 170, height: 22 }),
      limitTimes: label(limit, caption),
      priceNode: tag,
      price_num,
      aleadyBuy: bought,
    };
  });
