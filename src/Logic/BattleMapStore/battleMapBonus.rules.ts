import { tab } from "@/Table/table_gen";

/**
 * By how many percent the enemies on the opponent's half have more life, for all owned maps. Reads
 * nothing but the tables: fights ask here as well as screens.
 */
export const battleMapBonus = (owned: readonly number[]): number =>
  owned
    .map((id) => tab.Data.BattleMapTableByID.getValue(id)?.OtherEnemyHpUpPercent ?? 0)
    .reduce((sum, percent) => sum + percent, 0);
