import type { Node } from "@/engine";
import { button, caption, headline, inset, label, picture, row, simpleItem, strong } from "@/kit";
import type { OfferPopup } from "./OfferPopup";

const ITEM = 104;

/** What all offers have below their own picture: rewards side by side, and the way to buy them. */
export function offerGoods(it: OfferPopup, body: Node, y: number, count = 4) {
  inset(body, { y, width: 546, height: 176 });
  const shelf = row(body, { y: y + 14, spacing: 26 });
  const rewards = Array.from({ length: count }, () => simpleItem(shelf, { size: ITEM }));
  const place = { y: y - 156, width: 260, height: 92 };
  const buy = button(body, "", { ...place, name: "buy", click: () => it.onClickBuy() });
  const lbl_price = label(buy.node, { ...headline, y: 12 });
  label(buy.node, { ...caption, text: "购买", y: -22 });
  const stamp = picture(body, "UI/item_received", { ...place, width: 92, active: false }).node;
  label(stamp, { ...strong, text: "已购买", x: 100 });
  return { rewards, btn_buy: buy.node, lbl_price, spr_already_receive: stamp };
}

/** How long it still runs, in a corner of its picture. */
export function timeLeft(body: Node, x: number, y: number) {
  label(body, { ...caption, text: "剩余时间", x: x - 8, y, align: "right" });
  return label(body, { ...strong, x: x + 2, y, align: "left", fontSize: 22 });
}
