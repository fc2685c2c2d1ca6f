/*
 * Replaces the towers that the forecast hands over with a random card of the deck, never the same
 * card, keeping cell and level.
 */
import { place } from "../towers";
import { forecast } from "./forecast";
import type { SkillKind } from "./SkillKind";

const TOWERS = 4;

/** Some towers become others of the deck. */
export const changeCard: SkillKind = {
  cast(cast) {
    const { fight, side } = cast;
    forecast(cast, TOWERS, ({ cell, level, card }) => {
      const others = side.fighter.deckData.filter(({ staticId }) => staticId !== card.staticId);
      return place(fight, side, cell, fight.random.oneOf(others), level);
    });
  },
};
