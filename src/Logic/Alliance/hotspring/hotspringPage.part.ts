/*
 * Lays out the hot spring page, its two pools, the bathers and the boxes. Each builder adds nodes
 * under its root and returns the parts under the names of the component's fields, which is how the
 * components get their labels, buttons and lists. The sizes of the pools come from pool.rules,
 * which also limits where people may go, so picture and movement agree.
 */
import { fontSizes } from "@/art/style";
import {
  Align,
  addNode,
  addPart,
  Button,
  type Node,
  type NodeOptions,
  prefab,
  Sprite,
} from "@/engine";
import {
  amount,
  button,
  caption,
  checkBox,
  column,
  heading,
  iconButton,
  inset,
  label,
  list,
  picture,
  playerCard,
  redDot,
  remark,
  row,
  scrollArea,
  strong,
} from "@/kit";
import { proto } from "@/Protocol/client_protocol";
import { ROW_WIDTH } from "../allianceRow.part";
import { AllianceHotspringBoxItem } from "./AllianceHotspringBoxItem";
import { AllianceHotspringPlayerNode } from "./AllianceHotspringPlayerNode";
import { HotspringPoolNode } from "./HotspringPoolNode";
import { NewAlliance_HotspringNode } from "./NewAlliance_HotspringNode";
import { bottoms, POOL_WIDTH, poolHeights } from "./pool.rules";

const { NormalAllianceHotspring, SpeicalAllianceHotspring } = proto.AllianceHotspringType;

/** Below the last who bathe. */
const SHORE = 80;
/**
 * The strips at the top and the bottom of the page; the pools scroll between them.
 */
const HEAD = 112;
const FOOT = 132;

const bather = prefab(AllianceHotspringPlayerNode, { width: 100, height: 100 }, (_, root) => {
  const selfNode = addNode(root, { y: -66 });
  // The arrow is drawn once and mirrored: side -1 puts it at x -24 with a horizontal scale of -1.
  for (const side of [-1, 1])
    picture(selfNode, "UI/arrow", { x: 24 * side, scale: [side, 1], width: 29, height: 40 });
  const head = addNode(root).add(Sprite);
  picture(root, "hotspring/ripple", { y: -40 });
  // The name lies above the heat, which has z 1.
  const bubble = row(root, { y: 54, z: 2, padding: { left: 12, right: 12, top: 3, bottom: 4 } });
  const ground = bubble.add(Sprite);
  ground.fit = "sliced";
  ground.setTexture("UI/tab");
  return {
    selfNode,
    head,
    hotRed: picture(root, "hotspring/heat", { z: 1 }).node,
    bubble,
    lbname: label(bubble, { ...caption, fontSize: 18 }),
  };
});

function pool(parent: Node, type: proto.AllianceHotspringType, name: string): HotspringPoolNode {
  // The lowest bather stands at poolHeights minus bottoms below the top, and the shore is added to
  // that. The normal pool gets 470 - 210 + 80 = 340, the special one 290 - 100 + 80 = 270.
  const size = { width: POOL_WIDTH, height: poolHeights[type] - bottoms[type] + SHORE };
  return addPart(parent, HotspringPoolNode, size, (it, root) => {
    // The component starts as a normal pool, so the special one depends on this line for its rate,
    // its count and its bathers.
    it.poolType = type;
    picture(root, `hotspring/pool/${type}`, { ...size, fit: "sliced" });
    for (const x of [-170, 10, 180]) picture(root, "hotspring/steam", { x, y: 20 });
    const top = { y: size.height / 2 - 27 } as const;
    label(root, { ...heading, ...top, text: name, x: 30 - POOL_WIDTH / 2, align: "left" });
    const exp = row(root, { ...top, x: 10, anchor: [0.5, 0.5], spacing: 6 });
    label(exp, { ...strong, fontSize: fontSizes.small, text: "经验" });
    // Anchored on the right, so a longer count grows to the left and stays 30 from the edge.
    const count = row(root, { ...top, x: POOL_WIDTH / 2 - 30, anchor: [1, 0.5], spacing: 6 });
    label(count, { ...strong, fontSize: fontSizes.small, text: "今日次数" });
    // playerNode has its origin at the middle of the pool's top edge. That makes its local
    // coordinates the same as those of Spot in pool.rules: x from the middle, y negative on the
    // way down. Moving the anchor would shift every bather and each touch that is sent.
    return {
      lbExp: label(exp, { ...amount, fontSize: fontSizes.small }),
      lbCount: label(count, { ...strong, fontSize: fontSizes.text }),
      playerNode: addNode(root, {
        width: POOL_WIDTH,
        height: poolHeights[type],
        y: size.height / 2,
        anchor: [0.5, 1],
      }),
      playerPrefab: bather,
    };
  });
}

/**
 * The cell and the height of the list share it, so that a box fits into its row.
 */
const BOX = { width: 128, height: 120 } as const;

const boxCell = prefab(AllianceHotspringBoxItem, BOX, (it, root) => {
  inset(root, BOX);
  root.add(Button).onClick = () => it.onClick();
  const icon = picture(root, "ItemIcon/box_blossom", { y: 14, width: 72, height: 72 });
  return {
    icon,
    lbName: label(root, { ...caption, y: -38, width: 118, height: 24 }),
    lbCount: label(root, { ...strong, x: 58, y: 46, align: "right", fontSize: 18 }),
    canGet: redDot(root, { x: -49, y: 45 }).node,
  };
});

/**
 * Built inactive; the visit itself begins with initInfo.
 */
export function hotspringPage(sheet: Node, edges: NodeOptions["edges"]): NewAlliance_HotspringNode {
  return addPart(sheet, NewAlliance_HotspringNode, { edges, active: false }, (it, root) => {
    // Centred at 56 below the top with a height of 104, which leaves 4 free above and below within
    // the strip of 112.
    const head = inset(addNode(root, { edges: { top: 0 } }), {
      y: -HEAD / 2,
      width: ROW_WIDTH,
      height: HEAD - 8,
    });
    const lines = column(head, { x: -176, anchor: [0, 0.5], spacing: 2, align: "left" });
    const lbl_player_name = label(lines, strong);
    const time = row(lines, { spacing: 6 });
    // The caption goes into the row now, and its value follows in the returned object, so this
    // order puts the caption first. The row of the countdown works likewise.
    label(time, { ...remark, text: "今日剩余" });
    const hotCDNode = row(lines, { spacing: 6 });
    label(hotCDNode, { ...remark, text: "休息中" });
    const names = checkBox(head, {
      x: 24,
      y: -24,
      anchor: [0, 0.5],
      scale: 0.7,
      text: { ...remark, text: "名字", fontSize: fontSizes.heading },
      // it.togName is set only after this builder has returned. The handler may use it, since it
      // looks it up when the box is pressed.
      change: () => it.onTogEvent(),
    });
    // Shared by both buttons, because entering and leaving take turns in one place.
    const place = { x: 182, width: 116, height: 64 } as const;
    const toHotspring = button(head, "进入", { ...place, click: () => it.onToHotspring() });
    const endHotspring = button(head, "离开", {
      ...place,
      color: "blue",
      click: () => it.onEndHotspring(),
    });
    iconButton(head, "UI/help", {
      name: "btn_help",
      x: 262,
      width: 44,
      height: 44,
      click: () => it.onHelp(),
    });

    const pools = scrollArea(root, { width: ROW_WIDTH, height: 100, spacing: 10 });
    // Holds the area between the strips, 112 from the top and 132 from the bottom, whatever the
    // height of the page.
    pools.node.add(Align).edges = { centerX: 0, top: HEAD, bottom: FOOT };
    pool(pools.content, SpeicalAllianceHotspring, "樱花温泉");
    pool(pools.content, NormalAllianceHotspring, "清澈温泉");

    // The middle of the lower strip, 66 above the bottom edge.
    const foot = addNode(root, { edges: { bottom: FOOT / 2 } });
    const left = column(foot, { x: -ROW_WIDTH / 2 + 8, anchor: [0, 0.5], spacing: 4 });
    label(left, { ...remark, text: "今日可领" });
    // Three boxes with their gaps take 3 * 136 = 408 of the 460, so part of a fourth is visible
    // and hints at scrolling.
    const boxes = { x: 52, width: 460, height: BOX.height, spacing: 8, horizontal: true } as const;
    // The dot for a finished bath is a child of the leave button and vanishes together with it.
    return {
      togName: names,
      lbl_player_name,
      timeleft: label(time, { ...amount, fontSize: fontSizes.small }),
      toHotspring,
      endHotspring,
      endRed: redDot(endHotspring.node, { x: 58, y: 28 }).node,
      baseInfoNode: playerCard(head, { x: -232, size: 76 }),
      hotCDNode,
      lbHotTime: label(hotCDNode, { ...amount, fontSize: fontSizes.small }),
      lbBoxNum: label(left, strong),
      boxes: list(foot, boxes),
      boxCell,
    };
  });
}
