/*
 * Builds the star membership page: a banner with the purchase button, a strip with the progress to
 * the next level, and a scrolling list of levels. Clicks go to ActStarVipNode, which also receives
 * the returned parts under the names of the keys. Labels made without a text, such as the price
 * and the progress, are among them.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  headline,
  iconButton,
  inset,
  label,
  list,
  picture,
  progressBar,
  row,
  strong,
} from "@/kit";
import { banner, PAGE, ROW, rewardRow } from "@/Logic/Activity/window/activityPage.part";
import { ActStarVipItemCell } from "./ActStarVipItemCell";
import { ActStarVipNode } from "./ActStarVipNode";

/**
 * Not placed on the page here; it is returned as m_cell_prefab, the pattern for the list's rows.
 */
const levelRow = prefab(ActStarVipItemCell, ROW, (it, root) =>
  rewardRow(it, root, { go: "前往充值" }),
);

export default prefab(ActStarVipNode, PAGE, (it, root) => {
  const top = banner(root, "Activity/starVip");
  const worth = row(top, { x: 44, y: 44, spacing: 8 });
  label(worth, { ...headline, text: "豪华会员" });
  label(worth, { ...headline, text: "15倍+", color: "#ffe14d" });
  iconButton(top, "UI/help", { x: 246, y: 42, width: 56, height: 56, click: () => it.onBtnHelp() });
  const place = { x: 190, y: -34, width: 180, height: 78 } as const;
  const buy = button(top, "", { ...place, name: "btnCharge", click: () => it.toCharge() });
  const lbtext = label(top, { ...strong, text: "购买后可解锁\n第6套牌组", x: -8, y: -34 }).node;
  // Lies at the same x and y as the purchase button, so the two would cover each other if both
  // were active.
  const release_lock = picture(top, "UI/item_tick", { ...place, width: 64, height: 64 }).node;
  label(release_lock, { ...strong, text: "已开通", x: -100 });

  const head = inset(root, { y: 202, width: ROW.width, height: 92 });
  // 20 in from the strip's left edge, since x is measured from its centre.
  const left = 20 - ROW.width / 2;
  // Anchored at its left end, so a longer level number lets the row grow to the right only.
  const next = row(head, { x: left, y: 20, anchor: [0, 0.5], spacing: 6 });
  label(next, { ...strong, text: "下一星级" });
  const lbNextLevel = label(next, { ...strong, color: amount.color });
  // Shares x 30 and y 20 with spr_manji below, the note for the highest level, so only one of them
  // can be read at a time.
  const missing = row(head, { x: 30, y: 20, spacing: 6 });
  label(missing, { ...caption, text: "还需充值" });
  const lbLessCount = label(missing, { ...caption, color: amount.color });
  label(missing, { ...caption, text: "元" });
  // Shifted by 190, half its width of 380, so that its left end lines up with the row above.
  const bar = progressBar(head, { x: left + 190, y: -18, width: 380, height: 30 });
  const dust = row(head, { x: 200, spacing: 8 });
  picture(dust, "ItemIcon/summon_star", { width: 52, height: 52 });
  return {
    scrollView: list(root, { y: -134, width: ROW.width, height: 564, spacing: 8 }),
    m_cell_prefab: levelRow,
    progressBar: bar,
    lbProgress: label(bar.node, caption),
    lbNextLevel,
    desNode: missing,
    lbLessCount,
    spr_manji: label(head, { ...strong, text: "已满级", x: 30, y: 20, color: amount.color }).node,
    btnCharge: buy.node,
    lbprice: label(buy.node, { ...strong, y: 4, fontSize: fontSizes.heading }),
    lbtext,
    release_lock,
    lbExtCount1: label(dust, { ...amount, fontSize: fontSizes.text }),
  };
});
