/*
 * Builds the rows of the task list and the reward nodes, both for a row and for a whole step. What
 * a builder returns becomes the fields of its component, so the keys have to match the names
 * declared there. Positions in a row are worked out from `ROW` and `GAP`, measured from the
 * middle.
 */
import { addPart, LayoutBox, type Node, prefab } from "@/engine";
import { caption, heading, inset, label, picture, progressBar, remark, simpleItem } from "@/kit";
import { GroutTaskInfo } from "./GroutTaskInfo";
import { GroutTaskRewardNode } from "./GroutTaskRewardNode";

/** With the gap to the next. */
export const ROW = { width: 552, height: 148 } as const;
/**
 * Part of `ROW.height`: of the 148, 128 are left for the ground.
 */
const GAP = 20;

/** What stands beneath comes and goes; together they stay in the middle. */
const captioned = (root: Node) => root.add(LayoutBox).setStyle({ kind: "column", spacing: 2 });

const taskReward = (parent: Node, x: number): GroutTaskRewardNode =>
  addPart(parent, GroutTaskRewardNode, { x }, (_, root) => {
    captioned(root);
    return {
      node_item: simpleItem(root, { size: 88, named: false }),
      lbl_receive_tip: label(root, { ...caption, text: "可领取" }).node,
    };
  });

export const stepReward = (parent: Node, step: number): GroutTaskRewardNode =>
  addPart(parent, GroutTaskRewardNode, {}, (_, root) => {
    captioned(root);
    const node_item = simpleItem(root, { size: 84, named: false });
    // This caption isn't handed over as `lbl_receive_tip`, so a change of state leaves it showing.
    label(root, { ...caption, text: `阶段${step}` });
    return { node_item };
  });

export const groutTaskRow = prefab(GroutTaskInfo, ROW, (_, root) => {
  // Raised by half the gap: the ground reaches from -54 to 74 in a row from -74 to 74, and the gap
  // is all at the bottom.
  const ground = inset(root, { y: GAP / 2, width: ROW.width, height: ROW.height - GAP });
  const left = 24 - ROW.width / 2;
  const line = { x: left, y: 0, align: "left" } as const;
  const bar = progressBar(ground, { x: left + 180, y: -36, width: 360, height: 28 });
  // 10 - 74 = -64 is the middle of the gap, so the arrow points from one row to the next. It hangs
  // on the root, not on the ground.
  const arrow = { y: GAP / 2 - ROW.height / 2, z: 1, angle: -90, scale: 0.8 } as const;
  return {
    lbl_task_title: label(ground, { ...heading, x: left, y: 36, align: "left" }),
    lbl_task_desc: label(ground, { ...line, width: 380, height: 34 }),
    progress_bar: bar,
    lbl_progress: label(bar.node, caption),
    spr_lock_flag: picture(ground, "UI/lock", { x: left + 16, width: 56, height: 56 }).node,
    lbl_lock_tip: label(ground, { ...remark, ...line, x: left + 40, text: "完成上一任务后开启" })
      .node,
    spr_arrow_flag: picture(root, "giftChain/arrow", arrow).node,
    node_task_reward: taskReward(ground, 208),
  };
});
