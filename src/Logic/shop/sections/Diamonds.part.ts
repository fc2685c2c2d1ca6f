/*
 * Builds the diamond panel: a head that also carries the voucher button, and a grid of six cells
 * for Diamonds to fill.
 */
import { addPart, type Node } from "@/engine";
import { voucherButton } from "@/Logic/DaiJinJuan/voucherButton.part";
import { Diamonds } from "./Diamonds";
import { goodsGrid, sectionPanel, sectionPlace } from "./section.part";

export const diamonds = (page: Node): Diamonds =>
  addPart(page, Diamonds, sectionPlace("node_zhuanshi"), (_, root) => {
    const panel = sectionPanel(root, "钻石", (head, y) => voucherButton(head, { x: 216, y }));
    return { cells: goodsGrid(panel, 6) };
  });
