import { stepActions } from "./action/running";
import { stepPlayers } from "./animation/players";
import { reportError } from "./errors";
import { countFrame } from "./frameCount";
import { endDestroyed, lateUpdateComponents, startComponents, updateComponents } from "./life";
import { stepPreloading } from "./resource/preload";
import { stepTimers } from "./timers";

export { frameNumber } from "./frameCount";

/** The client steps this often a second, on faster screens too. */
export const FRAME_RATE = 60;

const painters = new Set<() => void>();
let lastWork: (() => void)[] = [];

/** Adds something that draws at the end of each frame. */
export function onDraw(paint: () => void): void {
  painters.add(paint);
}

/** Has work done once, when all else of this frame is over and before it is drawn. */
export function beforeDrawing(work: () => void): void {
  lastWork.push(work);
}

/** One frame of the whole client. `dt`: seconds since the last one. */
export function stepFrame(dt: number): void {
  countFrame();
  startComponents();
  updateComponents(dt);
  stepTimers(dt);
  stepActions(dt);
  stepPlayers(dt);
  lateUpdateComponents(dt);
  endDestroyed();
  stepPreloading();
  const work = lastWork;
  lastWork = [];
  callAll(work, "work before drawing");
  callAll(painters, "drawing");
}

function callAll(calls: Iterable<() => void>, what: string): void {
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      reportError(error, what);
    }
  }
}
