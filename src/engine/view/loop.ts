import { reportError } from "../errors";
import { FRAME_RATE, stepFrame } from "../frame";

/** After a pause the client goes on where it was, instead of making up for it. */
const LONGEST_FRAME = 0.1;

/** Steps the client whenever the browser draws, which it doesn't do while the page is hidden. */
export function runFrames(): void {
  const interval = 1000 / FRAME_RATE;
  let last = performance.now();
  let due = last;
  const onScreenRefresh = (now: number) => {
    requestAnimationFrame(onScreenRefresh);
    // Screens that refresh faster skip some; a little early is in time.
    if (now < due - 2) return;
    due = Math.max(due + interval, now);
    const dt = Math.min((now - last) / 1000, LONGEST_FRAME);
    last = now;
    try {
      stepFrame(dt);
    } catch (error) {
      reportError(error, "frame");
    }
  };
  requestAnimationFrame(onScreenRefresh);
}
