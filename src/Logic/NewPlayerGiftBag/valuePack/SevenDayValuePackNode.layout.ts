/*
 * Builds the page of the daily pack and hands its parts to SevenDayValuePackNode. From top to
 * bottom come the banner, the pack's contents, the week, the choice of a hero and the buy button.
 * Texts and states that depend on the pack stay open here and are filled in by refreshView.
 * Rewards are only supplied as a prefab, since their number is known when the pack is.
 */
import { fontSizes } from "@/art/style";
import { addPart, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  headline,
  inset,
  label,
  picture,
  progressBar,
  remark,
  row,
  simpleItem,
  strong,
} from "@/kit";
import { banner, PAGE, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { rebateCard } from "@/Logic/SummonCard/UnpackRebateCard.part";
import { SevenDayDataPackNode_Item } from "./SevenDayDataPackNode_Item";
import { SevenDayValuePack_ProgressBar } from "./SevenDayValuePack_ProgressBar";
import { SevenDayValuePackNode } from "./SevenDayValuePackNode";

const WIDTH = 572;
const ITEM = 96;
/**
 * Seven marks of this width take 504, which fits into the 572 of the frame.
 */
const DAY = 72;

const reward = prefab(SevenDayDataPackNode_Item, { width: ITEM, height: ITEM }, (_, root) => {
  const item = simpleItem(root, { size: ITEM, named: false });
  // The percentage is a child of this mark, so hiding the mark for a certain reward hides the text
  // with it.
  const mark = picture(root, "UI/inset", { y: 50, z: 1, width: 68, height: 30, fit: "sliced" });
  return { item, mark: mark.node, lbProbability: label(mark.node, { ...amount, fontSize: 20 }) };
});

/**
 * Both pictures are built for each day, and setStatus leaves at most one of them visible.
 */
const dayMark = (parent: Node, day: number) =>
  addPart(
    parent,
    SevenDayValuePack_ProgressBar,
    { name: `progressItem${day}`, width: DAY, height: DAY },
    (_, root) => {
      const size = { width: 60, height: 60 };
      picture(root, "UI/tab", { ...size, fit: "sliced" });
      label(root, { ...heading, text: `${day}` });
      return {
        canBuy: picture(root, "UI/item_claimable", { width: 68, height: 68 }).node,
        cannotBuy: picture(root, "UI/item_locked", size).node,
      };
    },
  );

export default prefab(SevenDayValuePackNode, PAGE, (it, root) => {
  const top = banner(root, "Activity/sevendayvaluepack/mrcz_beijing");
  const worth = row(top, { x: 50, y: 24, spacing: 12 });
  label(worth, { ...headline, text: "七日超值礼包" });
  const lbMultiple = label(worth, { ...headline, ...amount });

  const contents = inset(root, { y: 166, width: WIDTH, height: 152 });
  const week = inset(root, { y: 24, width: WIDTH, height: 112 });
  // Six widths and not seven: the bar runs from the middle of the first mark to the middle of the
  // last, 6 * 72 = 432. At day 4 it is half full and ends at the fourth mark.
  const bar = progressBar(week, { y: -38, width: 6 * DAY, height: 18 });
  const marks = row(week, { y: 10 });

  const choice = inset(root, { y: -148, width: WIDTH, height: 212 });
  // Shared by the placeholder and the card, which take turns in the same place.
  const hero = { x: -190, name: "hero" } as const;
  const text = { x: -96, align: "left" } as const;
  label(choice, { ...strong, ...text, y: 54, text: "每份礼包可自选一位传说英雄" });
  label(choice, { ...remark, ...text, y: 18, text: "每天领取一位，多出的次数会保留" });
  const reset = { x: -10, y: -46, width: 170, height: 68, fontSize: fontSizes.text } as const;

  // Made without a text, because it carries two labels of its own: the fixed word below and the
  // price above it.
  const buy = button(root, "", { y: -338, width: 260, height: 92, click: () => it.onBtnCharge() });
  label(buy.node, { ...caption, text: "购买", y: -22 });
  // The keys are the component's fields. The days must stay in order, as the page takes index i
  // for day i + 1.
  return {
    lbTimeLeft: timeLeft(top, { x: 270, y: -50 }),
    rewardList: row(contents, { y: -8, spacing: 34 }),
    rewardItem: reward,
    progressBar: bar,
    days: Array.from({ length: 7 }, (_, i) => dayMark(marks, i + 1)),
    btnCharge: buy,
    lbPrice: label(buy.node, { ...headline, y: 12 }),
    lbMultiple,
    placeholder: simpleItem(choice, { ...hero, size: 140, named: false }),
    card: rebateCard(choice, hero),
    btnReset: button(choice, "重新选择", {
      ...reset,
      color: "blue",
      click: () => it.selectCardFunc(),
    }).node,
  };
});
