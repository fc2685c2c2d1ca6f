/*
 * Builds the gold panel: a titled frame with a grid of three cells.
 */
import { addPart, type Node } from "@/engine";
import { GoldPacks } from "./GoldPacks";
import { goodsGrid, sectionPanel, sectionPlace } from "./section.part";

export const goldPacks = (page: Node): GoldPacks =>
  addPart(page, GoldPacks, sectionPlace("node_jinbi"), (_, root) => {
    const panel = sectionPanel(root, "金币");
    return { cells: goodsGrid(panel, 3) };
  });
