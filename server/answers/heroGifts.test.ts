/*
 * Buys hero gifts, moves the clock by days and draws until the server refuses. The two gifts with
 * random draws share one test, driven by a small table of their messages and rows. The treasure
 * has its own test, since there the player names the box. The last test sends nothing and checks
 * the reward tables against the prices.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { deliver } from "../players/deliveries";
import { itemReward } from "../players/rewards";
import { TestPlayer } from "../TestPlayer";

const DAY = 24 * 3600;
const { HeroGiftType_Skynet, HeroGiftType_Treasure, HeroGiftType_EnergyBox } = tab.HeroGiftType;

/**
 * Delivers the purchase directly, without a pay order. The result of buy tells whether the gift
 * was sold, and gifts asks the server anew at each call.
 */
function buyer(type: tab.HeroGiftType) {
  const client = new TestPlayer();
  const buy = () =>
    deliver(client.player, tab.Data.HeroGiftTableByID.getValue(type)?.RechargeID ?? 0);
  const gifts = () => {
    client.send(Ptl.HeroGiftInfoReq);
    return client.received(Ptl.HeroGiftInfoRsp).heroGifts;
  };
  return { client, buy, gifts };
}

const draws = {
  skynet: {
    type: HeroGiftType_Skynet,
    // A function, so the table is read when the test runs and not when this module loads.
    rows: () => tab.Data.HeroGiftSkynetActiveTable,
    take: (client: TestPlayer) => {
      client.send(Ptl.HeroGiftSkynetRewardReq);
      return client.received(Ptl.HeroGiftSkynetRewardRsp);
    },
  },
  "energy boxes": {
    type: HeroGiftType_EnergyBox,
    rows: () => tab.Data.HeroGiftEnergyBoxTable,
    take: (client: TestPlayer) => {
      client.send(Ptl.HeroGiftEnergyBoxRewardReq);
      return client.received(Ptl.HeroGiftEnergyBoxRewardRsp);
    },
  },
};

test.each(Object.entries(draws))("%s: every reward comes once, by the last day", (_, gift) => {
  const { client, buy, gifts } = buyer(gift.type);
  // Before the purchase there is no gift to draw from.
  expect(gift.take(client).result).not.toBe(0);
  // A second purchase is refused while the first gift is still running.
  expect([buy(), buy()]).toEqual([true, false]);
  const drawn: number[] = [];
  for (let day = 0; day < 14; day++) {
    if (day > 0) pass(DAY);
    const before = drawn.length;
    // Draws until the first refusal, which uses up all that this day allows.
    for (let draw = gift.take(client); draw.result === 0; draw = gift.take(client)) {
      expect(draw.awards).not.toHaveLength(0);
      drawn.push(draw.rewardId);
    }
    // No day may be empty, and that holds for the last one too.
    expect(drawn.length).toBeGreaterThan(before);
  }
  // A repeated reward would make the set smaller than the table, as would one that never came.
  expect(new Set(drawn).size).toBe(gift.rows().length);
  // Emptied, it can be bought again.
  expect([gifts(), buy()]).toEqual([[], true]);
});

test("a key opens one box of the treasure; unused keys add up", () => {
  const { client, buy, gifts } = buyer(HeroGiftType_Treasure);
  const open = (rewardId: number) => {
    client.send(Ptl.HeroGiftTreasureRewardReq, { rewardId });
    return client.received(Ptl.HeroGiftTreasureRewardRsp);
  };
  expect(open(1).result).not.toBe(0);
  buy();
  const golden = tab.Data.HeroGiftTreasureAwardTable.at(-1)!.ID;
  // The first day brings one key. The unknown box 999 doesn't use it up, the golden one does, and
  // nothing is left for box 1.
  expect([open(999).result === 0, open(golden).result, open(1).result === 0]).toEqual([
    false,
    0,
    false,
  ]);
  pass(2 * DAY);
  // On the third day three keys have come and one is used, so boxes 1 and 2 open and box 3 is
  // refused.
  expect([golden, 1, 2, 3].map((id) => open(id).result === 0)).toEqual([false, true, true, false]);
  expect(gifts()[0]?.treasure?.rewards).toEqual([golden, 1, 2]);
});

test("each gift is worth what its discount says", () => {
  const worth = {
    [HeroGiftType_Skynet]: tab.Data.HeroGiftSkynetActiveTable.map((row) =>
      itemReward(row.ActiveRewardId, row.ActiveRewardCount),
    ),
    [HeroGiftType_Treasure]: tab.Data.HeroGiftTreasureAwardTable.map(
      (row) =>
        new proto.RewardSimpleInfo({
          rewardType: row.TreasureRewardType,
          rewardId: row.TreasureRewardId,
          rewardCount: row.TreasureRewardCount,
        }),
    ),
    [HeroGiftType_EnergyBox]: tab.Data.HeroGiftEnergyBoxTable.map((row) =>
      itemReward(row.RewardId, row.RewardCount),
    ),
  };
  // Object.entries turns the numeric types into strings, hence Number for the lookup.
  for (const [type, rewards] of Object.entries(worth)) {
    const { RechargeID, ZC } = tab.Data.HeroGiftTableByID.getValue(Number(type))!;
    const price = 10 * tab.Data.RechargeTableByID.getValue(RechargeID)!.Price;
    const sum = rewards.reduce((sum, reward) => sum + worthOf(reward), 0);
    // ZC is in tenths of the full worth: a price of 300 for rewards worth 1000 gives 10 * 300 /
    // 1000 = 3. The result may be off by less than 0.3.
    expect(Math.abs((10 * price) / sum - ZC), `${type}: ${sum} for ${price}`).toBeLessThan(0.3);
  }
});
