/*
 * Checks the fight log and the reports made from it, mostly through the messages that a client
 * would exchange with the server. Fights reach the log in two ways: played and given up in the
 * test world, or written into it directly by haveFought, which is enough where only the log
 * matters. The report helper then sends the request and hands back its result code. Time is moved
 * on with pass, so that fights grow old and daily counts start again.
 */
import { expect, test } from "vitest";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { fightLogOf, remember } from "../players/fightLog";
import { isKeptOut } from "../players/reports";
import { playerFrom, textOf } from "../players/savedPlayer";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";

const { PvP, PvE, Training, RaidPveBoss } = proto.FightType;
const { Succeed, ParamError, NonPve, OutTime, CountExceeded } = proto.Msg_ReportRsp.ErrorCode;

/**
 * In seconds, the unit that pass takes.
 */
const HOUR = 60 * 60;

const idOf = ({ player }: TestPlayer) => player.role.id;

/** Both fought, and the other one was `partner`. */
function haveFought(test: TestPlayer, partner: string, fightType = PvE, waveNum = 0): void {
  // The wave number serves as a mark by which a test can tell one remembered fight from another.
  const end = new proto.Msg_FightEnd({ fightType, waveNum });
  // The order counts: the player's own data comes first and the partner's second, because a report
  // compares its role id with the second entry.
  const [own, other] = [idOf(test), partner].map((roleId) => new proto.FightData({ roleId }));
  remember(test.player, end, [own!, other!]);
}

/**
 * FightLogIndex is the position in the log, where the oldest fight has 0. The returned code comes
 * from the answer, so a refused report doesn't throw.
 */
function report(
  test: TestPlayer,
  roleId: string,
  FightLogIndex = 0,
): proto.Msg_ReportRsp.ErrorCode {
  test.send(Ptl.ReportReq, { roleId, FightLogIndex });
  return test.received(Ptl.ReportRsp).result;
}

test("a ranked fight is remembered with both decks, over a restart too; training isn't", () => {
  const test = new TestPlayer();
  test.player.role.rankData.score = 100;
  for (const type of [PvP, Training]) {
    test.send(Ptl.StartMatchFightReq, { type });
    // The search has to have led to a fight after these ticks, since the next line reads the
    // fight's id without checking for null.
    for (let tick = 0; tick < 31; tick++) testWorld.matches.tick();
    test.send(FightPtl.FightReadyReq, { fightInstanceId: testWorld.matches.of(test.player)!.id });
    test.send(FightPtl.FightSurrender);
  }
  test.send(Ptl.FightLogReq);
  const { fightLogs } = test.received(Ptl.FightLogRsp);
  expect(fightLogs).toHaveLength(1);
  const { Type, ChangeScore, FightDatas, WinRoleId } = fightLogs[0]!;
  expect([Type, ChangeScore]).toEqual([PvP, -15]);
  // The player gave up, so the winner is the other one, whose data comes second.
  expect(FightDatas.map(({ roleId }) => roleId)).toEqual([idOf(test), WinRoleId]);
  expect(FightDatas.map(({ deckData }) => deckData.length)).toEqual([5, 5]);
  // Writing the player out as text and reading it back under the same id does what a restart does
  // to a saved player.
  expect(fightLogOf(playerFrom(textOf(test.player), idOf(test)))).toEqual(fightLogs);
});

test("only the last twenty are kept, the latest at the end", () => {
  const test = new TestPlayer();
  // Of the waves 1 to 22, the first two drop out: 22 - 20 = 2, so the oldest one left is wave 3.
  for (let wave = 1; wave <= 22; wave++) haveFought(test, "r1", PvE, wave);
  const waves = fightLogOf(test.player).map(({ WaveNum }) => WaveNum);
  expect([waves.length, waves[0], waves.at(-1)]).toEqual([20, 3, 22]);
});

// Each row changes one thing about a permitted report: a cooperative fight with r1, at index 0,
// reported at once. The index -1 finds no fight, so no partner matches it, and 25 hours are just
// past the limit of one day.
test.each([
  { what: "a partner", result: Succeed },
  { what: "a partner against a boss", type: RaidPveBoss, result: Succeed },
  { what: "an opponent", type: PvP, result: NonPve },
  { what: "somebody else", roleId: "r2", result: ParamError },
  { what: "oneself", roleId: "self", result: ParamError },
  { what: "a fight that isn't there", index: -1, result: ParamError },
  { what: "yesterday's partner", hours: 25, result: OutTime },
])("a report of $what", ({ type = PvE, roleId = "r1", index = 0, hours = 0, result }) => {
  const test = new TestPlayer();
  haveFought(test, "r1", type);
  pass(hours * HOUR);
  // The player's id exists only once the player has been made, so the table says "self" and the id
  // is put in here.
  expect(report(test, roleId === "self" ? idOf(test) : roleId, index)).toBe(result);
});

test("each fight is reported once, and three a day", () => {
  const test = new TestPlayer();
  for (const partner of ["r1", "r2", "r3", "r4"]) haveFought(test, partner);
  // The digit in the id gives the position: "r3" fought third and is at index 2. The second report
  // of r1 meets a fight already marked, succeeds and isn't counted, so r4 is the fourth to count
  // and is refused.
  const reports = ["r1", "r1", "r2", "r3", "r4"].map((id) => report(test, id, Number(id[1]) - 1));
  expect(reports).toEqual([Succeed, Succeed, Succeed, Succeed, CountExceeded]);
  test.send(Ptl.FightLogReq);
  const { fightLogs } = test.received(Ptl.FightLogRsp);
  expect(fightLogs.map(({ isReport }) => isReport)).toEqual([true, true, true, false]);
});

test("three reporters in a day keep a player out for a day, who hears of it at the login, too", () => {
  const idler = new TestPlayer();
  const reporters = Array.from({ length: 4 }, () => new TestPlayer());
  const reportBy = (reporter: TestPlayer) => {
    // A new fight for each report, because a second report of the same fight would succeed without
    // counting. The new one is at the end of the log, hence length - 1.
    haveFought(reporter, idOf(idler));
    expect(report(reporter, idOf(idler), fightLogOf(reporter.player).length - 1)).toBe(Succeed);
  };
  // Array.from promises an array but not its length, so the cast tells the compiler that all four
  // are there.
  const [first, second, third, fourth] = reporters as [
    TestPlayer,
    TestPlayer,
    TestPlayer,
    TestPlayer,
  ];
  // Three reports but two reporters: the second one counts once, and the player isn't kept out
  // yet.
  for (const reporter of [first, second, second]) reportBy(reporter);
  expect(isKeptOut(idler.player)).toBe(false);
  // Yesterday's reports are forgotten.
  pass(24 * HOUR);
  // If the reports of the day before still counted, the first reporter would make this the third
  // and the player would be kept out here.
  for (const reporter of [second, third]) reportBy(reporter);
  expect(isKeptOut(idler.player)).toBe(false);
  // The player is away when the deciding report comes in, so the message read below has to come
  // from the login.
  idler.leave();
  reportBy(fourth);
  expect(isKeptOut(idler.player)).toBe(true);
  idler.comeBack(false);
  const { unsealUTC } = idler.received(Ptl.PushPveForbidInfo);
  pass(24 * HOUR);
  expect(isKeptOut(idler.player)).toBe(false);
  expect(unsealUTC).toBeGreaterThan(0);
});
