import { blue } from "./blue";
import type { ToyLook } from "./look";
import { violet } from "./violet";
import { white } from "./white";

/** How each hero, lord and skin looks, by its id. */
export const looks: Readonly<Record<number, ToyLook>> = { ...white, ...blue, ...violet };
