import { Component, type Label } from "@/engine";
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { textRule } from "@/Logic/Utils/TextRule";
import { Ptl, proto } from "@/Protocol/client_protocol";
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
    Net.listen(Ptl.AllianceShopBuyRsp, this.onBought, this);
    // The points have changed.
    Net.listen(
      Ptl.AllianceDonateContributeRsp,
      () => {
        if (this.node.activeInTree) this.initInfo();
      },
      this,
    );
  }

  initInfo(): void {
    Net.request(Ptl.GetAllianceShopInfoReq);
  }

  private show({ contributePoint, shopInfo }: proto.Msg_GetAllianceShopInfoRsp): void {
    this.lbsupport.text = contributePoint;
    if (shopInfo.length !== this.items.length) return;
    for (const [i, item] of this.items.entries()) item.initItem(shopInfo[i]!, i, contributePoint);
  }

  private onBought({ result, rewards }: proto.Msg_AllianceShopBuyRsp): void {
    this.initInfo();
    if (result === proto.Msg_AllianceShopBuyRsp.ErrorCode.Succeed) popRewardLayer_Ex(rewards);
  }

  onShowAllianceDonate(): void {
    AllianceDataCacheManager.getInstance().showAllianceDonate();
  }

  onShowRule(): void {
    textRule.showRule(tab.HelpTitleName.HelpTitleName_Alliance_Shop);
  }
}
