import { isDrawingAwaited } from "../frame";

/*
 * A frame has so much time that nobody feels it. What a new screen does on opening comes first,
 * its pictures and texts get what is left, and go on in the next frame.
 */

/** Milliseconds. */
const FRAME = 25;
/** New drawings take as long as the rest of a frame does, within these limits. */
const LEAST = 8;
const MOST = 16;
/** Of a whole frame while a cover waits for them: nobody touches anything. */
const AWAITED = 32;
/** Where frames take longer anyway, and not just one, nothing is gained by drawing little in each. */
const SLOW = 100;

/** Frames in a row that may go undrawn; ten others bring one of them back. */
const SPARE = 3;

/** Thrown where there is no time left: a later frame goes on. */
export const NO_TIME = new Error("No time left for drawing");

let frameStart = 0;
/** What the last frames took, without their new drawings. */
let rest = 0;
let restBefore = 0;
let given = 0;
let left = 0;
let spare = SPARE;

/** Before all else that a frame does. */
export function startFrameTime(): void {
  const now = performance.now();
  restBefore = rest;
  rest = now - frameStart - (given - left);
  given = left = 0;
  frameStart = now;
  spare = Math.min(SPARE, spare + 0.1);
}

/** Whether the next frame has to draw what this one did. Where all take long, hardly any does. */
export function isFrameFull(): boolean {
  if (performance.now() - frameStart <= FRAME || spare < 1) return false;
  spare--;
  return true;
}

export function startDrawingTime(): void {
  const spent = performance.now() - frameStart;
  const usual = Math.min(rest, restBefore);
  if (usual > SLOW) given = usual / 2;
  else if (isDrawingAwaited()) given = Math.max(LEAST, AWAITED - spent);
  else given = Math.max(LEAST, Math.min(MOST, rest, FRAME - spent));
  left = given;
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
