import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ShopToggle } from "./ShopToggle";

const { tog0, tog1, tog3 } = ShopToggle;

/** On which page of the shop each lies, and how far below its top the page stops. */
const sections = {
  node_zhuanshi: { page: tog0, offsetY: 0 },
  node_jinbi: { page: tog0, offsetY: 100 },
  shenhaoGiftNode: { page: tog0, offsetY: 0 },
  /** What is sold by the week. */
  WeekGiftNode: { page: tog1, offsetY: 0 },
  ShopPetNode: { page: tog3, offsetY: 0 },
} as const;

/** Leaves all pop-ups for a part of the shop. */
export async function showShopSection(nodename: keyof typeof sections): Promise<void> {
  const { page, offsetY } = sections[nodename];
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  lobby()?.showNodeLayer(NodeLayerName.ShopLayer);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, page);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode, { nodename, offsetY });
}
