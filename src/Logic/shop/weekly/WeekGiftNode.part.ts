/*
 * Builds the panel of the week's gifts: the time left with a button for the explanation, a grid of
 * three columns for the goods, and a bubble that starts hidden. The nodes go to `WeekGiftNode` as
 * its fields, and that component fills the grid and toggles the bubble.
 */
import { addNode, addPart, LayoutBox, type Node } from "@/engine";
import { bubble, column, label } from "@/kit";
import { spCardNodePrefab } from "../goods/SP_cardNode.part";
import { staysFor } from "../sections/refresh.part";
import { sectionPanel, sectionPlace } from "../sections/section.part";
import { WeekGiftNode } from "./WeekGiftNode";

export const weekGiftNode = (page: Node): WeekGiftNode =>
  addPart(page, WeekGiftNode, { ...sectionPlace("WeekGiftNode"), active: true }, (it, root) => {
    const panel = sectionPanel(root, "周礼包");
    const { time } = staysFor(panel, "刷新倒计时:", (button) => it.setGiftTip(button));
    const itemsNode = column(panel);
    itemsNode.get(LayoutBox)?.setStyle({ kind: "grid", columns: 3, spacing: 10 });
    // On a place of its own, it lies over the goods.
    const detailNode = bubble(addNode(panel), { width: 300, height: 80, active: false });
    label(detailNode, { text: "每周会刷新商品。", y: -40 });
    return { timeleft: time, detailNode, itemsNode, itemPrefab: spCardNodePrefab };
  });
