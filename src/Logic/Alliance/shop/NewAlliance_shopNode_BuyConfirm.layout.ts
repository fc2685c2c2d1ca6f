/*
 * Lays out the question before a purchase: the good, and a button whose cost label becomes
 * `lbprice` for setItem to fill and whose tap runs onConfirm.
 */
import { heading, label, popup, simpleItem } from "@/kit";
import { buyButton } from "@/Logic/shop/confirm/question.part";
import { NewAlliance_shopNode_BuyConfirm } from "./NewAlliance_shopNode_BuyConfirm";

const options = { title: "购买", size: [540, 640] } as const;

export default popup(NewAlliance_shopNode_BuyConfirm, options, (it, body) => {
  label(body, { ...heading, text: "确认购买该道具？", y: 196 });
  return {
    item: simpleItem(body, { y: 0, size: 200 }),
    lbprice: buyButton(body, "ItemIcon/alliance_point", () => it.onConfirm()).cost,
  };
});
