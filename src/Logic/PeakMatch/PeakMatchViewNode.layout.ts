/*
 * Builds the tournament popup: a tab bar and a help button near the top, a coin row and two more
 * buttons near the foot, and an empty node for the chosen page. The returned record fills the
 * fields of `PeakMatchViewNode`, which gets templates for the pages rather than finished ones.
 * Taps go back to the view through `it`.
 */
import { fontSizes } from "@/art/style";
import { addNode } from "@/engine";
import { amount, button, iconButton, label, picture, popup, row, tab, tabBar } from "@/kit";
import { championNode, outNode } from "./bracket/bracket.part";
import { PeakMatchViewNode } from "./PeakMatchViewNode";
import { rankNode, selectNode } from "./ranking/board.part";

const HEIGHT = 1060;
/**
 * Positions count from the middle of the body, so the top edge is at 1060 / 2 = 530 and the tabs
 * stand at 530 - 78 = 452.
 */
const TABS = HEIGHT / 2 - 78;
/** The height of the tabs' pages. */
const PAGE = 844;

export default popup(PeakMatchViewNode, { title: "巅峰赛", size: [610, HEIGHT] }, (it, body) => {
  const tabs = tabBar(body, { x: -290, y: TABS, anchor: [0, 0.5] });
  const stage = (text: string) => {
    // The handler may name `toggle` inside its own initializer because it runs on a tap, after the
    // assignment.
    const toggle = tab(tabs, text, { width: 150, click: () => it.choose(toggle) });
    return toggle;
  };
  const foot = addNode(body, { y: 50 - HEIGHT / 2 });
  const coins = row(foot, { x: -284, anchor: [0, 0.5], spacing: 8 });
  picture(coins, "ItemIcon/peak_coin", { width: 48, height: 48 });
  const jinbi = label(coins, amount);
  const choice = { width: 130, height: 68, color: "blue", fontSize: fontSizes.text } as const;
  button(coins, "商店", { ...choice, name: "store", click: () => it.onBtnStore() });
  button(foot, "竞猜记录", { ...choice, x: 70, width: 146, click: () => it.onBtnBets() });
  button(foot, "奖励预览", { ...choice, x: 222, width: 146, click: () => it.onBtnCheckReward() });
  iconButton(body, "UI/help", { x: 256, y: TABS, click: () => it.onBtnHelp() });
  // The `stage` calls run in the order written, which is therefore the order in which the tabs
  // join the bar.
  return {
    jinbi,
    toggle_select: stage("选拔赛"),
    toggle_out: stage("淘汰赛"),
    toggle_champion: stage("冠军赛"),
    toggle_rank: stage("排行榜"),
    SelectNode: selectNode(PAGE),
    OutNode: outNode,
    ChampionNode: championNode,
    RankNode: rankNode(PAGE),
    pageNode: addNode(body, { y: -18 }),
  };
});
