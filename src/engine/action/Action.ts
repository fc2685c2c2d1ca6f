import type { Node } from "../Node";

/**
 * What a node is to do in the course of some time. Only a description:
 * it can run any number of times, and on several nodes at once.
 */
export interface Action {
  /** Seconds; infinite when only the action itself knows its end. */
  readonly duration: number;
  /** Its turn has come: looks at how the node stands now. */
  begin(node: Node): Course;
}

/** One run of an action on one node. */
export interface Course {
  /** Moves on. Returns the seconds left over when it has come to its end, else `RUNNING`. */
  step(dt: number): number;
  /** Ended before its time. */
  stop?(): void;
}

export const RUNNING = -1;
