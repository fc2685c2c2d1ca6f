import { DaiJinJuanID, Role } from "@/Logic/Common/account/Role";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { getDJQPrice } from "@/Logic/Utils/voucherPrice";
import { tab } from "@/Table/table_gen";
import { openPopup } from "./popups";

/* Vouchers are bought beforehand and pay for goods that cost money. */

const MOST_AT_ONCE = 100;

export { getDJQPrice };

/** How many of a good of so many yuan the player's vouchers pay for. */
export function getDJQMaxBuy(price: number): number {
  const vouchers = Role.Instance.RoleItemAtrr.getItemCount(DaiJinJuanID);
  return vouchers > 0 ? Math.min(Math.floor(vouchers / getDJQPrice(price)), MOST_AT_ONCE) : 0;
}

/** Buys a gift bag: several at once with vouchers, or without any one for money. */
export async function batchBuyGift(
  most: number,
  rechargeId: number,
  giftBagId: number,
): Promise<void> {
  const row = tab.Data.RechargeTableByID.getValue(rechargeId);
  const affordable = row ? getDJQMaxBuy(row.Price) : 0;
  if (affordable === 0) {
    SdkManager.Instance.sendPayStartMsg(rechargeId);
    return;
  }
  const box = await openPopup("prefab/GiftBatBuyBox");
  box?.setGiftView(rechargeId, Math.min(affordable, most), giftBagId, most);
}

/** To where vouchers are sold. */
export function jumpDJQView(): void {
  openPopup("prefab/DaiJinJuanView");
}
