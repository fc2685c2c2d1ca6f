/*
 * Builds the page of the fund: a banner with the multiplier, the best score and the button to buy,
 * two tabs for the two tracks, and below them one list that both tracks share. The tabs don't swap
 * views; they tell the page which track to show, and it fills the same labels and the same list
 * again. The returned object fills the fields that GrowFund declares without a value.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import {
  amount,
  button,
  headline,
  label,
  list,
  picture,
  redDot,
  row,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { banner, PAGE, ROW, rewardRow } from "@/Logic/Activity/window/activityPage.part";
import { proto } from "@/Protocol/client_protocol";
import { GrowFund } from "./GrowFund";
import { GrowFundCell } from "./GrowFundCell";

const growCell = prefab(GrowFundCell, ROW, (it, root) => rewardRow(it, root, { go: "前往挑战" }));

export default prefab(GrowFund, PAGE, (it, root) => {
  const top = banner(root, "Activity/growFund");
  const worth = row(top, { x: 50, y: 36, spacing: 8 });
  label(worth, { ...headline, text: "超值回报" });
  const lbMultiplier = label(worth, { ...headline, color: "#ffe14d" });
  const score = row(top, { x: -34, y: -34, spacing: 8 });
  label(score, { ...strong, text: "最高奖杯" });
  // The button and the tick lie in the same spot: the page shows the button until the track is
  // bought, and the tick from then on. The tick takes over the position but has its own size.
  const place = { x: 176, y: -34, width: 206, height: 78 } as const;
  const buy = button(top, "", { ...place, name: "btn_unlock", click: () => it.buyClick() });
  const words = row(buy.node, { y: 4, spacing: 6 });
  label(words, { ...strong, text: "解锁基金", fontSize: fontSizes.text });
  const stamp = picture(top, "UI/item_tick", { ...place, width: 64, height: 64 }).node;

  const tabs = tabBar(root, { y: 204 });
  const size = { width: 220 } as const;
  const { Common, High } = proto.GFType;
  const toggle_common = tab(tabs, "成长基金", { ...size, click: () => it.onSelectToggle(Common) });
  const toggle_high = tab(tabs, "豪华基金", { ...size, click: () => it.onSelectToggle(High) });
  const dot = { x: 100, y: 24 } as const;
  return {
    m_list: list(root, { y: -126, width: ROW.width, height: 580, spacing: 8 }),
    growCell,
    toggle_common,
    toggle_high,
    commonRed: redDot(toggle_common.node, dot).node,
    highRed: redDot(toggle_high.node, dot).node,
    unlocked: stamp,
    btn_buy: buy.node,
    lbPrice: label(words, { ...strong, fontSize: fontSizes.text }),
    lbMultiplier,
    lbScore: label(score, amount),
  };
});
