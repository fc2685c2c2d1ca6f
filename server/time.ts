import { now as steadyClock, wallClock } from "@/engine/clock";
import { dayAt, startOf } from "@/Logic/Utils/days.rules";

export { dayAt, startOf };

/**
 * `ahead`: by how many seconds developers have moved it. `latest`: how late it has been at least, and
 * when that was by a clock that nobody sets. `goesBack`: with the machine's, in tests.
 */
export const clock = { ahead: 0, latest: 0, latestAt: 0, goesBack: false };

/** From what was kept of it. */
export function startClock(ahead: number, latest: number): void {
  Object.assign(clock, { ahead, latest, latestAt: steadyClock() });
}

/**
 * In seconds since the epoch, rounded as the client does it: on one machine nobody is early. In
 * tests it is their clock. When the machine's is set back, the server's runs on: what is kept of a
 * later day would wait for that day, or begin and be paid again.
 */
export function now(): number {
  const byMachine = Math.round(wallClock() / 1000) + clock.ahead;
  if (clock.goesBack) return byMachine;
  const runningOn = clock.latest + Math.floor(steadyClock() - clock.latestAt);
  if (byMachine < runningOn) return runningOn;
  Object.assign(clock, { latest: byMachine, latestAt: steadyClock() });
  return byMachine;
}

export const today = (): number => dayAt(now());

/** Day 0 was a Thursday. */
export const isWeekend = (day: number): boolean => (day + 4) % 7 === 0 || (day + 4) % 7 === 6;

const WEEK = 7;

/** Weeks are numbered through, too, and end with Sunday. */
export const thisWeek = (): number => Math.floor((today() + 3) / WEEK);

/** A week's Monday. */
export const firstDayOf = (week: number): number => WEEK * week - 3;

/** The moment at which the next one begins. */
export const nextWeek = (): number => startOf(firstDayOf(thisWeek() + 1));

/** Some activities last three weeks. Those are numbered through as well. */
export const theseThreeWeeks = (): number => Math.floor(thisWeek() / 3);

/** The Monday on which the next three begin. */
export const nextThreeWeeks = (): number => startOf(firstDayOf(3 * (theseThreeWeeks() + 1)));
