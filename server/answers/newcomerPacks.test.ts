/*
 * Tests the newcomers' packs on a TestPlayer: the daily rewards after the first recharge, the
 * boxes sold in stages, and the place of bought heroes in the deck. Purchases go straight to
 * deliver, so no order or payment takes part.
 */
import { expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { worthOf } from "../economy";
import { deliver, leftToBuy } from "../players/deliveries";
import { boxReward } from "../players/rewards";
import { TestPlayer } from "../TestPlayer";

const [RECHARGE, HEROES, FIRST_BOX, SECOND_BOX] = [5011, 5001, 5021, 5022];

test("after the first recharge each day brings something, once", () => {
  const client = new TestPlayer();
  const claim = (day: number) => {
    client.send(Ptl.GetFirstRechargeLoginRewardReq, { day });
    return client.received(Ptl.GetFirstRechargeLoginRewardRsp).result;
  };
  // The result 1 is a refusal: before the recharge, even day 1 can't be claimed.
  expect(claim(1)).toBe(1);
  expect(deliver(client.player, RECHARGE)).toBe(true);
  // Day 1 works once. Day 2 comes too early, and 0 and 4 lie outside the three days.
  expect([claim(1), claim(1), claim(2), claim(0), claim(4)]).toEqual([0, 1, 1, 1, 1]);
  pass(24 * 3600);
  // One day later the second reward is open, while the third needs another day.
  expect([claim(2), claim(3)]).toEqual([0, 1]);
  expect(leftToBuy(client.player, RECHARGE)).toBe(0);
});

test("the boxes are for customers, one after the other, and worth their price", () => {
  const { player } = new TestPlayer();
  const left = () => [FIRST_BOX, SECOND_BOX].map((id) => leftToBuy(player, id));
  expect(left()).toEqual([0, 0]);
  deliver(player, HEROES);
  // The heroes alone make a customer, and just the box of the current stage is for sale.
  expect(left()).toEqual([1, 0]);
  deliver(player, FIRST_BOX);
  expect(left()).toEqual([0, 1]);
  for (const [i, { RechargeID }] of tab.Data.RookieBoxStagePackTable.entries()) {
    const price = 10 * tab.Data.RechargeTableByID.getValue(RechargeID)!.Price;
    // The ratio is taken against ten times the price: a box at a price of 6 must be worth more
    // than 180 and less than 300.
    expect(worthOf(boxReward(11 + i)) / price).toBeGreaterThan(3);
    expect(worthOf(boxReward(11 + i)) / price).toBeLessThan(5);
  }
});

test("bought heroes take the places of the lowest levels in the deck", () => {
  const client = new TestPlayer();
  const [, grown, , , best] = client.player.role.decks[0]!.deckItems;
  // The second and the fifth card are raised above the rest, so they are the ones that must keep
  // their places.
  for (const id of [grown!, best!]) client.player.itemById(id)!.level = 6;
  deliver(client.player, HEROES);
  const { FirstBuyCard } = tab.Data.GetKeyValue_ConfigTable();
  client.send(Ptl.ChangeDecksByCardReq, { cardIds: [...FirstBuyCard, 999] });
  const { deckItems } = client.received(Ptl.ChangeDecksRsp);
  const cards = deckItems.map((id) => client.player.itemById(id)?.staticId);
  expect(cards).toEqual(expect.arrayContaining(FirstBuyCard));
  expect([deckItems[1], deckItems[4]]).toEqual([grown, best]);
  // Five different static ids mean that no hero stands in the deck twice.
  expect(new Set(cards).size).toBe(5);
});
