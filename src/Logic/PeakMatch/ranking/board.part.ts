/*
 * Builds the pages of both rankings. `board` lays out what they share, and the two exported
 * functions add their words and, for the season, the tabs. The objects that the builders return
 * use the names of the components' fields, so renaming a field means renaming its key here.
 */
import { addNode, addPart, Button, type Node, type Prefab, prefab } from "@/engine";
import {
  amount,
  caption,
  heading,
  label,
  list,
  picture,
  remark,
  row,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { podiumStep } from "@/Logic/Ranking/podium.part";
import { ROW_WIDTH, rankingPlace, rankingPlayer, score } from "@/Logic/Ranking/rankingRow.part";
import { PeakMatchRankItem } from "./PeakMatchRankItem";
import { RankNodeScript } from "./RankNodeScript";
import { SelectNodeScript } from "./SelectNodeScript";
import { TopThreeNode } from "./TopThreeNode";

const ROW = 100;
const STAGE = 264;

/** The first in the middle, the second at the left. */
const steps = [
  { x: 0, height: 110 },
  { x: -182, height: 94 },
  { x: 182, height: 84 },
] as const;

/**
 * Serves both the list's cells and the player's own row, so a change to it shows in both.
 */
const player = prefab(PeakMatchRankItem, { width: ROW_WIDTH, height: ROW }, (it, root) => {
  const place = rankingPlace(root);
  root.add(Button).onClick = () => it.onClickOpenRoleSys();
  const title = addNode(root, { x: 116, y: 17 });
  return {
    place,
    player: rankingPlayer(root, { x: -158 }),
    lbl_player_title: label(title),
    lbtarget: label(root, { ...score, x: 228, width: 92, height: 32 }),
  };
});

function topThree(stage: Node, index: number): TopThreeNode {
  // An index without a step of its own falls back to the first.
  const { x, height } = steps[index] ?? steps[0];
  // Measured from the stage's middle: 4 - 264 / 2 = -128, which is 4 above its lower edge.
  return addPart(stage, TopThreeNode, { x, y: 4 - STAGE / 2 }, (it, root) => {
    const head = podiumStep(root, index + 1, { width: 176, height, head: index === 0 ? 92 : 84 });
    head.node.add(Button).onClick = () => it.onClickOpenRoleSys();
    return {
      head,
      lbName: label(root, { ...strong, y: height - 34, width: 156, height: 28 }),
      lbScore: label(root, { ...strong, ...amount, y: height - 65, height: 28 }),
    };
  });
}

/** What both rankings have, on a page of that height. */
function board(root: Node, height: number, words: { title: string; time: string }) {
  // Heights count from the page's middle, so the page reaches from `top` down to `-top`. On a page
  // 800 high, `top` is 400, the stage spans 352 to 88 and the headings stand at 70.
  const top = height / 2;
  label(root, { ...heading, text: words.title, x: -280, y: top - 22, align: "left", fontSize: 26 });
  const time = row(root, { x: 284, y: top - 22, anchor: [1, 0.5] });
  label(time, { ...remark, text: words.time });
  const timeleft = label(time, amount);
  const stage = picture(root, "ranking/stage", {
    y: top - 48 - STAGE / 2,
    width: ROW_WIDTH,
    height: STAGE,
    fit: "sliced",
  }).node;
  const headings = top - 66 - STAGE;
  for (const [text, x] of [
    ["排名", -240],
    ["玩家信息", -60],
    ["巅峰积分", 228],
  ] as const)
    label(root, { ...caption, text, x, y: headings });
  // An instance outside the list, so it stays in view however far the list is scrolled.
  const selfInfoItem = player.instantiate();
  // Rests the row on the page's lower edge: at height 800 its middle is at -350 and its upper edge
  // at -300.
  selfInfoItem.node.y = ROW / 2 - top;
  root.addChild(selfInfoItem.node);
  // What is left between the headings and the player's row, with gaps of 18 and 12. At height 800
  // that is 70 - 18 + 400 - 100 - 12 = 340, so the list spans 52 to -288.
  const room = headings - 18 + top - ROW - 12;
  return {
    timeleft,
    firstRankNode: topThree(stage, 0),
    secondRankNode: topThree(stage, 1),
    thirdRankNode: topThree(stage, 2),
    scrollview: list(root, {
      y: headings - 18 - room / 2,
      width: ROW_WIDTH,
      height: room,
      spacing: 8,
    }),
    selfInfoItem,
    rankPrefab: player,
  };
}

export const selectNode = (height: number): Prefab<SelectNodeScript> =>
  prefab(SelectNodeScript, { height }, (_, root) =>
    board(root, height, { title: "选拔赛排行榜", time: "距离选拔赛结束时间：" }),
  );

export const rankNode = (height: number): Prefab<RankNodeScript> =>
  prefab(RankNodeScript, { height }, (it, root) => {
    const words = { title: "赛季排行榜", time: "距离赛季结束时间：" };
    const parts = board(root, height, words);
    // At the height of the stage's upper part: 322 on a page 800 high, where the stage ends at
    // 352.
    const corner = { x: -278, y: height / 2 - 78, anchor: [0, 0.5], z: 1 } as const;
    const togsNode = tabBar(root, corner);
    // Both tabs call the same handler, which finds out from the toggles which ranking to draw.
    const season = (text: string) =>
      tab(togsNode, text, { width: 106, height: 44, fontSize: 19, click: () => it.onTogEvent() });
    return { ...parts, togsNode, curTog: season("当前赛季"), lastTog: season("上一赛季") };
  });
