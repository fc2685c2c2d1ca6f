/*
 * Builds the node trees for the window of a day-task event and for one entry of its list, and
 * returns their parts by name for other code to fill. `dayTaskWindow` puts the score with its bar
 * and steps at the top, a tab for each day below it, and the list under both. `dayTaskRow` lays
 * out a single task with its progress, texts and button. Clicks go straight to the layer or cell
 * that is passed in as `it`; no state is kept here.
 */
import { fontSizes } from "@/art/style";
import { addNode, addPart, type Node, Sprite } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  inset,
  label,
  list,
  picture,
  progressBar,
  redDot,
  remark,
  simpleItem,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { DayTab } from "./DayTab";
import type { DayTaskCell } from "./DayTaskCell";
import type { DayTaskLayer } from "./DayTaskLayer";
import { ScoreStep } from "./ScoreStep";

export const WINDOW = [624, 1080] as const;
/** Five fill the list. */
export const ROW = { width: 580, height: 124 } as const;

/** The score stands on a picture, which is as large, below what tells of the event's end. */
const GROUND = { y: 361, width: ROW.width, height: 250 } as const;
const BAR = { x: 20, y: -58, width: 436, height: 30 } as const;
/**
 * So many steps are built for either event, whatever the length of its score table.
 */
const STEPS = 6;

export const TIME = { x: -274, y: 98 } as const;

interface WindowOptions {
  /** The picture behind the score. */
  readonly ground: string;
  readonly days: number;
}

/** All of an event's window but what tells of its end: that stands on the `ground`. */
export function dayTaskWindow(it: DayTaskLayer, body: Node, options: WindowOptions) {
  const ground = picture(body, options.ground, GROUND).node;
  label(ground, { ...caption, text: "总积分", x: -246, y: 30 });
  const lbl_totalScore = label(ground, { ...amount, x: -246, y: -4, width: 76, height: 40 });

  const pro_scoreProgress = progressBar(ground, { ...BAR, color: "yellow" });
  // An anchor at the bar's left end, at -436 / 2 = -218, so that the x of a step counts from where
  // the bar begins.
  const start = addNode(pro_scoreProgress.node, { x: -BAR.width / 2 });

  const bar = tabBar(body, { y: 196 });
  // The tabs and the gaps of 8 between them fill the row's width: 7 days give 588 / 7 - 8 = 76,
  // and 7 * 76 + 6 * 8 is 580 again.
  const width = (ROW.width + 8) / options.days - 8;
  return {
    ground,
    lbl_totalScore,
    pro_scoreProgress,
    steps: Array.from({ length: STEPS }, () => scoreStep(start)),
    days: Array.from({ length: options.days }, (_, i) => dayTab(it, bar, i + 1, width)),
    scr_list: list(body, { y: -176, width: ROW.width, height: 656, spacing: 8 }),
  };
}

/**
 * It gets no x here, so until it is placed each step lies on the bar's start.
 */
const scoreStep = (parent: Node): ScoreStep =>
  addPart(parent, ScoreStep, {}, (_, root) => ({
    item: simpleItem(root, { y: 54, size: 66, named: false }),
    dot: redDot(root, { x: 30, y: 84 }).node,
    lbNeed: label(root, { ...caption, y: -32 }),
  }));

const dayTab = (it: DayTaskLayer, bar: Node, day: number, width: number): DayTab =>
  addPart(bar, DayTab, { width, height: 64 }, (_, root) => ({
    toggle: tab(root, `第${day}天`, {
      width,
      fontSize: fontSizes.small,
      // Days count from 1, unlike the index of the tab in `days`.
      click: () => it.onToggleClick(day),
    }),
    lock: picture(root, "UI/lock", { x: width / 2 - 12, y: 20, width: 32, height: 32 }).node,
    dot: redDot(root, { x: width / 2 - 10, y: 24 }).node,
  }));

/** `open`: what the button says while the task isn't finished. */
export function dayTaskRow(it: DayTaskCell, root: Node, open: string) {
  inset(root, ROW);
  const text = { x: -178, align: "left", width: 296, height: 32 } as const;
  const progress = progressBar(root, { x: -50, y: -34, width: 256, height: 28 });
  const place = { x: 208, width: 148, height: 84 } as const;
  // The button has no words of its own, since the two faces inside it bring theirs.
  const { node } = button(root, "", { ...place, click: () => it.onClick() });
  const face = (words: string) => {
    const side = addNode(node, { y: 5 });
    label(side, { ...strong, text: words, fontSize: fontSizes.small, y: 13 });
    return { node: side, score: label(side, { ...caption, y: -15 }) };
  };
  // Both faces lie on the same spot and neither is hidden here, so the cell has to switch one of
  // them off.
  const openFace = face(open);
  const claimFace = face("领取奖励");
  return {
    taskitemshow: simpleItem(root, { x: -236, size: 92, named: false }),
    progress,
    progresstxt: label(progress.node, caption),
    taskname: label(root, { ...strong, ...text, y: 36 }),
    destxt: label(root, { ...remark, ...text, y: 4 }),
    avdflag: picture(node, "UI/advert", { x: -66, y: 34, width: 44, height: 44 }).node,
    aleadyGet: label(root, { ...heading, fontSize: fontSizes.text, ...place, text: "已领取" }).node,
    btnNode: node,
    btnground: node.get(Sprite)!,
    btnOpen: openFace.node,
    btnGetAward: claimFace.node,
    addscore: claimFace.score,
    addscorenot: openFace.score,
  };
}
