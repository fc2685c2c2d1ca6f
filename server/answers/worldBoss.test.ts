/*
 * Plays the world boss requests with test clients against the one testWorld and checks the
 * replies. The helpers send a request and read its response, and a fight is split into begin and
 * end, so that the clock can run on in between. After pass has moved the time, testWorld.tick
 * works off what is due by then, so the checks on boxes and mail come after both.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;
const Summoned = proto.Msg_WorldBossSummonRsp.ErrorCode;
const Drawn = proto.Msg_WorldBossCompassLotteryRsp.ErrorCode;
const { FreeBox, KillBox } = proto.WorldBossBoxType;
const [SUMMON, CHALLENGE, COMPASS] = [12, 13, 101];
const HOUR = 3600;

function challenger(): TestPlayer {
  const client = new TestPlayer();
  client.player.role.rankData.historyMaxScore = 100_000;
  return client;
}

const summon = (client: TestPlayer) => {
  client.send(Ptl.WorldBossSummonReq);
  return client.received(Ptl.WorldBossSummonRsp).ret;
};

const take = (client: TestPlayer, boxType: proto.WorldBossBoxType) => {
  client.send(Ptl.GetWorldBossBoxReq, { boxType });
  return client.received(Ptl.GetWorldBossBoxRsp).ret;
};

/** False when the server refuses it. */
function begin(client: TestPlayer): boolean {
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.SinglePve });
  const { result, fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  if (result !== proto.Msg_StartMatchFightRsp.ErrorCode.Succeed) return false;
  client.send(FightPtl.FightReadyReq, { fightInstanceId });
  return true;
}

function end(client: TestPlayer, isWon: boolean): void {
  // Needs a running match, so this may follow only a begin that the server has allowed.
  const seat = testWorld.matches.of(client.player)!;
  // The same 5000 for a won and a lost fight, which keeps the sums in the ranking easy to check.
  seat.side.damage.set(1, 5000);
  if (isWon) seat.win();
  else seat.giveUp();
}

function fight(client: TestPlayer, isWon: boolean): boolean {
  const isAllowed = begin(client);
  if (isAllowed) end(client, isWon);
  return isAllowed;
}

/**
 * Tells how many diamonds the waiting mail brings, by comparing before and after. Without new mail
 * it is 0.
 */
const mailed = (client: TestPlayer): number => {
  const { diamond } = client.player.role;
  client.takeMail();
  return client.player.role.diamond - diamond;
};

const ranking = (client: TestPlayer) => {
  client.send(Ptl.WorldBossDamageRanklistReq);
  return client.received(Ptl.WorldBossDamageRanklistRsp).roles;
};

const ownRow = (client: TestPlayer) =>
  ranking(client).find(({ roleInfo }) => roleInfo?.roleUUID === client.player.role.id);

test("one summons it, everybody fights it for an hour, then it leaves its boxes", () => {
  // Robots may have summoned one by now.
  pass(4 * HOUR);
  const [summoner, other] = [challenger(), challenger()];
  // Refused for want of a ticket. With a boss already there the reply would be Exist, since that
  // is checked first.
  expect(summon(summoner)).toBe(Summoned.Failed);
  // One ticket is for this boss, the other for the second summoning at the end.
  summoner.player.add({ [SUMMON]: 2 });
  expect([summon(summoner), summon(other)]).toEqual([Summoned.Succeed, Summoned.Exist]);
  expect(summoner.player.item(SUMMON)?.count).toBe(1);
  expect(other.received(Ptl.PushWorldBossInfo).boss?.summonRoleName).toBe(
    summoner.player.role.name,
  );

  // Three fights are free, won or lost. The fourth is refused, as there is no ticket yet.
  expect([true, false, false, false].map((isWon) => fight(other, isWon))).toEqual([
    ...[true, true, true],
    false,
  ]);
  other.player.add({ [CHALLENGE]: 1 });
  expect([fight(other, false), fight(other, false)]).toEqual([true, false]);
  // Three free fights and a paid one make 4 * 5000. The refused attempts count for nothing.
  expect(ownRow(other)).toMatchObject({ Damage: 20_000, WinCount: 1, ChallengeCount: 4 });
  summoner.send(Ptl.PlayerInfoReq, { roleId: other.player.role.id });
  expect(summoner.received(Ptl.PlayerInfoRsp).worldBossInfo.totalKillBossNum).toBe(1);
  // A kill and an untouched free box are there, but boxes are closed while the boss can still be
  // fought.
  expect(take(other, FreeBox)).toBe(Failed);

  // What has begun still counts.
  begin(summoner);
  pass(HOUR);
  testWorld.tick();
  end(summoner, false);
  expect(fight(summoner, true)).toBe(false);
  const ids = ranking(other).map(({ roleInfo }) => roleInfo?.roleUUID);
  // The two players and thirty others. The set makes sure that nobody is listed twice.
  expect(new Set(ids).size).toBe(2 + 30);
  pass(300);
  testWorld.tick();
  for (const client of [summoner, other]) expect(mailed(client)).toBeGreaterThan(0);
  // Another tick must not pay the same ranking again.
  testWorld.tick();
  expect(mailed(other)).toBe(0);

  // One free box, and one more for the single kill.
  expect([FreeBox, FreeBox, KillBox, KillBox].map((box) => take(other, box))).toEqual([
    ...[Succeed, Failed],
    ...[Succeed, Failed],
  ]);

  pass(HOUR);
  // The summoner never took this one: it is gone because its time is over.
  expect(take(summoner, FreeBox)).toBe(Failed);
  expect(summon(summoner)).toBe(Summoned.Succeed);
  expect(ownRow(other)).toBeUndefined();
});

test("each turn of the wheel costs a ticket and brings what it stops at", () => {
  const client = challenger();
  const turn = () => {
    client.send(Ptl.WorldBossCompassLotteryReq);
    return client.received(Ptl.WorldBossCompassLotteryRsp);
  };
  expect(turn().result).toBe(Drawn.NotEnough);
  client.player.add({ [COMPASS]: 1 });
  const { result, ID, rewards } = turn();
  // The last ticket may leave no item behind at all, hence the fallback to 0.
  expect([result, client.player.item(COMPASS)?.count ?? 0]).toEqual([Drawn.Succeed, 0]);
  // A place may hold a box.
  expect(rewards.length).toBeGreaterThan(0);
  expect(ID).toBeGreaterThan(0);
  expect(turn().result).toBe(Drawn.NotEnough);
});
