/*
 * Of the boxes that summons lead to, the small one is earned once a round of draws, halfway, and
 * waits until it is opened. The big one takes the draws of a round from the progress; if there are
 * enough, ten can be opened at once.
 */
export const SMALL_BOX = 1;
export const BIG_BOX = 2;
