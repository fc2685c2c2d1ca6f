/*
 * Builds the window of the sign-in gift inside the common frame: a scrolling list of days, a
 * progress bar with its label, and the last reward in a cell of its own below the list. The list
 * gets days as its prefab, one instance being a whole row of cells, and the window fills
 * everything in later.
 */
import { prefab } from "@/engine";
import { amount, label, list, popup, progressBar, remark, row, strong } from "@/kit";
import { GIFT_SIZE, GIFT_WIDTH, giftFrame, giftTitle } from "./HeroGiftWindow.part";
import { HeroIllustrateGiftNode } from "./HeroIllustrateGiftNode";
import { signCell } from "./HeroIllustrateGiftNode_itemSign.part";
import { HeroIllustrateGiftNode_items } from "./HeroIllustrateGiftNode_items";

const days = prefab(HeroIllustrateGiftNode_items, { width: GIFT_WIDTH, height: 140 }, (_, root) => {
  const line = row(root, { x: -GIFT_WIDTH / 2, anchor: [0, 0.5], spacing: 10 });
  // The five cells must match DAYS_IN_A_ROW in HeroIllustrateGiftNode, which cuts the days into
  // rows of that length.
  return { cells: Array.from({ length: 5 }, () => signCell(line)) };
});

const options = { title: "英雄签到", size: GIFT_SIZE } as const;

export default popup(HeroIllustrateGiftNode, options, (it, body) => {
  const { ground, shared } = giftFrame(it, body);
  giftTitle(body, "每天可领取一个奖励", "（购买后限时获得全部奖励）");
  // Comes to -255, in line with the golden total at the top.
  const left = { x: 20 - GIFT_WIDTH / 2, align: "left" } as const;
  label(body, { ...strong, ...left, y: -206, text: "英雄签到领取进度" });
  const bar = progressBar(body, { x: -82, y: -248, width: 350, height: 34 });
  const last = row(body, { ...left, y: -296, anchor: [0, 0.5], spacing: 8 });
  label(last, { ...remark, text: "你能在领取所有英雄奖励后获得" });
  return {
    ...shared,
    yxtj_qd_tupian: ground,
    scrollView: list(body, { y: 50, width: GIFT_WIDTH, height: 444 }),
    m_cell_prefab: days,
    progressBar: bar,
    lbprogress: label(bar.node, strong),
    RewardNode: signCell(body, { x: 200, y: -250 }),
    lbRewardCount: label(last, amount),
  };
});
