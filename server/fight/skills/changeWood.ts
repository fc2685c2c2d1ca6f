import { place, strayCard } from "../towers";
import { forecast } from "./forecast";
import type { SkillKind } from "./SkillKind";

const TOWERS = 2;

/** 树桩 */
const STUMP = 15001;

/** Some towers become stumps, which only merge. */
export const changeWood: SkillKind = {
  cast(cast) {
    const { fight, side } = cast;
    forecast(cast, TOWERS, ({ cell, level }) => place(fight, side, cell, strayCard(STUMP), level));
  },
};
