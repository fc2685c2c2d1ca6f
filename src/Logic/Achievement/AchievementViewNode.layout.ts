/*
 * Builds the achievements pop-up: four tabs with their red dots, the progress with its steps, the
 * board below and the player's own row at the bottom. What the builders return fills the fields of
 * the two components, so the names must match.
 */
import { addPart, type Node } from "@/engine";
import { heading, inset, label, list, popup, redDot, tab, tabBar } from "@/kit";
import { AchievementProgressNode } from "./AchievementProgressNode";
import { AchievementViewNode } from "./AchievementViewNode";
import { achievementRankItem, achievementRewardItem } from "./achievementCells.part";

const WIDTH = 560;

export default popup(AchievementViewNode, { title: "成就", size: [600, 1030] }, (it, body) => {
  const tabs = tabBar(body, { y: 410 });
  const addTab = (text: string) => tab(tabs, text, { width: 138, click: () => it.onSelectTog() });
  const dotOn = ({ node }: { node: Node }) =>
    redDot(node, { x: 58, y: 22, z: 1, active: false }).node;

  const tog_fight = addTab("对战");
  const tog_level = addTab("等级");
  const tog_farm = addTab("拾取");
  const tog_dts = addTab("大逃杀");

  // The own row comes from the same prefab as the rows of the board but is no part of the list, so
  // it stays put while the list scrolls.
  const self = achievementRankItem.instantiate();
  self.node.y = -424;
  body.addChild(self.node);
  // The dots have to follow the order of the view's tab types, which finds them by index.
  return {
    tog_fight,
    tog_level,
    tog_farm,
    tog_dts,
    dots: [tog_fight, tog_level, tog_farm, tog_dts].map(dotOn),
    progress: progress(body),
    rankTitle: label(body, { ...heading, y: 112 }),
    ranks: list(body, { y: -136, width: WIDTH, height: 440 }),
    rankCell: achievementRankItem,
    self,
  };
});

const progress = (body: Node): AchievementProgressNode =>
  addPart(body, AchievementProgressNode, { y: 254, width: WIDTH, height: 216 }, (_, root) => {
    inset(root, { width: WIDTH, height: 216 });
    return {
      count: label(root, { ...heading, y: 80 }),
      steps: list(root, { y: -22, width: WIDTH - 20, height: 150, spacing: 0, horizontal: true }),
      stepCell: achievementRewardItem,
    };
  });
