/*
 * Tells the player that the diamonds don't suffice and offers the way to the shop as its one
 * button.
 */
import { button, label, picture, popup } from "@/kit";
import { GotoShop } from "./GotoShop";

export default popup(GotoShop, { title: "提示", size: [540, 420] }, (it, body) => {
  picture(body, "ItemIcon/diamond", { y: 80, width: 120, height: 120 });
  label(body, { text: "钻石不足！请在商店购买更多！", y: -20 });
  button(body, "前往商店", { name: "btnOk", y: -120, width: 220, click: () => it.gotoshopClick() });
  return {};
});
