import { reportError } from "./errors";

/** Where time and chance come from; a test puts its own in place. */
export interface Clock {
  /** Seconds since some fixed moment. Never goes back, and runs on while the page is hidden. */
  now(): number;
  /** The device's time: milliseconds since the epoch. */
  wall(): number;
  /** From 0 up to, not including, 1. */
  random(): number;
  /** Returns the function that calls it off. */
  after(seconds: number, callback: () => void): () => void;
}

declare const performance: { now(): number };
declare function setTimeout(callback: () => void, milliseconds: number): unknown;
declare function clearTimeout(timer: unknown): void;

/** Hosts take a wait of more milliseconds than this, some 25 days, for none at all. */
const LONGEST_WAIT = 2 ** 31 - 1;

const deviceClock: Clock = {
  now: () => performance.now() / 1000,
  wall: () => Date.now(),
  random: () => Math.random(),
  after(seconds, callback) {
    let timer: unknown;
    const wait = (milliseconds: number) => {
      timer =
        milliseconds > LONGEST_WAIT
          ? setTimeout(() => wait(milliseconds - LONGEST_WAIT), LONGEST_WAIT)
          : setTimeout(callback, milliseconds);
    };
    wait(seconds * 1000);
    return () => clearTimeout(timer);
  },
};

let clock = deviceClock;

export function useClock(other = deviceClock): void {
  clock = other;
}

/** Frame lengths that should add up to some time may miss it by this many seconds. */
export const ROUNDING = 1e-6;

export const now = (): number => clock.now();
export const wallClock = (): number => clock.wall();
export const random = (): number => clock.random();

/**
 * A timer of the whole process, for work that no component owns: it runs on across scenes
 * and while the page is hidden. Returns the function that calls it off.
 */
export function after(seconds: number, callback: () => void): () => void {
  return clock.after(seconds, () => {
    try {
      callback();
    } catch (error) {
      reportError(error, "process timer");
    }
  });
}

/** The same, again and again until called off. */
export function every(seconds: number, callback: () => void): () => void {
  let cancel = () => {};
  const next = () => {
    cancel = after(seconds, () => {
      next();
      callback();
    });
  };
  next();
  return () => cancel();
}
