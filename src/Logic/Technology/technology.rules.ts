import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* What technologies ask and do. Reads nothing but the tables: fights and the server ask here as well as screens. */

type Technology = Pick<proto.ItemData, "staticId" | "level" | "star">;

/** By quality: the word with which the columns of the costs begin. */
const columns = ["White", "Blue", "Violet", "Golden"] as const;

const columnOf = (id: number) =>
  columns[tab.Data.ItemTableByID.getValue(id)?.Quality ?? Number.NaN];

/** What the next level takes; null at the last. */
export function nextLevel({ staticId, level }: Technology) {
  const levels = tab.Data.BiochemicalUpLevelTableByLevel;
  const costs = levels.getValue(level);
  const column = columnOf(staticId);
  if (!costs || !column || !levels.containsKey(level + 1)) return null;
  return { materials: costs[`${column}CostItem`], gold: costs[`${column}CostCoin`] };
}

/** What the next star takes; null with all of them. */
export function nextStar({ staticId, star }: Technology) {
  const next = tab.Data.BiochemicalUpStarTableByStar.getValue(star + 1);
  const column = columnOf(staticId);
  if (!next || !column) return null;
  const { Star, UnlockLevel } = next;
  return {
    star: Star,
    /** To be reached first, and not to be passed without the star. */
    level: UnlockLevel,
    copies: next[`${column}CostSelf`],
    gold: next[`${column}CostCoin`],
  };
}

/** Whether the next star has to come before the next level. */
export function waitsForStar(technology: Technology): boolean {
  const next = nextStar(technology);
  return next !== null && technology.level >= next.level;
}

/** How much a player's technologies do of one kind, in percent. */
export function technologyBonus(items: readonly Technology[], type: tab.BiochemicalType): number {
  return items.reduce((sum, { staticId, star }) => {
    const row = tab.Data.BiochemicalTableByID.getValue(staticId);
    return row?.Type === type ? sum + (row.Value[star] ?? 0) : sum;
  }, 0);
}
