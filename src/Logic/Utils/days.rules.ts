/* Days begin at midnight in China, wherever device and server stand. Moments are in seconds. */

const DAY = 24 * 60 * 60;
const TIME_ZONE = 8 * 60 * 60;

/** Days are numbered through. */
export const dayAt = (time: number): number => Math.floor((time + TIME_ZONE) / DAY);

/** The moment at which a day of that number begins. */
export const startOf = (day: number): number => day * DAY - TIME_ZONE;
