/*
 * Tests two offers by ordering and paying as a client does: the one for a yuan with its limited
 * time, and the gifts for a hero's levels. The helper reports payment just for orders that were
 * accepted, and its error code tells the tests whether the goods were for sale.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { leftToBuy } from "../players/deliveries";
import { TestPlayer } from "../TestPlayer";

const HERO = 14130;
const { ErrorCode: Ordered } = proto.Msg_PayStartRsp;

/** Orders and pays. */
function buy(client: TestPlayer, rechargeID: number): proto.Msg_PayStartRsp.ErrorCode {
  client.send(Ptl.PayStartReq, { rechargeID });
  const { errCode, orderID } = client.received(Ptl.PayStartRsp);
  if (errCode === Ordered.Ok) client.send(Ptl.PayEndReq, { orderID });
  return errCode;
}

test("the offer for a yuan begins when it is first seen, is sold once, and ends", () => {
  const [client, late] = [new TestPlayer(), new TestPlayer()];
  expect(buy(client, 4002)).not.toBe(Ordered.Ok);
  for (const { player } of [client, late])
    Object.assign(player.role.rankData, { score: 300, historyMaxScore: 300 });
  // Asking for the offer starts its time, for each player separately.
  for (const one of [client, late]) one.send(Ptl.GetOneYuanToBuyInfoReq);
  expect(buy(client, 4002)).toBe(Ordered.Ok);
  expect(client.received(Ptl.ReceiveOneYuanRewardRsp).rewardList).not.toEqual([]);
  expect(buy(client, 4002)).not.toBe(Ordered.Ok);
  // Four days are more than the offer's three, so the player who looked but didn't buy is too
  // late.
  pass(4 * 24 * 3600);
  expect(buy(late, 4002)).not.toBe(Ordered.Ok);
});

test("a golden hero's gifts come one after the other, each from its level on", () => {
  const client = new TestPlayer();
  const { player } = client;
  player.add({ [HERO]: 1 });
  const card = player.item(HERO)!;
  // The gifts' ids are built from the hero's: 14130 gives 141301 and 141302.
  const [first, second] = [10 * HERO + 1, 10 * HERO + 2];
  expect(leftToBuy(player, first)).toBe(0);
  card.level = 2;
  expect(buy(client, first)).toBe(Ordered.Ok);
  // The purchase has moved the hero on to the second gift, of which none is bought yet.
  expect(client.received(Ptl.BuyCardLvUpGiftRsp)).toMatchObject({ giftId: second, buyNum: 0 });
  // The first gift is used up, and level 2 is too low for the second.
  expect([leftToBuy(player, first), leftToBuy(player, second)]).toEqual([0, 0]);
  card.level = 4;
  const copies = card.count;
  expect(buy(client, second)).toBe(Ordered.Ok);
  expect(player.item(HERO)!.count).toBe(copies + 1);
});
