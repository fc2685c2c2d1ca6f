/** The knockout tournament. There is none yet. */
export const peakMatchManager = {
  /** The player has a fight of it ahead, and can't begin another. */
  isInPeakMatch: (): boolean => false,
};
