import { tab } from "@/Table/table_gen";
import { change } from "../towers";
import type { SkillKind } from "./SkillKind";

const { CardExtraAttrType_TransformTime } = tab.CardExtraAttrType;

/** After a while the hero takes its other shape; one without another becomes anybody of the deck. */
export const randomTransform: SkillKind = {
  begin({ fight, side, tower }) {
    tower.countDown(tower.time(CardExtraAttrType_TransformTime), () => {
      const { cell, card, level, row } = tower;
      const shapes = tab.Data.SkillTableByID.getValue(row.CreateSkill)?.AwakenCreateCardID;
      if (shapes?.[1]) change(fight, side, cell, card, level, shapes[1]);
      else change(fight, side, cell, fight.random.oneOf(side.fighter.deckData), level);
    });
  },
};
