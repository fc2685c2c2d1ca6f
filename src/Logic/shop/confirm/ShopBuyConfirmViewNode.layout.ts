/*
 * Lays out the question about tournament goods. The buy button and the bought mark are both built,
 * and setView shows one of them.
 */
import { popup, simpleItem } from "@/kit";
import { boughtMark, buyButton, question } from "./question.part";
import { ShopBuyConfirmViewNode } from "./ShopBuyConfirmViewNode";

export default popup(ShopBuyConfirmViewNode, { title: "购买", size: [540, 640] }, (it, body) => {
  const buy = buyButton(body, "ItemIcon/peak_coin", () => it.onClickBuy());
  return {
    lbtitle: question(body, ["确定购买", "吗？"]),
    item: simpleItem(body, { y: -20, size: 200 }),
    buybtn: buy.node,
    lbcost: buy.cost,
    aleadybugnode: boughtMark(body),
  };
});
