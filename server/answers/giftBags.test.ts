/*
 * Drives the gift bag answers through a test player: buying a day's bag up to its limit, paying
 * after midnight, changing the offer for diamonds or adverts, and the special bag of a new grade.
 * Tests raise the best score first, since a new player's look brings no day bags. The clock moves
 * only through `pass`, so ends and resets are exact.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { rankedFight } from "../occasions";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { Ok, Limited } = proto.Msg_PayStartRsp.ErrorCode;
const Refresh = proto.Msg_RefreshDayGiftBagRsp.ErrorCode;

const DAY = 24 * 3600;

/**
 * Takes the score from the table and fires the occasion by hand, because the special bag is
 * decided in the listener of ranked fights and not when the score is set.
 */
function reach(client: TestPlayer, grade: number): void {
  const { Score } = tab.Data.RankScoreRewardTable.find(({ FightNum }) => FightNum === grade)!;
  client.player.role.rankData.historyMaxScore = Score;
  rankedFight.happen(client.player);
}

function look(client: TestPlayer): proto.Msg_GetGiftBagRsp {
  client.send(Ptl.GetGiftBagReq);
  return client.received(Ptl.GetGiftBagRsp);
}

function order(client: TestPlayer, rechargeID: number): proto.Msg_PayStartRsp {
  client.send(Ptl.PayStartReq, { rechargeID });
  return client.received(Ptl.PayStartRsp);
}

test("gift bags of the day are sold as often as they say, also after midnight", () => {
  const client = new TestPlayer({ diamond: 60 });
  expect(look(client).dayGiftBag).toBeNull();
  reach(client, 2);
  const { dayGiftBag } = look(client);
  const [first, second, third] = dayGiftBag!.GiftBags;
  expect([third !== undefined, dayGiftBag!.ResetUTC > now()]).toEqual([true, true]);

  // One order too many is accepted, since a bag counts as bought on delivery, not when ordered.
  // The limit therefore bites on the last payment.
  const orders = Array.from({ length: first!.MaxBuyTimes + 1 }, () => order(client, first!.GiftID));
  expect(orders.every(({ errCode }) => errCode === Ok)).toBe(true);
  for (const { orderID } of orders) client.send(Ptl.PayEndReq, { orderID });
  const results = orders.map(() => client.received(Ptl.BuyGiftDayRsp).result);
  expect(results.filter((result) => result === 0)).toHaveLength(first!.MaxBuyTimes);
  expect(results.at(-1)).toBe(proto.Msg_BuyGiftDayRsp.ErrorCode.GiftBuyTimesNotEnough);
  expect(look(client).dayGiftBag!.GiftBags[0]!.BuyedTimes).toBe(first!.MaxBuyTimes);

  const { orderID } = order(client, second!.GiftID);
  pass(DAY);
  // This look draws new bags for the new day, so the ordered one is gone before its payment
  // arrives.
  look(client);
  client.send(Ptl.PayEndReq, { orderID });
  const { result, awards } = client.received(Ptl.BuyGiftDayRsp);
  expect([result, awards.length > 0]).toEqual([0, true]);
});

test("others come for an advert or for diamonds", () => {
  const client = new TestPlayer({ diamond: 60 });
  reach(client, 2);
  const before = look(client).dayGiftBag!.GiftBags.map(({ GiftID }) => GiftID);
  const refresh = (bAVDRefresh: boolean) => {
    client.send(Ptl.RefreshDayGiftBagReq, { bAVDRefresh });
    return client.received(Ptl.RefreshDayGiftBagRsp);
  };
  const after = refresh(false).dayGiftBag!.GiftBags.map(({ GiftID }) => GiftID);
  // The draw leaves out the bags on show, so none of the old three can return at once.
  expect([after.length, after.some((id) => before.includes(id))]).toEqual([3, false]);
  expect(order(client, before[0]!).errCode).toBe(Limited);
  // The first refresh took 50 of the 60 diamonds, and the 10 left don't pay for another. The
  // balance is read before the second refresh is sent.
  expect([client.player.role.diamond, refresh(false).result]).toEqual([
    10,
    Refresh.DiamondNotEnough,
  ]);
  const byAdvert = [0, 0, 0, 0].map(() => refresh(true).result);
  expect(byAdvert).toEqual([0, 0, 0, Refresh.AdvNotEnough]);
});

test("a new best grade brings a special one for a day", () => {
  const client = new TestPlayer();
  const special = () => look(client).exGratiaGiftBag!.GiftBags;
  reach(client, 2);
  expect(client.unread).toContain("PushNewExGiftBag");
  expect(special()).toHaveLength(1);
  pass(DAY);
  expect(special()).toHaveLength(0);
  client.inbox.clear();
  // The same grade again isn't above the one already celebrated, so nothing is pushed.
  reach(client, 2);
  expect(client.unread).toEqual([]);
  // Grade 8 gives place (8 - 2) / 3 = 2, the third special bag.
  reach(client, 8);
  expect([special()[0]?.GiftID, order(client, 8113).errCode]).toEqual([8113, Ok]);
});
