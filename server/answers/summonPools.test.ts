/*
 * Tests the blind boxes, the weekly new hero summon and the star dust summon by sending requests
 * as a TestPlayer and reading the answers from its inbox. Each test grants an amount that its
 * draws use up down to a known rest, so the item count afterwards proves what was charged. Tests
 * of chance draw hundreds or thousands of cards and compare shares or averages within a margin.
 * The clock is moved by hand to get from one week to the next.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { itemReward } from "../players/rewards";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;
const { CTI_SummonXingshi, CTI_ZhaoHuanXingChen, CTI_BlindBoxVoucher } = proto.ConstItemID;
const { ItemQuality_Golden } = tab.ItemQuality;

const WEEK = 7 * 24 * 3600;
const Succeed = 0;
const Failed = 1;

const qualityOf = (id: number) => tab.Data.ItemTableByID.getValue(id)!.Quality;

function openBox(client: TestPlayer, blindBoxId: number, openNum: number) {
  client.send(Ptl.OpenBlindBoxReq, { blindBoxId, openNum });
  return client.received(Ptl.OpenBlindBoxRsp);
}

function summonNew(client: TestPlayer, summonType: number, useXingshi = true) {
  client.send(Ptl.NewCardSummonReq, { summonType, useXingshi });
  return client.received(Ptl.NewCardSummonRsp);
}

function summonStar(client: TestPlayer, summonType: number) {
  client.send(Ptl.StarVipSummonCardReq, { summonType });
  return client.received(Ptl.StarVipSummonCardRsp);
}

/** Far enough on the ladder for all of them. */
function climber(goods: Record<number, number>): TestPlayer {
  // Without diamonds, the goods passed in have to pay for the draws.
  const client = new TestPlayer({ diamond: 0 });
  client.player.role.rankData.historyMaxScore = 700;
  client.player.add(goods);
  client.inbox.clear();
  return client;
}

test("a blind box gives what it shows, and about what it costs", () => {
  // One voucher pays for one box: 100 times 10 leaves 9, too few for another ten. The refused
  // requests before must not take any, or the rest would be smaller.
  const client = climber({ [CTI_BlindBoxVoucher]: 1009 });
  for (const [id, count] of [
    [9, 1],
    [1, 0],
    [1, -10],
    [1, 5],
  ] as const)
    expect(openBox(client, id, count).result).toBe(Failed);
  const cards = Array.from({ length: 100 }, () => openBox(client, 2, 10).cards).flat();
  expect(openBox(client, 2, 10).result).toBe(Failed);
  expect(client.player.item(CTI_BlindBoxVoucher)?.count).toBe(9);

  const shown = tab.Data.BlindBoxTableByID.getValue(2)!.CardId;
  // Comparing sets checks both directions: no card outside the shown list came, and none of the
  // list was missing.
  expect(new Set(cards.map(({ cardid }) => cardid))).toEqual(new Set(shown));
  const worth = cards.reduce(
    (sum, { cardid, count }) => sum + worthOf(itemReward(cardid, count)),
    0,
  );
  const ofCoin = worthOf(itemReward(CTI_BlindBoxVoucher, 1));
  expect(worth / cards.length / ofCoin).toBeGreaterThan(0.7);
  expect(worth / cards.length / ofCoin).toBeLessThan(1.4);
});

test("every thirtieth draw brings the new hero, also when the week ends in between", () => {
  const client = climber({ [CTI_SummonXingshi]: 111 });
  // One info request brings two messages: the first has the end of the term, the second its id,
  // which leads to the hero in the table.
  const term = () => {
    client.send(Ptl.NewCardSummonInfoReq);
    expect(client.received(Ptl.NewCardSummonInfoRsp).endTimestamp).toBeGreaterThan(now());
    const { TermId } = client.received(Ptl.CardLvGiftInfoRsp);
    return tab.Data.NewHeroSummonTermTableByTermID.getValue(TermId)!.CardId;
  };
  const first = term();
  const cards = [SummonTen, SummonTen, SummonOne].flatMap((type) => summonNew(client, type).cards);
  // The twentieth card is golden as well, though not yet the promised hero.
  expect([cards[9], cards[19]].map((card) => qualityOf(card!.cardid))).toEqual([
    ItemQuality_Golden,
    ItemQuality_Golden,
  ]);
  pass(WEEK);
  const second = term();
  expect(second).not.toBe(first);
  // The count of draws outlives the term: 21 were made before, so the ninth of this ten, at index
  // 8, is the thirtieth, and it is the hero of the new week.
  expect(summonNew(client, SummonTen).cards[8]?.cardid).toBe(second);
  expect(summonNew(client, SummonHundred).result).toBe(Failed);
  // 111 stones less 21 and 10. The refused hundred took nothing.
  expect(client.player.item(CTI_SummonXingshi)?.count).toBe(80);

  // Stones are left but declined here, so the ten draws take all 900 diamonds.
  client.player.add({ 2: 900 });
  expect([summonNew(client, SummonTen, false).result, client.player.role.diamond]).toEqual([
    Succeed,
    0,
  ]);
});

test("star dust brings the two heroes of the week as often as promised, and boxes", () => {
  const client = climber({ [CTI_ZhaoHuanXingChen]: 3000 });
  client.send(Ptl.StarVipSummonCardInfoReq);
  const { cards: featured } = client.received(Ptl.StarVipSummonCardInfoRsp);
  // There is dust enough for a hundred, so it is this size of summon that is refused.
  expect(summonStar(client, SummonHundred).result).toBe(Failed);
  const drawn = Array.from({ length: 300 }, () => summonStar(client, SummonTen).cards).flat();
  expect(client.player.item(CTI_ZhaoHuanXingChen)).toBeUndefined();
  for (const { cardId, percent } of featured) {
    const share = drawn.filter(({ cardid }) => cardid === cardId).length / drawn.length;
    // Both sides are in percent, so a share may be off by less than three points.
    expect(Math.abs(100 * share - percent)).toBeLessThan(3);
  }
  // Clears older messages, so that the progress read below is the one sent after the single draw.
  client.inbox.clear();
  client.player.add({ [CTI_ZhaoHuanXingChen]: 1 });
  summonStar(client, SummonOne);
  // 300 tens and one make 3001. They count towards the boxes, but not as summons of the day.
  expect(client.received(Ptl.GetSummonCardInfoRsp)).toMatchObject({
    timesBoxes: [1, 2],
    progress: 3001,
    todaySummon: 0,
  });

  // They don't bring the next golden one of the usual summons closer.
  client.player.add({ [CTI_SummonXingshi]: 10 });
  client.send(Ptl.SummonCardReq, { summonType: SummonTen, useXingshi: true });
  const { cards } = client.received(Ptl.SummonCardRsp);
  // Had the 3001 star draws counted, number 3010 would be the golden one, at index 8 instead of 9.
  expect(qualityOf(cards[9]!.cardid)).toBe(ItemQuality_Golden);

  // This one has the dust, but not the score on the ladder that climber sets.
  const beginner = new TestPlayer();
  beginner.player.add({ [CTI_ZhaoHuanXingChen]: 1 });
  expect(summonStar(beginner, SummonOne).result).toBe(Failed);
});
