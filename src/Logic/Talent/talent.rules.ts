import { getTalentNumberByID } from "@/Logic/Utils/GameUtils/growth.rules";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/* What talents do and ask. Reads nothing but the tables: fights ask here as well as screens. */

/** The points that a deck has on its talents, a tier each. */
export type Talents = readonly proto.TalenItem[];

/** By the columns of the talents, in percent. */
type TalentBonus = Pick<
  tab.TalentTable,
  "AtkDamage" | "AtkSpeed" | "CriticalRate" | "CriticalDamage" | "LowLvAtk" | "HightLvAtk"
>;

const maxPoints = (): number => tab.Data.GetKeyValue_ConfigTable().NormalTalentMaxPoint;

/** To place by hand: one for each role level after the first. */
export const normalPoints = (roleLevel: number): number => Math.min(roleLevel - 1, maxPoints());

/** What later levels bring goes to the global talent by itself. */
export const globalPoints = (roleLevel: number): number => Math.max(0, roleLevel - 1 - maxPoints());

/** Those with points to place. The last one holds the global talent. */
export const openTiers = (): tab.TalentTierTable[] => tab.Data.TalentTierTable.slice(0, -1);

export const pointsOn = (tier: proto.TalenItem | undefined): number =>
  tier?.points.reduce((sum, points) => sum + points, 0) ?? 0;

/** By the ids of the talents, in the order in which they come. */
export function pointsPerTalent(talents: Talents): Map<number, number> {
  const sums = new Map<number, number>();
  for (const [i, { points }] of talents.entries()) {
    const row = tab.Data.TalentTierTableByTier.getValue(i + 1);
    for (const [place, count] of points.entries()) {
      const id = row?.Item[place];
      if (id) sums.set(id, (sums.get(id) ?? 0) + count);
    }
  }
  return sums;
}

/** In percent, of a talent that raises one value. */
export const talentValue = (id: number, points: number): number => points * getTalentNumberByID(id);

/**
 * What the talents of a deck, and the global one of its player, add to all of its heroes.
 * `LowLvAtk` counts for those merged up to level 3, `HightLvAtk` for the others.
 */
export function talentBonus(talents: Talents, roleLevel: number): TalentBonus {
  const points = pointsPerTalent(talents);
  points.set(tab.Data.GetKeyValue_ConfigTable().GlobalTalentID, globalPoints(roleLevel));
  const bonus = {
    AtkDamage: 0,
    AtkSpeed: 0,
    CriticalRate: 0,
    CriticalDamage: 0,
    LowLvAtk: 0,
    HightLvAtk: 0,
  };
  for (const [id, count] of points) {
    const row = tab.Data.TalentTableByID.getValue(id);
    if (!row) continue;
    bonus.AtkDamage += count * row.AtkDamage;
    bonus.AtkSpeed += count * row.AtkSpeed;
    bonus.CriticalRate += count * row.CriticalRate;
    bonus.CriticalDamage += count * row.CriticalDamage;
    bonus.LowLvAtk += count * row.LowLvAtk;
    bonus.HightLvAtk += count * row.HightLvAtk;
  }
  return bonus;
}

/** Whether a player of that level can have placed the points like this. */
export function canPlace(talents: Talents, roleLevel: number): boolean {
  const tiers = openTiers();
  // What lies beyond the table holds no points, but takes room.
  const { TalentTierTable } = tab.Data;
  if (talents.some(({ points }, i) => points.length > (TalentTierTable[i]?.Item.length ?? -1)))
    return false;
  const fits = talents.every((tier, i) => {
    const row = tiers[i];
    const total = pointsOn(tier);
    if (tier.points.some((points, place) => points < 0 || (points > 0 && !row?.Item[place])))
      return false;
    const isOpen = i === 0 || pointsOn(talents[i - 1]) === tiers[i - 1]?.MaxPoint;
    return total === 0 || (isOpen && total <= (row?.MaxPoint ?? 0));
  });
  const spent = talents.reduce((sum, tier) => sum + pointsOn(tier), 0);
  return fits && spent <= normalPoints(roleLevel);
}
