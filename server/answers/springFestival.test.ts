/*
 * Plays through the feast at chosen dates: before it, on its first days, on its last day and after
 * it. Visits are made by leaving and coming back, since days count by presence, and purchases go
 * through the same two payment messages as a client's. Gains are compared with the player's
 * holdings or read from the mail.
 */
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { clock, pass } from "@/testing/clock";
import { mailsOf, rewardsIn } from "../players/mails";
import { TestPlayer } from "../TestPlayer";
import { dayAt, now, startOf, today } from "../time";

const { Succeed, ActivityOver, AlreadyReceived, UnReachReceiveCond } =
  proto.Msg_ReceiveSpringFestivalRewardRsp.ErrorCode;
const DAY = 24 * 3600;
const DOUBLE = 5005;
const ALL = 5006;
/**
 * Months count from 0 here, so 1 is February.
 */
const NEW_YEAR = dayAt(Date.UTC(2027, 1, 6) / 1000);

// Tests move the clock on by weeks, and the next one has to start before the feast again.
beforeEach(() => clock.restart());

/** Comes on that day of the feast, from 1. */
function goTo(day: number): void {
  // A minute after the day begins, to be clear of the boundary.
  pass(startOf(NEW_YEAR + day - 1) + 60 - now());
}

function claim(client: TestPlayer, day: number, bDoubleReward = false) {
  client.send(Ptl.ReceiveSpringFestivalRewardReq, { day, bDoubleReward });
  return client.received(Ptl.ReceiveSpringFestivalRewardRsp).result;
}

function buy(client: TestPlayer, rechargeID: number): boolean {
  client.send(Ptl.PayStartReq, { rechargeID });
  // An empty order means that the goods aren't for sale now, so there is nothing to finish.
  const { orderID } = client.received(Ptl.PayStartRsp);
  if (orderID) client.send(Ptl.PayEndReq, { orderID });
  return orderID !== "";
}

function comeBack(client: TestPlayer): void {
  client.leave();
  client.comeBack();
}

test("days on which the player was there can be claimed, once each", () => {
  const client = new TestPlayer();
  expect([claim(client, 1), buy(client, DOUBLE)]).toEqual([ActivityOver, false]);
  goTo(1);
  comeBack(client);
  // A second visit on the same day must not count as another day.
  comeBack(client);
  expect([claim(client, 2), claim(client, 1), claim(client, 1)]).toEqual([
    ...[UnReachReceiveCond, Succeed, AlreadyReceived],
  ]);
  // It is the seventh day of the feast, but the second with a visit, so day 3 is still out of
  // reach.
  pass(6 * DAY);
  comeBack(client);
  // Asking for more than was paid for brings the usual.
  const { gold } = client.player.role;
  expect([claim(client, 3), claim(client, 2, true)]).toEqual([UnReachReceiveCond, Succeed]);
  expect(client.player.role.gold - gold).toBe(2500);
});

test("the double rewards reach back by mail, and come by mail when the feast ends", () => {
  const client = new TestPlayer();
  goTo(1);
  comeBack(client);
  claim(client, 1);
  pass(DAY);
  comeBack(client);
  pass(DAY);
  comeBack(client);
  const { diamond, gold } = client.player.role;
  // Unlocking all days isn't offered this early, and doubling can't be bought twice.
  expect([buy(client, ALL), buy(client, DOUBLE), buy(client, DOUBLE)]).toEqual([
    false,
    true,
    false,
  ]);
  expect(client.received(Ptl.PushSpringFestivalCharge)).toMatchObject({
    unLockDouble: true,
    curLoginDay: 3,
  });
  client.takeMail();
  // Day 1 was claimed before the purchase, so its other 50 diamonds come by mail.
  expect(client.player.role.diamond - diamond).toBe(50);
  claim(client, 2);
  // Day 2 is claimed after the purchase and brings 2 × 2500 at once.
  expect(client.player.role.gold - gold).toBe(5000);
  pass(20 * DAY);
  comeBack(client);
  const letter = mailsOf(client.player).findLast((mail) => mail.letter.title === "新春签到")!;
  // Day 3 was reached but not claimed; its single item arrives doubled.
  expect(rewardsIn(letter)).toMatchObject([{ rewardId: 13010, rewardCount: 2 }]);
});

test("on the last day all days can be unlocked", () => {
  const client = new TestPlayer();
  goTo(15);
  comeBack(client);
  // One visit makes one day reached, whatever the date.
  expect(claim(client, 15)).toBe(UnReachReceiveCond);
  expect(buy(client, ALL)).toBe(true);
  expect([claim(client, 15), client.player.item(14010)?.count]).toEqual([Succeed, 2]);
  expect(today()).toBe(NEW_YEAR + 14);
});

test("who pays while the feast ends gets everything by mail", () => {
  const client = new TestPlayer();
  goTo(15);
  comeBack(client);
  claim(client, 1);
  client.send(Ptl.PayStartReq, { rechargeID: ALL });
  const { orderID } = client.received(Ptl.PayStartRsp);
  // The order was opened on the last day and is paid after the end.
  pass(DAY);
  const { diamond } = client.player.role;
  client.send(Ptl.PayEndReq, { orderID });
  client.takeMail();
  // The other half of the first day, and three more doubled.
  expect(client.player.role.diamond - diamond).toBe(50 + 3 * 100);
  expect(client.player.item(14010)?.count).toBe(2);
});
