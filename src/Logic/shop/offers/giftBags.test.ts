/*
 * Tests the summon gifts through shopMainManager, from the server's list to the two places on
 * screen, and a single gift bag from its message to the payment. Time is moved on with run, so the
 * countdown of a gift really ends within the test.
 */
import { beforeAll, expect, test } from "vitest";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { shopMainManager } from "../ShopMainManager";
import { giftBagCell, newSummonGiftNodeItem } from "./offers.part";

const { RewardType_BoxType } = tab.RewardType;

beforeAll(prepareClient);

test("summon gifts take the places in order, and leave them when bought or late", async () => {
  const scene = emptyScene();
  logIn();
  connect();
  const places = [160, 480].map((x) => newSummonGiftNodeItem(scene, { x, y: 568 }));
  shopMainManager.setNode(places);
  const now = getServerUtcTime();
  // A buyTimeStamp of 0 stands for a gift that isn't bought.
  const gift = (uuid: string, left: number, buyTimeStamp = 0) =>
    new proto.SummonGift({ uuid, id: 8401, endTimeStamp: now + left, buyTimeStamp });
  // The first two must be passed over, one for having no time left and one for being bought, so
  // the first place gets "a" with its 2 seconds.
  const summonGifts = [gift("late", 0), gift("bought", 99, now), gift("a", 2), gift("b", 99)];
  receive(Ptl.GetSummonGiftInfoRsp, { summonGifts: [...summonGifts, gift("c", 99)] });
  const shown = () => places.map(({ node }) => node.active);
  expect([shown(), textOf(places[0]!.timeLimiLabel.node)]).toEqual([[true, true], "2秒"]);
  // Long enough for "a" to fall below zero, which frees its place; "b" and "c" move up.
  await run(3.5);
  expect(shopMainManager.getOpen().map(({ uuid }) => uuid)).toEqual(["b", "c"]);
  expect(shown()).toEqual([true, true]);

  // With "b" bought only "c" is left, and it takes the first place.
  receive(Ptl.BuySummonGiftRsp, { gift: gift("b", 99, now) });
  expect(shown()).toEqual([true, false]);
  places[0]!.onBuy();
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(8401);
});

test("a gift bag shows what it brings, and sells no more than it may", async () => {
  const scene = emptyScene();
  logIn();
  connect();
  const cell = giftBagCell.instantiate();
  cell.node.setPosition(320, 568);
  scene.addChild(cell.node);
  await run();
  const reward = (rewardId: number, rewardType = 0) =>
    new proto.RewardSimpleInfo({ rewardId, rewardType, rewardCount: 1 });
  const show = (GiftID: number, BuyedTimes: number, Reward: proto.RewardSimpleInfo[]) =>
    cell.setView(new proto.GiftBagCell({ GiftID, MaxBuyTimes: 3, BuyedTimes, Reward }));

  // Three rewards with two plus signs between them make five children, and 3 - 1 leaves two
  // purchases.
  show(8107, 1, [reward(3, RewardType_BoxType), reward(12000), reward(13000)]);
  expect([cell.awardNode.children.length, cell.useTimes.text]).toEqual([5, "剩余:2/3"]);
  expect(cell.specialHeroHead.node.active).toBe(true);
  tap(cell.price.node.parent!);
  expect(sent(Ptl.PayStartReq).rechargeID).toBe(8107);

  show(8108, 3, [reward(1), reward(2)]);
  // Skips the children that the second setView destroyed. This bag has no plus signs, so two
  // rewards are two nodes.
  expect(cell.awardNode.children.filter(({ valid }) => valid)).toHaveLength(2);
  expect(cell.specialHeroHead.node.active).toBe(false);
  expect(cell.price.text).toBe("已购买");
  // Called directly, so the limit is tested apart from the grey button.
  cell.CallBack();
  expect(unread()).not.toContain("PayStartReq");
});
