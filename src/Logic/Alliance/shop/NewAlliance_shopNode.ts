/*
 * Shows the player's points and hands each good of the server's reply to its card. A request goes
 * out from initInfo, but the drawing hangs on the reply alone, so a reply that was asked for
 * elsewhere, as after a purchase, redraws the page too.
 */
import { Component, type Label } from "@/engine";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceDataCacheManager } from "../AllianceDataCacheManager";
import type { NewAlliance_shopNode_item } from "./NewAlliance_shopNode_item";

/** What the points for donations buy today. */
export class NewAlliance_shopNode extends Component {
  items!: readonly NewAlliance_shopNode_item[];
  lbsupport!: Label;

  override onLoad(): void {
    Net.listen(Ptl.GetAllianceShopInfoRsp, this.show, this);
  }

  initInfo(): void {
    Net.request(Ptl.GetAllianceShopInfoReq);
  }

  private show({ contributePoint, shopInfo }: proto.Msg_GetAllianceShopInfoRsp): void {
    this.lbsupport.text = contributePoint;
    // Goods pair with cards by position; with another count the points are still new, but no card
    // changes.
    if (shopInfo.length !== this.items.length) return;
    for (const [i, item] of this.items.entries()) item.initItem(shopInfo[i]!, i, contributePoint);
  }

  onShowAllianceDonate(): void {
    AllianceDataCacheManager.getInstance().showAllianceDonate();
  }

  onShowRule(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Alliance_Shop);
  }
}
