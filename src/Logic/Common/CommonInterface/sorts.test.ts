/*
 * Checks the orders of cards, ranked players and friends. One set of four cards, with rows and an
 * owner set up once, serves the card tests, and expected orders are written as strings of ids. The
 * sorts work in place, so each test looks at the array that it passed in.
 */
import { beforeAll, expect, test } from "vitest";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import {
  getCardVisibleLevel,
  sortCardStaticIDVec,
  sortCardUUIDVec,
  sortDevilCard,
  sortFriendInfo,
  sortPvpRankingListData,
} from ".";

const { SortType } = tab;
const { ItemQuality_White: White, ItemQuality_Blue: Blue } = tab.ItemQuality;

/** Blue cards start four levels higher. The last card is of a version to come. */
const cards = [
  { id: 1, quality: White, level: 6, unlock: 3 },
  { id: 2, quality: White, level: 5, unlock: 1 },
  { id: 3, quality: Blue, level: 1, unlock: 2 },
  { id: 4, quality: Blue, level: 3, unlock: 1 },
];
const UNKNOWN = 99;

beforeAll(async () => {
  await prepareClient();
  useRows({
    CardUpLevelTable: [{ Quality: Blue, ExtraAddLv: 4 }],
    ItemTable: cards.map(({ id, quality }) => ({ ID: id, Quality: quality })),
    CardTable: cards.map(({ id, unlock }) => ({ ID: id, UnlockRankLevel: unlock })),
  });
  logIn({ items: cards.map(({ id, level }) => ({ id: String(id), staticId: id, level })) });
});

// As players see them, cards 1 to 4 have levels 6, 5, 5 and 7. Cards 2 and 3 tie at 5, and the
// blue 3 goes first whichever way levels run. Likewise, within one quality the higher level leads
// in both directions.
test.each([
  [SortType.SortType_CardLevelIncrease, "3214"],
  [SortType.SortType_CardLevelDecrease, "4132"],
  [SortType.SortType_CardQualityIncrease, "1243"],
  [SortType.SortType_CardQualityDecrease, "4312"],
  [SortType.SortType_AthleticsLevelIncrease, "2431"],
  [SortType.SortType_AthleticsLevelDecrease, "1324"],
])("sort type %i puts the player's cards in the order %s", (sortType, order) => {
  // The unknown id starts in the middle, so that it has to move to the end under every sort type.
  const uuids = ["4", String(UNKNOWN), "1", "3", "2"];
  sortCardUUIDVec(uuids, sortType);
  expect(uuids).toEqual([...order, String(UNKNOWN)]);
});

test("a lord that the player doesn't own counts as level 1", () => {
  logIn({ items: [{ staticId: 2, level: 5 }] });
  // Lord 3 isn't owned, but its 1 + 4 equals the 5 of lord 2, and quality puts it ahead. Lord 1
  // stays at 1.
  const lords = [2, 3, 1];
  sortDevilCard(lords, SortType.SortType_CardLevelIncrease);
  expect(lords).toEqual([1, 3, 2]);
  expect([getCardVisibleLevel(5, 2), getCardVisibleLevel(5, 3)]).toEqual([5, 9]);
});

test("cards at large are sorted by quality, then by arena, and by nothing else", () => {
  const ids = [1, 3, 2, 4];
  sortCardStaticIDVec(ids, SortType.SortType_CardLevelDecrease);
  expect(ids).toEqual([1, 3, 2, 4]);
  // Within a quality the earlier arena comes first, in this direction and in the opposite one
  // below: 2 before 1, and 4 before 3.
  sortCardStaticIDVec(ids);
  expect(ids).toEqual([2, 1, 4, 3]);
  sortCardStaticIDVec(ids, SortType.SortType_CardQualityDecrease);
  expect(ids).toEqual([4, 3, 2, 1]);
});

test("players with equal scores stand in the order in which they got there", () => {
  const player = (roleUUID: string, seasonScore: number, timestamp: number) => ({
    roleData: { roleUUID },
    seasonScore,
    timestamp,
  });
  // Players a and b share score and time, so their ids decide.
  const players = [player("b", 10, 5), player("a", 10, 5), player("c", 10, 4), player("d", 20, 9)];
  sortPvpRankingListData(players);
  expect(players.map(({ roleData }) => roleData.roleUUID).join("")).toBe("dcab");
});

test("friends who are online come first, equal ones stay as they were", () => {
  const friend = (name: string, bOnline: boolean, seasonScore: number) => ({
    name,
    bOnline,
    baseInfo: { seasonScore },
  });
  const friends = [
    friend("a", false, 9),
    friend("b", true, 1),
    friend("c", true, 5),
    friend("d", true, 1),
  ];
  // The offline friend has the highest score, 9, and still ends up last.
  sortFriendInfo(friends);
  expect(friends.map(({ name }) => name).join("")).toBe("cbda");
});
