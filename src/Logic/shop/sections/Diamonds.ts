/*
 * Lists the diamond packs and starts their payment. A tap first works out how many packs the
 * player's vouchers cover: none leads to the SDK payment, one or more to a popup for buying
 * several. When a pack is sold, its first-purchase mark is cleared in the shared shop data and on
 * the cell, so a later render agrees.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { getDJQMaxBuy, openPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { proto } from "@/Protocol/client_protocol";
import type { SP_cardNode } from "../goods/SP_cardNode";
import { ShopMain } from "../ShopMain";
import { ShopSection } from "./ShopSection";

/** Diamonds for money. */
export class Diamonds extends ShopSection {
  cells!: readonly SP_cardNode[];

  override render({ cashList }: proto.Msg_GetShopInfoRsp): void {
    this.node.active = checkRechargeInterfaceIsOpen();
    // The loop follows the packs, not the cells: a pack beyond the last cell is skipped, hence the
    // optional calls.
    for (const [i, pack] of cashList.entries()) {
      const { goods, cash, bFirstRecharge } = pack;
      const cell = this.cells[i];
      cell?.setDiamondIsFirstRecharge(bFirstRecharge);
      cell?.setDiamondPrice(cash);
      cell?.initItem(i, goods, { cash, isDiamondPack: true, click: () => this.buy(pack, cell) });
    }
  }

  private async buy(pack: proto.ShopCashGoods, cell: SP_cardNode): Promise<void> {
    const { goods, cash, rechargeID } = pack;
    ShopMain.oripos = cell.node.toWorld();
    ShopMain.sBuyType = 0;
    // For a price the vouchers cover three times this is 3, and the popup is given that number; 0
    // goes straight to payment.
    const affordable = getDJQMaxBuy(cash);
    if (affordable < 1) {
      SdkManager.Instance.sendPayStartMsg(rechargeID);
      return;
    }
    const batch = await openPopup("prefab/GiftBatBay");
    const { rewardId, rewardCount, rewardType } = goods;
    batch?.setView(rechargeID, affordable, 0, rewardId, rewardCount, rewardType);
  }

  /** Only the first of a pack counts double. */
  sold(index: number): void {
    const pack = Role.Instance.shopData?.cashList[index];
    if (pack) pack.bFirstRecharge = false;
    this.cells[index]?.setDiamondIsFirstRecharge(false);
  }
}
