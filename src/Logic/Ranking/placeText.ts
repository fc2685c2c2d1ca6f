/** Places behind it aren't told. */
const LAST_PLACE = 1000;

/** 0 is no place. */
export const placeText = (place: number): string =>
  place > 0 && place <= LAST_PLACE ? String(place) : "未上榜";
