/*
 * Builds the row of four places for boxes won in fights. Each place holds an empty look at the
 * bottom and, above it, one group of nodes for a waiting, an unlocking and a ready box, which
 * start hidden. The builders return their nodes under the names of timeboxsnode's fields, and that
 * component fills them in and switches between them. RankBoxRow receives the four components in
 * order and hands each its view.
 */
import { palette } from "@/art/style";
import {
  addNode,
  addPart,
  Button,
  LayoutBox,
  type Node,
  repeatForever,
  runAction,
  Skeleton,
  scaleTo,
  sequence,
} from "@/engine";
import { caption, label, picture, remark, row, strong } from "@/kit";
import { timeboxsnode } from "@/Logic/Main/rankBoxes/timeboxsnode";
import { RankBoxRow } from "./RankBoxRow";

/**
 * Four places and three gaps of 8 fill the row exactly: 4 × 149 + 3 × 8 = 620. Change the width or
 * the spacing and the row's width has to follow.
 */
const SLOT = { width: 149, height: 116 };
const ICON = { y: 4, width: 64, height: 64 };

/** Names what can be done with a box, at the upper edge of its place. */
const TAG = { y: 42, width: 98, height: 37, z: 1, active: false };

const upper = { ...caption, y: 41, width: 134, height: 24 };
const lower = { ...strong, y: -38, width: 134, height: 28 };

export function addRankBoxRow(page: Node): RankBoxRow {
  const place = { width: 620, height: 116, edges: { bottom: 182 } };
  return addPart(page, RankBoxRow, place, (_, root) => {
    root.add(LayoutBox).setStyle({ kind: "row", spacing: 8 });
    // The order matters: RankBoxRow takes a place's index here as the box's index in the server's
    // list.
    return { timeBoxVec: [0, 1, 2, 3].map((i) => addSlot(root, i)) };
  });
}

function addSlot(slots: Node, i: number): timeboxsnode {
  return addPart(slots, timeboxsnode, { name: `timeboxsnode${i}`, ...SLOT }, (it, root) => {
    root.add(Button).onClick = () => it.onClick();
    // Comes first so that it lies under the other looks. It is never returned, so the component
    // can't hide it; a box simply covers it.
    addEmptyPlace(root);
    return {
      ...waitingBox(root),
      ...unlockingBox(root),
      ...readyBox(root),
      ...bubble(root, it),
      adflag: picture(root, "UI/advert", {
        name: "adflag",
        x: 53,
        y: 4,
        width: 34,
        height: 34,
        active: false,
      }).node,
    };
  });
}

function addEmptyPlace(slot: Node): void {
  const empty = addNode(slot, { name: "emptynode" });
  picture(empty, "UI/inset", { name: "background", ...SLOT, fit: "sliced" });
  const box = picture(empty, "ItemIcon/box_wood", { ...ICON, y: 12, opacity: 70 });
  box.node.grey = true;
  label(empty, { ...remark, text: "获胜可得", y: -38 });
}

function waitingBox(slot: Node) {
  const itemnode = addNode(slot, { active: false });
  picture(itemnode, "UI/inset", { ...SLOT, fit: "sliced" });
  const itemBackground = picture(itemnode, "rankBoxes/waiting", { ...SLOT, fit: "sliced" }).node;
  const boxicon = picture(itemnode, "", ICON);
  const reserved = picture(itemnode, "rankBoxes/next", TAG).node;
  label(reserved, { ...caption, text: "预约中", y: 3 });
  // Raised by z, because the labels for origin and time are added after it and would otherwise be
  // drawn on top.
  const veil = { ...SLOT, active: false, z: 1, fit: "sliced" } as const;
  const lockednode = picture(itemnode, "UI/veil", veil).node;
  picture(lockednode, "UI/lock", { y: 12, scale: 0.7 });
  return {
    itemnode,
    itemBackground,
    boxicon,
    fromname: label(itemnode, { ...upper, color: palette.softText }),
    lockedtime: label(itemnode, lower),
    yuyuezhongnode: reserved,
    lockednode,
  };
}

function unlockingBox(slot: Node) {
  const unlockingnode = addNode(slot, { active: false });
  picture(unlockingnode, "rankBoxes/unlocking", { ...SLOT, fit: "sliced" });
  const boxicon_copy = picture(unlockingnode, "", ICON);
  // A row of its own keeps the diamond beside the price, however many digits that has.
  const price = row(unlockingnode, { y: -38, spacing: 4 });
  picture(price, "ItemIcon/diamond", { width: 28, height: 28 });
  return {
    unlockingnode,
    boxicon_copy,
    timeleft: label(unlockingnode, { ...upper, color: palette.highlight }),
    cost: label(price, strong),
  };
}

function readyBox(slot: Node) {
  const unlocksuccess = addNode(slot, { active: false });
  picture(unlocksuccess, "rankBoxes/ready", { ...SLOT, fit: "sliced" });
  const light = addNode(unlocksuccess, { y: 8, scale: 0.4 }).add(Skeleton);
  light.setData("spine/light/0");
  light.play("idle2", true);
  const successicon = picture(unlocksuccess, "", { y: 10, width: 78, height: 78 });
  breathe(successicon.node);
  label(unlocksuccess, { ...lower, text: "打开" });
  return { unlocksuccess, successicon };
}

/**
 * Has a button of its own, apart from the one of the whole place. Both words lie on the same spot,
 * so just one of them may be active at a time.
 */
function bubble(slot: Node, it: timeboxsnode) {
  const { node } = picture(slot, "rankBoxes/call", TAG);
  node.add(Button).onClick = () => it.onBubbleClick();
  breathe(node);
  const word = (text: string) => label(node, { ...caption, text, y: 3 }).node;
  return {
    bubblenode: node,
    bubble_unlocktxt: word("解锁"),
    bubble_nextunlocktxt: word("预约"),
  };
}

/**
 * Swells and shrinks in 1.2 seconds, ending at scale 1, so a node given another scale would lose
 * it. Being a const, it exists once the module has loaded, which is early enough for builders
 * called later.
 */
const breathe = (node: Node) =>
  runAction(node, repeatForever(sequence(scaleTo(0.6, 1.08), scaleTo(0.6, 1))));
