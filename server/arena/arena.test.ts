/*
 * Plays the arena with test clients and checks points, places, rewards and notices. Tests that
 * need a known ladder call waitForTuesday first: it crosses into a new week, which sets players
 * back to 0 and robots to their starting points, whatever earlier tests in the shared testWorld
 * have done. Some steps go through requests, others straight to testWorld.arena to set up places
 * quickly. The test of a restart builds worlds of its own in a temporary folder.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { coresOf } from "@/Logic/CollectCore/core.rules";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { Fight } from "../fight/Fight";
import { timesDone } from "../players/deeds";
import { mailsOf } from "../players/mails";
import { newPlayer } from "../players/newPlayer";
import { isRobot } from "../robots";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, thisWeek, today } from "../time";
import { World } from "../World";
import { defenderOf } from "./ArenaFight";
import { tellOfAttack } from "./attack";
import { standingOf } from "./standing";

const { Succeed, Failed } = proto.CommonErrorCode;
const { CTI_ArenaCoin } = proto.ConstItemID;
const Matched = proto.Msg_StartMatchFightRsp.ErrorCode;

const DAY = 86_400;

function gladiator(): TestPlayer {
  const client = new TestPlayer({ diamond: 1000 });
  client.player.role.rankData.historyMaxScore = 3000;
  return client;
}

/** Rewards come a few players a second. */
function wait(seconds: number): void {
  // The clock jumps first, and the ticks then work off what has become due. Twenty of them leave
  // room for payments that are spread out.
  pass(seconds);
  for (let i = 0; i < 20; i++) testWorld.tick();
}

/** To noon of the next Tuesday, so that no day and no week ends by chance. */
function waitForTuesday(): void {
  // Day 7 * week - 3 is a Monday, so - 2 is the Tuesday: for week 1 that is day 5, 6 January 1970.
  // Taking the next week means that at least one Sunday midnight is crossed, even when it is
  // Tuesday already.
  wait(startOf(7 * (thisWeek() + 1) - 2) + DAY / 2 - now());
}

function home(client: TestPlayer) {
  client.send(Ptl.ArenaContestHomeReq);
  return client.received(Ptl.ArenaContestHomeRsp);
}

/**
 * Sends the first four cards of the deck in use and, as the fifth, either its own or the given
 * one. Passing a card from the first four makes a deck with a duplicate.
 */
function defend(client: TestPlayer, change?: string): proto.CommonErrorCode {
  const [deck] = client.player.role.decks;
  const deckItems = [...deck!.deckItems.slice(0, 4), change ?? deck!.deckItems[4]!];
  const data = new proto.DeckData({ deckItems, lord: deck!.lord });
  client.send(Ptl.ChangeDefendDecksReq, { data });
  return client.received(Ptl.ChangeDefendDecksRsp).result;
}

function attack(client: TestPlayer, roleID: string): boolean {
  // Old messages are dropped, so that the answer read below belongs to this attempt.
  client.inbox.clear();
  client.send(Ptl.ArenaContestCreatRoomReq, { roleID });
  const { result, fightInstanceId } = client.received(Ptl.StartMatchFightRsp);
  if (result === Matched.Succeed) client.send(FightPtl.FightReadyReq, { fightInstanceId });
  return result === Matched.Succeed;
}

test("a won attack brings points and coins, a lost one takes nothing; five fights a day are free", () => {
  waitForTuesday();
  const client = gladiator();
  const { list, availCnt } = home(client);
  // The first row is the player, followed by the five opponents, which makes six.
  const [own, opponent] = list;
  expect([own?.roleId, own?.curScore, list.length, availCnt]).toEqual([
    client.player.role.id,
    0,
    6,
    5,
  ]);
  // A smaller number is a better place, so all five stand ahead.
  expect(list.slice(1).every(({ curRank }) => curRank < own!.curRank)).toBe(true);
  // Refused because there is no deck for defence yet. Once one is set, the same attack is allowed.
  expect(attack(client, opponent!.roleId)).toBe(false);
  // The first deck holds the same card twice and is refused, the second is the complete deck in
  // use.
  expect([defend(client, client.player.role.decks[0]!.deckItems[0]), defend(client)]).toEqual([
    Failed,
    Succeed,
  ]);
  // Nobody has this id: with ten points between robots and 1990 at the top, the last one is r200.
  expect(attack(client, "r1000")).toBe(false);

  expect(attack(client, opponent!.roleId)).toBe(true);
  testWorld.matches.of(client.player)!.win();
  const { addArenaContestScore: gain } = client.received(FightPtl.FightEnd);
  // The attacker has 0 points, so the lead is the opponent's whole score: 50 would bring
  // ceil(12.5) = 13, while 30 would bring 8 and is raised to 10.
  expect(gain).toBe(Math.max(10, Math.ceil(opponent!.curScore / 4)));
  expect(client.player.item(CTI_ArenaCoin)?.count).toBe(10);
  const after = home(client);
  expect(after.list[0]).toMatchObject({ curScore: gain });
  // lastRank is the place held just before the victory was counted.
  expect(after.list[0]!.curRank).toBeLessThan(after.lastRank);

  // Four defeats and the victory use up the five free fights. The points must stay as they are.
  for (let i = 0; i < 4; i++) {
    expect(attack(client, opponent!.roleId)).toBe(true);
    client.send(FightPtl.FightSurrender);
  }
  expect(home(client).list[0]!.curScore).toBe(gain);
  expect(attack(client, opponent!.roleId)).toBe(false);
  client.send(Ptl.BuyArenaContestFightCntReq);
  expect(client.received(Ptl.BuyArenaContestFightCntRsp)).toMatchObject({ availCnt: 1, buyCnt: 1 });
  // One more fight has cost 20 of the 1000 diamonds.
  expect(client.player.role.diamond).toBe(980);
  client.send(Ptl.ArenaContestFightLogReq);
  const log = client.received(Ptl.ArenaContestFightLogRsp).list;
  // The victory came first, so the log runs from the oldest fight to the newest.
  expect(log.map(({ IsWin }) => IsWin)).toEqual([true, false, false, false, false]);
  // The refused attacks are not counted as fights.
  expect(timesDone(client.player, tab.TaskFinishType.TaskFinishType_FightCount)).toBe(5);
});

test("an opponent whose place has changed can still be attacked, also without a deck for defence", () => {
  waitForTuesday();
  const [client, other] = [gladiator(), gladiator()];
  home(other);
  home(client);
  // Far above the robots, so these two hold places 1 and 2. For the first place the offers are the
  // five right behind, which is sure to include the other player.
  testWorld.arena.addPoints(client.player, 7000);
  testWorld.arena.addPoints(other.player, 6999);
  defend(client);
  client.send(Ptl.ArenaContestHomeListReq, { showRefreshTip: true });
  const { id: roleID } = other.player.role;
  const row = client
    .received(Ptl.ArenaContestHomeListRsp)
    .list.find(({ roleId }) => roleId === roleID);
  // Only the attacker has set a deck for defence. The other one is shown with the deck in use.
  expect(row?.deckData).toHaveLength(5);

  // 6999 + 2 = 7001 passes the 7000 of the client, so the two change places.
  testWorld.arena.addPoints(other.player, 2);
  // Sends the place from the old list. As it is no longer right, the server asks for a refresh.
  client.send(Ptl.ArenaContestGetFightListReq, { roleID, rank: row!.curRank });
  expect(client.received(Ptl.ArenaContestGetFightListRsp).refresh).toBe(true);
  // Asked without showRefreshTip, the list keeps its opponents but shows their present places: the
  // other one has moved up by one.
  client.send(Ptl.ArenaContestHomeListReq);
  const places = client.received(Ptl.ArenaContestHomeListRsp).list;
  expect(places.find(({ roleId }) => roleId === roleID)?.curRank).toBe(row!.curRank - 1);
  expect(attack(client, roleID)).toBe(true);
});

test("everybody has five opponents, all of them ahead where there are as many", () => {
  waitForTuesday();
  const client = gladiator();
  home(client);
  // Robots stand ten points apart, up to 1990.
  const placesAt = (points: number) => {
    // addPoints only adds, so the difference to the present score is passed, which may be
    // negative.
    testWorld.arena.addPoints(
      client.player,
      points - testWorld.arena.pointsOf(client.player.role.id),
    );
    pass(60);
    client.send(Ptl.ArenaContestHomeListReq, { showRefreshTip: true });
    const { list } = client.received(Ptl.ArenaContestHomeListRsp);
    return list.slice(1).map(({ curRank }) => curRank);
  };
  // Nine robots, from 1910 to 1990, are ahead, which makes place 10. Half of that is 5, but five
  // offers need to start after min(5, 9 - 5) = 4 rows, so they are places 5 to 9.
  expect(placesAt(1905)).toEqual([5, 6, 7, 8, 9]);
  // Five robots are ahead, just enough: the start is min(3, 0) = 0, and all of them are offered.
  expect(placesAt(1945)).toEqual([1, 2, 3, 4, 5]);
  // Nobody is ahead of the first place, so the top six are taken and the player is left out of
  // them.
  expect(placesAt(2000)).toEqual([2, 3, 4, 5, 6]);
});

test("who has lost a place while away hears of it, until the log is read", () => {
  waitForTuesday();
  const [client, other] = [gladiator(), gladiator()];
  // One point apart. A victory brings at least 10, so the other one gets to 3010 and passes.
  testWorld.arena.addPoints(client.player, 3001);
  testWorld.arena.addPoints(other.player, 3000);
  // Has to be gone before the attack, as this is about a loss that is heard of later.
  client.leave();
  tellOfAttack(testWorld.arena, other.player, client.player, true);
  client.comeBack();
  home(client);
  expect(client.unread).toContain("ArenaContestNoticeRankDown");
  client.send(Ptl.ArenaContestFightLogReq);
  // Removes the notice already received, so the check below sees only what the second visit
  // brings.
  client.inbox.clear();
  home(client);
  expect(client.unread).not.toContain("ArenaContestNoticeRankDown");
});

test("a day that ended while the server was off is paid, too", () => {
  const folder = mkdtempSync(join(tmpdir(), "arena-"));
  const world = new World(folder);
  const player = newPlayer("u1", "gladiator");
  standingOf(player);
  world.players.add(player);
  // Closed before the clock moves on, so the day ends while no world is running.
  world.close();
  pass(DAY);
  // Reads the same folder, where the saved day is now yesterday. The first tick finds it behind
  // today and pays it.
  const again = new World(folder);
  again.tick();
  const titles = mailsOf(again.players.find("u1")!).map(({ letter }) => letter.title);
  expect(titles).toContain("擂台赛今日排名奖励");
  rmSync(folder, { recursive: true });
});

test("a deck for defence fights with all that its owner has grown since", () => {
  const client = gladiator();
  home(client);
  defend(client);
  const { player } = client;
  // From here on everything changes after the deck was saved: alliance, core and card level. The
  // fighter must show the new values.
  player.role.allianceData = new proto.RoleAllianceData({ allianceName: "高塔" });
  const card = player.role.defendDeckData[0]!.staticId;
  const [core] = coresOf(card);
  player.add({ [core!.ID]: 1 });
  Object.assign(player.item(core!.ID)!, { active: true, level: 2 });
  player.item(card)!.level = 7;
  const { allianceName, deckData } = defenderOf(player);
  expect([allianceName, deckData[0]?.level, deckData[0]?.coresLv[0]]).toEqual(["高塔", 7, 2]);
});

test("each day pays by place, also who is away; a week ends with a new start for all", () => {
  waitForTuesday();
  const client = gladiator();
  home(client);
  // More than any robot has at the start of a week, so this is the first place and earns the best
  // reward.
  testWorld.arena.addPoints(client.player, 5000);
  client.leave();
  const { diamond } = client.player.role;
  // From Tuesday noon to Wednesday noon: one midnight, one daily reward.
  wait(DAY);
  client.takeMail();
  const [best] = tab.Data.ArenaContestDailyRankReward;
  expect(client.player.role.diamond - diamond).toBe(best!.RewardCountAc[0]);

  // On to Monday noon. Together with the first, six midnights have passed, from the end of Tuesday
  // to the end of Sunday, and the last one also ends the week.
  wait(5 * DAY);
  client.takeMail();
  const [first] = tab.Data.ArenaContestWeeklyRankReward;
  // The diamonds are compared with those before the first day, so its reward is in the sum again:
  // six daily ones and one for the week.
  const sum = 6 * best!.RewardCountAc[0]! + first!.RewardCountAc[0]!;
  expect(client.player.role.diamond - diamond).toBe(sum);
  client.comeBack();
  expect(home(client).list[0]).toMatchObject({ curScore: 0 });
});

test("before midnight nobody fights; the shop sells each day anew, and a pet once", () => {
  waitForTuesday();
  const client = gladiator();
  home(client);
  client.player.add({ [CTI_ArenaCoin]: 2000 });
  // Leaves only later messages, so the refresh notice expected below comes from the coming
  // midnight.
  client.inbox.clear();
  const buy = (id: number) => {
    client.send(Ptl.BuyArenaContestShopReq, { id });
    return client.received(Ptl.BuyArenaContestShopRsp).result;
  };
  // Each of the two goods can be bought once today, and there is no entry 99.
  expect([1, 1, 2, 2, 99].map(buy)).toEqual([Succeed, Failed, Succeed, Failed, Failed]);
  // Stops 60 seconds before midnight, well inside the ten minutes in which the arena is closed.
  pass(startOf(today() + 1) - now() - 60);
  client.send(Ptl.BuyArenaContestFightCntReq);
  expect(client.received(Ptl.BuyArenaContestFightCntRsp).result).toBe(
    proto.Msg_BuyArenaContestFightCntRsp.ErrorCode.OutTime,
  );
  // Ends 60 seconds after midnight. The first of the goods is for sale again, while the pet stays
  // sold.
  wait(120);
  expect(client.unread).toContain("ArenaContestNoticeRefresh");
  expect([1, 2].map(buy)).toEqual([Succeed, Failed]);
});

test("robots from close behind try each defence deck, and who loses may fall back", () => {
  waitForTuesday();
  const client = gladiator();
  home(client);
  defend(client);
  // Just above the robot with 1000 points, so there are plenty of robots close behind to attack.
  testWorld.arena.addPoints(client.player, 1001);
  const { tick } = Fight.prototype;
  let first: Fight | undefined;
  // The first fight that ticks is remembered and fails each time, while the others run the real
  // tick. It has to be a function, not an arrow, to get the fight as its this.
  const ticks = vi.spyOn(Fight.prototype, "tick").mockImplementation(function (this: Fight) {
    first ??= this;
    if (this === first) throw new Error("damaged");
    return tick.call(this);
  });
  let failures = 0;
  // Each round is half an hour, so forty make twenty hours. A watched deck is attacked every three
  // to six hours.
  for (let hours = 0; hours < 40; hours++) {
    pass(1800);
    // A fight goes on by at most 300 steps a tick, so it needs many ticks to reach its end: sixty
    // allow for 18,000 steps.
    for (let i = 0; i < 60; i++) {
      // The error comes out of the world's tick. It is caught here so that the rounds go on and
      // can show that later fights still run.
      try {
        testWorld.tick();
      } catch {
        failures++;
      }
    }
  }
  ticks.mockRestore();
  // One that fails ends none of the others.
  expect(failures).toBe(1);
  client.send(Ptl.ArenaContestFightLogReq);
  const { list } = client.received(Ptl.ArenaContestFightLogRsp);
  expect(list.length).toBeGreaterThan(2);
  // The client has attacked nobody, so each entry must name it as the defender.
  expect(list.every(({ defendName }) => defendName === client.player.role.name)).toBe(true);
  const top = testWorld.arena.top(1)[0]!;
  expect(isRobot(top.id) ? list.some(({ IsWin }) => !IsWin) : true).toBe(true);
});
