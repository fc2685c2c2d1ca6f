import type { Component } from "./Component";
import { now } from "./clock";
import { attempt } from "./errors";

/** Seconds of each frame that such work may take. */
const BUDGET = 0.001;

/**
 * Does `work` for each item, a little in every frame, so that long lists don't hold up the
 * screen. The first ones are done at once; completes after the last. Rests while the owner is
 * off, and never completes when the owner ends before.
 */
export function spread<T>(
  owner: Component,
  items: Iterable<T>,
  work: (item: T, index: number) => void,
): Promise<void> {
  const rest = items[Symbol.iterator]();
  let index = 0;
  /** Answers whether that was all. */
  const slice = (): boolean => {
    const start = now();
    do {
      const next = rest.next();
      if (next.done) return true;
      attempt(() => work(next.value, index++), undefined, "work spread over frames");
    } while (now() - start <= BUDGET);
    return false;
  };
  return new Promise((resolve) => {
    // Before the owner shows, there is no hurry.
    if (owner._on && slice()) return resolve();
    const step = () => {
      if (!slice()) return;
      owner.unschedule(step);
      resolve();
    };
    owner.schedule(step);
  });
}
