/*
 * Builds the whole screen for drawing cores: the bar on top, the stones and the chest's level, the
 * shelf for results, and the chest with its buttons below. Clicks call methods of
 * CollectCoreViewNode, and the labels and nodes it changes later are returned under its field
 * names. The prefab for a row of results goes along with them, so that the view can make rows as
 * things come out. Head and shelf hang from the top edge and the floor from the bottom, so the
 * shelf takes up the difference between screens.
 */
import { palette } from "@/art/style";
import { addNode, addPart, Button, KeepsHeight, type Node, prefab, screen } from "@/engine";
import {
  bubble,
  button,
  caption,
  everywhere,
  figure,
  heading,
  iconButton,
  inset,
  label,
  panel,
  picture,
  progressBar,
  row,
  scrollArea,
  simpleItem,
  strong,
} from "@/kit";
import { addTopBar } from "@/Logic/Main/topBar.part";
import { CollectCore_SelectCoreNode } from "./CollectCore_SelectCoreNode";
import { CollectCoreViewItem } from "./CollectCoreViewItem";
import { CollectCoreViewNode } from "./CollectCoreViewNode";
import { CoreNodeItem } from "./CoreNodeItem";
import { CORE, coreFace } from "./coreFace.part";

const WIDTH = 600;
const CELL = { width: 112, height: 140 } as const;

/**
 * A row of five places, as many as ROW in CollectCoreViewNode. The two must change together, or a
 * draw would leave gaps or lose results.
 */
const results = prefab(CollectCoreViewItem, { width: WIDTH, height: CELL.height }, (_, root) => {
  // Five cells of 112 with four gaps of 6 take 584 of the 600, which leaves 8 on either side.
  const line = row(root, { x: -WIDTH / 2 + 8, anchor: [0, 0.5], spacing: 6 });
  return { cells: Array.from({ length: 5 }, () => result(line)) };
});

/**
 * The core and the plain item get the same place and scale, so one cell can stand for either kind
 * of result.
 */
function result(parent: Node): CoreNodeItem {
  return addPart(parent, CoreNodeItem, CELL, (it, root) => {
    const place = { y: 18, scale: 0.84 };
    const core = coreFace(root, place);
    core.node.add(Button).onClick = () => it.showCoreInfo();
    return {
      core,
      lbl_count: label(core.node, { ...strong, x: 34, y: -40, z: 1 }),
      item: simpleItem(root, { ...place, size: CORE }),
    };
  });
}

/** Progress towards a core of the player's choice, as a chest of its own. */
function choice(parent: Node, x: number, y: number): void {
  addPart(parent, CollectCore_SelectCoreNode, { x, y, width: 150, height: 170 }, (it, root) => {
    // The red dot below hangs on this chest, so it moves along with it.
    const chest = iconButton(root, "ItemIcon/core_box", { y: 26, click: () => it.onSelectCore() });
    const bar = progressBar(root, { y: -40, width: 146, height: 30 });
    label(root, { ...caption, text: "自选宝箱", y: -70 });
    return {
      progressBar: bar,
      lbprogress: label(bar.node, caption),
      ready: picture(chest.node, "UI/red_dot", { x: 40, y: 38 }).node,
    };
  });
}

/** Above the buttons; taller screens give more room to what the draws gave. */
const LOWER = 560;

export default prefab(CollectCoreViewNode, { edges: everywhere }, (it, root) => {
  root.add(KeepsHeight);
  figure(root, "spine/cardCore/collect/collectCoreBg/hexinbeijing").play("animation", true);
  addTopBar(root);

  const head = addNode(root, { edges: { top: 92, centerX: 0 }, width: WIDTH, height: 92 });
  label(head, { ...caption, text: "可消耗源石 开启宝箱获取源力核心", y: 28 });
  const stones = inset(head, { x: -176, y: -16, width: 236, height: 48 });
  const stone = { x: -94, width: 54, height: 54, click: () => it.setDesTips() };
  iconButton(stones, "ItemIcon/origin_stone", stone);
  const add = { x: 98, width: 44, height: 44, click: () => it.toActivity() };
  iconButton(stones, "Lobby/add", add);
  // It lies over the head's other nodes by its z, and the view hides it on load until the stone is
  // clicked.
  const tip = bubble(head, { x: -150, y: -88, z: 3, width: 300, height: 70 });
  // The button has no text of its own; the row inside it holds the word and the level, which the
  // view writes.
  const level = button(head, "", {
    name: "btn_level",
    x: 128,
    y: -16,
    width: 200,
    height: 56,
    color: "blue",
    click: () => it.onBtnLvHelp(),
  });
  const lines = row(level.node, { y: 4, spacing: 8 });
  label(lines, { ...strong, text: "宝箱" });
  iconButton(head, "UI/help", { x: 270, y: -16, click: () => it.onBtnHelp() });

  // What is left between the head, which ends at 190, and the lower part. A screen 1334 high gives
  // a shelf of 584 and a scroll area of 558.
  const height = screen.height - 190 - LOWER;
  const shelf = panel(root, { edges: { top: 190, centerX: 0 }, width: 624, height });
  const scroll_view = scrollArea(shelf, { width: WIDTH, height: height - 26, spacing: 4 });

  // Heights on the floor count up from the bottom edge, which keeps the chest and the buttons in
  // place on screens of any height.
  const floor = addNode(root, { edges: { bottom: 0, centerX: 0 } });
  const box = figure(floor, "spine/cardCore/collect/collectcoreBox/yuanli_baoxiang", { y: 390 });
  choice(floor, 234, 420);

  const buttons = row(floor, { y: 178, spacing: 30 });
  // Left comes first, then right. The same index picks the name, the colour and, in the view, the
  // number of draws, so the order must match its counts.
  const draws = [() => it.onTouchLeft(), () => it.onTouchRight()].map((click, i) => {
    const { node } = button(buttons, "", {
      name: i === 0 ? "btn_left" : "btn_right",
      width: 250,
      height: 104,
      color: i === 0 ? "green" : "yellow",
      click,
    });
    // Empty until setButtonCnt writes the number of draws; the same goes for the cost below it.
    const lbcount = label(node, { ...heading, y: 24 });
    const cost = row(node, { y: -14, spacing: 4 });
    picture(cost, "ItemIcon/origin_stone", { width: 38, height: 38 });
    return { lbcount, lbcost: label(cost, strong) };
  });
  button(floor, "关 闭", { y: 66, color: "blue", click: () => it.onClickClosed() });
  return {
    box,
    lbyuanshi: label(stones, { ...strong, x: 4 }),
    desNode: tip,
    lbdes: label(tip, { width: 270, height: 50 }),
    lblv: label(lines, { ...strong }),
    scroll_view,
    hint: label(shelf, { text: "开启宝箱，获得的核心会出现在这里", color: palette.softText }).node,
    itemPrefab: results,
    lbcounts: draws.map(({ lbcount }) => lbcount),
    lbcosts: draws.map(({ lbcost }) => lbcost),
  };
});
