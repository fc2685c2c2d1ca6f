/*
 * Tests the shop's limits without a server: answers are fed in by `receive`, and the requests the
 * client makes are read back by name. The first test covers boxes that are used up and the moment
 * the golden card count restarts. The second covers how many boxes vouchers may buy at a time.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GiftBatBuyBox } from "@/Logic/DaiJinJuan/GiftBatBuyBox";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { openShopPage } from "@/testing/shop";
import { emptyScene, run, tap, textOf } from "@/testing/stage";

const { RewardType_BoxType } = tab.RewardType;
const { PullCardType_Free, PullCardType_HighClass } = tab.PullCardType;
const VOUCHER = 7;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

/**
 * Names of the requests made during the action alone: those already waiting are counted first and
 * cut off.
 */
const asked = (action: () => void): string[] => {
  const before = unread().length;
  action();
  return unread().slice(before);
};

test("a used up box says so; a golden card is looked for when the count begins again", async () => {
  logIn({ diamond: 1000 });
  const { lotteryBoxes: boxes } = await openShopPage();
  const pullTypeCount = new Map([[PullCardType_HighClass, 20]]);
  // Both kinds are at their daily limit, so neither attempt below may reach the server.
  receive(Ptl.PullCardInfoRsp, { freePullCount: 2, pullTypeCount });
  expect(boxes.boxadvfreetimes.text).toBe("0/2");
  expect(asked(() => boxes.onClickBox(PullCardType_Free))).toEqual([]);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("剩余次数不足");

  boxes.onClickBox(PullCardType_HighClass);
  await run(0.5);
  // The popup still opens for a used up box; the refusal comes on confirming, from the callback
  // set in `offer`.
  expect(asked(() => openedPopup("prefab/shopboxTipslayer")!.UnlockBox())).toEqual([]);
  await run(0.5);
  expect(textOf("BlackTips")).toContain("今日开启次数已用完");

  const cards = [new proto.RewardSimpleInfo({ rewardId: 1, rewardCount: 5 })];
  // No result is given, and the answer counts as a success.
  const pulled = (leftBuySuperBoxCount: number) =>
    asked(() => receive(Ptl.PullCardRsp, { cards, leftBuySuperBoxCount }));
  expect(pulled(9)).toEqual(["PullCardInfoReq"]);
  // 10 is the full count, so the activity is asked for too, and before the counts, as `onPulled`
  // does it. At 9 that request is left out.
  expect(pulled(10)).toEqual(["LimitActivityReq", "PullCardInfoReq"]);
  await run(0.5);
});

test("vouchers buy boxes by the dozen, but never more than a hundred in all", async () => {
  // For five boxes of six yuan.
  logIn({
    rankData: { score: 2000, historyMaxScore: 2000 },
    items: [{ staticId: VOUCHER, count: 300 }],
  });
  // Replaced so that no payment starts, and watched so the end of the test can tell that none was
  // tried.
  const pay = vi.spyOn(SdkManager.Instance, "sendPayStartMsg").mockImplementation(() => {});
  const offer = vi.spyOn(GiftBatBuyBox.prototype, "setView");
  const shop = await openShopPage();
  const { fixedPriceGoods: section } = shop;
  const goods = new proto.RewardSimpleInfo({
    rewardType: RewardType_BoxType,
    rewardId: 6,
    rewardCount: 1,
  });
  const fixedCashList = [new proto.ShopCashGoods({ goods, cash: 6, rechargeID: 8001 })];
  // Bought so far, and the most that may be offered. With 10 bought, 90 remain but the vouchers
  // pay for 5; with 98 bought, the 2 remaining are the tighter limit.
  for (const [bought, most] of [
    [10, 5],
    [98, 2],
  ] as const) {
    receive(Ptl.GetShopInfoRsp, { fixedCashList, fixedCashRecord: new Map([[1, bought]]) });
    await run(0.1);
    shop.scrollToContentNode(section.node.name, 0);
    await run(1.5);
    tap(section.cells[0]!.yuannode);
    await run(0.5);
    expect(offer.mock.lastCall).toEqual([8001, most, 0, 6, bought]);
    openedPopup("prefab/GiftBatBuyBox")!.hide();
    await run(0.5);
  }

  // At a hundred the cell says it is sold out, and a tap opens no popup.
  receive(Ptl.GetShopInfoRsp, { fixedCashList, fixedCashRecord: new Map([[1, 100]]) });
  expect(textOf(section.cells[0]!.node)).toContain("已购买");
  tap(section.cells[0]!.node);
  await run(0.5);
  expect(openedPopup("prefab/GiftBatBuyBox")).toBeNull();
  expect(pay).not.toHaveBeenCalled();
});
