/*
 * Builds the task popup: a scrolling list as wide as a row, and the row itself as a prefab that
 * the view instantiates once per task. The objects returned here carry the names of the fields
 * that the cell and the view declare, so the two must match.
 */
import { fontSizes } from "@/art/style";
import { Button, prefab } from "@/engine";
import { inset, label, picture, popup, remark, scrollArea, simpleItem, strong } from "@/kit";
import { QQGameClientTaskCell } from "./QQGameClientTaskCell";
import { QQGameClientTaskView } from "./QQGameClientTaskView";

const ROW = { width: 552, height: 128 } as const;

const task = prefab(QQGameClientTaskCell, ROW, (it, root) => {
  inset(root, ROW);
  const press = { x: 190, width: 150, height: 72 } as const;
  const button = picture(root, "UI/button_yellow", { fit: "sliced", ...press });
  button.node.add(Button).onClick = () => it.onClick();
  // The text runs from -146 to 104, which leaves 11 before the button, whose left edge is 190 - 75
  // = 115.
  const left = { x: -146, width: 250, align: "left" } as const;
  return {
    button,
    btntxt: label(button.node, { ...strong, y: 4 }),
    taskTitle: label(root, { ...strong, ...left, y: 20, height: 34 }),
    taskDesc: label(root, { ...remark, ...left, y: -20, height: 30, fontSize: fontSizes.small }),
    award: simpleItem(root, { x: -210, size: 92, named: false }),
  };
});

export default popup(QQGameClientTaskView, { title: "QQ任务", size: [600, 720] }, (_, body) => ({
  content: scrollArea(body, { y: -20, width: ROW.width, height: 590, spacing: 10 }).content,
  task_prefabe: task,
}));
