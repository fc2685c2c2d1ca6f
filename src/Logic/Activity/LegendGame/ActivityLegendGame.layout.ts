import { addNode, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  heading,
  headline,
  iconButton,
  inset,
  label,
  list,
  row,
  simpleItem,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { banner, PAGE, ROW, rewardRow, timeLeft } from "@/Logic/Activity/window/activityPage.part";
import { ranking, rewardsOfPlaces } from "@/Logic/Activity/window/ranking.part";
import { ActivityLegendGame } from "./ActivityLegendGame";
import { ActivityLegendGameCell } from "./ActivityLegendGameCell";
import { ActivityLegendGiftItem } from "./ActivityLegendGiftItem";

const taskCell = prefab(ActivityLegendGameCell, ROW, (it, root) => rewardRow(it, root));

const giftCell = prefab(ActivityLegendGiftItem, ROW, (it, root) => {
  inset(root, ROW);
  const left = 16 - ROW.width / 2;
  const shelf = row(root, { x: left, y: -20, anchor: [0, 0.5], spacing: 12 });
  const right = ROW.width / 2 - 86;
  const place = { x: right, y: -20, width: 148, height: 70 } as const;
  const buy = button(root, "", { ...place, click: () => it.onClickBuy() });
  const soldOut = addNode(root, place);
  label(soldOut, { ...heading, text: "售罄" });
  const count = row(root, { x: right, y: 46, spacing: 2 });
  label(count, { ...caption, text: "购买次数：" });
  return {
    lbName: label(root, { ...strong, x: left, y: 46, align: "left" }),
    items: [0, 1, 2, 3].map(() => simpleItem(shelf, { size: 84, named: false })),
    lbCount: label(count, caption),
    btnBuy: buy.node,
    lbPrice: label(buy.node, { ...heading, y: 5 }),
    soldOut,
  };
});

export default prefab(ActivityLegendGame, PAGE, (it, root) => {
  const top = banner(root, "Activity/legendGame");
  label(top, { ...headline, text: "传说争霸", x: 40, y: 44 });
  iconButton(top, "UI/help", { x: 246, y: 42, width: 56, height: 56, click: () => it.onBtnHelp() });
  const countLine = row(top, { x: 40, y: -6, spacing: 4 });
  label(countLine, { ...strong, text: "获得英雄数量：" });

  const tabs = tabBar(root, { y: 204 });
  const click = () => it.onClickTab();
  const room = { y: -126, height: 580 } as const;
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
