/*
 * Runs whole Worlds on a clock that the tests move by hand, and checks what must hold across their
 * parts: new days, errors, clock moves, restarts and saving. Tests of play let TestPlayers meet in
 * the shared testWorld. Those about restarts open a second World on the folder of the first, which
 * reads what that one has written. The clock belongs to the process and not to a World, so making
 * a new World can change what now() gives, also for the older ones.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, expect, test, vi } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { clock as machine, pass } from "@/testing/clock";
import * as contests from "./boards/contests";
import { addPoints } from "./boards/RoundRanking";
import { Client } from "./Client";
import { buildFrame } from "./frame";
import { mailsOf } from "./players/mails";
import { newPlayer } from "./players/newPlayer";
import { settings } from "./settings";
import { testWorld } from "./TestClient";
import { TestPlayer } from "./TestPlayer";
import { clock, now, startOf, today } from "./time";
import { afterThat, selectionEndOf } from "./tournament/calendar";
import { World } from "./World";

afterEach(() => {
  // These are shared by all tests of the file, and a clock left ahead would shift the next one.
  Object.assign(clock, { ahead: 0, goesBack: true });
  settings.developer = false;
});

test("players hear of a new day once, at midnight in China", () => {
  const midnight = Date.parse("2030-01-03T00:00:00+08:00") / 1000;
  // Stops one second short of midnight, so that the first tick must tell nothing and the next
  // second brings the new day.
  pass(midnight - 1 - now());
  const client = new TestPlayer();
  testWorld.tick();
  expect(client.unread).not.toContain("PushDailyRefresh");
  pass(1);
  testWorld.tick();
  // A second tick on the same day, which must not tell it again.
  testWorld.tick();
  expect(client.received(Ptl.PushDailyRefresh).timestamp).toBe(midnight);
  expect(client.unread).not.toContain("PushDailyRefresh");
});

test("an error in one part, or with one player, keeps what is due from nobody else", () => {
  const [first, second] = [new TestPlayer(), new TestPlayer()];
  testWorld.payouts.owe(second.player.role.id, { title: "owed", content: "" });
  const fail = () => {
    throw new Error("damaged");
  };
  vi.spyOn(testWorld.rankings, "tick").mockImplementationOnce(fail);
  vi.spyOn(first.player, "send").mockImplementationOnce(fail);
  // A new day makes the tick send to both players, and the send to the first one fails.
  pass(24 * 3600);
  // The message joins both errors: the tick throws only after it has got to the second player and
  // to the payouts.
  expect(() => testWorld.tick()).toThrow("damaged; Error: damaged");
  expect(second.unread).toContain("PushDailyRefresh");
  expect(mailsOf(second.player).map(({ letter }) => letter.title)).toContain("owed");
});

test("developers move the clock on for everybody", () => {
  const [developer, other] = [new TestPlayer(), new TestPlayer()];
  const before = now();
  const command = (content: string) => developer.send(Ptl.SimpleGmReq, { content });
  // Before the setting is on, the same command must do nothing.
  command("0 60");
  expect(now()).toBe(before);
  settings.developer = true;
  // The first three must leave the clock alone. Only the last counts: 1440 minutes are the 24 *
  // 3600 seconds expected below.
  for (const content of ["0 -5", "0 x", "0", "0 1440"]) command(content);
  expect(now()).toBe(before + 24 * 3600);
  expect(other.unread).toEqual(expect.arrayContaining(["CheckServerUTCTime", "PushDailyRefresh"]));
  expect(other.received(Ptl.CheckServerUTCTime).serverUTC).toBe(now());
});

test("a clock that was moved stays so over a restart", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const before = now();
  new World(folder).moveClock(600);
  // A World without a folder knows of no move, and puts the clock back to where it was.
  new World();
  expect(now()).toBe(before);
  // The 600 seconds come back from the folder and 60 are added, which makes 660.
  new World(folder).moveClock(60);
  expect(now()).toBe(before + 660);
  rmSync(folder, { recursive: true });
});

test("time runs on where the machine's clock is set back, also over a restart, until that has caught up", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const world = new World(folder);
  clock.goesBack = false;
  const before = now();
  const setClock = (hours: number) => {
    // The machine's clock counts in milliseconds, now() in seconds.
    machine.startOfWallClock += hours * 3_600_000;
  };
  world.tick();
  setClock(-24);
  // The machine is a day behind here, but time stands where it was, and then runs on from there by
  // the 90 seconds that pass.
  expect(now()).toBe(before);
  pass(90);
  world.tick();
  expect(now()).toBe(before + 90);
  // As long as nothing else knows of a later time, there it is what the machine says.
  new World();
  expect(now()).toBe(before + 90 - 24 * 3600);
  // Under `npm run dev` its modules are new then, but not the process.
  clock.latestAt = 0;
  // The folder still knows the later time, so now() returns to it although the machine is a day
  // behind.
  new World(folder);
  expect(now()).toBe(before + 90);
  // 24 hours back and 25 forward leave the machine one hour ahead of where it would be, so it has
  // caught up and its own time counts again: 90 + 3600.
  setClock(25);
  expect(now()).toBe(before + 90 + 3600);
  rmSync(folder, { recursive: true });
});

test("a clock that goes back over the end of a week brings nothing twice, and no end of news", () => {
  const client = new TestPlayer({ level: 30 });
  const { player } = client;
  Object.assign(player.role.rankData, { score: 3000, historyMaxScore: 3000 });
  const alliance = testWorld.alliances.find("ra1")!;
  testWorld.alliances.takeIn(alliance, player.role.id);
  client.send(Ptl.ArenaContestHomeReq);
  // Points in each contest, and below in the alliance's study, give the end of the week something
  // to pay out.
  for (const contest of Object.values(contests)) addPoints(player, contest, 100);
  const study = testWorld.alliances.studies.of(alliance);
  study.students.push(player.role.id);
  study.points += 1000;
  testWorld.commit();
  const WEEK = 7 * 24 * 3600;
  // The spy still calls the real method, so the letters are owed as usual.
  const owe = vi.spyOn(testWorld.payouts, "owe");
  testWorld.moveClock(3 * WEEK);
  // Shows that the weeks' end does pay out here; otherwise the empty list at the end would prove
  // nothing.
  expect(owe.mock.calls.length).toBeGreaterThan(3);
  owe.mockClear();
  client.inbox.clear();
  // Goes back over the same weeks and forward again, with a few ticks at each end for work that is
  // spread over seconds.
  for (const weeks of [-3, 3]) {
    testWorld.moveClock(weeks * WEEK);
    for (let i = 0; i < 5; i++) testWorld.tick();
  }
  expect(owe.mock.calls).toEqual([]);
  expect(client.unread).not.toContain("ArenaContestNoticeRefresh");
  owe.mockRestore();
});

test("the day begins for everybody within seconds, but not for all in the same one", () => {
  const clients = Array.from({ length: 120 }, () => new TestPlayer());
  const told = () => clients.filter(({ unread }) => unread.includes("PushDailyRefresh")).length;
  pass(startOf(today() + 1) - now());
  // Counts after each of three ticks how many have been told so far: fewer than half after the
  // first, all 120 after the third.
  const counts = [0, 1, 2].map(() => {
    testWorld.tick();
    return told();
  });
  expect(counts[0]).toBeLessThan(60);
  expect(counts[2]).toBe(120);
  // The next tests share this world, and would otherwise have 120 more clients connected.
  for (const client of clients) client.leave();
});

test("what all share outlives a restart: the boss and the tournament", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const first = new World(folder);
  // moveClock takes a distance and not a time, so now() is taken off the moment that is aimed at.
  first.moveClock(selectionEndOf(first.tournament.since) + afterThat(0) - now());
  const again = new World(folder);
  expect(again.tournament.bracket).toEqual(first.tournament.bracket);
  // Without this, two worlds that both have no bracket would pass as equal.
  expect(again.tournament.bracket).not.toBeNull();
  expect(again.worldBoss.info).toEqual(first.worldBoss.info);
  expect(again.worldBoss.info).not.toBeNull();
  rmSync(folder, { recursive: true });
});

test("what a request has changed holds at once, for the player and for all", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const world = new World(folder);
  const founder = newPlayer("u1", "会长");
  Object.assign(founder.role, { diamond: 1000 });
  founder.role.rankData.maxScore = 600;
  world.players.add(founder);
  // A connection that drops what it is sent will do, as only the saved state is looked at.
  const client = new Client({ send() {}, close() {} }, world);
  client.logIn("u1");
  client.enter(founder);
  const alliance = { name: "星火", Icon: 3, Instruction: "一起玩", JoinType: 0, JoinMinScore: 0 };
  // Nothing here calls commit, tick or close before the next World reads the folder, so handling
  // the request must itself have written the player and the alliance.
  client.receive(Buffer.from(buildFrame(Ptl.CreateAllianceReq, alliance)));
  // As if it had been killed right after the answer.
  const again = new World(folder);
  expect(again.players.find("u1")?.role.diamond).toBeLessThan(1000);
  expect(again.alliances.of("u1")?.name).toBe("星火");
  rmSync(folder, { recursive: true });
});

test("what all are told changes nobody else, who needn't be saved for it", () => {
  const [speaker, listener] = [new TestPlayer(), new TestPlayer()];
  // Gets what making the players has left to save out of the way, so that the spy sees only what
  // the two requests cause.
  testWorld.commit();
  const save = vi.spyOn(testWorld.people, "update");
  const { WorldChannel: channel } = proto.ChatChannelType;
  speaker.send(Ptl.ChatSendMessageReq, { channel, message: "你好" });
  expect(listener.received(Ptl.ChatMsgPush).msg[0]?.content).toBe("你好");
  speaker.send(Ptl.AllianceFightInvitationReq, { channel, type: proto.FightType.WorldChannelPvP });
  expect(listener.unread).toContain("PushAllianceFightInvite");
  // The set leaves out repeats: the speaker may be updated more than once, the listener not at
  // all.
  expect(new Set(save.mock.calls.map(([player]) => player))).toEqual(new Set([speaker.player]));
  save.mockRestore();
});

test("a player's record that makes no sense keeps the server from nobody else", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const world = new World(folder);
  for (const id of ["u1", "u2"]) world.players.add(newPlayer(id, id));
  world.close();
  const players = join(folder, "players");
  const file = join(players, readdirSync(players).find((name) => name.startsWith("u1"))!);
  const saved = JSON.parse(readFileSync(file, "utf8"));
  // The file remains valid JSON, so parsing alone doesn't find this out.
  saved.data.arena = null;
  writeFileSync(file, JSON.stringify(saved));
  const next = new World(folder);
  // The start itself must not throw, and the sound record beside the damaged one must still load.
  expect(next.players.find("u2")).not.toBeNull();
  // Nothing that they do could be saved.
  expect(next.players.find("u1")).toBeNull();
  rmSync(folder, { recursive: true });
});
