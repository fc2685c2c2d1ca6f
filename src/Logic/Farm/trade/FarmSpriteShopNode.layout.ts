/*
 * Lays out the swap popup: the card on top, the sprites held, the amount picker, and a buy button
 * whose cost label becomes lbprice. The card is not touchable here, so the button and picker take
 * the presses.
 */
import { inset, label, picture, playerCard, popup, row, strong } from "@/kit";
import { buyButton } from "@/Logic/shop/confirm/question.part";
import { amountPicker } from "./amountPicker.part";
import { FarmSpriteShopNode } from "./FarmSpriteShopNode";

export default popup(FarmSpriteShopNode, { title: "兑换", size: [540, 640] }, (it, body) => {
  const held = row(inset(body, { y: -10, width: 220, height: 50 }), { spacing: 8 });
  label(held, { text: "拥有" });
  picture(held, "ItemIcon/sprite", { width: 40, height: 40 });
  return {
    card: playerCard(body, { y: 150, size: 160, touchable: false }),
    lbhave: label(held, strong),
    picker: amountPicker(body, { y: -110 }),
    lbprice: buyButton(body, "ItemIcon/sprite", () => it.onClick()).cost,
  };
});
