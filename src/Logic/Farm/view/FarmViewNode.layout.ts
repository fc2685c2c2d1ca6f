/*
 * Builds the node tree of the farm screen and wires its buttons to FarmViewNode. The builder is a
 * generator: it yields after each nest and between larger groups, so whoever runs it can pause
 * there, and the component gets its parts only with the final return. The order of creation
 * matters for what lies over what. Parts for the owner and for visitors are all built here and
 * returned in two lists, from which FarmViewNode switches one on and the other off.
 */
import { addNode, addPart, Button, type Node, prefab, Skeleton } from "@/engine";
import {
  align,
  caption,
  everywhere,
  figure,
  iconButton,
  label,
  picture,
  playerCard,
  redDot,
  row,
} from "@/kit";
import { keepBelowMenu } from "@/Logic/Utils/WechatGameUIAdapter";
import { farmSlot } from "../slot/farmSlot.part";
import { FarmStoreButton } from "./FarmStoreButton";
import { FarmViewNode } from "./FarmViewNode";
import { farmBackground } from "./farmBackground.part";
import { addFarmColumn, addFriendsButton, addHomeButton, deedButton } from "./farmButtons.part";
import { farmInfo } from "./farmInfo.part";

/** The nests, two in a row, whose middle is a little below that of the screen. */
const NESTS = { x: [-180, 100], rows: 3, height: 214, y: -16 } as const;

/**
 * Returns the slots in reading order, left to right and top to bottom. FarmViewNode numbers them
 * by this order, starting from 1, so changing it would assign the server's slots to other places.
 */
function* nests(parent: Node) {
  const slots = [];
  for (let i = 0; i < 2 * NESTS.rows; i++) {
    const x = NESTS.x[i % 2] ?? 0;
    // Rows count from the top: slots 0 and 1 get y 214, slots 2 and 3 get 0, slots 4 and 5 get
    // -214. The 1 centres exactly three rows, so it has to change along with the number of rows.
    const y = (1 - Math.floor(i / 2)) * NESTS.height;
    slots.push(farmSlot(parent, { x, y }));
    yield;
  }
  return slots;
}

const luckyCat = (parent: Node): FarmStoreButton =>
  addPart(parent, FarmStoreButton, { width: 110, height: 120 }, (it, root) => {
    root.add(Button).onClick = () => it.onFarmStore();
    return {
      cat: figure(root, "spine/farm/zhaocaimao/zhaocaimao"),
      lbAmount: label(root, { ...caption, y: -52, width: 110, height: 26 }),
      storeRed: redDot(root, { x: 40, y: 44 }),
    };
  });

export default prefab(FarmViewNode, { edges: everywhere }, function* (it, root) {
  const bg = farmBackground(root, { edges: everywhere, rule: { edges: { left: 290, top: 46 } } });
  // Created before the nests, so that it catches touches beside them but not those on them or
  // their menus. It covers the whole screen, which is why FarmViewNode keeps it off while no menu
  // is open.
  const bgBtn = addNode(root, { edges: everywhere });
  bgBtn.on("touch-end", () => it.onClickBG());
  const slotsNode = addNode(root, { edges: { centerX: 0, centerY: NESTS.y } });
  const slotItems = yield* nests(slotsNode);

  const btnsNode = addNode(root, { edges: everywhere });
  addFarmColumn(btnsNode, 250, 250);

  yield;
  // Holds what stands at the top right, so that keepBelowMenu can move it all together.
  const upper = addNode(root, { edges: everywhere });
  keepBelowMenu(upper);
  const corner = addNode(upper, { edges: { top: 0, right: 0 } });
  iconButton(corner, "UI/close", {
    name: "close",
    x: -44,
    y: -44,
    click: () => it.onClickClosed(),
  });
  const bt_help = picture(corner, "farm/farmSkin/mark_24", { x: -124, y: -46 });
  bt_help.node.add(Button).onClick = () => it.onBtnHelp();
  const storeNode = luckyCat(addNode(corner, { x: -70, y: -150 }));

  // Filled by the callback that farmInfo runs while it builds the name line, hence before the
  // return below reads it. The button is needed here because only the owner may see it.
  let btnChangeName!: Node;
  const infoNode = farmInfo(root, { left: 10, top: 10 }, (line) => {
    const size = { width: 40, height: 40, click: () => it.onChangeName() };
    btnChangeName = iconButton(line, "UI/edit", size).node;
  });

  yield;
  const bottomNode = addNode(root, { edges: { bottom: 0, centerX: 0 } });
  const visiterNode = row(bottomNode, { y: 186, spacing: 8 });
  label(visiterNode, { ...caption, text: "最近访客" });
  const visiterHeads = Array.from({ length: 6 }, () => playerCard(visiterNode, { size: 58 }));
  addFriendsButton(addNode(bottomNode, { x: -250, y: 80, scale: 1.2 }));
  addHomeButton(addNode(btnsNode, { edges: { bottom: 80, right: 70 }, scale: 1.2 }));
  const shouhuoNode = addNode(bottomNode, { y: 84 });
  // The owner's button and the visitor's pair share one place, and only one of them is active at a
  // time. Harvesting and picking up both end in onAutoPickUp.
  const harvest = deedButton(shouhuoNode, "一键收获", "harvest", {
    name: "btnShowHuo",
    width: 280,
    click: () => it.onAutoPickUp(),
  });
  const visit = row(shouhuoNode, { x: 50, spacing: 12 });
  deedButton(visit, "一键翻", "flip", {
    name: "speedAllNode",
    width: 190,
    color: "green",
    click: () => it.onAutoSpeedAllSlots(),
  });
  deedButton(visit, "一键拾取", "pick", {
    name: "btnShiqu",
    width: 214,
    click: () => it.onAutoPickUp(),
  });

  const marks = addNode(upper, { edges: { top: 140, right: 60 } });
  // Marks with the same y lie on each other: like and liked at 0, follow and unfollow at -110. The
  // view shows at most one of each pair.
  const mark = (icon: string, text: string, y: number, click: () => void) => {
    const face = iconButton(marks, `farm/button/${icon}`, { y, width: 72, height: 72, click });
    label(face.node, { ...caption, text, y: -40 });
    return face;
  };

  // The middle row lies at -16 and the one below it at -230. Half a row down is -123, and the 8
  // lifts the arrows to -115, into the gap between the nests.
  const betweenRows = NESTS.y - NESTS.height / 2 + 8;
  const btnNextFriend = addNode(root, { edges: { left: 0, right: 0, centerY: betweenRows } });
  for (const [side, click] of [
    ["left", () => it.onBtnUp()],
    ["right", () => it.onBtnDown()],
  ] as const) {
    // There is one arrow picture, which points right; a negative x scale mirrors it for the left
    // side.
    const scale = side === "left" ? [-1, 1] : [1, 1];
    const arrow = { name: side, scale: [scale[0] ?? 1, 1], click } as const;
    align(iconButton(btnNextFriend, "UI/arrow", arrow), { [side]: 6 });
  }

  const cj_guanzhu = mark("follow", "关注", -110, () => it.onFollow());
  cj_guanzhu.node.grey = true;
  return {
    bg,
    bgBtn,
    slotsNode,
    slotItems,
    infoNode,
    bt_help,
    storeNode,
    shouhuoNode,
    visiterNode,
    visiterHeads,
    btnNextFriend,
    forOwner: [btnsNode, bt_help.node, btnChangeName, harvest],
    forVisitor: [visit, marks],
    cj_dianzan1: mark("like", "点赞", 0, () => it.onDianZan1()),
    cj_dianzan2: mark("liked", "已赞", 0, () => it.onDianZan2()),
    cj_guanzhu,
    cj_quguan: mark("follow", "取消关注", -110, () => it.onCancelFollow()),
    pickAniNode: addNode(root),
    sprPrefab: prefab(Skeleton, {}, () => ({})),
  };
});
