/*
 * Lays out the study page inside a given sheet and hands the component the nodes it fills later.
 * The progress of all is pinned to the top, the materials and the row of buttons to the bottom,
 * and the boss card takes what height is left between them. Clicks call methods of the page;
 * texts, pictures and progress are left for the page to set.
 */
import { fontSizes } from "@/art/style";
import {
  addNode,
  addPart,
  Button,
  Label,
  type Node,
  type NodeOptions,
  prefab,
  Sprite,
} from "@/engine";
import {
  amount,
  button,
  heading,
  headline,
  iconButton,
  inset,
  label,
  picture,
  progressBar,
  redDot,
  remark,
  row,
  simpleItem,
} from "@/kit";
import { ROW_WIDTH } from "../allianceRow.part";
import { NewAllianceStudy } from "./NewAllianceStudy";

/**
 * Heights of the parts with a fixed size. The middle card's edges are worked out from them, so a
 * change here moves it along.
 */
const STAGE = 150;
const WAYS = 84;
const MATERIALS = 172;

/**
 * Given to the page as a prefab, not as a finished label, so that it can make one when points are
 * to float up.
 */
const points = prefab(Label, { z: 3 }, (text) => {
  text.setStyle({ ...headline, maxWidth: 0 });
  text.node.color = amount.color;
  return {};
});

export function studyPage(sheet: Node, edges: NodeOptions["edges"]): NewAllianceStudy {
  // The page starts hidden and has to be made active by whoever opens it.
  return addPart(sheet, NewAllianceStudy, { edges, active: false }, (it, root) => {
    // The materials start 8 above the buttons and end at 84 + 8 + 172 = 264; another gap of 8
    // gives 272.
    const bottom = MATERIALS + WAYS + 16;
    const middle = { centerX: 0, top: STAGE + 8, bottom } as const;
    const stage = inset(root, { edges: middle, width: ROW_WIDTH });
    return {
      ...alliance(root, it),
      ...boss(stage),
      ...materials(addNode(root, { edges: { bottom: WAYS + 8 } })),
      floatText: points,
      ...ways(addNode(root, { edges: { bottom: 0 } }), it),
    };
  });
}

/** How far all have come together. */
function alliance(root: Node, it: NewAllianceStudy) {
  const card = inset(addNode(root, { edges: { top: 0 } }), {
    y: -STAGE / 2,
    width: ROW_WIDTH,
    height: STAGE,
  });
  const face = addNode(card, { name: "btn_stage", x: -212, width: 124, height: 124 });
  face.add(Button).onClick = () => it.onStudyStage();
  const bar_alliance = progressBar(card, { x: 26, y: -8, width: 320, height: 34 });
  const time = row(card, { x: -134, y: -48, anchor: [0, 0.5], spacing: 8 });
  label(time, { ...remark, text: "剩余时间" });
  iconButton(card, "UI/help", { x: 236, y: 24, click: () => it.onBtnHelp() });
  return {
    spr_phase: addNode(face, { width: 124, height: 124 }).add(Sprite),
    lb_phase: label(card, { ...heading, x: -134, y: 36, align: "left" }),
    bar_alliance,
    lb_alliance: label(bar_alliance.node, { fontSize: fontSizes.small, bold: true }),
    lb_time: label(time, amount),
  };
}

/** What the player studies today, and has done for it. */
function boss(stage: Node) {
  const left = addNode(stage, { edges: { left: 150, centerY: 30 } });
  picture(left, "quality/golden/rays", { width: 290, height: 290, opacity: 90 });
  const foot = addNode(stage, { edges: { centerX: 0, bottom: 56 } });
  label(foot, { ...remark, x: -262, text: "今日提交", align: "left" });
  const bar_role = progressBar(foot, { x: -10, width: 300, height: 30, color: "yellow" });
  const words = addNode(stage, { edges: { right: 144, centerY: 40 } });
  return {
    bossNode: addNode(left, { y: -82 }),
    lb_bossName: label(words, { ...heading, y: 52, width: 250, height: 44 }),
    lb_bossDesc: label(words, { ...remark, y: -20, width: 250, height: 96 }),
    bar_role,
    lb_role: label(bar_role.node, { fontSize: fontSizes.small, bold: true }),
    dayReward: simpleItem(foot, { x: 214, y: 30, size: 96 }),
  };
}

function materials(foot: Node) {
  const card = inset(foot, { y: MATERIALS / 2, width: ROW_WIDTH, height: MATERIALS });
  // Four places 138 apart, symmetric about the middle. Icons and red dots are made from the same
  // list, so one index means the same material in both.
  const places = [-207, -69, 69, 207];
  return {
    materials: places.map((x) => simpleItem(card, { x, y: 16, size: 104 })),
    materialReds: places.map((x) => redDot(card, { x: x + 48, y: 64, z: 2 })),
  };
}

function ways(foot: Node, it: NewAllianceStudy) {
  const bar = row(foot, { y: WAYS / 2, spacing: 8 });
  // Returns the node, so that a red dot can be hung on it. The name is also how a test finds the
  // button to tap.
  const way = (name: string, text: string, click: () => void) =>
    button(bar, text, {
      name,
      width: 136,
      height: 76,
      fontSize: fontSizes.text,
      color: "blue",
      click,
    }).node;
  way("btn_help", "交换材料", () => it.onStudyHelp());
  const task = way("btn_task", "每日任务", () => it.onStudyTask());
  way("btn_rank", "研究排行", () => it.onStudyRank());
  const btn_award = way("btn_award", "上周奖池", () => it.onStudyAward());
  // Near the upper right corner of a button of 136 by 76, whose own corner is at 68, 38.
  const corner = { x: 62, y: 30 };
  return { btn_award, awardRed: redDot(btn_award, corner), taskRed: redDot(task, corner) };
}
