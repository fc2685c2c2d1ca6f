/*
 * Lays out the notice of a win without a fight: the reason, the round and the points gained. Both
 * reasons are built here, and the view picks one when it is filled.
 */
import { addNode } from "@/engine";
import { amount, button, heading, label, picture, popup, row } from "@/kit";
import { PeakMatchNoticeWinViewNode } from "./PeakMatchNoticeWinViewNode";

const options = {
  title: "巅峰赛",
  size: [560, 460],
  // The same handler as the button's, so either way of closing sends the messages and asks for the
  // next call.
  close: (it: PeakMatchNoticeWinViewNode) => it.onBtnClose(),
} as const;

export default popup(PeakMatchNoticeWinViewNode, options, (it, body) => {
  const node0 = row(body, { y: 130 });
  label(node0, { text: "由于您的对手" });
  const lbdes0 = label(node0, amount);
  label(node0, { text: "没有参与战斗，" });
  // Stands in the same place as `node0`; `setView` activates exactly one of them, depending on
  // whether an opponent's name is found.
  const node1 = addNode(body, { y: 130 });
  label(node1, { text: "由于您此轮轮空，" });
  const round = row(body, { y: 82 });
  label(round, { text: "恭喜您获得" });
  const lbdes1 = label(round, amount);
  label(round, { text: "的胜利" });
  const points = row(body, { y: 6, spacing: 8 });
  label(points, { ...heading, text: "获得巅峰积分" });
  picture(points, "ItemIcon/icon_dfjfda", { width: 56, height: 56 });
  const lbscore = label(points, { ...heading, ...amount });
  button(body, "确 定", { name: "btnClose", y: -140, click: () => it.onBtnClose() });
  return { lbdes0, lbdes1, lbscore, node0, node1 };
});
