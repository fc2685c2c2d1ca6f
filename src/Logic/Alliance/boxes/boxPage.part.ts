/*
 * Builds the medal box page and the prefab for its rows, and wires the nodes into the fields of
 * the two components. The page has a head with today's medals and the season time, a foot with the
 * claim button, and the list stretched between them. The cell's geometry and showProgress depend
 * on each other: the way hangs from the row's top edge, and the bar is as long as the row is high.
 */
import { palette } from "@/art/style";
import {
  Align,
  addNode,
  addPart,
  type Node,
  type NodeOptions,
  ProgressBar,
  prefab,
  Sprite,
} from "@/engine";
import {
  amount,
  button,
  heading,
  iconButton,
  inset,
  label,
  list,
  picture,
  row,
  strong,
} from "@/kit";
import { passItem } from "@/Logic/BossBox/passCells.part";
import { ROW_WIDTH } from "../allianceRow.part";
import { NewAlliance_boxNode } from "./NewAlliance_boxNode";
import { NewAlliance_boxNode_ItemCell } from "./NewAlliance_boxNode_ItemCell";

/**
 * Serves as the row's height and as the bar's length; with the list's spacing of 0, the bars of
 * neighbouring rows join into one line.
 */
const ROW = 150;
const HEAD = 76;
const FOOT = 96;
const WAY = 20;

const white = (parent: Node, place: NodeOptions) => picture(parent, "UI/popImg", place).node;

const cell = prefab(NewAlliance_boxNode_ItemCell, { width: ROW_WIDTH, height: ROW }, (_, root) => {
  for (const x of [-184, 184]) inset(root, { x, width: 200, height: ROW - 12 });
  // Anchored at the top edge, the way loses its lower half when the last row halves its height.
  const top = { y: ROW / 2, anchor: [0.5, 1] } as const;
  // It is 10 wider than the bar, which leaves a rim of 5 on both sides.
  const way = white(root, { ...top, width: WAY + 10, height: ROW, color: palette.ink });
  const progress = addPart(root, ProgressBar, { y: ROW / 2 }, (_, bar) => {
    // The bar is laid out lying down and turned by -90 degrees about its left end, so its width of
    // ROW runs down from the top and filling goes downwards.
    const lying = { anchor: [0, 0.5], angle: -90, width: ROW, height: WAY } as const;
    return { bar: picture(bar, "season/road", lying) };
  });
  const step = picture(root, "season/step", { width: 92, height: 44 }).node;
  // At progress 0.5 the marker comes to y 0, where the step's plate is; z 1 keeps it in front.
  const marker = addNode(root, { x: 6, z: 1 });
  picture(marker, "season/marker");
  picture(marker, "ItemIcon/alliance_medal", { x: -42, width: 36, height: 36 });
  return {
    leftItem: passItem(root, -184),
    rightItem: passItem(root, 184),
    progress,
    way,
    lbCondition: label(step, { ...strong, width: 80, height: 34 }),
    node_current_own_score: marker,
    lbl_achieve_score: label(marker, { ...strong, x: 10, width: 66, height: 34 }),
  };
});

export function boxPage(sheet: Node, edges: NodeOptions["edges"]): NewAlliance_boxNode {
  // The page starts inactive. Whoever shows it has to activate it and call initInfo, which
  // requests the data.
  return addPart(sheet, NewAlliance_boxNode, { edges, active: false }, (it, root) => {
    const head = addNode(root, { edges: { top: 0 } });
    const today = row(head, { x: -280, y: -34, anchor: [0, 0.5], spacing: 8 });
    label(today, { text: "今日勋章" });
    const small = { width: 52, height: 52 } as const;
    const lbMedalAmount = label(today, amount);
    iconButton(today, "Lobby/add", { ...small, name: "btn_add", click: () => it.onBtnAdd() });
    const time = row(head, { x: 280, y: -34, anchor: [1, 0.5], spacing: 8 });
    label(time, { text: "赛季剩余" });
    const lbTime = label(time, amount);
    iconButton(time, "UI/help", { ...small, name: "btn_rule", click: () => it.onBtnRule() });
    const m_sv_list = list(root, { width: ROW_WIDTH, height: 100, spacing: 0 });
    // The height of 100 given above is provisional: the top and bottom edges stretch the list
    // between head and foot.
    m_sv_list.node.add(Align).edges = { centerX: 0, top: HEAD, bottom: FOOT };
    const foot = addNode(root, { edges: { bottom: 0 } });
    const btnReciveAll = button(foot, "一键领取", {
      ...heading,
      y: FOOT / 2,
      width: 260,
      height: 80,
      click: () => it.onBtnRecivedAll(),
    });
    // spr_receive_all is the claim button's own sprite, which setView greys while no box is due.
    return {
      m_sv_list,
      itemCell: cell,
      lbTime,
      lbMedalAmount,
      btnReciveAll,
      spr_receive_all: btnReciveAll.node.get(Sprite)!,
    };
  });
}
