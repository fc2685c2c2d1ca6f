/*
 * Checks the calendar that rewards watching adverts: progress within a day, claims, lost days, and
 * the change of week. watcher makes a player with enough cups, watch reports adverts for one
 * place, and look must come before a claim can succeed, because the first look starts the
 * calendar.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Succeed, ActivityOver, AlreadyReceived, UnReachReceiveCond } =
  proto.Msg_SevenDayAdvertRewardRsp.ErrorCode;
const DAY = 24 * 3600;

const LUCKY_SUPPLY = 15;
const BOXES = 7;

/**
 * Sets historyMaxScore as well as the score; with 100 instead of 150 the calendar stays closed.
 */
function watcher(cups = 150): TestPlayer {
  const client = new TestPlayer();
  Object.assign(client.player.role.rankData, { score: cups, historyMaxScore: cups });
  return client;
}

function watch(client: TestPlayer, AdvertType: number, times: number): void {
  for (let i = 0; i < times; i++)
    client.send(Ptl.ReportedAdvertTypeReq, { AdvertType, viewStatus: 1 });
}

function look(client: TestPlayer) {
  // A new day tells it unasked.
  client.inbox.clear();
  client.send(Ptl.SevenDayAdvertDataReq);
  return client.received(Ptl.SevenDayAdvertDataRsp);
}

function claim(client: TestPlayer, day: number) {
  client.send(Ptl.SevenDayAdvertRewardReq, { day });
  return client.received(Ptl.SevenDayAdvertRewardRsp).result;
}

test("five adverts earn the day's reward; each place counts up to its limit", () => {
  const client = watcher();
  // Nobody has looked yet, so there is no calendar to claim from.
  expect(claim(client, 0)).toBe(ActivityOver);
  expect(look(client)).toMatchObject({ curDay: 0, curProgress: 0 });
  watch(client, LUCKY_SUPPLY, 9);
  // Nine were watched, but this place counts three at most.
  expect([look(client).curProgress, claim(client, 0)]).toEqual([3, UnReachReceiveCond]);
  // These two make it five, which is enough for the day.
  watch(client, BOXES, 2);
  const { diamond } = client.player.role;
  // In this order: tomorrow's is refused, today's succeeds, and a second try finds it taken.
  expect([claim(client, 1), claim(client, 0), claim(client, 0)]).toEqual([
    ...[UnReachReceiveCond, Succeed, AlreadyReceived],
  ]);
  expect(client.player.role.diamond - diamond).toBe(20);
});

test("a missed day is lost, and the next week begins anew", () => {
  const client = watcher();
  look(client);
  watch(client, BOXES, 5);
  claim(client, 0);
  pass(2 * DAY);
  // Adverts count for the day they were watched on, so the five from day 0 are gone.
  expect(look(client)).toMatchObject({ curDay: 2, curProgress: 0 });
  watch(client, BOXES, 5);
  expect([claim(client, 1), claim(client, 2)]).toEqual([UnReachReceiveCond, Succeed]);
  // Seven days after the first look a new week starts at day 0, with nothing received.
  pass(5 * DAY);
  const { curDay, actDataList } = look(client);
  expect([curDay, actDataList.some(({ bReceived }) => bReceived)]).toEqual([0, false]);
});

test("it waits for the second grade", () => {
  const client = watcher(100);
  client.send(Ptl.SevenDayAdvertDataReq);
  // Looks at the unread messages, since the server sends no reply at all here.
  expect(client.unread).not.toContain("SevenDayAdvertDataRsp");
});
