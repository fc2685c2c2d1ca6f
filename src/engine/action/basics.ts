import { ROUNDING } from "../clock";
import { attempt, reportError } from "../errors";
import type { Node } from "../Node";
import { type Action, RUNNING } from "./Action";

const WHERE = "action";

/**
 * Looks at the node when the action's turn comes and returns what to do each frame.
 * What it gives to `atEnd` runs once when that is over, also when it was stopped early.
 */
type Begin<Result> = (node: Node, atEnd: (work: () => void) => void) => (value: number) => Result;

/** Each frame gets the progress: from 0 to 1, and eased where the action is. */
export function tween(seconds: number, begin: Begin<void>): Action {
  // A time that was worked out may come out negative.
  const duration = Math.max(0, seconds);
  return {
    duration,
    begin(node) {
      const { each, end } = prepare(begin, node, undefined);
      let elapsed = 0;
      return {
        step(dt) {
          elapsed += dt;
          const left = elapsed - duration;
          const over = left > -ROUNDING;
          each(over ? 1 : elapsed / duration);
          if (!over) return RUNNING;
          end();
          return Math.max(0, left);
        },
        stop: end,
      };
    },
  };
}

/** Each frame gets the seconds since the start and says whether it was the last one. */
export function until(begin: Begin<boolean>): Action {
  return {
    duration: Number.POSITIVE_INFINITY,
    begin(node) {
      const { each, end } = prepare(begin, node, true);
      let elapsed = 0;
      return {
        step(dt) {
          elapsed += dt;
          if (!each(elapsed)) return RUNNING;
          end();
          return 0;
        },
        stop: end,
      };
    },
  };
}

/** An error ends only the call it happens in: what the action leads to must still come. */
function prepare<Result>(begin: Begin<Result>, node: Node, otherwise: Result) {
  const nothing = () => {};
  let atEnd = nothing;
  const each = attempt<(value: number) => Result>(
    () =>
      begin(node, (work) => {
        atEnd = work;
      }),
    () => otherwise,
    WHERE,
  );
  return {
    /** Written out, as `attempt` would take a new function in each frame. */
    each(value: number): Result {
      try {
        return each(value);
      } catch (error) {
        reportError(error, WHERE);
        return otherwise;
      }
    },
    end: () => {
      const work = atEnd;
      atEnd = nothing;
      attempt(work, undefined, WHERE);
    },
  };
}

/** Runs a number from one value to another: `tweenNumber(0.3, 0, 50, (value) => ...)`. */
export function tweenNumber(
  seconds: number,
  from: number,
  to: number,
  show: (value: number) => void,
): Action {
  return tween(seconds, () => (progress) => show(from + (to - from) * progress));
}

export function delay(seconds: number): Action {
  return tween(seconds, () => () => {});
}

export function call(work: () => void): Action {
  return {
    duration: 0,
    begin: () => ({
      step(dt) {
        attempt(work, undefined, WHERE);
        return dt;
      },
    }),
  };
}
