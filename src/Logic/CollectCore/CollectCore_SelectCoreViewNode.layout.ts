/*
 * Lays out the popup for choosing a core: a filter button, a list in rows of four, and the buttons
 * below. Each cell passes its clicks to its own CollectCore_SelectCoreItem, while the popup's
 * buttons call CollectCore_SelectCoreViewNode, which also gets the row prefab and fills the list.
 */
import { addNode, addPart, Button, type Node, prefab } from "@/engine";
import { button, figure, heading, iconButton, label, list, popup, row } from "@/kit";
import { CollectCore_SelectCoreItem } from "./CollectCore_SelectCoreItem";
import { CollectCore_SelectCoreItemGroup } from "./CollectCore_SelectCoreItemGroup";
import { CollectCore_SelectCoreViewNode } from "./CollectCore_SelectCoreViewNode";
import { coreFace } from "./coreFace.part";

const WIDTH = 560;
const CELL = { width: 134, height: 172 } as const;

const group = prefab(
  CollectCore_SelectCoreItemGroup,
  { width: WIDTH, height: CELL.height },
  (_, root) => {
    // Four cells of 134 with three gaps of 4 take 548 of the 560, so 6 stay free on either side.
    const line = row(root, { x: -WIDTH / 2 + 6, anchor: [0, 0.5], spacing: 4 });
    return { cells: Array.from({ length: 4 }, () => cell(line)) };
  },
);

function cell(parent: Node): CollectCore_SelectCoreItem {
  return addPart(parent, CollectCore_SelectCoreItem, CELL, (it, root) => {
    root.add(Button).onClick = () => it.onSelect();
    const place = { y: 14 };
    const highlight = figure(root, "spine/cardCore/collect/cheng/cheng", place);
    // Only what is under this node turns grey for a core the player lacks; the light and the help
    // button are outside it.
    const face = addNode(root, place);
    const check = { name: "check", x: 46, y: 64, z: 1, scale: 0.5 };
    iconButton(root, "UI/help", { ...check, click: () => it.onClickCheck() });
    return { highlight, face, core: coreFace(face) };
  });
}

const options = { title: "自选宝箱", size: [600, 900] } as const;

export default popup(CollectCore_SelectCoreViewNode, options, (it, body) => {
  const filter = button(body, "", {
    name: "btn_filter",
    x: 190,
    y: 346,
    width: 160,
    height: 60,
    color: "blue",
    click: () => it.onClickButton(),
  });
  label(body, { text: "任选一个已拥有的传说核心", x: -280, y: 348, align: "left" });
  const buttons = row(body, { y: -376, spacing: 50 });
  button(buttons, "取 消", { color: "blue", click: () => it.onClickClosed() });
  // The two share one text and one place in the row. The view shows just one of them, depending on
  // whether the progress is full.
  const btnSure = button(buttons, "确 定", { click: () => it.onClickSure() });
  const btnNotYet = button(buttons, "确 定", { click: () => it.onClickNotYet() });
  // Grey in looks only: it still takes the click, which tells the player why nothing can be chosen
  // yet.
  btnNotYet.node.eachBelow((part) => {
    part.grey = true;
  });
  return {
    scrollView: list(body, { y: 0, width: WIDTH, height: 620 }),
    itemPrefab: group,
    lbfilter: label(filter.node, { ...heading, y: 4, fontSize: 26 }),
    emptyNode: label(body, { ...heading, text: "未拥有传说核心" }).node,
    btnSure,
    btnNotYet,
  };
});
