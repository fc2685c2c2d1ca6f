/*
 * Tests the machines that change cards into others of the same quality, with the real tables. The
 * first test follows one machine through its limit for the day and into the next, the second
 * checks that refusals cost neither cards nor diamonds.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { markWon } from "../players/chapters";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;
const { ItemQuality_Violet, ItemQuality_Golden } = tab.ItemQuality;

const cardsOf = (quality: tab.ItemQuality) =>
  tab.Data.BoxCardWeightTable.map(({ CardId }) => CardId).filter(
    (id) => tab.Data.ItemTableByID.getValue(id)?.Quality === quality,
  );

/**
 * Wins the passes that the machines ask for but leaves out the golden one, so that a test can meet
 * a machine whose chapter is missing.
 */
function newChanger(score = 3000): TestPlayer {
  const client = new TestPlayer({ gold: 100_000, diamond: 100_000 });
  client.player.role.rankData.historyMaxScore = score;
  // All but the golden machine's.
  for (const { CardQuality, OpenConditionPvePass } of tab.Data.ChangeCardTable)
    if (CardQuality !== ItemQuality_Golden) markWon(client.player, OpenConditionPvePass);
  return client;
}

function change(client: TestPlayer, card: number, cnt = 1) {
  client.send(Ptl.ChangeCardReq, { cardUID: client.player.item(card)!.id, cnt });
  return client.received(Ptl.ChangeCardRsp);
}

test("a machine gives other cards of the same quality, so many a day", () => {
  const client = newChanger();
  const [card = 0] = cardsOf(ItemQuality_Violet);
  client.player.add({ [card]: 10 });
  const { awards } = change(client, card, 2);
  expect(awards).toHaveLength(2);
  for (const { rewardId } of awards) {
    expect(rewardId).not.toBe(card);
    expect(cardsOf(ItemQuality_Violet)).toContain(rewardId);
  }
  // The limit is three a day. With two used, two more are refused as a whole, but a single one
  // still fits, and the next fails.
  expect(change(client, card, 2).result).toBe(Failed);
  expect(change(client, card).result).toBe(Succeed);
  expect(change(client, card).result).toBe(Failed);
  // Three of the 10 copies are gone, and 75 diamonds at 25 for each change.
  expect([client.player.item(card)!.count, client.player.role.diamond]).toEqual([7, 99_925]);
  pass(86_400);
  expect(change(client, card).result).toBe(Succeed);
});

test("nothing is taken for what a machine may not do", () => {
  const [violet = 0] = cardsOf(ItemQuality_Violet);
  const [golden = 0] = cardsOf(ItemQuality_Golden);
  // For the card itself, one copy is held and one offered: the last copy has to stay with the
  // player.
  const cases: [name: string, score: number, card: number, copies: number, cnt: number][] = [
    ["not open yet", 0, violet, 5, 1],
    ["its chapter isn't won", 3000, golden, 5, 1],
    ["the card itself", 3000, violet, 1, 1],
    ["no copy", 3000, violet, 5, 0],
    ["less than none", 3000, violet, 5, -1],
  ];
  // A new player for each case, so no limit or payment carries over from the one before.
  for (const [name, score, card, copies, cnt] of cases) {
    const client = newChanger(score);
    client.player.add({ [card]: copies });
    expect(change(client, card, cnt).result, name).toBe(Failed);
    const { role } = client.player;
    expect([client.player.item(card)!.count, role.diamond], name).toEqual([copies, 100_000]);
  }
});
