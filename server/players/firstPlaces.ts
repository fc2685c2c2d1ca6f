import { keep } from "./PlayerData";

/** How many battles of many the player has won. */
export const firstPlacesOf = keep<{ firstPlaces: number }>({ firstPlaces: 0 });
