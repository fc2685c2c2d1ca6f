import { blue } from "./blue";
import { golden } from "./golden";
import type { Looks } from "./look";
import { lords } from "./lords";
import { others } from "./others";
import { violet } from "./violet";
import { white } from "./white";

/** How each hero, lord and skin looks. */
export const looks: Looks = { ...white, ...blue, ...violet, ...golden, ...lords, ...others };
