/*
 * Builds the shop's pet section, a titled panel with a grid of three columns, and the cell prefab
 * that ShopPetNode fills it with.
 */
import { addPart, Button, LayoutBox, type Node, prefab } from "@/engine";
import { column, inset, label, picture, simpleItem, strong } from "@/kit";
import { sectionPanel, sectionPlace } from "../sections/section.part";
import { ShopPetNode } from "./ShopPetNode";
import { ShopPetNodeItemScript } from "./ShopPetNodeItemScript";

const CELL = { width: 186, height: 240 };

const shopPet = prefab(ShopPetNodeItemScript, CELL, (it, root) => {
  // The icon is made untouchable, so a tap on it counts for the whole cell.
  root.add(Button).onClick = () => it.showDetail();
  inset(root, CELL);
  const tag = picture(root, "UI/button_yellow", { y: -88, width: 158, height: 52, fit: "sliced" });
  const text = { ...strong, y: 3 };
  return {
    icon: simpleItem(root, { y: 42, size: 124, touchable: false }),
    lbprice: label(tag.node, text),
    lbhasbuy: label(tag.node, { ...text, text: "已拥有", active: false }),
  };
});

/**
 * The active flag stands after the spread and overrides one from sectionPlace; onLoad then decides
 * whether the section stays visible.
 */
export const shopPetNode = (page: Node): ShopPetNode =>
  addPart(page, ShopPetNode, { ...sectionPlace("ShopPetNode"), active: true }, (_, root) => {
    const itemNode = column(sectionPanel(root, "战宠"));
    itemNode.get(LayoutBox)?.setStyle({ kind: "grid", columns: 3, spacing: 10 });
    return { itemNode, itemPrefab: shopPet };
  });
