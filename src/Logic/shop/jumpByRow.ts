/*
 * Opens a pop-up or a page of the lobby, as a row's jump type says; other types do nothing. For
 * the shop's page it goes on to send two local messages, first to select a tab and then to scroll
 * to a part of it.
 */
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ShopToggle } from "./ShopToggle";

const { AdvertPosJumpType_JumpPoplayer, AdvertPosJumpType_JumpMainScene } = tab.AdvertPosJumpType;

interface Jump {
  readonly JumpType: tab.AdvertPosJumpType;
  /** A pop-up's path or a page of the lobby. */
  readonly JumpLayer: string;
  /**
   * A row without it leads to `tog0`.
   */
  readonly JumpShopTag?: ShopToggle;
  /** A part of the shop's page. */
  readonly NodeName: string;
  readonly offsetY: number;
}

/** Takes the player where a table's row leads. */
export function jumpByRow(row: Jump): void {
  const { JumpType, JumpLayer, JumpShopTag = ShopToggle.tog0, NodeName, offsetY } = row;
  if (JumpType === AdvertPosJumpType_JumpPoplayer) showPopLayer(JumpLayer);
  // A pop-up ends here too, after it was opened above.
  if (JumpType !== AdvertPosJumpType_JumpMainScene) return;
  lobby()?.showNodeLayer(JumpLayer as NodeLayerName);
  if (JumpLayer !== NodeLayerName.ShopLayer) return;
  // The tab is selected before the scroll, so that the part to scroll to belongs to the tab on
  // show.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Select_ShopToggle, JumpShopTag);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Shop_ScrollToContentNode, {
    nodename: NodeName,
    offsetY,
  });
}
