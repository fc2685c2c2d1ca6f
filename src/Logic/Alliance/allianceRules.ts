/* What both client and server ask of an alliance. */

/** Cups that a founder has reached. */
export const FOUNDERS_CUPS = 500;

export const LONGEST_NAME = 6;
export const LONGEST_INTRODUCTION = 60;
