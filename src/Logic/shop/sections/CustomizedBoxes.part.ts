/*
 * Builds the shop section for gift packs of the player's choice: two cells on one panel, handed to
 * CustomizedBoxes in the order they are made.
 */
import { addPart, type Node } from "@/engine";
import { customizedBagGift } from "../offers/CustomizedBagGift.part";
import { CustomizedBoxes } from "./CustomizedBoxes";
import { sectionPanel, sectionPlace } from "./section.part";

export const customizedBoxes = (page: Node): CustomizedBoxes =>
  addPart(page, CustomizedBoxes, sectionPlace("node_customized"), (_, root) => {
    const panel = sectionPanel(root, "自选礼包");
    return { cells: [0, 1].map(() => customizedBagGift(panel)) };
  });
