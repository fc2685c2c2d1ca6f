/*
 * Lays out the question whether to pay with vouchers, with the price beside the icon and the
 * remaining vouchers below; both numbers are filled in by `setView`.
 */
import { fontSizes, palette } from "@/art/style";
import { amount, button, label, picture, popup, row } from "@/kit";
import { VoucherPay } from "./VoucherPay";

const number = { ...amount, align: "left" } as const;

export default popup(VoucherPay, { title: "代金券支付", size: [560, 450] }, (question, body) => {
  label(body, { text: "是否使用", y: 130 });
  picture(body, "ItemIcon/voucher", { x: -55, y: 65, width: 84, height: 84 });
  label(body, { text: "进行本次支付", y: 0 });
  // Ends at x 10, where the number in `left` begins, so the two stay together however long the
  // number gets.
  label(body, { text: "剩余：", x: 10, y: -48, align: "right", color: palette.softText });
  const buttons = row(body, { y: -145, spacing: 60 });
  button(buttons, "取 消", {
    name: "btnCancel",
    color: "blue",
    click: () => question.onClickClosed(),
  });
  button(buttons, "确 定", { name: "btnOk", click: () => question.onOK() });
  return {
    price: label(body, { ...number, x: -5, y: 65, fontSize: fontSizes.title }),
    left: label(body, { ...number, x: 10, y: -48 }),
  };
});
