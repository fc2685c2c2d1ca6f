/*
 * Builds the three kinds of row in the pass's list: a level, the gold bag, and the offer to buy
 * the pass. Each prefab draws its fixed pictures and texts and returns the nodes that its
 * component changes later. Where a row has alternative looks, both are built in the same place and
 * the component has to show the right one.
 */
import { fontSizes, palette } from "@/art/style";
import { addClips, addNode, Button, Clip, type Node, prefab } from "@/engine";
import { amount, button, commonItem, heading, inset, label, picture, remark, strong } from "@/kit";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { BossBoxBuyEvilPassNode } from "./BossBoxBuyEvilPassNode";
import { BossBoxGoldBag } from "./BossBoxGoldBag";
import { BossboxLvInfoCell } from "./BossboxLvInfoCell";

/**
 * Shared by the three rows, so that they line up in one list.
 */
const WIDTH = 556;

/** The condition goes once it is met. */
const leave = new Clip(0.3, {
  ".": [
    { at: 0, scale: 1, opacity: 255 },
    { at: 0.3, scale: 0.3, opacity: 0 },
  ],
});

/**
 * Used for both sides of a level, so the pass's reward and the free one have the same size and tag
 * position.
 */
export function passItem(root: Node, x: number): CommonItem {
  const item = commonItem(root, { x, size: 116 });
  // The tag of what can be claimed takes the top.
  item.tip_zixuan.setPosition(36, -46);
  return item;
}

/**
 * The pass's reward lies on the left, the free one on the right, and the level's badge between
 * them.
 */
export const levelCell = prefab(BossboxLvInfoCell, { width: WIDTH, height: 158 }, (it, root) => {
  const place = { width: 170, height: 152 };
  picture(root, "seasonPass/lane", { ...place, x: -190, fit: "sliced" });
  inset(root, { ...place, x: 190 });
  const badge = picture(root, "seasonPass/badge/0", { y: 20, width: 108, height: 108 });
  // Holds the wait with its lock and the offer for diamonds, one upon the other. As children of
  // one node they shrink and fade together when the clip plays.
  const condition = addNode(root, { y: -52, width: 196, height: 50 });
  // The button covers the whole condition, so a tap reaches onClickCondition whichever of the two
  // is showing.
  condition.add(Button).onClick = () => it.onClickCondition();
  const wait = inset(condition, { width: 196, height: 46 });
  picture(wait, "UI/lock", { x: -76, width: 30, height: 36 });
  const offer = picture(condition, "UI/button_blue", { fit: "sliced", width: 196, height: 54 });
  label(offer.node, { ...strong, text: "解锁", x: -50, y: 3 });
  picture(offer.node, "ItemIcon/diamond", { x: 12, y: 3, width: 34, height: 34 });
  // The keys are the field names of BossboxLvInfoCell. The clip is registered under that same
  // name, which is what has to be asked for to play it.
  return {
    leftItem: passItem(root, -190),
    rightItem: passItem(root, 190),
    curLevelbg: badge,
    curLevel: label(badge.node, { ...strong, y: 2, fontSize: fontSizes.title }),
    conditionNode: condition,
    conditionClip: addClips(condition, { BossboxLvInfoCell: leave }),
    unlockNode: wait,
    unlockTimeleft: label(wait, { ...strong, x: 14, width: 136, height: 34 }),
    opennowNode: offer.node,
    opennowCost: label(offer.node, { ...strong, x: 34, y: 3, align: "left" }),
  };
});

/**
 * Makes one of the gold bag's two alternatives. Both get the same position, so only one should be
 * visible at a time.
 */
function goldRow(root: Node, title: string) {
  const node = addNode(root, { x: 70 });
  label(node, { ...heading, text: title, x: -132, y: 74, align: "left" });
  return node;
}

const line = { x: -132, align: "left" } as const;

export const goldBagCell = prefab(BossBoxGoldBag, { width: WIDTH, height: 220 }, (_, root) => {
  inset(root, { width: WIDTH, height: 212 });
  picture(root, "seasonPass/gold_bag", { x: -184, y: 12, width: 130, height: 130 });
  label(root, { ...strong, text: "金币宝箱", x: -184, y: -74 });
  // The explanation is the same size and place in both alternatives. The 10 energy, 250 gold and
  // level 30 are written into the texts, while goldInBag reads its numbers from the configuration
  // table, so a change there calls for one here.
  const rules = { ...remark, ...line, y: -42, width: 330 };
  const most = { ...remark, text: "最多:" };

  const owned = goldRow(root, "金币背包");
  picture(owned, "ItemIcon/gold", { x: -114, y: 26, width: 44, height: 44 });
  // Right-aligned to end at 76, so that the maximum, which starts at 84, follows it with a gap of
  // 8 whatever its length.
  label(owned, { ...most, x: 76, y: 26, align: "right" });
  label(owned, {
    ...rules,
    text: "每获得10个能量，金币宝箱会增加250个金币。赛季结束后可获得金币。",
  });

  // For a player who can't collect yet: it names the condition and the maximum, but has no current
  // amount.
  const missing = goldRow(root, "金币奖励");
  label(missing, { ...remark, text: "完成所有奖励等级", x: 198, y: 72, align: "right" });
  label(missing, { ...most, ...line, y: 28 });
  label(missing, {
    ...rules,
    text: "达到30级后，每获得10个能量，金币宝箱会增加250个金币。赛季结束后可获得金币。",
  });
  return {
    havePassEvil: owned,
    curnumber: label(owned, { ...amount, x: -84, y: 26, align: "left", fontSize: 30 }),
    maxnumber: label(owned, { ...amount, x: 84, y: 26, align: "left" }),
    notHavePassEvil: missing,
    notHaveMaxnumber: label(missing, { ...amount, x: -70, y: 28, align: "left" }),
  };
});

/**
 * Only the label and the button are handed over; the purchase itself begins in the component's
 * onBuy.
 */
export const offerCell = prefab(
  BossBoxBuyEvilPassNode,
  { width: WIDTH, height: 150 },
  (it, root) => ({
    buyevilpasstxt: label(root, {
      text: "购买通行证后可开启金币箱子",
      y: 48,
      color: palette.softText,
    }),
    buyevilpass: button(root, "购买通行证", { y: -18, width: 260, click: () => it.onBuy() }),
  }),
);
