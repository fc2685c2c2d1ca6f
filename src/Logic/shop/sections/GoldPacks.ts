/*
 * Lists the gold packs and lets a popup ask before one is bought. No purchase is sent from here:
 * the popup receives the goods, the price, the index and the type Gold, and takes over.
 */
import { openPopup } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { GoodsView } from "../confirm/ShopGetItem";
import type { SP_cardNode } from "../goods/SP_cardNode";
import { ShopMain } from "../ShopMain";
import { ShopSection } from "./ShopSection";

const { Gold } = proto.ShopGoodsType;

/** Gold for diamonds. */
export class GoldPacks extends ShopSection {
  cells!: readonly SP_cardNode[];

  override render({ commonList }: proto.Msg_GetShopInfoRsp): void {
    this.node.active = true;
    // Follows the packs, so one without a cell is passed over.
    for (const [i, pack] of commonList.entries()) {
      const cell = this.cells[i];
      const { goods, cost } = pack;
      cell?.initItem(i, goods, { cost, click: () => this.buy(i, pack, cell) });
    }
  }

  private async buy(
    index: number,
    { goods, cost }: proto.ShopNormalGoods,
    cell: SP_cardNode,
  ): Promise<void> {
    ShopMain.oripos = cell.node.toWorld();
    const question = await openPopup("prefab/ShopGetLayer");
    question?.setShopView(goods, cost, index, GoodsView.Item, Gold);
    // Recorded once the popup call has finished, so it counts opened questions and not purchases.
    Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.RechargeGold);
  }
}
