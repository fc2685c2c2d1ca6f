/*
 * Asks a player of a team fight whether to give up: ConfirmTips receives the label and the cancel
 * button, and its two handlers answer the clicks.
 */
import { button, label, popup, row } from "@/kit";
import { ConfirmTips } from "@/Logic/Common/dialogs/ConfirmTips";

const options = { title: "投降", size: [560, 360] } as const;

export default popup(ConfirmTips, options, (tips, body) => {
  const buttons = row(body, { y: -95, spacing: 60 });
  const btnCancel = button(buttons, "取 消", { color: "blue", click: () => tips.onClickCancel() });
  button(buttons, "确 定", { name: "btnOk", click: () => tips.onClickConfirm() });
  const text = "现在投降，这场战斗对你就结束了，队友会继续守下去。确定吗？";
  return { lblTips: label(body, { text, y: 50, width: 460, height: 120 }), btnCancel };
});
