/*
 * Holds the prices in the tables against the worth that `worthOf` reckons in diamonds, ten to a
 * yuan. Boxes and gift bags are checked on their own. The two tests after them share `offers`,
 * which takes what a purchase brings from a table's row or else records what `deliver` hands over,
 * and sets its worth against the price. The last test follows `levelAt` up the ladder.
 */
import { expect, test, vi } from "vitest";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { levelAt, worthOf } from "./economy";
import { deliver } from "./players/deliveries";
import { boxReward, itemReward } from "./players/rewards";
import { TestPlayer } from "./TestPlayer";

const { CTI_Gold, CTI_SummonXingshi } = proto.ConstItemID;

test("boxes are worth what players are told that they cost", () => {
  const prices = [30, 80, 300, 850];
  for (const [i, price] of prices.entries()) {
    // Box ids start at 1, so the first price, 30, belongs to box 1, whose average content must be
    // worth between 27 and 33.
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
    // A random bag gives one of its rewards, so their average counts, and otherwise the sum.
    // Rewards worth 100, 200 and 300 make 20 yuan or 60.
    const yuan = (isRandom ? sum / worths.length : sum) / 10;
    expect(Math.abs(yuan / RechargeOriPrice - 1), bag.Title).toBeLessThan(0.1);
    expect(yuan / Price, bag.Title).toBeGreaterThanOrEqual(3);
    expect(yuan / Price, bag.Title).toBeLessThanOrEqual(5);
  }
});

type Rewards = readonly proto.RewardSimpleInfo[];

/** By the id of its price: what is in whatever waits for its occasion, or is opened at once. */
const contentsByRow = (): Map<number, Rewards> =>
  new Map([
    ...tab.Data.GiftBagTable.map((row): [number, Rewards] => {
      const goods = rewardsOf(row.AwardIDSet, row.AwardCountSet, row.AwardTypeSet);
      const isRandom = row.GiftBAwardType === tab.GiftBagAwardType.GiftBagAwardType_RandomAward;
      // One reward stands for the draw: all of them together would be more than the buyer gets.
      return [row.RechargeID, isRandom ? goods.slice(0, 1) : goods];
    }),
    ...tab.Data.LimitedTimeGiftTable.map((row): [number, Rewards] => [
      row.LTRechargeID,
      rewardsOf(row.LTAwardID, row.LTAwardCnt, row.LTAwardType),
    ]),
    ...tab.Data.LimitActivitySeasonGiftTable.map((row): [number, Rewards] => [
      row.RechargeID,
      rewardsOf(row.PayAwardID, row.PayAwardCnt, row.PayAwardType),
    ]),
    ...tab.Data.OverBagGiftTable.map((row): [number, Rewards] => [
      row.OBRechargeID,
      rewardsOf([0], [row.OptionalCardCount], [row.OBAwardType]),
    ]),
    ...tab.Data.RookieBoxStagePackTable.map((row, i): [number, Rewards] => [
      row.RechargeID,
      [boxReward(11 + i)],
    ]),
  ]);

/** What the buyer gets at once. */
function delivered({ ID }: tab.RechargeTable): Rewards {
  // A new player for each purchase, so that nothing bought before changes what is delivered. Both
  // ways to hand over goods are replaced: they note the goods instead of giving them.
  const { player } = new TestPlayer();
  const got: proto.RewardSimpleInfo[] = [];
  vi.spyOn(player, "give").mockImplementation((rewards) => {
    got.push(...rewards);
    return [...rewards];
  });
  vi.spyOn(player, "add").mockImplementation((goods) => {
    for (const [id, count = 0] of Object.entries(goods)) got.push(itemReward(Number(id), count));
  });
  deliver(player, ID, 1, 1);
  return got;
}

/** All that is sold and whose worth counts, with how many times its price it is worth. */
function offers() {
  const byRow = contentsByRow();
  return tab.Data.RechargeTable.flatMap((goods) => {
    // Goods with a row never reach `deliver`, which would not show what is held back for later.
    const contents = byRow.get(goods.ID) ?? delivered(goods);
    const worth = contents.reduce((sum, reward) => sum + worthOf(reward), 0);
    const name = `${goods.ID} ${goods.GoodsDesc}`;
    // Goods worth a yuan or less are left out. With a worth of 180 and a price of 6, `times` is
    // 180 / 10 / 6 = 3.
    return worth > 10 ? [{ ...goods, name, times: worth / 10 / goods.Price }] : [];
  });
}

test("whoever pays more gets no less for a yuan than by what stands beside it", () => {
  const all = offers();
  // Without offers the loops below would pass without checking anything.
  expect(all.length).toBeGreaterThan(100);
  for (const dear of all) {
    for (const cheap of all) {
      if (cheap.GoodsType !== dear.GoodsType || cheap.Price >= dear.Price) continue;
      // Beside something worth 4 times its price, the dearer one must be worth more than 3.4 times
      // its own.
      expect(dear.times, `${dear.name}, ${cheap.name}`).toBeGreaterThan(0.85 * cheap.times);
    }
  }
});

test("offers are worth as many times their price as they say", () => {
  const chains = tab.Data.LimitedTimeGiftConditionTableByID;
  const promises = new Map([
    ...tab.Data.GiftBagTable.map((row) => [row.RechargeID, row.WorthNumber] as const),
    ...tab.Data.OverBagGiftTable.map((row) => [row.OBRechargeID, row.OBDiscount] as const),
    ...tab.Data.LimitedTimeGiftTable.map(
      (row) => [row.LTRechargeID, chains.getValue(row.ConditionID)?.LTDiscount ?? ""] as const,
    ),
  ]);
  for (const { ID, name, times, Price, RechargeOriPrice } of offers()) {
    // `||` catches an empty text, too, which would become NaN and fail the comparison. Otherwise
    // the leading number counts, as 5 in "5x".
    const promised = Number.parseInt(promises.get(ID) || "0", 10);
    expect(times, name).toBeGreaterThanOrEqual(promised);
    expect(1.1 * times, name).toBeGreaterThanOrEqual(RechargeOriPrice / Price);
  }
});

test("a deck grows with the cups, within a grade, too", () => {
  // After the start of the last grade there is no next level to move towards, so 9000 cups still
  // give 14.
  expect([0, 10, 150, 700, 1700, 2700, 3000, 9000].map(levelAt)).toEqual([
    1, 2, 4, 8, 11, 13, 14, 14,
  ]);
});
