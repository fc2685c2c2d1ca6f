import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterEach, expect, test } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { settings } from "./settings";
import { testWorld } from "./TestClient";
import { TestPlayer } from "./TestPlayer";
import { clock, now } from "./time";
import { afterThat, selectionEndOf } from "./tournament/calendar";
import { World } from "./World";

afterEach(() => {
  clock.ahead = 0;
  settings.developer = false;
});

test("players hear of a new day once, at midnight in China", () => {
  const midnight = Date.parse("2030-01-03T00:00:00+08:00") / 1000;
  pass(midnight - 1 - now());
  const client = new TestPlayer();
  testWorld.tick();
  expect(client.unread).not.toContain("PushDailyRefresh");
  pass(1);
  testWorld.tick();
  testWorld.tick();
  expect(client.received(Ptl.PushDailyRefresh).timestamp).toBe(midnight);
  expect(client.unread).not.toContain("PushDailyRefresh");
});

test("developers move the clock on for everybody", () => {
  const [developer, other] = [new TestPlayer(), new TestPlayer()];
  const before = now();
  const command = (content: string) => developer.send(Ptl.SimpleGmReq, { content });
  command("0 60");
  expect(now()).toBe(before);
  settings.developer = true;
  for (const content of ["0 -5", "0 x", "0", "0 1440"]) command(content);
  expect(now()).toBe(before + 24 * 3600);
  expect(other.unread).toEqual(expect.arrayContaining(["CheckServerUTCTime", "PushDailyRefresh"]));
  expect(other.received(Ptl.CheckServerUTCTime).serverUTC).toBe(now());
});

test("a clock that was moved stays so over a restart", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const before = now();
  new World(folder).moveClock(600);
  new World();
  expect(now()).toBe(before);
  new World(folder).moveClock(60);
  expect(now()).toBe(before + 660);
  rmSync(folder, { recursive: true });
});

test("what all share outlives a restart: the boss and the tournament", () => {
  const folder = mkdtempSync(join(tmpdir(), "world-"));
  const first = new World(folder);
  first.moveClock(selectionEndOf(first.tournament.since) + afterThat(0) - now());
  const again = new World(folder);
  expect(again.tournament.bracket).toEqual(first.tournament.bracket);
  expect(again.tournament.bracket).not.toBeNull();
  expect(again.worldBoss.info).toEqual(first.worldBoss.info);
  expect(again.worldBoss.info).not.toBeNull();
  rmSync(folder, { recursive: true });
});
