/*
 * Checks the server clock, the start of the game's day and the ways to write a duration. The clock
 * tests set the offset on the shared Role, each for itself, while the writing tests go through a
 * fresh label.
 */
import { beforeAll, expect, test } from "vitest";
import { addNode, Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { prepareClient } from "@/testing/client";
import { clock, emptyScene } from "@/testing/stage";
import { getServerUtcTime, nextMidnight, setTextTime_2, setTextTime_3, setTimeTXT } from "./time";

beforeAll(prepareClient);

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

function written(write: (label: Label, seconds: number) => void, seconds: number): string {
  const label = addNode(emptyScene()).add(Label);
  // A mark that survives only if the writer leaves the label alone, as for -1 seconds.
  label.text = "before";
  write(label, seconds);
  return label.text;
}

test("the time in the game is the server's", () => {
  const device = Math.round(clock.wall() / 1000);
  Role.Instance.makeClientToServerTimeOffset(device + 90, true);
  expect(getServerUtcTime()).toBe(device + 90);
});

// Midnight in China is 16:00 UTC. At exactly that moment the new day has begun, so the next
// midnight is a whole day away.
test.each([
  ["2024-03-07T15:59:59Z", "2024-03-07T16:00:00Z"],
  ["2024-03-07T16:00:00Z", "2024-03-08T16:00:00Z"],
])("days begin at midnight in China, wherever the device is: after %s at %s", (time, midnight) => {
  const secondsOf = (date: string) => Date.parse(date) / 1000;
  Role.Instance.makeClientToServerTimeOffset(secondsOf(time), true);
  expect(nextMidnight()).toBe(secondsOf(midnight));
});

// Only the unit right after the largest can join it, and only if it isn't zero: a day and a minute
// has 0 hours, so it reads "1天".
test.each([
  [-1, "before"],
  [0, "0秒"],
  [59, "59秒"],
  [2 * MINUTE, "2分"],
  [2 * MINUTE + 5, "2分5秒"],
  [HOUR + 5, "1小时"],
  [DAY - 1, "23小时59分"],
  [DAY, "1天"],
  [DAY + MINUTE, "1天"],
  [DAY + HOUR + 1, "1天1小时"],
])("%d seconds in words: %s", (seconds, text) => {
  expect(written(setTimeTXT, seconds)).toBe(text);
});

// Fractions are cut: 1.5 seconds show as 01. The short form drops whole hours, the long one lets
// them grow past 24.
test.each([
  [HOUR - 1, "59:59", "00:59:59"],
  [HOUR + 2 * MINUTE + 5, "02:05", "01:02:05"],
  [25 * HOUR + MINUTE + 1.5, "01:01", "25:01:01"],
])("%d seconds as on a clock: %s, %s", (seconds, short, long) => {
  expect([written(setTextTime_2, seconds), written(setTextTime_3, seconds)]).toEqual([short, long]);
});
