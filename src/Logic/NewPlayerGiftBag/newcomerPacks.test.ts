/*
 * Checks the newcomer page and a box cell without a server behind them. The tests play its part
 * with receive, and read the client's requests with sent and unread. Much depends on the order: an
 * answer given before the page opens tests what was remembered, one given afterwards tests how the
 * open page reacts.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import type { Node } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { rookieBoxGift } from "./NewPlayerBagGiftRewardInfo2.part";

const { Succeed, Failed } = proto.Msg_GetFirstRechargeLoginRewardRsp.ErrorCode;

let scene: Node;

beforeAll(prepareClient);
// No test relies on the scene or the connection of another.
beforeEach(() => {
  scene = emptyScene();
  connect();
  logIn();
});

test.each([Succeed, Failed])(
  "a day's reward can't be claimed twice before the news is there (result %i)",
  async (result) => {
    const page = (await openPopup("prefab/NewPlayerBagGiftPage", { showAction: false }))!;
    const day = new proto.FirstRechargeLoginRewardCell({ canReceive: true });
    // The only cell in the list stands for day 1, which is the day the tap has to ask for.
    receive(Ptl.GetFirstRechargeLoginRewardInfoRsp, { isBuy: true, rewardsInfo: [day] });
    await run();
    tap(page.getAwardBtnNode.node);
    expect(sent(Ptl.GetFirstRechargeLoginRewardReq).day).toBe(1);
    receive(Ptl.GetFirstRechargeLoginRewardRsp, { result });
    // Nothing runs between the answer and this look, so the button must go at once. That holds for
    // a failure too, and only fresh info may bring it back.
    expect(page.getAwardBtnNode.node.active).toBe(false);
    expect(unread()).toContain("GetFirstRechargeLoginRewardInfoReq");
  },
);

test("until its own answers are there, the page shows what the lobby was told", async () => {
  const rewards = [new proto.RewardSimpleInfo({ rewardId: 2, rewardCount: 200 })];
  const day = new proto.FirstRechargeLoginRewardCell({ rewards });
  // Both answers arrive before there is a page, so what it shows later can only come from what was
  // stored.
  receive(Ptl.GetFirstRechargeLoginRewardInfoRsp, { rewardsInfo: [day] });
  receive(Ptl.FirstRechargeBuyCardInfoRsp, { cardIDs: [13000] });
  const page = (await openPopup("prefab/NewPlayerBagGiftPage", { showAction: false }))!;
  expect(textOf(page.days[0]!.node)).toContain("x200");
  expect(page.CardAwardLayout.children).toHaveLength(1);
});

test("a box that is sold twice is a better one the second time, and then gone", async () => {
  const cell = rookieBoxGift(scene, { x: 320, y: 600 });
  const gift = { id: 2, rechargeID: 5022, maxBuyTimes: 2 };
  // Read anew at each call, because setView changes the text.
  const golden = () => textOf(cell.quecardnode_number[3]!.node);
  // With none of 2 bought the fourth count is a range, 0~1; after one purchase it is a certain 1.
  cell.setView({ ...gift, buyTimes: 0 }, 0);
  expect(golden()).toBe("0~1");
  cell.setView({ ...gift, buyTimes: 1 }, 0);
  expect(golden()).toBe("1");
  await run();
  tap(cell.buyBtn.node);
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(5022);
  cell.setView({ ...gift, buyTimes: 2 }, 0);
  expect([cell.buyBtn.node.active, cell.AleadyBuyNode.active]).toEqual([false, true]);
  await run(1.1);
  // The button is hidden by now, so its handler is called directly. It has to refuse by itself
  // once 2 of 2 are bought; the earlier PayStartReq has already been taken by sent.
  cell.onClick();
  expect(unread()).toEqual([]);
});
