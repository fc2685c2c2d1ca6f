/*
 * Builds the controls that both batch popups share and returns them under the field names of
 * `BatchPurchase`, so a layout can spread them into its own result. Presses go back to the popup,
 * which works out count and price.
 */
import { fontSizes, palette } from "@/art/style";
import type { Node } from "@/engine";
import { amount, button, countSlider, headline, inset, label, picture, row, strong } from "@/kit";
import type { BatchPurchase } from "./BatchPurchase";

/** The lower part of such a pop-up, and the balance in its upper corner at `top`. */
export function batchPurchase(
  body: Node,
  it: BatchPurchase & { onClickBuy(): void },
  { top, bottom }: { top: number; bottom: number },
) {
  const owned = inset(body, { x: 150, y: top, width: 200, height: 46 });
  // Both icons start as vouchers; `offer` replaces them with the icon of the actual currency.
  const costIcon1 = picture(owned, "ItemIcon/voucher", { x: -78, width: 44, height: 44 });
  const { node: moreVouchers } = button(owned, "+", {
    name: "more",
    color: "green",
    x: 86,
    width: 46,
    height: 46,
    click: () => it.buyDaijinjuan(),
  });
  // The rest is stacked upwards from here: with `bottom` at -230 the total is at -156, the slider
  // at -90 and the count at -30.
  button(body, "购买", { name: "buy", y: bottom, width: 260, click: () => it.onClickBuy() });
  const total = row(body, { y: bottom + 74, spacing: 6 });
  label(total, { text: "总价:" });
  const costIcon2 = picture(total, "ItemIcon/voucher", { width: 44, height: 44 });
  return {
    moreVouchers,
    curTotal: label(owned, { ...amount, x: 2 }),
    curUsedCnt: label(body, { ...headline, y: bottom + 200, color: palette.highlight }),
    totalPrice: label(total, { ...strong, fontSize: fontSizes.heading }),
    costIcon1,
    costIcon2,
    ...countSlider(body, it, { icon: "ItemIcon/voucher", y: bottom + 140 }),
  };
}
