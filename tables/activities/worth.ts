/* Measures what activities give by the money or the diamonds that it is meant to be worth. */

export const GOLD = 1;
export const DIAMOND = 2;
export const ADVERT_TICKET = 5;
export const SUMMON_STONE = 14;
export const SOURCE_STONE = 16;
export const STAR_DUST = 18;

/** In diamonds, of one. */
const WORTH: Readonly<Record<number, number>> = {
  [GOLD]: 1 / 50,
  [ADVERT_TICKET]: 10,
  [SUMMON_STONE]: 100,
  [STAR_DUST]: 100,
};

export const DIAMONDS_PER_YUAN = 10;

export const worthOfOne = (item: number): number => WORTH[item] ?? 1;

/** How many of an item are worth so many diamonds: one at least, and gold in round numbers. */
export function countFor(diamonds: number, item: number): number {
  const step = item === GOLD ? 50 : 1;
  return step * Math.max(1, Math.round(diamonds / worthOfOne(item) / step));
}
