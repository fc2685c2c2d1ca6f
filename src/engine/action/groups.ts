/*
 * Combines actions into new ones that can themselves be combined. Each `begin` makes fresh state
 * for one run, so one action can serve several nodes. A course's `step` takes the seconds of a
 * frame and answers either `RUNNING` or the seconds it didn't need, which is how time passes from
 * child to parent.
 */
import { type Action, type Course, RUNNING } from "./Action";

/** One after the other. What one leaves over of a frame goes to the next. */
export function sequence(...actions: readonly Action[]): Action {
  return {
    duration: actions.reduce((sum, action) => sum + action.duration, 0),
    begin(node) {
      let next = 0;
      let current: Course | null = null;
      return {
        step(dt) {
          let left = dt;
          while (next < actions.length) {
            // Begun only when its turn comes, so a child that reads the node in `begin` finds it
            // as the one before left it.
            current ??= actions[next]!.begin(node);
            left = current.step(left);
            if (left === RUNNING) return RUNNING;
            current = null;
            next++;
          }
          return left;
        },
        stop() {
          // Set before the child is stopped: if the stop comes from within that child's own
          // `step`, the loop ends there and begins no further action.
          next = actions.length;
          current?.stop?.();
        },
      };
    },
  };
}

/** All at the same time; over when the last one is. */
export function parallel(...actions: readonly Action[]): Action {
  return {
    duration: actions.reduce((longest, action) => Math.max(longest, action.duration), 0),
    begin(node) {
      let courses = actions.map((action) => action.begin(node));
      return {
        step(dt) {
          let left = dt;
          // Every child gets the full `dt`, and those that are over drop out, so they are neither
          // stepped nor stopped again. If the last two end in one frame with 0.05 and 0.02 left,
          // 0.02 is passed on.
          courses = courses.filter((course) => {
            const over = course.step(dt);
            if (over !== RUNNING) left = Math.min(left, over);
            return over === RUNNING;
          });
          return courses.length > 0 ? RUNNING : left;
        },
        stop() {
          for (const course of courses) course.stop?.();
        },
      };
    },
  };
}

export function repeat(times: number, action: Action): Action {
  return {
    duration: times === 0 ? 0 : action.duration * times,
    begin(node) {
      // Infinity minus one is still Infinity, so an endless repeat leaves the loop only through
      // `RUNNING` or `stop`.
      let passesLeft = times;
      let current: Course | null = null;
      return {
        step(dt) {
          let left = dt;
          while (passesLeft > 0) {
            const before = left;
            current ??= action.begin(node);
            left = current.step(left);
            if (left === RUNNING) return RUNNING;
            current = null;
            passesLeft--;
            // A pass that takes no time would fill the frame for ever.
            if (times === Number.POSITIVE_INFINITY && left >= before) return RUNNING;
          }
          return left;
        },
        stop() {
          passesLeft = 0;
          current?.stop?.();
        },
      };
    },
  };
}

export function repeatForever(action: Action): Action {
  return repeat(Number.POSITIVE_INFINITY, action);
}
