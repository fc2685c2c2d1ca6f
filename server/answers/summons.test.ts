/*
 * Tests the usual summon through its messages: how it is paid, when a golden card is due, how
 * boxes are earned and opened, and the limit of a day. The players get their stones and diamonds
 * up front, and the tests compare the answers with what is left in the player's state. Draws add
 * up over several requests, so the order of the calls within a test decides the numbers it
 * expects.
 */
import { expect, test } from "vitest";
import { cardsOfSeason } from "@/Logic/cardpool/cardsOfSeason.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { timesDone } from "../players/deeds";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;
const { SummonOne, SummonTen, SummonHundred } = proto.SummonCardType;
const { CTI_SummonXingshi } = proto.ConstItemID;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

const qualityOf = ({ cardid }: proto.CardInfo) => tab.Data.ItemTableByID.getValue(cardid)!.Quality;

function summon(client: TestPlayer, summonType: number) {
  client.send(Ptl.SummonCardReq, { summonType, useXingshi: true });
  return client.received(Ptl.SummonCardRsp);
}

function open(client: TestPlayer, boxId: number, cardId: number, openCount = 1) {
  client.send(Ptl.OpenSummonCardTimesBoxReq, { boxId, cardId, openCount });
  return client.received(Ptl.OpenSummonCardTimesBoxRsp).result;
}

test("stones pay first, then diamonds; without enough of them nothing is taken", () => {
  // A missing stone costs 100 diamonds. With 7 stones, ten draws would need 300, more than the 250
  // here; with 8 they need 200, which leaves 50.
  const client = new TestPlayer({ diamond: 250 });
  const { player } = client;
  player.add({ [CTI_SummonXingshi]: 7 });
  expect(summon(client, SummonTen)).toMatchObject({ result: Failed, cards: [] });
  expect([player.role.diamond, player.item(CTI_SummonXingshi)?.count]).toEqual([250, 7]);

  player.add({ [CTI_SummonXingshi]: 1 });
  const { result, cards, todaySummon } = summon(client, SummonTen);
  expect([result, cards.length, todaySummon]).toEqual([Succeed, 10, 10]);
  expect([player.role.diamond, player.item(CTI_SummonXingshi)]).toEqual([50, undefined]);
  for (const { cardid } of cards) expect(player.item(cardid)).toBeDefined();
  expect(summon(client, 7).result).toBe(Failed);
  // The refused summons before and after the ten draws don't count as done.
  expect(timesDone(player, tab.TaskFinishType.TaskFinishType_HeroZhaoHuanChouKa)).toBe(10);
});

test("every tenth card is golden, however they are drawn", () => {
  const client = new TestPlayer({ diamond: 100_000 });
  const cards = [SummonOne, SummonTen, SummonTen, SummonHundred].flatMap(
    (type) => summon(client, type).cards,
  );
  // 1 + 10 + 10 + 100 draws make 121 cards, of which 12 stand at a tenth place. The single draw at
  // the start shifts the places within the later requests.
  const tenths = cards.filter((_, i) => i % 10 === 9).map(qualityOf);
  expect(tenths).toEqual(Array.from({ length: 12 }, () => ItemQuality_Golden));
  expect(new Set(cards.map(qualityOf)).size).toBe(4);
});

test("boxes are earned by draws, and opened once each", () => {
  const client = new TestPlayer({ diamond: 100_000 });
  const [violet = 0] = cardsOfSeason(1, ItemQuality_Violet);
  const [golden = 0] = cardsOfSeason(1, ItemQuality_Golden);
  // A box can be opened just for a card that the player already has.
  client.player.add({ [violet]: 1, [golden]: 1 });
  for (let i = 0; i < 2; i++) summon(client, SummonTen);
  // 20 draws are too few for the small box; the next ten make it 30.
  expect(open(client, 1, violet)).toBe(Failed);
  expect(summon(client, SummonTen)).toMatchObject({ progress: 30, addBox: 1 });
  // These bring the draws to 50, enough for the second box too.
  for (let i = 0; i < 2; i++) summon(client, SummonTen);

  // The wrong card, too many at once, and each box once.
  expect([open(client, 1, golden), open(client, 1, violet, 10)]).toEqual([Failed, Failed]);
  expect([open(client, 2, golden), open(client, 2, golden)]).toEqual([Succeed, Failed]);
  expect([open(client, 1, violet), open(client, 1, violet)]).toEqual([Succeed, Failed]);

  summon(client, SummonHundred);
  client.send(Ptl.GetSummonCardInfoReq);
  const info = client.received(Ptl.GetSummonCardInfoRsp);
  // The day counts all 150 draws, while the progress towards new boxes stands at 100 after both
  // boxes were opened.
  expect(info).toMatchObject({ timesBoxes: [1, 2], progress: 100, todaySummon: 150 });
});

test("a day has its limit", () => {
  const client = new TestPlayer({ diamond: 1_000_000 });
  // The diamonds would pay for all six, so it is the limit that stops the last.
  const results = Array.from({ length: 6 }, () => summon(client, SummonHundred).result);
  expect(results).toEqual([Succeed, Succeed, Succeed, Succeed, Succeed, Failed]);
  pass(24 * 3600);
  expect(summon(client, SummonOne)).toMatchObject({ result: Succeed, todaySummon: 1 });
});
