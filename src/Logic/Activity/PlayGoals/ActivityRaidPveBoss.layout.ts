/*
 * Lays out the raid page: a banner with the number of raids, two tabs, and below them the goals or
 * the ranking. Both are built at once, and the page decides which one is seen.
 */
import { prefab } from "@/engine";
import { amount, headline, label, list, remark, row, strong, tab, tabBar } from "@/kit";
import { banner, PAGE, ROW } from "@/Logic/Activity/window/activityPage.part";
import { ranking, rewardsOfPlaces } from "@/Logic/Activity/window/ranking.part";
import { ActivityRaidPveBoss } from "./ActivityRaidPveBoss";
import { playGoal } from "./playGoal.part";

export default prefab(ActivityRaidPveBoss, PAGE, (it, root) => {
  const top = banner(root, "Activity/raidBoss");
  label(top, { ...headline, text: "恶魔战役", x: 40, y: 44 });
  // Returned as a whole, so that the texts around the number vanish with it.
  const count = row(top, { x: 40, y: -6, spacing: 4 });
  label(count, { ...strong, text: "战役次数：" });
  const lbCount = label(count, amount);
  label(count, { ...strong, text: "次" });
  label(top, { ...remark, text: "每周一零点刷新", x: 40, y: -46 });

  const tabs = tabBar(root, { y: 204 });
  const click = () => it.onClickTab();
  // List and ranking take turns in the same place, so they share position and height.
  const room = { y: -126, height: 580 } as const;
  return {
    countLine: count,
    lbCount,
    btnRewards: rewardsOfPlaces(top, () => it.onClickRank()),
    togFights: tab(tabs, "战役次数", { width: 220, click }),
    togRanking: tab(tabs, "积分排名", { width: 220, click }),
    m_list: list(root, { ...room, width: ROW.width, spacing: 8 }),
    goalCell: playGoal,
    ranking: ranking(root, "排行榜虚位以待，快去挑战试试吧。", room),
  };
});
