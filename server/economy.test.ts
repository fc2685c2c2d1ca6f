import { expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { levelAt, worthOf } from "./economy";
import { boxReward, itemReward } from "./players/rewards";
import "./TestClient";

const { CTI_Gold, CTI_SummonXingshi } = proto.ConstItemID;

test("boxes are worth what players are told that they cost", () => {
  const prices = [30, 80, 300, 850];
  for (const [i, price] of prices.entries()) {
    const worth = worthOf(boxReward(i + 1));
    expect(worth).toBeGreaterThan(0.9 * price);
    expect(worth).toBeLessThan(1.1 * price);
  }
  expect(worthOf(itemReward(CTI_Gold, 500)) + worthOf(itemReward(CTI_SummonXingshi, 2))).toBe(210);
});

test("gift bags bring what they say, three to five times their price", () => {
  const { GiftBagAwardType_RandomAward } = tab.GiftBagAwardType;
  for (const bag of tab.Data.GiftBagTable.filter(({ Title }) => Title !== "")) {
    const { Price, RechargeOriPrice } = tab.Data.RechargeTableByID.getValue(bag.RechargeID)!;
    const worths = bag.AwardIDSet.map((rewardId, i) =>
      worthOf({
        rewardId,
        rewardType: bag.AwardTypeSet[i]!,
        rewardCount: bag.AwardCountSet[i]!,
      }),
    );
    const sum = worths.reduce((total, worth) => total + worth, 0);
    const isRandom = bag.GiftBAwardType === GiftBagAwardType_RandomAward;
    const yuan = (isRandom ? sum / worths.length : sum) / 10;
    expect(Math.abs(yuan / RechargeOriPrice - 1), bag.Title).toBeLessThan(0.1);
    expect(yuan / Price, bag.Title).toBeGreaterThanOrEqual(3);
    expect(yuan / Price, bag.Title).toBeLessThanOrEqual(5);
  }
});

test("a deck grows with the cups, within a grade, too", () => {
  expect([0, 10, 150, 700, 1700, 2700, 3000, 9000].map(levelAt)).toEqual([
    1, 2, 4, 8, 11, 13, 14, 14,
  ]);
});
