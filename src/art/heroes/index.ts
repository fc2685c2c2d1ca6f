import { blue } from "./blue";
import { golden } from "./golden";
import type { Looks } from "./look";
import { lords } from "./lords";
import { others } from "./others";
import { tellers } from "./tellers";
import { violet } from "./violet";
import { white } from "./white";

/** How each hero, lord and skin looks, and who tells about them. */
export const looks: Looks = {
  ...white,
  ...blue,
  ...violet,
  ...golden,
  ...lords,
  ...others,
  ...tellers,
};
