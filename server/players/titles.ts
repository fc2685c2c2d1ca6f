import { keep } from "./PlayerData";

/** The titles that a player owns. */
export const titlesOf = keep<{ titles: number[] }>({ titles: [] });
