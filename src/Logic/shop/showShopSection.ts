import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ShopToggle } from "./ShopToggle";

const offsets = { node_zhuanshi: 0, node_jinbi: 100 } as const;

/** Leaves all pop-ups for the diamonds or the gold on the shop's main page. */
export async function showShopSection(nodename: keyof typeof offsets): Promise<void> {
  Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_Close_Pop);
  lobby()?.showNodeLayer(NodeLayerName.ShopLayer);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ShowNavigationNode, true);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, ShopToggle.tog0);
  const offsetY = offsets[nodename];
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode, { nodename, offsetY });
}
