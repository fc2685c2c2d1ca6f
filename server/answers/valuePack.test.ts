/*
 * Buys the seven day value pack and picks heroes from it, all by the client's messages. A purchase
 * adds a pick and a pick uses one up, and the tests follow that number within a day and across the
 * end of the week.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";
import { startOf, today } from "../time";

const { Succeed, InvalidCard, TimesNotEnough } = proto.Msg_SevenDayValuePackSelectCardRsp.ErrorCode;
const DAY = 24 * 3600;
const [WHITE, GOLDEN] = [11010, 14010];

function buyer(): TestPlayer {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { fightId: 1, historyMaxScore: 150 });
  return client;
}

function pack(client: TestPlayer): proto.SevenDayValuePackInfo {
  client.send(Ptl.LimitActivityReq);
  const { openingActivities } = client.received(Ptl.LimitActivityRsp);
  return openingActivities.find(({ SevenDayValuePack }) => SevenDayValuePack)!.SevenDayValuePack!;
}

function buy(client: TestPlayer): boolean {
  client.send(Ptl.PayStartReq, { rechargeID: pack(client).rechargeID });
  const { orderID } = client.received(Ptl.PayStartRsp);
  if (orderID) client.send(Ptl.PayEndReq, { orderID });
  return orderID !== "";
}

function pick(client: TestPlayer, selectCardID: number) {
  client.send(Ptl.SevenDayValuePackSelectCardReq, { selectCardID });
  return client.received(Ptl.SevenDayValuePackSelectCardRsp).result;
}

test("a pack a day brings what is sure, and a hero to pick", () => {
  const client = buyer();
  const { diamond } = client.player.role;
  // The calls run in this order: a pick before any purchase is refused, the first pack is sold,
  // and a second on the same day is not.
  expect([pick(client, GOLDEN), buy(client), buy(client)]).toEqual([TimesNotEnough, true, false]);
  expect(client.player.role.diamond - diamond).toBe(80);
  // A refused card doesn't use up the pick, which is why the golden one can still be had next.
  expect(pick(client, WHITE)).toBe(InvalidCard);
  expect([pick(client, GOLDEN), pick(client, GOLDEN)]).toEqual([Succeed, TimesNotEnough]);
  expect(client.player.item(GOLDEN)?.count).toBe(1);
  expect(pack(client)).toMatchObject({
    todayCanBuy: false,
    selectCardLeftCount: 0,
    todayReceivedCardID: GOLDEN,
    multiple: 5,
  });
});

test("picks outlive the week, one a day", () => {
  const client = buyer();
  // To Sunday.
  while (pack(client).day < 7) pass(startOf(today() + 1) - startOf(today()));
  buy(client);
  pass(DAY);
  // The new week starts at day 1 with the pick from Sunday still there.
  expect(pack(client)).toMatchObject({ day: 1, todayCanBuy: true, selectCardLeftCount: 1 });
  buy(client);
  // Two picks are left after this purchase, yet the second is refused because one was made today.
  expect([pick(client, GOLDEN), pick(client, GOLDEN)]).toEqual([Succeed, TimesNotEnough]);
  pass(DAY);
  // The remaining pick works a day later without another purchase.
  expect([pick(client, GOLDEN), pack(client).selectCardLeftCount]).toEqual([Succeed, 0]);
});
