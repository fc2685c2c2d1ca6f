/** How many friends have to come for the day's reward: a place for each. */
export const DAILY_FRIENDS = 1;
