/*
 * Checks levelling up a card by sending the request as a client would and then looking at the
 * answers and at the player's role. One test follows a success with its exact order of messages,
 * the others the refusals, which must leave the card as it was.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { TestPlayer } from "../TestPlayer";

const { MaxLevel, NotEnoughMoney, NotEnoughPiece, OperatorFailed, Succeed } =
  proto.Msg_CardLevelUpRsp.ErrorCode;

/** White: leaving level 1 takes 3 copies beyond the first, and 40 gold. */
const HERO = 11010;

/**
 * Overwrites fields of the hero that a new player already holds, so each test begins with a known
 * level and number of copies.
 */
function clientWith(card: Partial<proto.ItemData>, gold: number): TestPlayer {
  const client = new TestPlayer({ gold });
  Object.assign(client.player.item(HERO)!, card);
  return client;
}

test("a card gets a level for copies and gold; the card itself comes last, right after the rest", () => {
  const client = clientWith({ level: 1, count: 5 }, 100);
  const { id } = client.player.item(HERO)!;
  client.send(Ptl.CardLevelUpReq, { cardUuid: id });
  expect(client.unread).toEqual([
    "CardLevelUpRsp",
    "SyncRoleGold",
    "SyncRoleExpAndLevel",
    "UpdateItemData",
  ]);
  const answer = client.received(Ptl.CardLevelUpRsp);
  expect(answer).toMatchObject({ result: Succeed, cardUuid: id, cardLevel: 2 });
  // The count includes the card itself: of 5 copies 3 are used up, which leaves 2, and of 100 gold
  // 60 remain.
  expect(client.received(Ptl.UpdateItemData).updateItems).toMatchObject([
    { id, level: 2, count: 2 },
  ]);
  expect(client.player.role).toMatchObject({ gold: 60, exp: 10 });
});

// The first two cases are one short of the price: 4 copies are needed for one to remain, and 40
// gold.
test.each([
  ["a copy is missing", { level: 1, count: 3 }, 100, NotEnoughPiece],
  ["gold is missing", { level: 1, count: 4 }, 39, NotEnoughMoney],
  ["it is at its top", { level: 15, count: 999 }, 1e9, MaxLevel],
])("nothing happens to a card when %s", (_, card, gold, result) => {
  const client = clientWith(card, gold);
  client.send(Ptl.CardLevelUpReq, { cardUuid: client.player.item(HERO)!.id });
  expect(client.received(Ptl.CardLevelUpRsp).result).toBe(result);
  // With the answer read, nothing else may be waiting: a refusal sends neither gold nor item
  // updates.
  expect(client.unread).toEqual([]);
  expect(client.player.item(HERO)).toMatchObject(card);
});

test("only cards can be levelled up, and only one's own", () => {
  const client = clientWith({}, 1000);
  const ticket = client.player.role.items.find(
    ({ staticId }) => !tab.Data.CardTableByID.containsKey(staticId),
  );
  // First an item that the player owns but that has no row in the card table, then an id that none
  // of their items has.
  for (const cardUuid of [ticket!.id, "item-of-someone"]) {
    client.send(Ptl.CardLevelUpReq, { cardUuid });
    expect(client.received(Ptl.CardLevelUpRsp).result).toBe(OperatorFailed);
  }
});
