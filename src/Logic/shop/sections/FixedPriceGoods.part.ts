/*
 * Builds the panel for the goods with a weekly limit: a titled frame and a grid of six cells.
 */
import { addPart, type Node } from "@/engine";
import { FixedPriceGoods } from "./FixedPriceGoods";
import { goodsGrid, sectionPanel, sectionPlace } from "./section.part";

export const fixedPriceGoods = (page: Node): FixedPriceGoods =>
  addPart(page, FixedPriceGoods, sectionPlace("node_FixedCashListNode"), (_, root) => {
    const panel = sectionPanel(root, "挑战首领商店");
    return { cells: goodsGrid(panel, 6) };
  });
