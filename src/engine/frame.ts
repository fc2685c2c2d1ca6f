import { stepActions } from "./action/running";
import { stepPlayers } from "./animation/players";
import { attempt } from "./errors";
import { countFrame } from "./frameCount";
import { endDestroyed, lateUpdateComponents, startComponents, updateComponents } from "./life";
import { stepPreloading } from "./resource/preload";
import { stepTimers } from "./timers";

/** The client steps this often a second, on faster screens too. */
export const FRAME_RATE = 60;

const painters = new Set<() => boolean>();
let lastWork: (() => void)[] = [];
let waiting: (() => void)[] = [];

/** Adds something that draws at the end of each frame. It answers whether all could be drawn. */
export function onDraw(paint: () => boolean): void {
  painters.add(paint);
}

/** A scene with many new pictures is drawn over several frames: completes after the last one. */
export function whenDrawn(): Promise<void> {
  return new Promise((resolve) => waiting.push(resolve));
}

/** Whether somebody waits for that, mostly behind a cover. */
export const isDrawingAwaited = (): boolean => waiting.length > 0;

/** Has work done once, when all else of this frame is over and before it is drawn. */
export function beforeDrawing(work: () => void): void {
  lastWork.push(work);
}

/** Nothing draws any more, and nobody waits for it. */
export function forgetDrawing(): void {
  painters.clear();
  lastWork = [];
  waiting = [];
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
  for (const call of work) attempt(call, undefined, "work before drawing");
  draw();
}

function draw(): void {
  let complete = true;
  for (const paint of painters) complete = attempt(paint, true, "drawing") && complete;
  if (!complete) return;
  for (const resolve of waiting) resolve();
  waiting = [];
}
