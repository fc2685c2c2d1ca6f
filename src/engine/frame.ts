import { stepActions } from "./action/running";
import { stepPlayers } from "./animation/players";
import { reportError } from "./errors";
import { endDestroyed, lateUpdateComponents, startComponents, updateComponents } from "./life";
import { stepTimers } from "./timers";

let frames = 0;
const painters = new Set<() => void>();

/** Counts up with each frame; work set up within a frame can tell that it is not due yet. */
export function frameNumber(): number {
  return frames;
}

/** Adds something that draws at the end of each frame. */
export function onDraw(paint: () => void): void {
  painters.add(paint);
}

/** One frame of the whole client. `dt`: seconds since the last one. */
export function stepFrame(dt: number): void {
  frames++;
  startComponents();
  updateComponents(dt);
  stepTimers(dt);
  stepActions(dt);
  stepPlayers(dt);
  lateUpdateComponents(dt);
  endDestroyed();
  for (const paint of painters) {
    try {
      paint();
    } catch (error) {
      reportError(error, "drawing");
    }
  }
}
