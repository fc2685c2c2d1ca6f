/*
 * Builds the launcher popup and the two prefabs it copies at run time: a reward for waves and the
 * tip with its gold. The popup's function places the parts from top to bottom, leaves the attempts
 * to buy and the pass to two helpers, and returns the nodes that become the fields of PveLauncher.
 * The popup then fills in the numbers and switches between parts that share a place.
 */
import { fontSizes, palette } from "@/art/style";
import { addNode, type Node, prefab } from "@/engine";
import {
  amount,
  bubble,
  button,
  caption,
  heading,
  iconButton,
  inset,
  label,
  picture,
  popup,
  redDot,
  row,
  strong,
} from "@/kit";
import { PveClearReward } from "./PveClearReward";
import { PveLauncher } from "./PveLauncher";
import { PveRewardTips } from "./PveRewardTips";

const SIZE = 84;

const reward = prefab(PveClearReward, { width: SIZE, height: 112 }, (it, root) => {
  const button = iconButton(root, "ItemIcon/gold", { y: 12, click: () => it.onClick() });
  button.node.setSize(SIZE, SIZE);
  const wave = row(root, { y: -46 });
  const lbl_wave = label(wave, caption);
  label(wave, { ...caption, text: "回合" });
  return {
    button,
    face: button.node,
    lbl_gold: label(button.node, { ...caption, y: -26 }),
    lbl_wave,
    reddot: redDot(root, { x: 34, y: 44 }).node,
    received: picture(root, "UI/item_tick", { x: 30, y: 44 }).node,
  };
});

/**
 * Anchored at the middle of its lower edge, the bubble stands on the point that setData moves it
 * to. That is why the gold sits at y 46, about half of the height of 84, and not at 0.
 */
const tips = prefab(PveRewardTips, {}, (_, root) => {
  const hint = bubble(root, { width: 190, height: 84, anchor: [0.5, 0] });
  const gold = row(hint, { y: 46, spacing: 8 });
  picture(gold, "ItemIcon/gold", { width: 48, height: 48 });
  return { root: hint, lbl_gold: label(gold, amount) };
});

export default popup(PveLauncher, { title: "合作模式", size: [600, 760] }, (it, body) => {
  const count = row(body, { y: 276, spacing: 8 });
  label(count, { ...strong, text: "今日剩余次数：" });
  const day = inset(body, { y: 170, width: 550, height: 140 });
  label(day, { ...strong, text: "每日奖励", x: -240, align: "left" });
  // Made once here, from the same prefab as the wave rewards, which setData builds anew from
  // rewardTemplate for each status.
  const daily = reward.instantiate();
  day.addChild(daily.node);
  daily.node.x = 190;
  const waves = inset(body, { y: 18, width: 550, height: 140 });
  // Lies in the same place as node_buy in purchase; refreshCount shows one of the two at a time.
  const node_start = addNode(body, { y: -282 });
  const half = { width: 240, height: 92 };
  button(node_start, "与好友一起", {
    ...half,
    x: -130,
    color: "blue",
    click: () => it.onFriendClick(),
  });
  button(node_start, "快速匹配", { ...half, x: 130, click: () => it.onMatchClick() });
  return {
    lbl_count: label(count, amount),
    node_start,
    daily,
    rewards: row(waves, { spacing: 24 }),
    rewardTemplate: reward,
    tipsTemplate: tips,
    ...purchase(it, body),
    ...pass(it, body),
  };
});

function purchase(it: PveLauncher, body: Node) {
  const node_buy = addNode(body, { y: -282 });
  const buttons = row(node_buy, { spacing: 20 });
  const half = { width: 240, height: 92 };
  // Has no text of its own, because the row laid over it shows the diamond and the cost that
  // setData fills in.
  const diamonds = button(buttons, "", { ...half, click: () => it.onClickBuyByDiamond() });
  const price = row(diamonds.node, { y: 5, spacing: 6 });
  picture(price, "ItemIcon/diamond", { width: 44, height: 44 });
  const advert = { ...half, color: "green", click: () => it.onClickBuyByAd() } as const;
  return {
    node_buy,
    lbl_cost: label(price, heading),
    btn_advert: button(buttons, "看广告", advert),
  };
}

function pass(it: PveLauncher, body: Node) {
  const box = inset(body, { y: -134, width: 550, height: 140 });
  // The whole box answers a touch, not just its button, and both lead to onTouchEvil.
  box.on("touch-end", () => it.onTouchEvil(), it);
  picture(box, "ItemIcon/xz10", { x: -206, width: 100, height: 100 });
  const text = { ...strong, x: -130, align: "left" } as const;
  const pass_offer = label(box, { ...text, text: "购买通行证，每日多两次" }).node;
  const pass_buy = button(box, "购买", {
    x: 200,
    width: 120,
    height: 72,
    click: () => it.onTouchEvil(),
  });
  const first = {
    text: "首次特惠",
    x: 200,
    y: 56,
    fontSize: fontSizes.small,
    color: palette.highlight,
  };
  // pass_offer and pass_owned share one place, and refreshEvilPassNode shows one or the other.
  return {
    pass_offer,
    pass_owned: label(box, { ...text, text: "通行证已生效" }).node,
    pass_buy: pass_buy.node,
    pass_first: label(box, first).node,
  };
}
