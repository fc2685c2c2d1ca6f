import { ItemQuality } from "@/Table/enums";
import type { Rows } from "..";

/** All cards end at this level; the rarer ones start higher, and need fewer copies. */
const TOP = 15;

/** A whole number of no more than two digits that aren't 0. */
const neat = (value: number): number => Number(Math.round(value).toPrecision(2));

/**
 * What leaving each level takes, by the level that the player sees.
 * Lists are read by a card's own level: the entry at 0 stands for nothing.
 */
function growth(Quality: ItemQuality, ExtraAddLv: number, firstCopies: number) {
  const levels = Array.from({ length: TOP - ExtraAddLv - 1 }, (_, i) => ExtraAddLv + 1 + i);
  const steps = (cost: (level: number, step: number) => number) => [0, ...levels.map(cost)];
  const copies = steps((_, i) => neat(firstCopies * 1.5 ** i));
  return {
    Quality,
    ExtraAddLv,
    Count: copies,
    CountList: copies,
    GoldCountList: steps((level) => neat(40 * 1.7 ** (level - 1))),
    ExpCountList: steps((level) => 10 * level),
  };
}

export const growths = [
  growth(ItemQuality.ItemQuality_White, 0, 3),
  growth(ItemQuality.ItemQuality_Blue, 2, 3),
  growth(ItemQuality.ItemQuality_Violet, 5, 2),
  growth(ItemQuality.ItemQuality_Golden, 8, 1),
];

export const levels = {
  CardUpLevelTable: growths,
  /** A hero's first copy and every fifth level after it make all critical hits a little stronger. */
  QualityLevelCriticalAtkUpTable: growths.map(({ Quality, CountList }) => ({
    Quality,
    LevelCriticalAtkUp: CountList.map((_, i) => (i % 5 === 0 ? 0.1 : 0)),
  })),
} satisfies Rows;
