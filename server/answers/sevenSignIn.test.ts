/*
 * Plays a new player through the sign-in rewards with a clock that the tests push forward. Claims
 * go out as messages, and the results are read from what the client received, so the answers and
 * the pushed calendar are both covered.
 */
import { expect, test } from "vitest";
import { GuideStep } from "@/Logic/Guide/GuideConfig.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { Succeed, ActivityOver, AlreadyReceived, UnReachReceiveCond } =
  proto.Msg_ReceiveSevenDaySignInRewardRsp.ErrorCode;
const DAY = 24 * 3600;

function claim(client: TestPlayer, day: number) {
  client.send(Ptl.ReceiveSevenDaySignInRewardReq, { day });
  return client.received(Ptl.ReceiveSevenDaySignInRewardRsp).result;
}

test("missed days can be claimed for two weeks, each of them once", () => {
  const client = new TestPlayer();
  // Day 0 has no reward and day 2 isn't reached yet, so just day 1 succeeds.
  expect([claim(client, 0), claim(client, 2), claim(client, 1)]).toEqual([
    ...[UnReachReceiveCond, UnReachReceiveCond, Succeed],
  ]);
  client.leave();
  // Day 1 plus nine makes `curLoginDay` 10, though nobody logged in between.
  pass(9 * DAY);
  client.comeBack(false);
  const { curLoginDay, actDataList } = client.received(Ptl.PushSevenDaySignInData);
  expect([curLoginDay, actDataList.map(({ bReceived }) => bReceived)]).toEqual([
    10,
    [true, false, false, false, false, false, false],
  ]);
  // Ten days are reached, but there is no eighth reward.
  expect([1, 7, 7, 8].map((day) => claim(client, day))).toEqual([
    ...[AlreadyReceived, Succeed, AlreadyReceived, UnReachReceiveCond],
  ]);
  expect(client.player.item(14010)?.count).toBe(1);
  // This is day 15, one past the fourteen.
  pass(5 * DAY);
  expect(claim(client, 2)).toBe(ActivityOver);
});

test("it begins with the end of the tutorial", () => {
  const client = new TestPlayer({ guideTrunk: 0 });
  // Logging in before the tutorial is done must not start the count.
  client.comeBack();
  expect(claim(client, 1)).toBe(UnReachReceiveCond);
  client.send(Ptl.GuideSetStepReq, { guideStepID: GuideStep.GuideTrunkDone, isTrunk: true });
  expect(client.received(Ptl.PushSevenDaySignInData).curLoginDay).toBe(1);
  expect(claim(client, 1)).toBe(Succeed);
});
