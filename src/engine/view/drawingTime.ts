/*
 * New drawings may take as long as the rest of a frame does, so that a screen full of them
 * doesn't hold up everything else. One is always made, however long it takes.
 */

/** Milliseconds. */
const LEAST = 8;
const MOST = 16;
/** Of the whole frame: after a screen was built in it, less time is left to draw. */
const FRAME = 25;
/** Where frames take longer anyway, and not just one, nothing is gained by drawing little in each. */
const SLOW = 100;

/** Thrown where there is no time left: a later frame goes on. */
export const NO_TIME = new Error("No time left for drawing");

let frameStart = 0;
let lastFrame = 0;
let frameBefore = 0;
let left = 0;

/** Before all else that a frame does. */
export function startFrameTime(): void {
  const now = performance.now();
  frameBefore = lastFrame;
  lastFrame = now - frameStart;
  frameStart = now;
}

export function startDrawingTime(): void {
  const spent = performance.now() - frameStart;
  const usual = Math.min(lastFrame, frameBefore);
  left = usual > SLOW ? usual / 2 : Math.max(LEAST, Math.min(MOST, lastFrame / 2, FRAME - spent));
}

export const isTimeLeft = (): boolean => left > 0;

/** What is drawn on the way counts by itself first, so that it can end the whole. */
export function inTime<T>(draw: () => T): T {
  if (left <= 0) throw NO_TIME;
  const start = performance.now();
  const before = left;
  try {
    return draw();
  } finally {
    left = before - (performance.now() - start);
  }
}
