/* What both client and server ask of an alliance. */

/** Cups that a founder has reached. */
export const FOUNDERS_CUPS = 500;

/** Cups of this season that open the medal boxes on the left. */
export const LEFT_BOXES_CUPS = 5000;

/** The rows of `AllianceJoinConditonTable`. */
export enum JoinType {
  Free = 0,
  /** Officers are asked first. */
  OnConfirmation = 1,
  Closed = 2,
}

export const LONGEST_NAME = 6;
export const LONGEST_INTRODUCTION = 60;
