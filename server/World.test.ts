import { expect, test, vi } from "vitest";
import { Ptl } from "@/Protocol/client_protocol";
import { testWorld } from "./TestClient";
import { TestPlayer } from "./TestPlayer";

test("players hear of a new day once, at midnight in China", () => {
  vi.useFakeTimers({ now: Date.parse("2030-01-01T23:59:59+08:00"), toFake: ["Date"] });
  testWorld.tick();
  const client = new TestPlayer();
  testWorld.tick();
  expect(client.unread).toEqual([]);
  const midnight = Date.parse("2030-01-02T00:00:00+08:00");
  vi.setSystemTime(midnight);
  testWorld.tick();
  testWorld.tick();
  expect(client.received(Ptl.PushDailyRefresh).timestamp).toBe(midnight / 1000);
  expect(client.unread).toEqual([]);
  vi.useRealTimers();
});
