/*
 * Lays out the question before a purchase. The item goes without its name because the question
 * already contains it, and the coin picture gives way to the icon of whatever the good costs once
 * setInfo runs.
 */
import { cancelOr, caption, label, picture, popup, row, simpleItem, strong } from "@/kit";
import { question } from "@/Logic/shop/confirm/question.part";
import { TreasureDrawShopBuy } from "./TreasureDrawShopBuy";

export default popup(TreasureDrawShopBuy, { title: "购买", size: [540, 640] }, (it, body) => {
  const price = row(body, { y: -156, spacing: 8 });
  cancelOr(it, body, -246, "确 定", { click: () => it.onClickBuy() });
  return {
    lbName: question(body, ["确定购买", "吗？"]),
    item: simpleItem(body, { y: 20, size: 160, named: false }),
    lblimit: label(body, { ...caption, y: -100 }),
    spItem: picture(price, "ItemIcon/treasure_coin", { width: 40, height: 40 }),
    lbPrice: label(price, strong),
  };
});
