/*
 * Checks the goals of three limited activities: holding out with partners, the world's boss, and
 * raids with their ranking. Most progress is fed in directly through `heldOut`, `countDeed` and
 * `addPoints`, while rewards are claimed with the client's own messages. Moving the clock by a
 * week shows what Monday does to what was left unclaimed or ranked.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { raidContest } from "../boards/contests";
import { addPoints } from "../boards/RoundRanking";
import { heldOut } from "../occasions";
import { countDeed, OtherDeed } from "../players/deeds";
import { robot } from "../robots";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { Succeed, Failed } = proto.CommonErrorCode;
const { challengeType, summonType } = proto.ActivityWorldBossAwardType;
const { TaskFinishType_ChallengeBossCount } = tab.TaskFinishType;
const { LimitActivityID_InvitePve } = tab.LimitActivityID;
const { WorldChannelPvE } = proto.FightType;
const { WorldChannel } = proto.ChatChannelType;
/**
 * In seconds. A step of this length crosses exactly one Monday, whatever day the test starts on.
 */
const WEEK = 7 * 24 * 60 * 60;

/**
 * Starts without gold and diamonds, so that what a reward brings can be read straight from the
 * role.
 */
function veteran(): TestPlayer {
  const client = new TestPlayer({ gold: 0, diamond: 0 });
  Object.assign(client.player.role.rankData, { score: 3000, historyMaxScore: 3000 });
  return client;
}

/**
 * Gives undefined when the activity isn't among the open ones, which is why the callers read the
 * result with `?.` or a default.
 */
function recordOf(client: TestPlayer, id: tab.LimitActivityID) {
  client.send(Ptl.LimitActivityReq);
  const { openingActivities } = client.received(Ptl.LimitActivityRsp);
  return openingActivities.find(({ ID }) => ID === id);
}

test("each partner counts once, by an invitation and for a hundred waves", () => {
  const client = veteran();
  const claim = (playerCnt: number) => {
    client.send(Ptl.ReceiveActivityInvitePveTaskReq, { playerCnt });
    return client.received(Ptl.ReceiveActivityInvitePveTaskRsp).result;
  };
  const { fighter: friend } = robot(7);
  // Neither of these counts: the first ends a wave short of 100, the second has no partner.
  heldOut.happen(client.player, 99, friend);
  heldOut.happen(client.player, 100, null);
  expect(claim(1)).toBe(Failed);
  // The same partner twice still makes one, so the goal for two partners stays out of reach below.
  for (let i = 0; i < 2; i++) heldOut.happen(client.player, 100, friend);
  // One partner is enough for the first goal, which is paid out once. The repeated claim fails, as
  // do those for 2 and 4 partners.
  expect([claim(1), claim(1), claim(2), claim(4)]).toEqual([Succeed, Failed, Failed, Failed]);
  expect(client.player.role.diamond).toBe(6);
  const { invitePveInfo } = recordOf(client, LimitActivityID_InvitePve) ?? {};
  expect(invitePveInfo?.InvitedPlayers).toEqual([friend.name]);
  // A claimed goal shows as 2, and the five others, not reached, as 0.
  expect(invitePveInfo?.awardStatus.map(({ bget }) => bget)).toEqual([2, 0, 0, 0, 0, 0]);
});

test("an invitation to a fight counts for both sides", () => {
  const pair = [veteran(), veteran()] as const;
  const fields = { type: WorldChannelPvE, channel: WorldChannel };
  pair[0].send(Ptl.CreatePveRoomReq, fields);
  const { roomID } = pair[0].received(Ptl.CreatePveRoomRsp);
  pair[1].send(Ptl.AllianceFightAcceptReq, { ...fields, roomID });
  for (const client of pair) {
    const { fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
    client.send(FightPtl.FightReadyReq, { fightInstanceId });
  }
  const { waves } = testWorld.matches.of(pair[0].player)!.fight;
  // Puts the running fight in wave 101, past the hundred that the goal asks for, without playing
  // the waves.
  Object.assign(waves, { number: 101 });
  for (const client of pair) client.send(FightPtl.FightSurrender);
  const partners = pair.map(
    (client) => recordOf(client, LimitActivityID_InvitePve)?.invitePveInfo?.InvitedPlayers,
  );
  // Reversed, because each side has the other's name in its list.
  expect(partners).toEqual(pair.map(({ player }) => [player.role.name]).reverse());
});

test("the world's boss is fought and summoned for rewards of their own; Monday mails the rest", () => {
  const client = veteran();
  const claim = (awardType: proto.ActivityWorldBossAwardType, awardCnt: number) => {
    client.send(Ptl.ReceiveActivityWorldBossTaskReq, { awardType, awardCnt });
    return client.received(Ptl.ReceiveActivityWorldBossTaskRsp).result;
  };
  countDeed(client.player, OtherDeed.FightWorldBoss);
  // The client is told of the progress without having asked for it.
  expect(client.unread).toContain("ChangeActivityRsp");
  // Fighting the boss counts for the challenge goal alone, so the one for summoning can't be
  // claimed yet.
  expect([claim(summonType, 1), claim(challengeType, 1)]).toEqual([Failed, Succeed]);
  countDeed(client.player, OtherDeed.SummonWorldBoss);
  // Read after the challenge reward was claimed, so that a later rise can only come from the mail.
  const { diamond } = client.player.role;
  pass(WEEK);
  // The summon was counted but its reward not claimed in time. It can't be claimed any more, and
  // comes by mail instead.
  expect(claim(summonType, 1)).toBe(Failed);
  client.takeMail();
  expect(client.player.role.diamond).toBeGreaterThan(diamond);
});

test("raids bring rewards, and their points a place among robots, rewarded on Monday", () => {
  // `idle` scores no points, to show at the end that taking no part brings no reward.
  const [client, idle] = [veteran(), veteran()];
  countDeed(client.player, TaskFinishType_ChallengeBossCount, 3);
  client.send(Ptl.ReceiveActivityRaidPveBossTaskReq, { rewardCnt: 3 });
  expect(client.received(Ptl.ReceiveActivityRaidPveBossTaskRsp).result).toBe(Succeed);

  const ranking = () => {
    client.send(Ptl.ActivityRaidPveBossRankDataReq);
    return client.received(Ptl.ActivityRaidPveBossRankDataRsp);
  };
  addPoints(client.player, raidContest, 10);
  addPoints(client.player, raidContest, 590);
  testWorld.players.saveAll();
  const { RankData, score } = ranking();
  // The points add up, 10 + 590 = 600, which puts the player first in a list of 50.
  expect([RankData?.list.length, RankData?.rankNum, score]).toEqual([50, 1, 600]);
  expect(RankData?.list[0]?.roleData.roleUUID).toBe(client.player.role.id);

  pass(WEEK);
  // The clock alone sends nothing: the ranking is rewarded when the world ticks.
  testWorld.tick();
  const stones = () => client.player.item(16)?.count ?? 0;
  // The reward waits in the mail by now and isn't among the items until it is taken.
  const before = stones();
  client.takeMail();
  expect(stones() - before).toBe(150);
  expect(ranking()).toMatchObject({ score: 0 });
  testWorld.tick();
  client.takeMail();
  idle.takeMail();
  // Another tick in the same week must not reward again: the gain stays at 150, and `idle` still
  // has none.
  expect([stones() - before, idle.player.item(16)?.count ?? 0]).toEqual([150, 0]);
});
