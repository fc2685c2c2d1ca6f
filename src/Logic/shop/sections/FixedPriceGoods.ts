/*
 * Offers a fixed list of goods for money and shows how many of each have been bought. Plain goods
 * go straight to payment, boxes with ShowRules 0 show a preview first, and other boxes may be
 * bought several at a time with vouchers. The counts live in fixedCashRecord of the shared shop
 * data, keyed by the Pos of a table row; render reads them and sold writes them.
 */
import { Role } from "@/Logic/Common/account/Role";
import { checkFunctionIsOpen, checkRechargeInterfaceIsOpen } from "@/Logic/Common/CommonInterface";
import { getDJQMaxBuy, openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import type { SP_cardNode } from "../goods/SP_cardNode";
import { ShopMain } from "../ShopMain";
import { ShopSection } from "./ShopSection";

const { RewardType_BoxType } = tab.RewardType;
const { OpenFunctionName_ChallengeBossShop } = tab.OpenFunctionName;

/** Of the boxes that are sold by the dozen, whatever their own limit. */
const MOST_BOXES = 100;

/** Always the same goods for money, some of each a week. */
export class FixedPriceGoods extends ShopSection {
  cells!: readonly SP_cardNode[];

  override render({ fixedCashList, fixedCashRecord }: proto.Msg_GetShopInfoRsp): void {
    this.node.active =
      checkRechargeInterfaceIsOpen() &&
      checkFunctionIsOpen(OpenFunctionName_ChallengeBossShop) &&
      fixedCashList.length > 0;
    // A closed section is left unfilled; a later render fills it once the conditions hold.
    if (!this.node.active) return;
    for (const [i, offer] of fixedCashList.entries()) {
      const { goods, cash } = offer;
      const cell = this.cells[i];
      // Whether the goods are sold out is read from the cell at the tap, so a change made by sold
      // after this render still counts.
      const click = () => (cell?.yilingqu.active ? ShowTips("AleadyBuy") : this.buy(i, offer));
      cell?.initItem(i, goods, { cash, click });
      // List indexes start at 0 and table positions at 1: the first offer has index 0 and row 1.
      // The lookups in buyBoxes and sold use the same shift.
      const row = tab.Data.ShopFixedCashGoodsTableByPos.getValue(i + 1);
      if (row) cell?.showLimitBuyTimes(fixedCashRecord.get(row.Pos) ?? 0, row.LimitBuyTimes);
    }
  }

  private async buy(index: number, { goods, rechargeID }: proto.ShopCashGoods): Promise<void> {
    ShopMain.sBuyType = 2;
    const { rewardId, rewardType } = goods;
    const isBox = rewardType === RewardType_BoxType;
    // Stays undefined for goods that are not boxes and for a box id without a row; both are then
    // paid for directly.
    const box = isBox ? tab.Data.BoxTableByBoxID.getValue(rewardId) : undefined;
    if (!box) payFor(rechargeID);
    else if (box.ShowRules === 0) {
      const tips = await openPopup("prefab/shopboxTipslayer");
      tips?.justPreviewBoxInfoById(rewardId);
      tips?.setOkFunc(() => payFor(rechargeID));
    } else await this.buyBoxes(index, rewardId, rechargeID);
  }

  /** With vouchers the player may have several at once. */
  private async buyBoxes(index: number, boxId: number, rechargeID: number): Promise<void> {
    const price = tab.Data.RechargeTableByID.getValue(rechargeID)?.Price;
    // An unknown price counts as no vouchers, so the purchase falls back to a single payment.
    const affordable = price === undefined ? 0 : getDJQMaxBuy(price);
    if (affordable === 0) {
      SdkManager.Instance.sendPayStartMsg(rechargeID);
      return;
    }
    const position = tab.Data.ShopFixedCashGoodsTableByPos.getValue(index + 1)?.Pos ?? 0;
    const bought = Role.Instance.shopData?.fixedCashRecord.get(position) ?? 0;
    // With 97 bought, 3 are left, and a player who could afford 5 is offered 3. The lower bound
    // keeps a count above the limit, such as 120, from giving a negative number.
    const left = Math.max(0, MOST_BOXES - bought);
    const batch = await openPopup("prefab/GiftBatBuyBox");
    batch?.setView(rechargeID, Math.min(affordable, left), 0, boxId, bought);
  }

  /** `bought`: so far. */
  sold(index: number, bought: number): void {
    const row = tab.Data.ShopFixedCashGoodsTableByPos.getValue(index + 1);
    if (!row) return;
    // The total replaces the old one and is not added to it, so reporting the same purchase twice
    // does no harm.
    Role.Instance.shopData?.fixedCashRecord.set(row.Pos, bought);
    this.cells[index]?.showLimitBuyTimes(bought, row.LimitBuyTimes);
  }
}

/**
 * The event is recorded before payment begins, so it counts attempts and not completed purchases.
 */
function payFor(rechargeID: number): void {
  Analytics.Instance.EventStart(CAEvtID.EventTracking, CAEvtName.BuyFixedCash);
  SdkManager.Instance.sendPayStartMsg(rechargeID);
}
