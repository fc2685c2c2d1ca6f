/*
 * Tests the knife throwing through the messages a client sends and receives, with a clock that the
 * tests move forward. Each test starts with a fresh player on the first day of a running game, so
 * days and weeks can be counted from there. The helpers send one request each and return its
 * answer, which the tests compare with the player's gold, mail and rank.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { isGameOn } from "../players/weeklyGames";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { nextWeek, now } from "../time";

const { Successed, Failed } = proto.Msg_SendKnifeThrowingScoreRsp.ErrorCode;
const { OpenFunctionName_FlyKnife } = tab.OpenFunctionName;

const [GOLD, DIAMOND] = [1, 2];
const DAY = 24 * 60 * 60;

/** On the first day of the knives. */
function player(cups = 320): TestPlayer {
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  // The record stays at 320 until the loop below is done, whatever cups were asked for. With 319
  // the game would not be on for this player and the loop would not end.
  Object.assign(client.player.role.rankData, { score: cups, historyMaxScore: 320 });
  // Goes to the next start of a week at least once, even if the game is on already, so that the
  // test begins on day 1 and not in the middle of a week.
  do pass(nextWeek() - now());
  while (!isGameOn(client.player, OpenFunctionName_FlyKnife));
  Object.assign(client.player.role.rankData, { historyMaxScore: cups });
  return client;
}

function score(client: TestPlayer, gateId: number, score: number) {
  client.send(Ptl.SendKnifeThrowingScoreReq, { gateId, score });
  return client.received(Ptl.SendKnifeThrowingScoreRsp);
}

function claim(client: TestPlayer, gateId: number) {
  client.send(Ptl.GetKnifeThrowingAwardReq, { gateId });
  return client.received(Ptl.GetKnifeThrowingAwardRsp);
}

function ranking(client: TestPlayer) {
  testWorld.players.save();
  client.send(Ptl.GetKnifeThrowingRankReq);
  return client.received(Ptl.GetKnifeThrowingRankRsp);
}

test("a claim brings all stars of the day's best run, once", () => {
  const client = player();
  expect(claim(client, 1).result).toBe(Failed);
  // The second run is worse and must change nothing: the best stays 9, which is enough for two of
  // the three stars.
  const runs = [9, 4].map((knives) => score(client, 1, knives).gateData);
  expect(runs).toMatchObject([
    { gateId: 1, topScore: 9, awardStatus: [1, 1, 0] },
    { gateId: 1, topScore: 9, awardStatus: [1, 1, 0] },
  ]);
  expect(claim(client, 1)).toMatchObject({
    result: Successed,
    awards: [
      { rewardId: GOLD, rewardCount: 1000 },
      { rewardId: DIAMOND, rewardCount: 10 },
    ],
    gateData: { awardStatus: [2, 2, 0] },
  });
  // The first claim took both stars at once, so nothing is left and the gold stays at 1000.
  expect([claim(client, 1).result, client.player.role.gold]).toEqual([Failed, 1000]);
});

test("no score counts that can't be, or comes too early or too late", () => {
  const client = player();
  // On day 1, 25 is one knife too many and -1 too few. Day 2 hasn't come yet, nor has day 8, and
  // day 0 has no level.
  const tries = [
    [1, 25],
    [1, -1],
    [2, 5],
    [0, 5],
    [8, 5],
  ] as const;
  expect(tries.map(([day, knives]) => score(client, day, knives).result)).toEqual(
    tries.map(() => Failed),
  );
  pass(DAY);
  // Both ends of the range count, 24 and 0, and day 1 can still be played on day 2.
  expect([score(client, 2, 24).result, score(client, 1, 0).result]).toEqual([Successed, Successed]);
  // With the day above, seven days have passed. The week is over, and the game rests in the one
  // that follows.
  pass(6 * DAY);
  expect(score(client, 1, 5).result).toBe(Failed);
  expect(score(player(319), 1, 5).result).toBe(Failed);
});

test("stars that nobody claimed come by mail, and the next time all begins anew", () => {
  const client = player();
  score(client, 1, 5);
  // The week has to end before the tick, since rewards go out by mail when their round is over.
  pass(7 * DAY);
  testWorld.tick();
  client.takeMail();
  expect(client.player.role.gold).toBe(500);
  // Two weeks after the start the game is on again, so the player finds day 1 and an empty record.
  pass(7 * DAY);
  client.send(Ptl.GetKnifeThrowingDataReq);
  const { gateDataList, curtDay } = client.received(Ptl.GetKnifeThrowingDataRsp);
  expect([curtDay, gateDataList[0]]).toMatchObject([1, { topScore: 0, awardStatus: [0, 0, 0] }]);
});

test("the ranking adds up the days, each up to its third star", () => {
  const client = player();
  expect(ranking(client)).toMatchObject({ selfRank: 1001, selfScore: 0 });
  pass(DAY);
  // If the third step of day 1 is 13, the runs add 8, then 13 - 8 = 5, then 3 for day 2, which
  // makes 16. The day passed above is what opens day 2.
  for (const [day, knives] of [
    [1, 8],
    [1, 20],
    [2, 3],
  ] as const)
    score(client, day, knives);
  const { rankData, selfRank, selfScore } = ranking(client);
  expect([selfScore, rankData[selfRank - 1]]).toMatchObject([
    16,
    { score: 16, roleData: { roleUUID: client.player.role.id } },
  ]);
});

test("after the login, at midnight and with the last day the client hears whether it runs", () => {
  const client = player();
  client.comeBack(false);
  expect(client.received(Ptl.KnifeThrowingChangePush).open).toBe(true);
  pass(DAY);
  testWorld.tick();
  expect(client.received(Ptl.KnifeThrowingChangePush).open).toBe(true);
  // Seven days after the start the game is over, so this push says that it is closed.
  pass(6 * DAY);
  testWorld.tick();
  expect(client.received(Ptl.KnifeThrowingChangePush).open).toBe(false);
});

test("a gift is sold as often as it says", () => {
  const client = player();
  const buy = () => {
    client.send(Ptl.PayStartReq, { rechargeID: 4654 });
    const { orderID, errCode } = client.received(Ptl.PayStartRsp);
    // A refused order has no gift to wait for, so null stands for a bag that is sold out.
    if (errCode !== 0) return null;
    client.send(Ptl.PayEndReq, { orderID });
    return client.received(Ptl.BuyKnifeThrowingGiftRsp).boughtNum;
  };
  expect([buy(), buy(), buy()]).toEqual([1, 2, null]);
  // Both bags together, as the player began without diamonds.
  expect(client.player.role.diamond).toBe(2600);
});
