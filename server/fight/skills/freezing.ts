import { buffTower } from "../buffs";
import { forecast } from "./forecast";
import type { SkillKind } from "./SkillKind";

const TOWERS = 5;

const DURATION = 6000;

/** Some towers can do nothing for a while. */
export const freezing: SkillKind = {
  cast(cast) {
    const { fight, skill } = cast;
    forecast(cast, TOWERS, (tower) => {
      buffTower(fight, tower, skill.BuffID, 1, DURATION);
      return null;
    });
  },
};
