import { now } from "./clock";

/**
 * Work that takes longer than a frame may, such as building a whole screen, is written as a
 * generator: wherever it says `yield`, the rest can wait for the next frame.
 */
export type Steps<T> = Generator<undefined, T, undefined>;

/** Whether this is work that is still to be done, or already what it comes to. */
export const isSteps = <T extends object>(work: T | Steps<T>): work is Steps<T> =>
  Symbol.iterator in work;

/** Seconds that a frame may last while there is such work, and what the work gets in any case. */
const FRAME = 0.025;
const LEAST = 0.008;

/** Each does a step, and answers whether that was its last. */
let jobs: (() => boolean)[] = [];

/** Does it all now. */
export function atOnce<T>(steps: Steps<T>): T {
  let step = steps.next();
  while (!step.done) step = steps.next();
  return step.value;
}

/** Does as much as there is time for, now and at the end of each frame: one work after the other. */
export function overFrames<T>(steps: Steps<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    jobs.push(() => {
      try {
        const { done, value } = steps.next();
        if (done) resolve(value);
        return done === true;
      } catch (error) {
        reject(error);
        return true;
      }
    });
    if (jobs.length === 1) stepJobs(now());
  });
}

/** `frameStart`: since when the frame lasts. */
export function stepJobs(frameStart: number): void {
  const end = Math.max(frameStart + FRAME, now() + LEAST);
  while (jobs[0] && now() <= end) if (jobs[0]()) jobs.shift();
}

export function forgetJobs(): void {
  jobs = [];
}
