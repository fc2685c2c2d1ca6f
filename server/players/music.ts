import { keep } from "./PlayerData";

/** The battle music that a player owns. */
export const musicOf = keep<{ music: number[] }>({ music: [1] });
