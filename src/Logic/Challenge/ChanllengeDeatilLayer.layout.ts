/*
 * Builds the popup that describes one challenge and hands the parts that change to
 * ChallengeDetailLayer. Its foot serves two states, the way in and the wait for the start, which
 * lie on the same spot.
 */
import { palette } from "@/art/style";
import { addNode } from "@/engine";
import {
  amount,
  button,
  heading,
  headline,
  iconButton,
  inset,
  label,
  picture,
  popup,
  row,
  simpleItem,
  strong,
} from "@/kit";
import { ChallengeDetailLayer } from "./ChallengeDetailLayer";

const options = { title: "挑战详情", size: [600, 850] } as const;

const REWARDS = 12;
/**
 * Reward 7 falls into column 1 of the second row: x = (1 - 2.5) * 88 = -132, y = -50.
 */
const COLUMNS = 6;

export default popup(ChallengeDetailLayer, options, (it, body) => {
  const icon = picture(body, "challenge/1", { x: -214, y: 290, width: 112, height: 112 });
  const help = { name: "btnHelp", x: 244, y: 324, width: 48, height: 48 };
  iconButton(body, "UI/help", { ...help, click: () => it.onHelp() });
  const chosen = inset(body, { y: 100, width: 550, height: 204 });
  const rewards = inset(body, { y: -128, width: 550, height: 224 });
  // Shared by openNode and timenode, which would cover each other if both were active.
  const foot = { y: -332, width: 550, height: 150 };
  const openNode = addNode(body, foot);
  button(openNode, "进入挑战", {
    name: "btnEnter",
    y: -22,
    width: 240,
    click: () => it.onClickGetIn(),
  });
  // The fee and the word for a free entry are both at y = 44, so they take turns as well.
  const costnode = row(openNode, { y: 44, spacing: 6 });
  label(costnode, { ...strong, text: "进场费" });
  picture(costnode, "ItemIcon/gold", { width: 36, height: 36 });
  const timenode = row(body, { ...foot, spacing: 8 });
  label(timenode, { ...heading, text: "距离开始还剩" });
  // The labels for cost and time left join their rows here, after the captions, and so come last
  // in them.
  return {
    title: label(body, { ...headline, x: -140, y: 324, align: "left" }),
    icon,
    description: label(body, { x: -140, y: 266, width: 400, height: 64, align: "left" }),
    awardIcon: simpleItem(chosen, { y: -10, size: 108 }),
    wintimes: label(chosen, { ...heading, y: 72, color: palette.highlight }),
    preAwardSprVec: Array.from({ length: REWARDS }, (_, i) =>
      simpleItem(rewards, {
        x: ((i % COLUMNS) - (COLUMNS - 1) / 2) * 88,
        y: i < COLUMNS ? 50 : -50,
        size: 80,
        named: false,
      }),
    ),
    openNode,
    costnode,
    cost: label(costnode, amount),
    freenode: label(openNode, { ...heading, text: "免 费", y: 44, color: palette.good }).node,
    timenode,
    lefttime: label(timenode, { ...heading, color: palette.highlight }),
  };
});
