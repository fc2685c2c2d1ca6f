/*
 * Adds up the bonus from what `Role.Instance` holds, with one function for each source and `sum`
 * beneath them. Missing rows count as 0.
 */
import { Role } from "@/Logic/Common/Role";
import { tab } from "@/Table/table_gen";

/* How much more damage critical hits do, in percent, for what the player has collected. */

/** What reaching a level has added. */
export function ofCardLevel(cardId: number, level: number): number {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  const row = item && tab.Data.QualityLevelCriticalAtkUpTableByQuality.getValue(item.Quality);
  // Levels start at 1 and the array at 0, so level 3 reads index 2.
  return row?.LevelCriticalAtkUp[level - 1] ?? 0;
}

export function ofCards(): number {
  const cards = tab.Data.CardTable.filter(({ Type }) => Type !== tab.CardType.CardType_Special);
  return sum(cards, ({ ID }) => {
    const level = Role.Instance.RoleItemAtrr.getCardLevel(ID);
    // The keys run from 0 to `level - 1`: a card at level 3 adds the steps of levels 1, 2 and 3.
    return sum(Array(level).keys(), (below) => ofCardLevel(ID, below + 1));
  });
}

/** Worn or not. */
export const ofSkins = (): number =>
  sum(
    Role.Instance.RoleData.cardSkin.keys(),
    (skin) => tab.Data.SkinTableByID.getValue(skin)?.ObtainProperty ?? 0,
  );

export const ofTechnology = (): number =>
  sum(tab.Data.BiochemicalTable, ({ ID, CriticalDamage }) => {
    const item = Role.Instance.RoleItemAtrr.getItemByStaticID(ID);
    // An item not held counts as level 0. Level 3 with a `CriticalDamage` of 50 adds 1.5.
    return ((item?.level ?? 0) * CriticalDamage) / 100;
  });

function sum<T>(things: Iterable<T>, amountOf: (thing: T) => number): number {
  let total = 0;
  for (const thing of things) total += amountOf(thing);
  return total;
}
