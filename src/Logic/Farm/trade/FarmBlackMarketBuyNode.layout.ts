/*
 * Lays out the question of how many to buy: the good, its limit, the picker and a buy button,
 * whose cost label becomes the price that the node rewrites.
 */
import { caption, label, popup, simpleItem } from "@/kit";
import { buyButton } from "@/Logic/shop/confirm/question.part";
import { amountPicker } from "./amountPicker.part";
import { FarmBlackMarketBuyNode } from "./FarmBlackMarketBuyNode";

export default popup(FarmBlackMarketBuyNode, { title: "购买", size: [540, 640] }, (it, body) => ({
  item: simpleItem(body, { y: 130, size: 170, touchable: false }),
  lblimit: label(body, { ...caption, y: -10 }),
  picker: amountPicker(body, { y: -100 }),
  lbprice: buyButton(body, "ItemIcon/diamond", () => it.onClickBuy()).cost,
}));
