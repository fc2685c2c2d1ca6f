import { keep } from "./PlayerData";

/** The battle maps that a player owns. */
export const battleMapsOf = keep<{ battleMaps: number[] }>({ battleMaps: [1] });
