/*
 * Lays out a popup with a picture, a line of text and a button that calls `onJumpShop`; it returns
 * no nodes, as the class declares none to fill.
 */
import { button, heading, label, picture, popup } from "@/kit";
import { shenhaoTipPop } from "./shenhaoTipPop";

export default popup(shenhaoTipPop, { title: "充值优惠", size: [500, 460] }, (it, body) => {
  picture(body, "offer/bag", { y: 84, width: 150, height: 150 });
  label(body, { ...heading, y: -50, width: 420, text: "充值优惠开启啦 快去看看吧" });
  button(body, "跳 转", { y: -146, width: 220, click: () => it.onJumpShop() });
  return {};
});
