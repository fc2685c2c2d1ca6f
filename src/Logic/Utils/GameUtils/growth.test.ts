/*
 * Checks on small tables of its own how a pet's figure follows from its level and a talent's
 * number from its row.
 */
import { beforeAll, expect, test } from "vitest";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { useRows } from "@/testing/tables";
import { getPetSpineIdBuLevel, getTalentNumberByID } from ".";

beforeAll(async () => {
  await prepareClient();
  useRows({
    PetTable: [{ ID: 1, LevelUp: [1, 10, 20], PetSpineID: [101, 102, 103] }],
    TalentTable: [{ ID: 1, CriticalRate: 5 }, { ID: 2 }],
  });
});

// Covers both sides of the threshold at 10, a level below the first threshold and one beyond the
// last.
test.each([
  [0, 101],
  [9, 101],
  [10, 102],
  [99, 103],
])("at level %i a pet is shown by the figure %i", (level, figure) => {
  expect(getPetSpineIdBuLevel(tab.Data.PetTable[0]!, level)).toBe(figure);
});

test("a talent's number is that of the value it raises", () => {
  // The zeros come from a row without values and from an id without a row.
  expect([1, 2, 3].map(getTalentNumberByID)).toEqual([5, 0, 0]);
});
