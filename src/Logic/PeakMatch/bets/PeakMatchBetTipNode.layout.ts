/*
 * Lays out a small invitation to bet, with a coin, a line that the view fills in, a fixed line and
 * one button.
 */
import { button, label, picture, popup } from "@/kit";
import { PeakMatchBetTipNode } from "./PeakMatchBetTipNode";

export default popup(PeakMatchBetTipNode, { title: "竞 猜", size: [580, 440] }, (it, body) => {
  picture(body, "ItemIcon/peak_coin", { y: 108, width: 100, height: 100 });
  label(body, { text: "自己看好的选手吧！", y: -6 });
  button(body, "前往竞猜", { name: "btnSure", y: -128, width: 240, click: () => it.onClickSure() });
  return { lbcontent: label(body, { y: 30, width: 540, height: 34 }) };
});
