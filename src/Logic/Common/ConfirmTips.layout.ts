/*
 * Lays out a general question with a text and two buttons. The row spaces the buttons itself, so
 * they have no x; text and cancel button are returned.
 */
import { addNode, LayoutBox } from "@/engine";
import { button, label, popup } from "@/kit";
import { ConfirmTips } from "./ConfirmTips";

export default popup(ConfirmTips, { title: "提示", size: [560, 420] }, (tips, body) => {
  const lblTips = label(body, { y: 50, width: 480, height: 200 });
  const buttons = addNode(body, { y: -120 });
  buttons.add(LayoutBox).setStyle({ kind: "row", spacing: 60 });
  const btnCancel = button(buttons, "取 消", { color: "blue", click: () => tips.onClickCancel() });
  button(buttons, "确 定", { name: "btnOk", click: () => tips.onClickConfirm() });
  return { lblTips, btnCancel };
});
