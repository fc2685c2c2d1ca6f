/*
 * Lays out the question before leaving the hot spring. The reward text and item share the middle
 * with the no-reward line, and start shows one or the other.
 */
import { button, label, popup, row, simpleItem } from "@/kit";
import { AllianceHotspring_LeaveHotViewNode } from "./AllianceHotspring_LeaveHotViewNode";

const options = { title: "离开温泉", size: [560, 460] } as const;
const text = { y: 142, width: 480 } as const;

export default popup(AllianceHotspring_LeaveHotViewNode, options, (it, body) => {
  const buttons = row(body, { y: -156, spacing: 40 });
  // The component gets this button's node so that it can hide it once the bath is over.
  const btn_confirm = button(buttons, "取 消", { color: "blue", click: () => it.hide() }).node;
  button(buttons, "确 定", { name: "btn_leave", click: () => it.onClickConfirm() });
  return {
    lbText: label(body, text),
    item: simpleItem(body, { y: 10, size: 130 }),
    noReward: label(body, { ...text, y: 40, text: "现在离开不会获得挂机奖励，是否离开？" }).node,
    btn_confirm,
  };
});
