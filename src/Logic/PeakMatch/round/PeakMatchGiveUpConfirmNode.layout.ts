/*
 * Lays out the question put to a player who would give up their fight, and ties its buttons to the
 * view.
 */
import { button, label, popup, row } from "@/kit";
import { PeakMatchGiveUpConfirmNode } from "./PeakMatchGiveUpConfirmNode";

const options = {
  title: "巅峰赛",
  size: [560, 380],
  // Closing the frame counts as cancelling, so the cancel callback runs here too.
  close: (it: PeakMatchGiveUpConfirmNode) => it.onCancel(),
} as const;

export default popup(PeakMatchGiveUpConfirmNode, options, (it, body) => {
  label(body, { text: "不去参加对战会判定战斗失败，您确定", y: 64 });
  label(body, { text: "要这么做吗？", y: 26 });
  const choices = row(body, { y: -108, spacing: 60 });
  button(choices, "取 消", { name: "btnCancel", color: "blue", click: () => it.onCancel() });
  button(choices, "确 定", { name: "btnConfirm", color: "red", click: () => it.onConfirm() });
  return {};
});
