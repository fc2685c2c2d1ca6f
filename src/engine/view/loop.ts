import { stepFrame } from "../frame";
import { startFrameTime } from "./drawingTime";
import { startPace } from "./pace";

/** Steps the client as the screen refreshes, which it doesn't while the page is hidden. */
export function runFrames(): void {
  const pace = startPace(performance.now() / 1000);
  const refresh = (now: number) => {
    requestAnimationFrame(refresh);
    const dt = pace(now / 1000);
    if (dt === null) return;
    startFrameTime();
    stepFrame(dt);
  };
  requestAnimationFrame(refresh);
}
