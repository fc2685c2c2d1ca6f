/*
 * Arranges the text and the two buttons of the yes-or-no question, and hands back what
 * `ConfirmTips` changes for each question.
 */
import { button, label, popup, row } from "@/kit";
import { ConfirmTips } from "./ConfirmTips";

const options = {
  title: "提示",
  size: [560, 420],
  // Goes to `hide`, not to `onClickCancel`: it counts as a no only if the question was asked with
  // `closeCancels`.
  close: (tips: ConfirmTips) => tips.hide(),
} as const;

export default popup(ConfirmTips, options, (tips, body) => {
  const lblTips = label(body, { y: 50, width: 480, height: 200 });
  const buttons = row(body, { y: -120, spacing: 60 });
  const btnCancel = button(buttons, "取 消", { color: "blue", click: () => tips.onClickCancel() });
  button(buttons, "确 定", { name: "btnOk", click: () => tips.onClickConfirm() });
  return { lblTips, btnCancel };
});
