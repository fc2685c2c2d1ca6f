/*
 * Checks the two countdowns, their edge at zero, and the formatting of seconds.
 */
import { expect, test } from "vitest";
import { run } from "@/testing/stage";
import { Stopwatch } from "./Stopwatch";

test("counts down by the clock and, apart from it, by its owner's time", async () => {
  const watch = Stopwatch.create(4);
  await run(1.5);
  // 2.5 seconds are left: rounded up that is 3, and 2.5 / 4 is 0.625.
  expect([watch.Countdown(), watch.Progress()]).toEqual([3, 0.625]);
  expect([watch.CustomCountdown(), watch.CustomProgress()]).toEqual([4, 1]);
  watch.AddCustomElapse(5);
  expect([watch.CustomCountdown(), watch.CustomProgress()]).toEqual([0, 0]);
});

test("a countdown from nothing is over, yet whole", () => {
  const watch = Stopwatch.create(-5);
  expect([watch.Countdown(), watch.Progress()]).toEqual([0, 1]);
});

// Hours keep just their last two digits, so 101 becomes "01"; the half second is cut off.
test.each([
  [3725, "hh:mm:ss", "01:02:05"],
  [59, "mm:ss", "00:59"],
  [3600 * 101 + 61.5, "h 时 m 分 s 秒", "01 时 01 分 01 秒"],
])("%d seconds as %s", (seconds, pattern, text) => {
  expect(Stopwatch.Format(seconds, pattern)).toBe(text);
});
