/*
 * Lays out the treasure draw popup: a title, four tabs and a page for each. The draw page holds
 * the machine area, the step rewards and two draw buttons; the other three hold a list each.
 * Clicks go to methods of TreasureDrawMain, which gets the nodes, lists and cell prefabs back
 * under its field names and fills them.
 */
import { fontSizes } from "@/art/style";
import { addNode, InputBlocker, type Node, prefab } from "@/engine";
import {
  amount,
  button,
  caption,
  iconButton,
  label,
  list,
  picture,
  popup,
  progressBar,
  remark,
  row,
  simpleItem,
  strong,
  tab,
  tabBar,
} from "@/kit";
import { ROW, rewardRow } from "@/Logic/Activity/window/activityPage.part";
import { giftBagRow } from "@/Logic/Activity/window/giftBagRow.part";
import { shopRow } from "./goods.part";
import { machines } from "./machines.part";
import { TreasureDrawGiftCell } from "./TreasureDrawGiftCell";
import { TreasureDrawMain } from "./TreasureDrawMain";
import { TreasureDrawTaskCell } from "./TreasureDrawTaskCell";

/** From the middle of one step's reward to the next. */
const STEP = 100;

const dot = (parent: Node, x: number, y: number): Node =>
  picture(parent, "UI/red_dot", { x, y, z: 1 }).node;

export default popup(TreasureDrawMain, { title: "寻宝", size: [620, 1064] }, (it, body) => {
  const title = picture(body, "TreasureDraw/pic_hd_hdbz_biaoti1", { y: 424 });
  const help = { x: 246, y: 12, width: 56, height: 56 } as const;
  iconButton(title.node, "UI/help", { ...help, click: () => it.onBtnHelp() });

  const bar = tabBar(body, { y: 322 });
  const tabs = [
    tab(bar, "抽奖", { width: 136, click: () => it.onDrawClick() }),
    tab(bar, "任务", { width: 136, click: () => it.onTaskClick() }),
    tab(bar, "礼包", { width: 136, click: () => it.onGiftClick() }),
    tab(bar, "商店", { width: 136, click: () => it.onShopClick() }),
  ] as const;
  // The index is limited to 0 to 3, so that a dot can't be asked for a fifth tab.
  const onTab = (i: 0 | 1 | 2 | 3) => dot(tabs[i].node, 60, 26);

  // --- The draw ---
  const draw = addNode(body);
  const machineArea = addNode(draw, { y: 30 });
  const count = row(draw, { x: -286, y: -252, anchor: [0, 0.5], spacing: 2 });
  label(count, { ...caption, text: "累计抽奖：" });
  // Five steps of 100 make the bar 500 wide; around its middle at -10 it runs from -260 to 240.
  const stepBar = progressBar(draw, { x: -10, y: -308, width: 5 * STEP, height: 22 });
  // Rewards stand at the end of their step: the first at 100 - 10 - 250 = -160, the fifth at 240,
  // where the bar ends.
  const steps = [1, 2, 3, 4, 5].map((i) =>
    simpleItem(draw, { x: STEP * i - 10 - 2.5 * STEP, y: -304, size: 72 }),
  );
  const drawButton = (text: string, x: number, num: number) => {
    const place = { x, y: -422, width: 250, height: 100 } as const;
    // The button's own text is empty, as it needs two lines: the name above, the ticket and its
    // price below.
    const pressed = button(draw, "", { ...place, click: () => it.draw(num) });
    label(pressed.node, { ...strong, text, y: 24, fontSize: fontSizes.heading });
    const cost = row(pressed.node, { y: -16, spacing: 4 });
    picture(cost, "ItemIcon/treasure_ticket", { width: 40, height: 40 });
    // The price label is still without text; it is returned for TreasureDrawMain to fill.
    return { button: pressed, cost: label(cost, strong), red: dot(pressed.node, 116, 42) };
  };
  const one = drawButton("单次召唤", -140, 1);
  const ten = drawButton("十连召唤", 140, 10);
  label(draw, { ...remark, text: "（活动结束时，清空抽奖券）", y: -494 });

  // --- What is listed ---
  const strip = { x: 286, y: 262, anchor: [1, 0.5], spacing: 6 } as const;
  // The refresh time and the coins share one place and would overlap if both were shown.
  const refreshGroup = row(body, strip);
  label(refreshGroup, { ...remark, text: "剩余刷新时间" });
  const coinGroup = row(body, strip);
  picture(coinGroup, "ItemIcon/treasure_coin", { width: 40, height: 40 });
  const page = () => {
    const node = addNode(body);
    // The list reaches from 238 down to -514, which keeps it below the strip at 262.
    return { node, list: list(node, { y: -138, width: ROW.width, height: 752, spacing: 8 }) };
  };
  const [tasks, gifts, shop] = [page(), page(), page()];

  // Blocks input while it is active, and starts inactive. It spans from 420 down to -540, so it
  // covers the tabs at 322 as well as the pages.
  const mask = addNode(body, { width: 620, height: 960, y: -60, z: 1, active: false });
  mask.add(InputBlocker);
  // Tabs and pages have the same order, so one index serves both. The reds don't: the two draw
  // buttons sit at 2 and 3, which puts the gift tab's dot at 4 and the shop's at 5.
  return {
    title,
    lbTime: label(title.node, { ...caption, x: 30, y: -34 }),
    tabs,
    pages: [draw, tasks.node, gifts.node, shop.node],
    refreshGroup,
    lbRefresh: label(refreshGroup, { ...amount, fontSize: fontSizes.small }),
    coinGroup,
    lbCoin: label(coinGroup, strong),
    machineArea,
    mask,
    mainPrefabs: machines,
    lbCount: label(count, { ...amount, fontSize: fontSizes.small }),
    steps,
    stepBar,
    btnOne: one.button,
    btnTen: ten.button,
    lbOne: one.cost,
    lbTen: ten.cost,
    reds: [onTab(0), onTab(1), one.red, ten.red, onTab(2), onTab(3)],
    taskList: tasks.list,
    taskCell: prefab(TreasureDrawTaskCell, ROW, (it, root) => rewardRow(it, root)),
    giftList: gifts.list,
    giftCell: prefab(TreasureDrawGiftCell, ROW, giftBagRow),
    shopList: shop.list,
    shopCell: shopRow,
  };
});
