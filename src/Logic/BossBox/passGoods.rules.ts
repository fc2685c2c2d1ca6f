/* What the recharge table sells under these ids. */

export const PASS = 3001;
/** Brings all levels at once. It is sold while the season ends. */
export const PASS_WITH_LEVELS = 3003;
