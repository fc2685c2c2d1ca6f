/*
 * Lays out a picture, a line with the diamonds bought and given, and two buttons, and returns the
 * labels and nodes that initData fills or hides.
 */
import { amount, button, heading, label, picture, popup, row } from "@/kit";
import { question } from "./question.part";
import { RechargeConfirmPop } from "./RechargeConfirmPop";

export default popup(RechargeConfirmPop, { title: "购买", size: [580, 640] }, (it, body) => {
  picture(body, "shop/diamonds4", { y: 60, width: 130, height: 130 });
  const title = label(body, { y: -40 });
  // For 1280 diamonds with a gift the row reads 1280钻石+1280钻石（额外赠送）; without one the last three
  // parts are hidden.
  const gift = row(body, { y: -86, spacing: 6 });
  const original = label(gift, amount);
  label(gift, { text: "钻石" });
  const plus = label(gift, { text: "+" }).node;
  const donated = label(gift, amount);
  const tip = label(gift, { text: "钻石（额外赠送）" }).node;
  const buttons = row(body, { y: -230, spacing: 24 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  // The button's own text stays empty, because the price needs two labels side by side.
  const price = row(button(buttons, "", { click: () => it.onClickBuy() }).node, { y: 5 });
  const cost = label(price, heading);
  label(price, { ...heading, text: "元" });
  return {
    lbl_item_name: question(body, ["确定购买", "吗？"]),
    lbl_buy_title: title,
    lbl_original_count: original,
    lbl_tip_add: plus,
    lbl_donated_count: donated,
    lbl_donate_tip: tip,
    lbl_cost: cost,
  };
});
