import { addNode, type Node } from "@/engine";
import { customizedBagGift } from "../offers/CustomizedBagGift.part";
import { sectionPanel, sectionPlace } from "../sections/section.part";
import { ShopPage1 } from "./ShopPage1";
import { weekGiftNode } from "./WeekGiftNode.part";

/** Fills the page itself: its parts, such as "WeekGiftNode", lie on it directly, for jumps. */
export function shopPage1(page: Node): ShopPage1 {
  weekGiftNode(page);
  const CustomizedNode = addNode(page, sectionPlace("CustomizedNode"));
  const box = customizedBagGift(sectionPanel(CustomizedNode, "自选礼包"));
  return Object.assign(page.add(ShopPage1), { CustomizedNode, box });
}
