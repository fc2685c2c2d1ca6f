/*
 * Turns the outcomes of many fights into a few printed sentences about length, pace and defeat.
 * Everything is reckoned in seconds, and lengths are written as minutes only when printed.
 * Purchases and deeds are those recorded for the first side, while losses are the loser's.
 */
import type { Outcome } from "./playOut";

/** Seconds after which a player knows the fight. */
const OPENING = 90;
const LAST = 60;

/**
 * No numbers at all give NaN, since it divides by their count.
 */
export const mean = (numbers: readonly number[]): number =>
  numbers.reduce((sum, number) => sum + number, 0) / numbers.length;

export function minutes(seconds: number): string {
  // Rounded before it is split: 119.6 becomes 120 and so 2:00, where rounding the rest alone would
  // give 1:60.
  const whole = Math.round(seconds);
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, "0")}`;
}

/** How long fights last, how often there is something to decide, and how they are lost. */
export function printCourse(outcomes: readonly Outcome[]): void {
  const times = outcomes.map(({ time }) => time).sort((one, other) => one - other);
  // Picks from the sorted times: of 1000, the part 0.05 is index 49 and 0.5 is index 499. Without
  // fights it finds nothing and tells 0:00.
  const at = (part: number) => minutes(times[Math.floor(part * (times.length - 1))] ?? 0);
  const within = times.filter((time) => time >= 180 && time <= 360).length / times.length;
  console.log(
    `${at(0.05)} to ${at(0.95)} minutes, the middle one ${at(0.5)}; ${Math.round(100 * within)} % take 3 to 6.`,
  );

  /** Seconds between two purchases. */
  const pace = (from: (time: number) => number) =>
    mean(
      outcomes
        .filter(({ time }) => time > OPENING + LAST)
        .map(({ time, purchases }) => {
          const start = from(time);
          // Purchases a second, inverted only after averaging, so a fight without any counts as 0
          // instead of an endless wait: 12 in 120 seconds are 0.1, one every 10 seconds.
          return purchases.filter((purchase) => purchase > start).length / (time - start);
        }),
    );
  const longest = outcomes.map(({ time, deeds }) => {
    // Opening and end frame the deeds, so waiting before the first and after the last counts too:
    // 90, 100, 130 and 150 make pauses of 10, 30 and 20, of which 30 stays.
    const late = [OPENING, ...deeds.filter((deed) => deed > OPENING), time];
    return Math.max(...late.slice(1).map((deed, i) => deed - late[i]!));
  });
  const later = (1 / pace(() => OPENING)).toFixed(1);
  const last = (1 / pace((time) => time - LAST)).toFixed(1);
  console.log(
    `After ${OPENING} seconds players buy something every ${later} seconds, in the last minute every ${last}; the longest pause is ${mean(longest).toFixed(0)}.`,
  );

  // A loser without a recorded loss counts as losing the first heart at the very end, which makes
  // the fall below 0 seconds.
  const first = minutes(mean(outcomes.map(({ time, losses }) => losses[0] ?? time)));
  const fall = mean(outcomes.map(({ time, losses }) => time - (losses[0] ?? time)));
  console.log(
    `Who loses loses the first heart after ${first} minutes, and the last ${fall.toFixed(0)} seconds later.\n`,
  );
}
