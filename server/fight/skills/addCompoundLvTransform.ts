/*
 * Starts a countdown when a tower below the highest level comes onto the board; at its end the
 * same card stands there a level higher.
 */
import { MaxTowerCompoundLv } from "@/Logic/Fight/Config.rules";
import { tab } from "@/Table/table_gen";
import { change } from "../towers";
import type { SkillKind } from "./SkillKind";

const { CardExtraAttrType_TransformTime } = tab.CardExtraAttrType;

/** The tower rises by itself, as after a merge. */
export const addCompoundLvTransform: SkillKind = {
  begin({ fight, side, tower }) {
    const { card, level } = tower;
    if (level >= MaxTowerCompoundLv) return;
    tower.countDown(tower.time(CardExtraAttrType_TransformTime), () => {
      // Cell and level are read only now, as both may have changed during the countdown.
      change(fight, side, tower.cell, card, Math.min(tower.level + 1, MaxTowerCompoundLv));
    });
  },
};
