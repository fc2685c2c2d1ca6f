/*
 * Builds one tip for gold and one for diamonds in the same place, of which `initData` shows one.
 */
import { button, label, picture, popup } from "@/kit";
import { JumpShop } from "./JumpShop";

export default popup(JumpShop, { title: "提示", size: [540, 420] }, (it, body) => {
  const icon = { y: 100, width: 110, height: 110 };
  const tip = (text: string, path: string) => {
    const line = label(body, { text, y: -20 });
    // The icon hangs on the label, so that switching the label off hides both.
    picture(line.node, path, icon);
    return line;
  };
  button(body, "前往商店", {
    name: "btn_jump",
    y: -120,
    width: 220,
    click: () => it.onClickJumpShop(),
  });
  return {
    lbl_gold_tip: tip("金币不足！请在商店购买更多！", "ItemIcon/gold"),
    lbl_diamond_tip: tip("钻石不足！请在商店购买更多！", "ItemIcon/diamond"),
  };
});
