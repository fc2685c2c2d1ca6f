import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/*
 * How much more damage critical hits do, in percent, for what a player has collected. Reads nothing
 * but the tables: fights ask here as well as screens.
 */

export const ofPlayer = ({ items, cardSkin }: proto.RoleData): number =>
  ofCards(items) + ofSkins(cardSkin.keys()) + ofTechnology(items);

function ofLevels(cardId: number): readonly number[] {
  const item = tab.Data.ItemTableByID.getValue(cardId);
  const row = item && tab.Data.QualityLevelCriticalAtkUpTableByQuality.getValue(item.Quality);
  return row?.LevelCriticalAtkUp ?? [];
}

/** What reaching a level has added. */
export const ofCardLevel = (cardId: number, level: number): number =>
  ofLevels(cardId)[level - 1] ?? 0;

export const ofCards = (items: readonly proto.ItemData[]): number =>
  sum(items, ({ staticId, level }) => {
    const { CardType_Special } = tab.CardType;
    const type = tab.Data.CardTableByID.getValue(staticId)?.Type ?? CardType_Special;
    if (type === CardType_Special) return 0;
    return sum(ofLevels(staticId).slice(0, Math.max(level, 0)), (added) => added);
  });

/** Worn or not. */
export const ofSkins = (skins: Iterable<number>): number =>
  sum(skins, (skin) => tab.Data.SkinTableByID.getValue(skin)?.ObtainProperty ?? 0);

export const ofTechnology = (items: readonly proto.ItemData[]): number =>
  sum(items, ({ staticId, level }) => {
    const damage = tab.Data.BiochemicalTableByID.getValue(staticId)?.CriticalDamage ?? 0;
    return (level * damage) / 100;
  });

/** Of owned battle music, whichever plays. */
export const ofMusic = (ids: Iterable<number>): number =>
  sum(ids, (id) => tab.Data.MusicTableByMusicID.getValue(id)?.CriticalAtkUp ?? 0);

function sum<T>(things: Iterable<T>, amountOf: (thing: T) => number): number {
  let total = 0;
  for (const thing of things) total += amountOf(thing);
  return total;
}
