/*
 * Lays out the shop's music section and the cell for each offer. The section hands its column and
 * the cell prefab to ShopBattleMusicNode, which makes the rows; the texts left out here are filled
 * by setInfo.
 */
import { addPart, type Node, prefab } from "@/engine";
import { amount, button, column, inset, label, simpleItem, strong } from "@/kit";
import { sectionPanel, sectionPlace } from "@/Logic/shop/sections/section.part";
import { ShopBattleMusicItem } from "./ShopBattleMusicItem";
import { ShopBattleMusicNode } from "./ShopBattleMusicNode";

const CELL = { width: 572, height: 132 };

const goods = prefab(ShopBattleMusicItem, CELL, (it, root) => {
  inset(root, CELL);
  const text = { x: -160, width: 170, align: "left" } as const;
  // This caption is fixed; the value stands beside it on the same height, y -24.
  label(root, { text: "暴击伤害", fontSize: 20, x: -160, y: -24, align: "left" });
  // The button has no text of its own, because lbPrice lies on it as a child and setInfo writes
  // the price there.
  const price = button(root, "", { x: 196, width: 156, height: 76, click: () => it.toCharge() });
  return {
    musicItem: simpleItem(root, { x: -222, size: 104, named: false }),
    exItem: simpleItem(root, { x: 58, size: 92, named: false }),
    lbName: label(root, { ...strong, ...text, y: 20 }),
    attrvalue: label(root, { ...amount, x: -66, y: -24, align: "left" }),
    lbPrice: label(price.node, { ...strong, y: 5 }),
  };
});

export const shopBattleMusicNode = (page: Node): ShopBattleMusicNode =>
  addPart(page, ShopBattleMusicNode, sectionPlace("ShopBattleMusicNode"), (_, root) => ({
    listNode: column(sectionPanel(root, "战斗音乐"), { spacing: 10 }),
    itemPrefab: goods,
  }));
