/*
 * Builds the popup for the daily tasks: the goal box on top, the gifts below it and a scrolling
 * list of tasks at the bottom. Each helper attaches a component, wires its clicks and returns the
 * nodes that the component's fields expect. Task rows aren't built here; the layer gets taskRow
 * and makes them as needed. Several parts start hidden, and the components switch them on once
 * data has come.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, Button, LayoutBox, type Node, type NodeOptions } from "@/engine";
import {
  amount,
  caption,
  column,
  figure,
  heading,
  inset,
  label,
  picture,
  popup,
  progressBar,
  redDot,
  remark,
  row,
  scrollArea,
  strong,
} from "@/kit";
import { AddTask } from "./AddTask";
import { costButton } from "./costButton.part";
import { DayEnd } from "./DayEnd";
import { DayGifts } from "./DayGifts";
import { GoalBox } from "./GoalBox";
import { TaskDetailLayer } from "./TaskDetailLayer";
import { taskItem } from "./Taskitemshow.part";
import { TASK, taskRow } from "./Tasknode.part";

const WIDTH = TASK.width;
const GAP = 8;

/**
 * The helpers below are constants, so this callback can run only after the whole module has
 * loaded.
 */
export default popup(TaskDetailLayer, { title: "每日任务", size: [624, 980] }, (_, body) => {
  const boxnode = goalBox(body);
  dayGifts(body);
  // Room for three rows and the two gaps between them: 3 * 148 + 2 * 8 = 460.
  const list = { width: WIDTH, height: 3 * TASK.height + 2 * GAP, spacing: GAP } as const;
  const tasks = scrollArea(body, { ...list, y: -230 });
  return {
    boxnode,
    scrollview: tasks,
    rootlayout: column(tasks.content, { spacing: GAP }),
    taskRow,
    lefttimenode: addTask(tasks.content),
  };
});

const goalBox = (body: Node): GoalBox =>
  addPart(body, GoalBox, { y: 310, width: WIDTH, height: 250 }, (it, root) => {
    root.add(Button).onClick = () => it.timeboxClick();
    picture(root, "task/ground");
    const box = { x: -136, y: -24 } as const;
    // Made before the box so that it lies behind it; the y of 20 overrides the one spread from
    // box.
    const glow = figure(root, "spine/light/3", { ...box, y: 20, scale: 0.72 });
    const boxspinenode = figure(root, "spine/box/all", { ...box, scale: 0.5 });
    const text = { x: 6, align: "left" } as const;
    const bar = progressBar(root, { x: 134, y: -40, width: 264, height: 36, color: "yellow" });
    const score = row(bar.node, { x: 10 });
    const view = addNode(root, { width: WIDTH - 16, height: 234 });
    // Cuts the sweeping light off at 564 by 234, which keeps it 8 inside each edge of the panel.
    view.clips = true;
    return {
      boxspinenode,
      boxnode_name: label(root, { ...heading, ...text, y: 66, fontSize: fontSizes.title }),
      boxnode_fromname: label(root, { ...caption, ...text, y: 22 }),
      boxnode_progress: bar,
      boxnode_progresstxt: label(score, strong),
      boxnode_progresstxtotal: label(score, strong),
      boxnode_progressLeftIcon: picture(root, "task/score", { x: 8, y: -38, scale: 0.6 }).node,
      successbackground: glow,
      successSaoguang: figure(view, "spine/task/sweep"),
    };
  });

const dayGifts = (body: Node): DayGifts =>
  addPart(body, DayGifts, { y: 93, width: WIDTH, height: 168 }, (it, root) => {
    inset(root, { width: WIDTH, height: 168 });
    const advert = { icon: "UI/advert", color: "green", width: 200 } as const;
    const click = () => it.everyDayTaskVideoClick();
    const { button, cost } = costButton(root, "观看领取", { ...advert, x: 172, y: 14, click });
    // The three cells match the fixed total that DayGifts writes, and steps of 110 leave 14
    // between cells 96 wide. The button's cost label shows the count of gifts left instead of a
    // price.
    return {
      daygiftnode: [-230, -120, -10].map((x) => taskItem(root, { x, y: 2 })),
      daygift_timenode: dayEnd(root, { x: 172, y: -58 }),
      daygift_ADTimeleft: cost,
      daygift_ADTimeleftReddot: redDot(button.node, { x: 92, y: 40, active: false }).node,
      GiftADBtn: button,
    };
  });

/**
 * Has the size of a task row, so it can stand in the list where a row is missing. It stays hidden
 * until TaskDetailLayer finds fewer than three tasks.
 */
const addTask = (parent: Node): AddTask =>
  addPart(parent, AddTask, { ...TASK, active: false }, (it, root) => {
    inset(root, TASK);
    label(root, { ...heading, text: "新任务", x: -270, y: 26, align: "left" });
    const below = { ...remark, y: -64 } as const;
    const diamonds = costButton(root, "重 置", {
      icon: "ItemIcon/diamond",
      x: 16,
      y: 12,
      click: () => it.timeleft_freshbtnclick(),
    });
    const advert = costButton(root, "重 置", {
      icon: "UI/advert",
      cost: "看广告",
      color: "green",
      x: 196,
      y: 12,
      click: () => it.videobtnclick(),
    });
    // One label serves AddTask both as the node to hide and as the text to update.
    const wait = label(advert.node, below);
    return {
      timenode: dayEnd(root, { x: -270, y: -20, anchor: [0, 0.5] }),
      freshbtn_cost: diamonds.cost,
      freshbtn_cost_lefttimes: label(diamonds.node, below),
      ADBtn: advert.button,
      ADTimeleftnode: wait.node,
      ADTimeleft: wait,
    };
  });

/**
 * Starts hidden because DayEnd begins its countdown in onEnable: the owner switches the node on
 * when the time matters.
 */
const dayEnd = (parent: Node, place: NodeOptions): Node =>
  addPart(parent, DayEnd, { ...place, active: false }, (_, root) => {
    root.add(LayoutBox).setStyle({ spacing: 6 });
    label(root, { ...remark, text: "剩余时间" });
    return { timeleft: label(root, { ...amount, fontSize: fontSizes.small }) };
  }).node;
