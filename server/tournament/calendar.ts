import { proto } from "@/Protocol/client_protocol";
import { now } from "../time";
import type { Place } from "./bracket";

const DAY = 24 * 60 * 60;
const TEN_MINUTES = 10 * 60;

/** In steps from the start of a tournament: when the rounds of each stage begin, and its end. */
const plan = {
  selectTime: { rounds: [0], end: 1 },
  outTime: { rounds: [2, 3, 4], end: 5 },
  championTime: { rounds: [6, 7, 8], end: 9 },
};
const STEPS = 10;

type Stage = (typeof plan)["outTime"];

/** One tournament follows the other, a round a day at eight in the evening. */
const usual = { step: DAY, origin: Date.parse("2026-01-05T20:00:00+08:00") / 1000 };

const calendar = { ...usual };

/** For developers, the first tournament begins now, and all of them take little more than an hour. */
export function hurry(): void {
  Object.assign(calendar, { step: TEN_MINUTES, origin: now() });
}

export function takeTime(): void {
  Object.assign(calendar, usual);
}

export const isHurried = (): boolean => calendar.step !== usual.step;

const length = (): number => STEPS * calendar.step;

/** When the tournament began that runs, or that will follow soon. */
export const runningSince = (): number => now() - ((now() - calendar.origin) % length());

export const afterThat = (since: number): number => since + length();

/** Tournaments are numbered through. */
export const termOf = (since: number): number =>
  1 + Math.round((since - calendar.origin) / length());

const timeOf = (since: number, step: number): number => since + step * calendar.step;

export function timesOf(since: number) {
  const times = ({ rounds, end }: Stage) =>
    new proto.PeakMatchTime({
      startTime: rounds.map((step) => timeOf(since, step)),
      OverTime: timeOf(since, end),
    });
  return {
    selectTime: times(plan.selectTime),
    outTime: times(plan.outTime),
    championTime: times(plan.championTime),
  };
}

export const selectionEndOf = (since: number): number => timeOf(since, plan.selectTime.end);

/** When the rounds begin: the first is that of the last 64. */
export const roundsOf = (since: number): number[] =>
  [...plan.outTime.rounds, ...plan.championTime.rounds].map((step) => timeOf(since, step));

export const endOf = (since: number): number => timeOf(since, plan.championTime.end);

/** The one that players hear of: from the end of one on, it is the next. */
export function currentSince(): number {
  const since = runningSince();
  return now() < endOf(since) ? since : afterThat(since);
}

/** How much of it has passed, from 0 to 1. */
export const shareOfSelection = (since: number): number =>
  Math.min(1, Math.max(0, (now() - since) / calendar.step));

/** What a pairing is called in messages. */
export const idOf = (since: number, round: number, index: number): string =>
  `${since}-${round}-${index}`;

export function placeNamed(since: number, id: string): Place | null {
  const [, round = 0, index = 0] = id.split("-").map(Number);
  return id === idOf(since, round, index) ? { round, index } : null;
}
