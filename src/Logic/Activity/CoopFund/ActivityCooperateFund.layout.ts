/*
 * Lays out the page of the shared fund: a banner with the time left, a way to buy, and a list of
 * reward rows built from fundCell. The page's fields are filled from the returned object, and the
 * buy button leads to buyClick.
 */
import { fontSizes } from "@/art/style";
import { prefab } from "@/engine";
import { button, headline, label, list, picture, row, strong } from "@/kit";
import {
  banner,
  NAMED_ROW,
  PAGE,
  ROW,
  rewardRow,
  timeLeft,
} from "@/Logic/Activity/window/activityPage.part";
import { ActivityCooperateFund } from "./ActivityCooperateFund";
import { ActivityCooperateFundCell } from "./ActivityCooperateFundCell";

const fundCell = prefab(ActivityCooperateFundCell, NAMED_ROW, (it, root) =>
  rewardRow(it, root, { go: "前往挑战" }),
);

export default prefab(ActivityCooperateFund, PAGE, (it, root) => {
  const top = banner(root, "Activity/coopFund");
  label(top, { ...headline, text: "合作基金", x: 50, y: 36 });
  // Shared by the buy button and the tick that replaces it after the purchase; refreshFundPrice
  // shows one of the two.
  const place = { x: 176, y: -34, width: 206, height: 78 } as const;
  const buy = button(top, "", { ...place, name: "btn_unlock", click: () => it.buyClick() });
  const words = row(buy.node, { y: 4, spacing: 6 });
  label(words, { ...strong, text: "解锁基金", fontSize: fontSizes.text });
  return {
    lbTimeLeft: timeLeft(top, { x: 60, y: -34 }),
    m_list: list(root, { y: -86, width: ROW.width, height: 660, spacing: 8 }),
    fundCell,
    unlocked: picture(top, "UI/item_tick", { ...place, width: 64, height: 64 }).node,
    btn_buy: buy.node,
    lbPrice: label(words, { ...strong, fontSize: fontSizes.text }),
  };
});
