/*
 * Lays out the popup of daily tasks: a countdown on top and a list of task rows below. Each row
 * has its text, two rewards and, at the right edge, a place shared by two buttons and the mark for
 * a received reward. The buttons call onGo and onClaim of the row's cell.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import {
  amount,
  button,
  inset,
  label,
  list,
  picture,
  popup,
  remark,
  richText,
  row,
  simpleItem,
  strong,
} from "@/kit";
import { NewAllianceStudyTask } from "./NewAllianceStudyTask";
import { NewAllianceStudyTaskCell } from "./NewAllianceStudyTaskCell";

const WIDTH = 552;

const task = prefab(NewAllianceStudyTaskCell, { width: WIDTH, height: 100 }, (it, root) => {
  inset(root, { width: WIDTH, height: 100 });
  // Shared by both buttons, because the cell shows them for different states of the task.
  const place = { x: 204, width: 124, height: 68, fontSize: fontSizes.text } as const;
  const go = button(root, "前往", { ...place, color: "blue", click: () => it.onGo() });
  const get = button(root, "领取", { ...place, name: "btn_get", click: () => it.onClaim() });
  // The two rewards, 76 wide at x 4 and 88, stand 8 apart and end at 126, short of the buttons
  // that begin at 142.
  return {
    text: richText(root, { ...strong, x: -262, align: "left", width: 220 }),
    rewards: [4, 88].map((x) => simpleItem(root, { x, size: 76, named: false })),
    btn_go: go.node,
    btn_get: get.node,
    node_received: picture(root, "UI/item_received", { x: 204, width: 76, height: 76 }).node,
  };
});

export default popup(NewAllianceStudyTask, { title: "每日任务", size: [600, 740] }, (_, body) => {
  const time = row(body, { y: 290, spacing: 8 });
  label(time, { ...remark, text: "刷新倒计时" });
  return {
    lb_time: label(time, amount),
    list: list(body, { y: -34, width: WIDTH, height: 590, spacing: 10 }),
    cell: task,
  };
});
