/*
 * Plays a client through the day's gift bags and the boxes and summon gifts that their refreshes
 * bring, down to payment. An order is opened with `order` and paid later by sending its id in
 * `PayEndReq`, which lets a test change the offers in between. The clock is moved with `pass`
 * rather than waited for.
 */
import { expect, test } from "vitest";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

const DAY = 24 * 3600;

/**
 * The highest score is set to that of the first table row with `FightNum` 3, in place of fights to
 * get there.
 */
function playerOfGradeThree(): TestPlayer {
  const client = new TestPlayer();
  const { Score } = tab.Data.RankScoreRewardTable.find(({ FightNum }) => FightNum === 3)!;
  client.player.role.rankData.historyMaxScore = Score;
  return client;
}

function look(client: TestPlayer): proto.PickedGiftBagInfo[] {
  client.send(Ptl.GetPickedGiftBagInfoReq);
  return client.received(Ptl.GetPickedGiftBagInfoRsp).GiftBags;
}

function refresh(client: TestPlayer): proto.Msg_RefreshPickedGiftBagRsp {
  client.send(Ptl.RefreshPickedGiftBagReq);
  return client.received(Ptl.RefreshPickedGiftBagRsp);
}

/**
 * This only opens an order. Nothing is delivered until `PayEndReq` brings its `orderID`.
 */
function order(client: TestPlayer, rechargeID: number): proto.Msg_PayStartRsp {
  client.send(Ptl.PayStartReq, { rechargeID });
  return client.received(Ptl.PayStartRsp);
}

function boxes(client: TestPlayer): proto.Msg_CustomizedInfoRsp {
  client.send(Ptl.CustomizedInfoReq);
  return client.received(Ptl.CustomizedInfoRsp);
}

test("the buyer gets the card that was shown, though others have come since", () => {
  const client = playerOfGradeThree();
  const [, , large] = look(client);
  const { orderID } = order(client, large!.RechargeID);
  for (let i = 0; i < 3; i++) expect(refresh(client).result).toBe(0);
  // Three refreshes are granted in a day, so the fourth has to fail.
  expect(refresh(client).result).not.toBe(0);
  client.send(Ptl.PayEndReq, { orderID });
  const { giftBagID, Rewards } = client.received(Ptl.BuyPickedGiftBagRsp);
  // The order took its contents when it was opened, so the three draws since then don't change
  // what is delivered.
  expect([giftBagID, Rewards]).toEqual([large!.GiftID, large!.Reward]);
  // The purchase is counted on the bag that now stands in that place: the refreshes had set it to
  // 0, and the order is of the same day.
  expect(look(client)[2]?.BuyedTimes).toBe(1);
});

test("the first two refreshes of a day bring a box to fill, and a summon gift", () => {
  const client = playerOfGradeThree();
  const brought = [0, 0, 0].map(() => {
    const { Customized, OutSummonGift } = refresh(client);
    return [Customized, OutSummonGift];
  });
  // One row for each refresh: the box comes with the first, the summon gift with the second, and
  // neither with the third.
  expect(brought).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
  client.send(Ptl.GetSummonGiftInfoReq);
  const { summonGifts } = client.received(Ptl.GetSummonGiftInfoRsp);
  expect(summonGifts).toHaveLength(1);
  // Both orders are opened before either is paid, so each still finds one gift left.
  const [first, second] = [0, 0].map(() => order(client, summonGifts[0]!.id));
  for (const { orderID } of [first!, second!]) client.send(Ptl.PayEndReq, { orderID });
  const results = [0, 0].map(() => client.received(Ptl.BuySummonGiftRsp));
  // Paying the first takes the gift from the other order too, whose `left` goes from 1 to 0. The
  // second payment is therefore refused with 2.
  expect(results.map(({ result }) => result)).toEqual([0, 2]);
  expect(results[0]?.awards[0]?.rewardCount).toBeGreaterThan(0);
  client.send(Ptl.GetSummonGiftInfoReq);
  expect(client.received(Ptl.GetSummonGiftInfoRsp).summonGifts).toHaveLength(0);
});

test("a box takes only a card of its pool, and is sold once with it", () => {
  const client = playerOfGradeThree();
  refresh(client);
  const { optionalBoxes, weeklyOptionalBoxed } = boxes(client);
  const [violet, golden] = [ItemQuality_Violet, ItemQuality_Golden].map(
    (quality) => cardsOfSeason(client.player.role.rankData.fightId, quality)[0]!,
  );
  // Each box is tried with the card of the other's quality first: golden for the optional box,
  // violet for the weekly one.
  const offers = [
    { box: optionalBoxes[0]!, card: violet!, wrong: golden! },
    { box: weeklyOptionalBoxed[0]!, card: golden!, wrong: violet! },
  ];
  for (const { box, card, wrong } of offers) {
    const { RechargeID, CardCount } = tab.Data.OptionalBoxTableByID.getValue(box.boxId)!;
    client.send(Ptl.OptionalBoxOptCardReq, { id: box.id, cardId: wrong, type: 1 });
    // The wrong card wasn't taken, so there is nothing to sell yet and no order can be opened.
    expect(order(client, RechargeID).errCode).toBe(Limited);
    client.send(Ptl.OptionalBoxOptCardReq, { id: box.id, cardId: card, type: 1 });
    const chosen = { id: box.id, cardId: card };
    expect(client.received(Ptl.OptionalBoxOptCardRsp)).toMatchObject(chosen);
    const { errCode, orderID } = order(client, RechargeID);
    expect(errCode).toBe(Ok);
    // The offer ends before it is paid.
    pass(8 * DAY);
    client.send(Ptl.PayEndReq, { orderID });
    const [reward] = client.received(Ptl.BuyOptionalBoxNotice).rewards;
    // The card and its count come from the order, which outlives the offer.
    expect(reward).toMatchObject({ rewardId: card, rewardCount: CardCount });
  }
});

test("a bought box leaves the shop, and the week's shows as bought until Monday", () => {
  const client = playerOfGradeThree();
  refresh(client);
  const { optionalBoxes, weeklyOptionalBoxed } = boxes(client);
  for (const [box, quality] of [
    [optionalBoxes[0]!, ItemQuality_Violet],
    [weeklyOptionalBoxed[0]!, ItemQuality_Golden],
  ] as const) {
    const [cardId] = cardsOfSeason(client.player.role.rankData.fightId, quality);
    client.send(Ptl.OptionalBoxOptCardReq, { id: box.id, cardId });
    const { RechargeID } = tab.Data.OptionalBoxTableByID.getValue(box.boxId)!;
    client.send(Ptl.PayEndReq, { orderID: order(client, RechargeID).orderID });
    // Each box is paid for once by now, so another order for the same goods finds none left.
    expect(order(client, RechargeID).errCode).toBe(Limited);
  }
  const isWeeklyBought = () => boxes(client).weeklyOptionalBoxed[0]!.buyTimeStamp > 0;
  // The optional box is gone from the list, whereas the weekly one stays in it with the time of
  // its purchase.
  expect([boxes(client).optionalBoxes, isWeeklyBought()]).toEqual([[], true]);
  // Seven days cross exactly one Monday, whatever day the test runs on.
  pass(7 * DAY);
  expect(isWeeklyBought()).toBe(false);
});
