/*
 * Lays out the question whether to finish a task at once, with a button for gold on the left and
 * one for diamonds on the right. The price labels start without a text, and the popup fills them
 * in initData.
 */
import { fontSizes } from "@/art/style";
import type { Node } from "@/engine";
import { button, label, picture, popup, row, strong } from "@/kit";
import type { ButtonOptions } from "@/kit/button";
import { RainbowTaskImmFinishPop } from "./RainbowTaskImmFinishPop";

export default popup(
  RainbowTaskImmFinishPop,
  { title: "立即完成", size: [560, 360] },
  (it, body) => {
    label(body, { text: "是否使用钻石或金币立即完成当前任务？", y: 60, width: 440 });
    const gold = priced(body, "ItemIcon/gold", { x: -124, click: () => it.onClickGold() });
    const diamonds = priced(body, "ItemIcon/diamond", { x: 124, click: () => it.onClickDiamond() });
    return {
      btn_cost_gold: gold.button,
      lbl_cost_gold: gold.price,
      btn_cost_diamond: diamonds.button,
      lbl_cost_diamond: diamonds.price,
    };
  },
);

/**
 * The button has no text of its own, as icon and price stand in a row on it. The options come last
 * and so win over the defaults.
 */
function priced(parent: Node, icon: string, options: ButtonOptions) {
  const pressed = button(parent, "", { y: -76, width: 220, ...options });
  const line = row(pressed.node, { y: 4, spacing: 6 });
  picture(line, icon, { width: 48, height: 48 });
  return { button: pressed, price: label(line, { ...strong, fontSize: fontSizes.heading }) };
}
