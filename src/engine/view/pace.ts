import { FRAME_RATE } from "../frame";

/**
 * After a pause the client goes on where it was, instead of making up for it. Down to five frames a
 * second it keeps time.
 */
const LONGEST_FRAME = 0.2;
/** Screens don't refresh to the millisecond; so much too early is in time. */
const EARLY = 0.002;

/**
 * Told of each refresh of the screen, in seconds, it answers how long the frame is that is due
 * now, or null: a fast screen has more refreshes than the client has frames.
 */
export function startPace(start: number): (now: number) => number | null {
  const interval = 1 / FRAME_RATE;
  let last = start;
  let due = start;
  return (now) => {
    if (now < due - EARLY) return null;
    const dt = Math.min(now - last, LONGEST_FRAME);
    last = now;
    // Keeps the beat, unless a frame was missed.
    due = (now - due < interval ? due : now) + interval;
    return dt;
  };
}
