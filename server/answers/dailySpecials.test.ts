/*
 * Tests the six daily specials of the shop through its messages: looking, buying and refreshing.
 * The list is kept on the player and changes on a look or a refresh, so the order of looks and
 * purchases matters in these tests. Slot 0 is free, and the others cost diamonds or gold. Two
 * different scores play a part: the best one opens slots, the current one sets the price of the
 * box.
 */
import { expect, test } from "vitest";
import { boxOfGroup } from "@/Logic/PullCard/boxOfGroup.rules";
import { gradeOfScore } from "@/Logic/Season/gradeOfScore.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;
const { Special } = proto.ShopGoodsType;

const DAY = 24 * 3600;

/** `grade`: the best one so far. */
function playerOf(grade: number, diamond = 10_000): TestPlayer {
  const client = new TestPlayer({ diamond, gold: 100_000 });
  const { Score } = tab.Data.RankScoreRewardTable.find(({ FightNum }) => FightNum === grade)!;
  client.player.role.rankData.historyMaxScore = Score;
  return client;
}

function look(client: TestPlayer): proto.Msg_GetShopInfoRsp {
  client.send(Ptl.GetShopInfoReq);
  return client.received(Ptl.GetShopInfoRsp);
}

function buy(client: TestPlayer, index: number): proto.Msg_BuyShopGoodsRsp {
  client.send(Ptl.BuyShopGoodsReq, { index, buyType: Special });
  return client.received(Ptl.BuyShopGoodsRsp);
}

test("each special is sold once, for what it cost when the player saw it", () => {
  const client = playerOf(5);
  // No look has filled the list yet, so there is nothing at this index.
  expect(buy(client, 1).result).toBe(Failed);
  const { specialList } = look(client);
  expect([specialList.length, specialList[0]?.cost]).toEqual([6, null]);
  const golden = specialList.at(-1)!;
  expect(tab.Data.ItemTableByID.getValue(golden.goods.rewardId)?.Quality).toBe(3);

  // Midnight has passed, but the screen hasn't changed yet.
  pass(DAY);
  // The day is over, but buying doesn't draw a new list: index 5 still is yesterday's golden card
  // at yesterday's price.
  const { result, goods } = buy(client, 5);
  expect([result, goods]).toEqual([Succeed, [golden.goods]]);
  expect(client.player.role.diamond).toBe(10_000 - golden.cost!.itemCount);
  // The free one works once. Slot 5 has just been sold, and 6 and -1 lie outside the list.
  expect([0, 0, 5, 6, -1].map((index) => buy(client, index).result)).toEqual([
    Succeed,
    Failed,
    Failed,
    Failed,
    Failed,
  ]);
  // This look draws the new day's list, so what was sold yesterday doesn't show.
  expect(look(client).specialList.map(({ leftBuyTimes }) => leftBuyTimes)).toEqual(
    Array(6).fill(1),
  );
});

test("slots wait for their grade, and for the money", () => {
  const client = playerOf(3, 0);
  look(client);
  // Slot 1 lacks the diamonds, while slot 3 is paid in gold. Slot 5 fails here for either reason;
  // the next line, with money, shows that the grade alone keeps it shut.
  expect([1, 3, 5].map((index) => buy(client, index).result)).toEqual([Failed, Succeed, Failed]);
  client.player.add({ 2: 10_000 });
  expect([1, 5].map((index) => buy(client, index).result)).toEqual([Succeed, Failed]);
});

test("adverts bring other specials, ten minutes apart, and not another free one", () => {
  const client = playerOf(5);
  const free = look(client).specialList[0]!.goods;
  // Buys the free one and a paid one, to show that a refresh replaces the second and leaves the
  // first sold.
  buy(client, 0);
  buy(client, 1);
  const refresh = () => {
    client.send(Ptl.FreeRefreshSpecialGoodsReq);
    return client.received(Ptl.FreeRefreshSpecialGoodsRsp);
  };
  const { result, leftTimes, nextRefreshTime, specialList } = refresh();
  expect([result, leftTimes, nextRefreshTime]).toEqual([Succeed, 2, now() + 600]);
  expect(specialList[0]).toMatchObject({ goods: free, leftBuyTimes: 0 });
  expect(specialList[1]?.leftBuyTimes).toBe(1);
  expect(refresh().result).toBe(Failed);
  // Exactly 600 seconds are enough. One refresh is used already, so two more work and the last
  // exceeds the three of the day.
  const later = [0, 0, 0].map(() => {
    pass(600);
    return refresh().result;
  });
  expect(later).toEqual([Succeed, Succeed, Failed]);
  const { specialSixRefreshTimes, specialNextRefreshTime } = look(client);
  expect(specialSixRefreshTimes).toBe(3);
  expect(specialNextRefreshTime).toBeGreaterThan(now());
  pass(DAY);
  expect(look(client).specialFreeRefreshLeftTimes).toBe(3);
});

test("the price of the box rises with the grade, as what lies in it", () => {
  const client = playerOf(5);
  const price = () => look(client).specialList[2]!.cost!.itemCount;
  const before = price();
  const { rankData } = client.player.role;
  // Raises the current score and not the best one, so no slot opens, and the price changes without
  // a new draw.
  rankData.score = rankData.historyMaxScore;
  const after = price();
  expect(after).toBeGreaterThan(before);
  const { diamond } = client.player.role;
  // One diamond short. The refusal must leave the box unsold, or the purchase after it would fail.
  client.player.role.diamond = after - 1;
  expect(buy(client, 2).result).toBe(Failed);
  client.player.role.diamond = diamond;
  expect(buy(client, 2).result).toBe(Succeed);
});

test("the box costs less than the same one does every day", () => {
  const client = playerOf(5);
  const prices = [10, 150, 600, 1450].flatMap((score) => {
    client.player.role.rankData.score = score;
    const box = boxOfGroup(1, gradeOfScore(score));
    // Looks for a box sold for diamonds that is the same one at this grade; a score without such a
    // match adds nothing to the list.
    const usual = tab.Data.PullCardTable.find(
      ({ BoxGroupID, CostDiamond }) =>
        CostDiamond > 0 && boxOfGroup(BoxGroupID, gradeOfScore(score)) === box,
    );
    const special = look(client).specialList[2]!.cost!.itemCount;
    return usual ? [{ special, usual: usual.CostDiamond }] : [];
  });
  // Without this the loop below would pass on an empty list.
  expect(prices.length).toBeGreaterThan(0);
  for (const { special, usual } of prices) expect(special).toBeLessThan(usual);
});
