/*
 * Lays out the world boss page: a banner with a counter, two tabs and one list of goals. Both tabs
 * share the list and the counter, so their handler has to fill them again.
 */
import { prefab } from "@/engine";
import { amount, headline, label, list, remark, row, strong, tab, tabBar } from "@/kit";
import { banner, PAGE, ROW } from "@/Logic/Activity/window/activityPage.part";
import { ActivityWorldBoss } from "./ActivityWorldBoss";
import { playGoal } from "./playGoal.part";

export default prefab(ActivityWorldBoss, PAGE, (it, root) => {
  const top = banner(root, "Activity/worldBoss");
  label(top, { ...headline, text: "世界首领", x: 70, y: 44 });
  const count = row(top, { x: 70, y: -6, spacing: 4 });
  // Left without text here, because the page writes it to suit the chosen tab.
  const lbWhat = label(count, strong);
  const lbCount = label(count, amount);
  label(count, { ...strong, text: "次" });
  label(top, { ...remark, text: "每周一零点刷新", x: 70, y: -46 });

  const tabs = tabBar(root, { y: 204 });
  const click = () => it.onClickTab();
  return {
    lbWhat,
    lbCount,
    togChallenge: tab(tabs, "挑战次数", { width: 220, click }),
    togSummon: tab(tabs, "召唤次数", { width: 220, click }),
    m_list: list(root, { y: -126, width: ROW.width, height: 580, spacing: 8 }),
    goalCell: playGoal,
  };
});
