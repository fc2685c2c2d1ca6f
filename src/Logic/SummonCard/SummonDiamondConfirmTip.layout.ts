/*
 * Lays out a question with two buttons that call the pop-up's handlers, its text being the one
 * about diamonds until setInfo puts another.
 */
import { Label } from "@/engine";
import { button, label, popup, row } from "@/kit";
import { SummonDiamondConfirmTip } from "./SummonDiamondConfirmTip";

export default popup(SummonDiamondConfirmTip, { title: "提示", size: [560, 360] }, (tip, body) => {
  const text = "您的钻石不足，是否前往购买？";
  const buttons = row(body, { y: -95, spacing: 60 });
  const btn_cancel = button(buttons, "取 消", { color: "blue", click: () => tip.onClickClosed() });
  const btn_confirm = button(buttons, "购 买", { click: () => tip.onClickConfirm() });
  // lbl_tip is the label inside the confirm button, so setInfo can replace the words on it.
  return {
    lbl_tip1: label(body, { text, y: 50, width: 440, height: 110 }),
    btn_cancel,
    btn_confirm,
    lbl_tip: btn_confirm.node.getBelow(Label)!,
  };
});
