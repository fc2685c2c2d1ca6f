/*
 * Puts cards, rankings and friends in order for display. Most sorts turn each entry into a list of
 * keys and leave the comparing to sortBy; card sorts get their keys from the tables and the
 * player's items by way of keysOfCard. Cards sorted by static id alone compare table rows
 * directly. Arrays are changed where they stand, and a missing one is left alone.
 */
import { Role } from "@/Logic/Common/account/Role";
import { tab } from "@/Table/table_gen";
import { getCardVisibleLevel } from "./cardLevel.rules";

const { SortType } = tab;

/* Every sort happens in place. Entries that compare equal keep their order. */

/** The first key that differs decides. A minus turns the order of numbers around. */
type Keys = readonly (number | string)[];

/**
 * Keys are worked out once per entry, before sorting, so that table and item lookups aren't
 * repeated for each comparison. Equal ids in a list share one map entry, which is harmless because
 * their keys are the same.
 */
function sortBy<T>(entries: T[] | null | undefined, keysOf: (entry: T) => Keys): void {
  if (!entries) return;
  const keys = new Map(entries.map((entry) => [entry, keysOf(entry)]));
  entries.sort((a, b) => compare(keys.get(a)!, keys.get(b)!));
}

/**
 * Finds the first place where the keys differ: [5, -2, 3] against [5, -1, 2] is decided at the
 * second, and -2 goes first. Keys at the same place must be of one type, or "<" has no useful
 * meaning.
 */
function compare(a: Keys, b: Keys): number {
  const at = a.findIndex((key, i) => key !== b[i]);
  return at < 0 ? 0 : a[at]! < b[at]! ? -1 : 1;
}

// --- Cards ---

interface Card {
  id: number;
  /** As players see it. */
  level: number;
  quality: number;
  /** The arena from which it can be had. */
  unlock: number;
}

/**
 * The minus on the second key is there in both directions, so ties go to the better quality or the
 * higher level even when the first key ascends. The id comes last and settles what is left, which
 * makes the result independent of the order before.
 */
const cardKeys: Readonly<Partial<Record<tab.SortType, (card: Card) => Keys>>> = {
  [SortType.SortType_CardLevelIncrease]: ({ id, level, quality }) => [level, -quality, id],
  [SortType.SortType_CardLevelDecrease]: ({ id, level, quality }) => [-level, -quality, id],
  [SortType.SortType_CardQualityIncrease]: ({ id, level, quality }) => [quality, -level, id],
  [SortType.SortType_CardQualityDecrease]: ({ id, level, quality }) => [-quality, -level, id],
  [SortType.SortType_AthleticsLevelIncrease]: ({ id, unlock }) => [unlock, id],
  [SortType.SortType_AthleticsLevelDecrease]: ({ id, unlock }) => [-unlock, id],
};

/**
 * Infinity is greater than any first key of a card, negated or not, so such entries go behind the
 * known ones.
 */
const LAST: Keys = [Number.POSITIVE_INFINITY];

function keysOfCard(id: number, level: number, sortType: tab.SortType): Keys {
  const item = tab.Data.ItemTableByID.getValue(id);
  if (!item) return LAST;
  const card: Card = {
    id,
    level: getCardVisibleLevel(level, id),
    quality: item.Quality,
    unlock: tab.Data.CardTableByID.getValue(id)?.UnlockRankLevel ?? 0,
  };
  // A sort type without an entry gives empty keys; known cards then compare equal and stay where
  // they are.
  return cardKeys[sortType]?.(card) ?? [];
}

/** Cards that the player owns. */
export function sortCardUUIDVec(uuids: string[] | null | undefined, sortType: tab.SortType): void {
  sortBy(uuids, (uuid) => {
    const item = Role.Instance.RoleItemAtrr.getItemByUUID(uuid);
    return item ? keysOfCard(item.staticId, item.level, sortType) : LAST;
  });
}

/** Lords; one that the player doesn't own counts as level 1. */
export function sortDevilCard(ids: number[] | null | undefined, sortType: tab.SortType): void {
  sortBy(ids, (id) => {
    // The default is the stored level, and the extra levels of the quality are still added to it
    // in keysOfCard.
    const level = Role.Instance.RoleItemAtrr.getItemByStaticID(id)?.level ?? 1;
    return keysOfCard(id, level, sortType);
  });
}

/** By quality, and then by when the cards can first be had. Other sort types change nothing. */
export function sortCardStaticIDVec(
  ids: number[] | null | undefined,
  sortType = SortType.SortType_CardQualityIncrease,
): void {
  const directions: Partial<Record<tab.SortType, number>> = {
    [SortType.SortType_CardQualityIncrease]: 1,
    [SortType.SortType_CardQualityDecrease]: -1,
  };
  const direction = directions[sortType] ?? 0;
  const { ItemTableByID, CardTableByID } = tab.Data;
  ids?.sort((a, b) => {
    const [itemA, itemB] = [ItemTableByID.getValue(a), ItemTableByID.getValue(b)];
    if (!direction || !itemA || !itemB) return 0;
    // The direction turns only the quality around. The arena below always ascends, so 1 comes
    // before 3 either way.
    if (itemA.Quality !== itemB.Quality) return direction * (itemA.Quality - itemB.Quality);
    const [cardA, cardB] = [CardTableByID.getValue(a), CardTableByID.getValue(b)];
    return cardA && cardB ? cardA.UnlockRankLevel - cardB.UnlockRankLevel : 0;
  });
}

export function getCardSortTypeTxt(sortType: tab.SortType): string {
  return tab.Data.CardSortTypeTableBySortType.getValue(sortType)?.TypeText ?? "";
}

// --- Players and alliances ---

interface PvpRanking {
  seasonScore: number;
  timestamp: number;
  roleData: { roleUUID: string } | null;
}

/** Who reached a score first stands higher. */
export function sortPvpRankingListData(entries: PvpRanking[] | null | undefined): void {
  sortBy(entries, ({ seasonScore, timestamp, roleData }) => [
    -seasonScore,
    timestamp,
    roleData?.roleUUID ?? "",
  ]);
}

interface CooperationRanking {
  maxRoundCount: number;
  timestamp: number;
}

export function sortCooperationRankingListData(
  entries: CooperationRanking[] | null | undefined,
): void {
  // More rounds first, then the earlier time. With both equal, the order before the call remains.
  sortBy(entries, ({ maxRoundCount, timestamp }) => [-maxRoundCount, timestamp]);
}

interface AllianceRanking {
  rankData: { score: number } | null;
}

export function sortAllianceRankingListData(entries: AllianceRanking[] | null | undefined): void {
  // An alliance without rank data counts as score 0, and ties keep their order.
  sortBy(entries, ({ rankData }) => [-(rankData?.score ?? 0)]);
}

interface Friend {
  bOnline: boolean;
  baseInfo: { seasonScore: number } | null;
}

/** Those who are online come first. */
export function sortFriendInfo(friends: Friend[] | null | undefined): void {
  sortBy(friends, ({ bOnline, baseInfo }) => [bOnline ? 0 : 1, -(baseInfo?.seasonScore ?? 0)]);
}
