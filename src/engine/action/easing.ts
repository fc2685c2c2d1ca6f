import type { Action } from "./Action";

/*
 * An eased action, a whole sequence included, runs in the time that it has anyway, but faster
 * at some times than at others. Rate 1 changes nothing; the higher, the stronger.
 */

/** Starts slowly. */
export function easeIn(rate: number, action: Action): Action {
  return eased(action, (t) => t ** rate);
}

/** Ends slowly. */
export function easeOut(rate: number, action: Action): Action {
  return eased(action, (t) => 1 - (1 - t) ** rate);
}

export function easeInOut(rate: number, action: Action): Action {
  return eased(
    action,
    mirrored((t) => t ** rate),
  );
}

/** Starts and ends slowly, along quarters of a circle. */
export function easeInOutCircular(action: Action): Action {
  return eased(
    action,
    mirrored((t) => 1 - Math.sqrt(1 - t * t)),
  );
}

type Curve = (t: number) => number;

/** The curve up to the middle, and from there the same way back. */
function mirrored(curve: Curve): Curve {
  return (t) => (t < 0.5 ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2);
}

function eased(action: Action, curve: Curve): Action {
  const { duration } = action;
  if (duration === 0 || !Number.isFinite(duration)) return action;
  return {
    duration,
    begin(node) {
      const course = action.begin(node);
      let elapsed = 0;
      let given = 0;
      return {
        step(dt) {
          elapsed += dt;
          const share = elapsed / duration;
          const due = share < 1 ? duration * curve(share) : elapsed;
          const left = course.step(due - given);
          given = due;
          return left;
        },
        stop: () => course.stop?.(),
      };
    },
  };
}
