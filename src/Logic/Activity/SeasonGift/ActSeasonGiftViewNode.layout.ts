/*
 * Builds the season gift page, with a banner for the title and countdown and a list below it. The
 * returned object supplies the page's fields by name, and the list takes its width from ROW, which
 * also sizes the row prefab.
 */
import { prefab } from "@/engine";
import { headline, label, list } from "@/kit";
import { banner, PAGE, ROW, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { giftRow } from "@/Logic/CardLvGift/giftRow.part";
import { ActSeasonGiftItem } from "./ActSeasonGiftItem";
import { ActSeasonGiftViewNode } from "./ActSeasonGiftViewNode";

export default prefab(ActSeasonGiftViewNode, PAGE, (_, root) => {
  const top = banner(root, "Activity/seasonGift");
  label(top, { ...headline, text: "赛季礼包", x: 50, y: 24 });
  return {
    lbTimeLeft: timeLeft(top, { x: 270, y: -50 }, "赛季倒计时"),
    listNode: list(root, { y: -86, width: ROW.width, height: 660, spacing: 8 }),
    rankPrefab: prefab(ActSeasonGiftItem, ROW, giftRow),
  };
});
