import { after, now } from "./clock";

/**
 * Work that takes longer than a frame may, such as building a whole screen, is written as a
 * generator: wherever it says `yield`, the next frame may come before the rest.
 */
export type Steps<T> = Generator<undefined, T, undefined>;

/** Whether this is work that is still to be done, or already what it comes to. */
export const isSteps = <T extends object>(work: T | Steps<T>): work is Steps<T> =>
  Symbol.iterator in work;

/** Seconds after which such work lets the screen refresh and fingers be heard. */
const SLICE = 0.015;

/** Each does a step, and answers whether that was its last. */
let jobs: (() => boolean)[] = [];
let isUnderWay = false;

/** Does it all now. */
export function atOnce<T>(steps: Steps<T>): T {
  let step = steps.next();
  while (!step.done) step = steps.next();
  return step.value;
}

/** Does it in slices, the first one now. What was begun last is wanted most, and comes first. */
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
    if (!isUnderWay) doSlice();
  });
}

function doSlice(): void {
  isUnderWay = true;
  const start = now();
  for (let job = jobs.at(-1); job && now() - start <= SLICE; job = jobs.at(-1)) {
    if (job()) jobs = jobs.filter((other) => other !== job);
  }
  if (jobs.length > 0) after(0, doSlice);
  else isUnderWay = false;
}
