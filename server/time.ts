const DAY = 24 * 60 * 60;
/** Days begin at midnight in China. */
const TIME_ZONE = 8 * 60 * 60;

/** In seconds since the epoch. */
export const now = (): number => Math.floor(Date.now() / 1000);

/** Days are numbered through. */
export const today = (): number => Math.floor((now() + TIME_ZONE) / DAY);
