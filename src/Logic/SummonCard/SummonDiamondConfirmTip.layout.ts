import { Label } from "@/engine";
import { button, label, popup } from "@/kit";
import { SummonDiamondConfirmTip } from "./SummonDiamondConfirmTip";

export default popup(SummonDiamondConfirmTip, { title: "提示", size: [560, 360] }, (tip, body) => {
  const text = "您的钻石不足，是否前往购买？";
  const btn_confirm = button(body, "购 买", {
    x: 130,
    y: -95,
    click: () => tip.onClickConfirm(),
  });
  return {
    lbl_tip1: label(body, { text, y: 50, width: 440, height: 110 }),
    btn_cancel: button(body, "取 消", {
      x: -130,
      y: -95,
      color: "blue",
      click: () => tip.hide(),
    }),
    btn_confirm,
    lbl_tip: btn_confirm.node.getBelow(Label)!,
  };
});
