/*
 * Builds a row of the shop from three equal goods, each with its item, limit, free mark and a
 * button that carries the price. TreasureDrawShopItem fills them later and hides what doesn't
 * apply.
 */
import { addPart, type Node, prefab } from "@/engine";
import { button, caption, heading, inset, label, picture, row, simpleItem } from "@/kit";
import { TreasureDrawShopCell } from "./TreasureDrawShopCell";
import { TreasureDrawShopItem } from "./TreasureDrawShopItem";

const GOOD = { width: 180, height: 236 } as const;

const good = (parent: Node, x: number): TreasureDrawShopItem =>
  addPart(parent, TreasureDrawShopItem, { x, ...GOOD }, (it, root) => {
    inset(root, GOOD);
    const place = { y: -76, width: 152, height: 64 } as const;
    const buy = button(root, "", { ...place, click: () => it.onClickBuy() }).node;
    // Coin and amount lie in the button itself, so graying the button's node can take in the price
    // as well.
    const price = row(buy, { y: 5, spacing: 6 });
    return {
      item: simpleItem(root, { y: 56, size: 96 }),
      btnBuy: buy,
      lblimit: label(root, { ...caption, y: -30, width: 170, height: 26 }),
      tb_jinbi3: picture(price, "ItemIcon/treasure_coin", { width: 34, height: 34 }),
      lbdiamond: label(price, heading),
      freeNode: picture(root, "UI/red_dot", { x: 78, y: 102, z: 1 }).node,
    };
  });

/**
 * Three places to match COLUMNS in TreasureDrawMain; a fourth good in a row would find none. At
 * 192 apart and 180 wide, they leave gaps of 12.
 */
export const shopRow = prefab(
  TreasureDrawShopCell,
  { width: 572, height: GOOD.height },
  (_, root) => ({ goods: [-192, 0, 192].map((x) => good(root, x)) }),
);
