/*
 * Builds the prefab for one task row, which TaskDetailLayer instantiates as needed: texts and
 * progress bar on the left, then the replace button and the reward.
 */
import { prefab } from "@/engine";
import { caption, heading, iconButton, inset, label, progressBar, remark } from "@/kit";
import { taskItem } from "./Taskitemshow.part";
import { Tasknode } from "./Tasknode";

/**
 * Shared with the popup's layout, where it also sets the height of the list and the size of the
 * AddTask row.
 */
export const TASK = { width: 580, height: 148 } as const;

export const taskRow = prefab(Tasknode, TASK, (it, root) => {
  inset(root, TASK);
  const text = { x: -270, align: "left", width: 360, height: 34 } as const;
  const bar = progressBar(root, { x: -98, y: -42, width: 344, height: 30 });
  // Spans 94 to 162, between the bar that ends at 74 and the reward that starts at 178.
  const replace = { x: 128, width: 68, height: 68 } as const;
  return {
    taskname: label(root, { ...heading, ...text, y: 44 }),
    destxt: label(root, { ...remark, ...text, y: 2 }),
    progress: bar,
    progresstxt: label(bar.node, caption),
    refreshBtn: iconButton(root, "task/replace", {
      ...replace,
      click: () => it.task_freshbtnclick(),
    }).node,
    taskitemshow: taskItem(root, { x: 226 }),
  };
});
