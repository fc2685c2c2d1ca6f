/*
 * Runs a SlowLine on fake timers, and checks when messages arrive and in which order.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { SlowLine } from "./SlowLine";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("what is held up comes all at once, late and in order", () => {
  const line = new SlowLine({ delay: 200, holdUp: 3000 });
  const arrived: number[] = [];
  const send = (message: number) => line.send(() => arrived.push(message));
  send(1);
  vi.advanceTimersByTime(199);
  expect(arrived).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(arrived).toEqual([1]);

  vi.advanceTimersByTime(30_000);
  // 30 seconds are more than the 20 between hold-ups, so sending 2 begins one of 3000 ms. 3 and 4
  // follow after 950 and 1900 ms, and wait only for its rest.
  for (const message of [2, 3, 4]) {
    send(message);
    vi.advanceTimersByTime(950);
  }
  expect(arrived).toEqual([1]);
  // Sent 2850 ms into the hold-up, of which 150 are left: the delay of 200 is longer and counts,
  // so 5 comes 50 ms after the others.
  send(5);
  vi.advanceTimersByTime(150);
  expect(arrived).toEqual([1, 2, 3, 4]);
  vi.advanceTimersByTime(50);
  expect(arrived).toEqual([1, 2, 3, 4, 5]);
});
