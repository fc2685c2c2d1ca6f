/*
 * Fake timers show that a wait too long for one host timer still falls due on time and can be
 * called off midway.
 */
import { afterEach, expect, test, vi } from "vitest";
import { after, useClock } from "./clock";

afterEach(() => {
  vi.useRealTimers();
});

test("a wait of months, as for the end of a season, takes months", () => {
  vi.useFakeTimers();
  useClock();
  const day = 24 * 60 * 60;
  const due = vi.fn();
  const calledOff = vi.fn();
  after(60 * day, due);
  const cancel = after(60 * day, calledOff);
  vi.advanceTimersByTime(59 * day * 1000);
  expect(due).not.toHaveBeenCalled();
  // By now two longest waits have passed, and the third timer is cancelled.
  cancel();
  vi.advanceTimersByTime(day * 1000);
  expect(due).toHaveBeenCalledOnce();
  expect(calledOff).not.toHaveBeenCalled();
});
