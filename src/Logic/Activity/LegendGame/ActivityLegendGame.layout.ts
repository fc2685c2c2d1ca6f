/*
 * Builds the page with its three tabs for tasks, ranking and gifts. Their views are created
 * together, and the page shows the one that is chosen, so a switch builds nothing anew. The rows
 * of both lists have the same size and come from shared parts, while their classes decide what the
 * rows say and what a tap does.
 */
import { prefab } from "@/engine";
import { amount, headline, iconButton, label, list, row, strong, tab, tabBar } from "@/kit";
import { banner, PAGE, ROW, rewardRow, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { giftBagRow } from "@/Logic/Activity/window/giftBagRow.part";
import { ranking, rewardsOfPlaces } from "@/Logic/Activity/window/ranking.part";
import { ActivityLegendGame } from "./ActivityLegendGame";
import { ActivityLegendGameCell } from "./ActivityLegendGameCell";
import { ActivityLegendGiftItem } from "./ActivityLegendGiftItem";

const taskCell = prefab(ActivityLegendGameCell, ROW, (it, root) => rewardRow(it, root));

const giftCell = prefab(ActivityLegendGiftItem, ROW, giftBagRow);

export default prefab(ActivityLegendGame, PAGE, (it, root) => {
  const top = banner(root, "Activity/legendGame");
  label(top, { ...headline, text: "传说争霸", x: 40, y: 44 });
  iconButton(top, "UI/help", { x: 246, y: 42, width: 56, height: 56, click: () => it.onBtnHelp() });
  // Beside the button that the ranking has.
  const countLine = row(top, { x: 134, y: -6, anchor: [1, 0.5], spacing: 4 });
  label(countLine, { ...strong, text: "获得英雄数量：" });

  const tabs = tabBar(root, { y: 204 });
  // One handler serves the three tabs, as it reads the choice from the toggles and not from the
  // tap.
  const click = () => it.onClickTab();
  // Both lists and the ranking take up the same place under the tabs. They would cover each other
  // if the page didn't hide two of them.
  const room = { y: -126, height: 584 } as const;
  return {
    lbTimeLeft: timeLeft(top, { x: 134, y: -48 }),
    countLine,
    lbCount: label(countLine, amount),
    btnRewards: rewardsOfPlaces(top, () => it.onClickRank()),
    togTasks: tab(tabs, "奖励", { click }),
    togRanking: tab(tabs, "排名", { click }),
    togGifts: tab(tabs, "礼包", { click }),
    taskList: list(root, { ...room, width: ROW.width, spacing: 8 }),
    taskCell,
    ranking: ranking(root, "排行榜虚位以待，快去争夺排位吧。", room),
    giftList: list(root, { ...room, width: ROW.width, spacing: 8 }),
    giftCell,
  };
});
