import { after } from "./clock";
import { attempt } from "./errors";
import type { Steps } from "./steps";

/*
 * A large tree enters the scene over several frames, but its hooks are written as if all of them
 * ran at once. So what comes from outside, such as messages and loaded files, waits for the last.
 */

let entering = 0;
let waiting: (() => void)[] = [];

/** Whether some tree is only half there. */
export const isEntering = (): boolean => entering > 0;

/** Runs the hooks, undisturbed. */
export function* enterInSteps(hooks: Steps<void>): Steps<void> {
  entering++;
  try {
    yield* hooks;
  } finally {
    entering--;
    // Whoever has it enter comes first.
    if (waiting.length > 0) after(0, letIn);
  }
}

/** Calls now, or once all are there. */
export function whenEntered(call: () => void): void {
  if (entering > 0 || waiting.length > 0) waiting.push(call);
  else call();
}

function letIn(): void {
  if (entering > 0) return;
  const calls = waiting;
  waiting = [];
  for (const call of calls) attempt(call, undefined, "what waited for a scene");
}
