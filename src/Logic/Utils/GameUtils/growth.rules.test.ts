/*
 * Checks the rules of growth on small tables of its own: which figure a pet has at a level, what
 * number a talent gives and how many levels a card has.
 */
import { beforeAll, expect, test } from "vitest";
import { getCardGrowth, getPetSpineIdBuLevel, getTalentNumberByID } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { useRows } from "@/testing/tables";

beforeAll(async () => {
  await prepareClient();
  useRows({
    PetTable: [{ ID: 1, LevelUp: [1, 10, 20], PetSpineID: [101, 102, 103] }],
    TalentTable: [{ ID: 1, CriticalRate: 5 }, { ID: 2 }],
    ItemTable: [{ ID: 7, Quality: tab.ItemQuality.ItemQuality_Blue }],
    CardUpLevelTable: [{ Quality: tab.ItemQuality.ItemQuality_Blue, CountList: [0, 2, 4, 0, 0] }],
  });
});

// The thresholds are 1, 10 and 20. Level 9 is below the second and keeps the first figure, 99 is
// past them all and gets the last, and level 0, below even the first, still gets the first figure.
test.each([
  [0, 101],
  [9, 101],
  [10, 102],
  [99, 103],
])("at level %i a pet is shown by the figure %i", (level, figure) => {
  expect(getPetSpineIdBuLevel(tab.Data.PetTable[0]!, level)).toBe(figure);
});

test("a talent's number is that of the value it raises", () => {
  // Talent 2 has a row but no value, talent 3 has no row; both give 0.
  expect([1, 2, 3].map(getTalentNumberByID)).toEqual([5, 0, 0]);
});

test("a card's top level leaves out the zeros that fill its table up, but not the first", () => {
  // Of 0, 2, 4, 0, 0 the first zero stays and the last two go, which leaves three levels. Item 8
  // has no row and so no growth.
  expect(getCardGrowth(7)).toMatchObject({ copies: [0, 2, 4], topLevel: 3 });
  expect(getCardGrowth(8)).toBeUndefined();
});
