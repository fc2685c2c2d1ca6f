/*
 * Checks the level gifts of the week's new hero: who may take them, how often, and what happens to
 * orders and unclaimed gifts when the hero changes. The last test works on the table alone and
 * compares each price with the worth of its contents.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { newHeroNow } from "../players/newHeroes";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;
const WEEK = 7 * 24 * 3600;

/** Owns the new hero at a level. */
function trainer(level: number): TestPlayer {
  const client = new TestPlayer();
  client.player.add({ [newHeroNow()]: 1 });
  // The level is set directly, after the hero was added, since the item exists only from then on.
  client.player.item(newHeroNow())!.level = level;
  return client;
}

function info(client: TestPlayer) {
  client.send(Ptl.CardLvGiftInfoReq);
  return client.received(Ptl.CardLvGiftInfoRsp);
}

/**
 * Each hero's term has rows of its own, so the level alone wouldn't tell them apart.
 */
const giftOf = (client: TestPlayer, level: number): tab.CardLvGiftTable => {
  const { TermId } = info(client);
  return tab.Data.CardLvGiftTable.find(
    ({ Lv, NewHeroSummonTerm }) => Lv === level && NewHeroSummonTerm === TermId,
  )!;
};

function claim(client: TestPlayer, lv: number) {
  client.send(Ptl.GetCardLvGiftReq, { lv });
  return client.received(Ptl.GetCardLvGiftRsp).result;
}

function order(client: TestPlayer, rechargeID: number): string {
  client.send(Ptl.PayStartReq, { rechargeID });
  return client.received(Ptl.PayStartRsp).orderID;
}

test("gifts take the hero's level, and are there as often as they say", () => {
  // Without the hero even the free gift of level 1 is refused.
  expect(claim(new TestPlayer(), 1)).toBe(Failed);
  const client = trainer(3);
  // The second one costs money.
  expect([1, 1, 2].map((level) => claim(client, level))).toEqual([Succeed, Failed, Failed]);
  const { RechargeID, MaxBuyCnt } = giftOf(client, 3);
  for (let i = 0; i < MaxBuyCnt; i++) {
    client.send(Ptl.PayEndReq, { orderID: order(client, RechargeID) });
    expect(client.received(Ptl.GetCardLvGiftRsp)).toMatchObject({ result: Succeed, lv: 3 });
  }
  // Both orders are refused: the gift of level 3 is bought up, and level 4 is above the hero's.
  expect([order(client, RechargeID), order(client, giftOf(client, 4).RechargeID)]).toEqual([
    "",
    "",
  ]);
  // One entry for each gift taken: the free one, then level 3 twice.
  expect(info(client).buyLv).toEqual([1, 3, 3]);
});

test("the next hero has gifts of their own; what was ordered before still comes", () => {
  const client = trainer(2);
  const { RechargeID } = giftOf(client, 2);
  const orderID = order(client, RechargeID);
  const { gold } = client.player.role;
  // The week changes between order and payment, so the delivery comes late.
  pass(WEEK);
  client.send(Ptl.PayEndReq, { orderID });
  expect(client.player.role.gold).toBeGreaterThan(gold);
  // The late delivery isn't counted among the next hero's gifts, and the old one can't be ordered
  // any more.
  expect([info(client).buyLv, order(client, RechargeID)]).toEqual([[], ""]);
  // The free one was earned.
  const before = client.player.role.gold;
  // The free gift, never claimed during its week, comes by mail.
  client.takeMail();
  expect(client.player.role.gold - before).toBe(1000);
});

test("money buys four times its worth", () => {
  for (const { RechargeID, RewardIds, RewardCounts, RewardTypes } of tab.Data.CardLvGiftTable) {
    const yuan = tab.Data.RechargeTableByID.getValue(RechargeID)?.Price;
    // Rows without a price are skipped, the free gift among them.
    if (!yuan) continue;
    const worth = RewardIds.map((rewardId, i) =>
      worthOf({ rewardId, rewardType: RewardTypes[i]!, rewardCount: RewardCounts[i]! }),
    ).reduce((sum, one) => sum + one);
    // Ten units of worth stand for one yuan. At a price of 6, the contents must be worth more than
    // 180 and less than 300.
    expect(Math.abs(worth / (10 * yuan) - 4)).toBeLessThan(1);
  }
});
