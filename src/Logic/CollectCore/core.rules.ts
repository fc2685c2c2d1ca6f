import { tab } from "@/Table/table_gen";

/* What the cores of a card ask and do. Reads nothing but the tables: fights ask here as well as screens. */

/** In the order of their places on it. */
export function coresOf(cardId: number): tab.CoreTable[] {
  const cores = tab.Data.CoreTable.filter(({ CardID }) => CardID === cardId);
  return cores.sort((a, b) => a.CoreIdx - b.CoreIdx);
}

/** What raising the cores of a card takes. */
export function coreSteps(cardId: number): tab.CoreUpLevelTable | undefined {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  return item && tab.Data.CoreUpLevelTableByQuality.getValue(item.Quality);
}

/** The card's level from which the core can be activated. */
export const unlockLevelOf = ({ CardID, CoreIdx }: tab.CoreTable): number =>
  coreSteps(CardID)?.UnlockLevel[CoreIdx - 1] ?? 0;

interface CoreEffect {
  /** What grows by it, in `SkillLvUpTable`. */
  readonly valueId: number;
  /** Null for a core that improves a skill of its card. */
  readonly buff: tab.BuffType | null;
  /** In percent or, for times, in milliseconds. */
  readonly value: number;
}

/** Null for a core that does nothing. */
export function coreEffect(core: tab.CoreTable, level: number): CoreEffect | null {
  const card = tab.Data.CardTableByID.getValue(core.CardID);
  if (!card) return null;
  const place = core.CoreIdx - 1;
  const skillId = [card.CoreMineEnemyHpDecID, card.CoreTargetEnemyHpAddID].find((id) => id > 0);
  const buffId = card.CorePassiveBuffID[place] ?? 0;
  const buff = skillId ? undefined : tab.Data.BuffTableByID.getValue(buffId);
  const valueId = skillId ?? buff?.ValueID ?? 0;
  const steps = tab.Data.SkillLvUpTableByID.getValue(valueId)?.CoreDelta;
  if (!steps) return null;
  const step = steps.length === 1 ? steps[0] : steps[place];
  return { valueId, buff: buff?.Type ?? null, value: Math.max(level, 1) * Math.abs(step ?? 0) };
}

/**
 * What a card's active cores add to one of its attributes, in percent. `levels`: by place, 0 for a
 * core that isn't active, as fights have them.
 */
export function coreBonus(
  cardId: number,
  levels: readonly number[],
  attribute: tab.BuffType,
): number {
  return coresOf(cardId).reduce((sum, core) => {
    const level = levels[core.CoreIdx - 1] ?? 0;
    const effect = level > 0 ? coreEffect(core, level) : null;
    return effect?.buff === attribute ? sum + effect.value : sum;
  }, 0);
}
