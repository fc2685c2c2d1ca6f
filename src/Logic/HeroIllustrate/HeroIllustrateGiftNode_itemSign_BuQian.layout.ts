/*
 * Lays out the question asked before diamonds are spent, with the price and the text above two
 * buttons. Cancel just hides the popup, while confirm goes through onConfirm, which runs the
 * stored callback first.
 */
import { amount, button, heading, label, picture, popup, row } from "@/kit";
import { HeroIllustrateGiftNode_itemSign_BuQian } from "./HeroIllustrateGiftNode_itemSign_BuQian";

const options = { title: "提示", size: [560, 400] } as const;

export default popup(HeroIllustrateGiftNode_itemSign_BuQian, options, (it, body) => {
  const price = row(body, { y: 80, spacing: 10 });
  label(price, { text: "是否花费" });
  const diamond = { width: 48, height: 48 };
  picture(price, "ItemIcon/diamond", diamond);
  const lbcost0 = label(price, amount);
  const lbText = label(body, { y: 24, width: 480 });

  const buttons = row(body, { y: -110, spacing: 60 });
  button(buttons, "取 消", { color: "blue", click: () => it.hide() });
  const confirm = button(buttons, "确 定", { name: "btnOk", click: () => it.onConfirm() });
  const tag = row(confirm.node, { y: 52, spacing: 2, z: 1 });
  picture(tag, "ItemIcon/diamond", { width: 34, height: 34 });
  // The price appears twice, in the row and on the confirm button, and setInfo fills both.
  return { lbcost0, lbcost1: label(tag, { ...heading, fontSize: 24 }), lbText };
});
