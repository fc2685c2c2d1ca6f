import { wallClock } from "@/engine/clock";

const DAY = 24 * 60 * 60;
/** Days begin at midnight in China. */
const TIME_ZONE = 8 * 60 * 60;

/** `ahead`: by how many seconds developers have moved it. */
export const clock = { ahead: 0 };

/**
 * In seconds since the epoch, rounded as the client does it: on one machine nobody is early. In
 * tests it is their clock.
 */
export const now = (): number => Math.round(wallClock() / 1000) + clock.ahead;

/** Days are numbered through. */
export const dayAt = (time: number): number => Math.floor((time + TIME_ZONE) / DAY);

export const today = (): number => dayAt(now());

/** Day 0 was a Thursday. */
export const isWeekend = (day: number): boolean => (day + 4) % 7 === 0 || (day + 4) % 7 === 6;

/** The moment at which a day of that number begins. */
export const startOf = (day: number): number => day * DAY - TIME_ZONE;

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
