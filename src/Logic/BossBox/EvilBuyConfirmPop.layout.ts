/*
 * Lays out a question with a cancel button and a buy button, whose price EvilBuyConfirmPop fills
 * in from the recharge table.
 */
import { button, headline, label, popup, row, strong } from "@/kit";
import { EvilBuyConfirmPop } from "./EvilBuyConfirmPop";

export default popup(EvilBuyConfirmPop, { title: "提示", size: [540, 360] }, (it, body) => {
  const question = row(body, { y: 50, spacing: 8 });
  for (const text of ["确定购买", "通行证", "吗？"]) label(question, { text });
  const buttons = row(body, { y: -95, spacing: 50 });
  const btn_cancel = button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  // It has no text of its own, as the price and its unit are two labels laid on it.
  const btn_buy = button(buttons, "", { click: () => it.onBuy() });
  label(btn_buy.node, { ...strong, text: "元", x: 14, y: 3, align: "left" });
  return {
    btn_cancel,
    btn_buy,
    lbl_rmb: label(btn_buy.node, { ...headline, x: 6, y: 5, align: "right" }),
  };
});
