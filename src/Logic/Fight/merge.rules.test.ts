/*
 * Checks the merge rules on plain objects, without a scene or real towers. A helper builds a tower
 * that may merge with its equal, and each case changes just what it is about. The first table asks
 * whether a merge is allowed, the second what comes of one, and the last test which level results.
 * Level 7 serves as the top, so the cases hold only while MaxTowerCompoundLv is above 5 and at
 * most 7.
 */
import { expect, test } from "vitest";
import { tab } from "@/Table/table_gen";
import { AnimationType } from "./Config.rules";
import { canCompound, type Mergeable, type MergeKind, mergeKind, unitedLevel } from "./merge.rules";

const { CompoundType } = tab;

/**
 * The changes are spread last and so win over the defaults, the merge type included.
 */
const tower = (CardId: number, Level: number, changes: Partial<Mergeable> = {}): Mergeable => ({
  CardId,
  Level,
  CompoundType: CompoundType.CompoundType_SameAll,
  isSniping: false,
  isFreezing: false,
  AnimType: AnimationType.Idle,
  // By default each card is its own first shape, so different cards count as one only where a case
  // gives both the same number.
  getFirstAwakenCard: () => CardId,
  isSniper: () => false,
  ...changes,
});

const type = (CompoundType: tab.CompoundType) => ({ CompoundType });
const A = 1;
const B = 2;
/**
 * A busy tower on either side blocks every merge type but the copy.
 */
const busy = { isSniping: true };

// Where several checks could refuse, the two towers are otherwise fit to merge, so that the
// expected false comes from the one named. The copies at the top differ only in the card: level 7
// onto 7 passes for another card and fails for the same one.
test.each<[string, Mergeable, Mergeable, boolean]>([
  ["the same twice", tower(A, 2), tower(A, 2), true],
  ["another level", tower(A, 2), tower(A, 3), false],
  ["another card", tower(A, 2), tower(B, 2), false],
  [
    "two shapes of one card",
    tower(A, 2, { getFirstAwakenCard: () => 9 }),
    tower(B, 2, { getFirstAwakenCard: () => 9 }),
    true,
  ],
  ["at the top", tower(A, 7), tower(A, 7), false],
  ["any onto the top", tower(A, 2, type(CompoundType.CompoundType_Any)), tower(B, 7), true],
  ["same level", tower(A, 3, type(CompoundType.CompoundType_SameCompoundLv)), tower(B, 3), true],
  ["same card", tower(A, 1, type(CompoundType.CompoundType_SameCardID)), tower(A, 5), true],
  ["a copy at the top", tower(A, 7, type(CompoundType.CompoundType_Copy)), tower(B, 7), true],
  [
    "a copy of itself at the top",
    tower(A, 7, type(CompoundType.CompoundType_Copy)),
    tower(A, 7),
    false,
  ],
  [
    "a swap with a frozen one",
    tower(A, 2, type(CompoundType.CompoundType_Switch)),
    tower(B, 2, { isFreezing: true }),
    false,
  ],
  ["into a busy sniper", tower(A, 2), tower(A, 2, busy), false],
  [
    "a copy of a busy sniper",
    tower(A, 2, type(CompoundType.CompoundType_Copy)),
    tower(B, 2, busy),
    true,
  ],
  ["one that changes", tower(A, 2), tower(A, 2, { AnimType: AnimationType.Transform }), false],
])("%s", (_, dragged, other, expected) => {
  expect(canCompound(dragged, other)).toBe(expected);
});

const sniper = { isSniper: () => true };

// These pin the order of the checks in mergeKind: adding a level comes before the comparison of
// cards, a copier copies only another card, and the other tower being a sniper counts last.
// Whether the merge is allowed plays no part.
test.each<[string, Mergeable, Mergeable, MergeKind]>([
  [
    "a copier and its like",
    tower(A, 2, type(CompoundType.CompoundType_Copy)),
    tower(A, 2),
    "unite",
  ],
  [
    "who feeds even its like",
    tower(A, 2, type(CompoundType.CompoundType_AddCompoudLv)),
    tower(A, 2),
    "addLevel",
  ],
  ["two snipers", tower(A, 2, sniper), tower(A, 2, sniper), "snipe"],
  [
    "a copier and a sniper",
    tower(A, 2, type(CompoundType.CompoundType_Copy)),
    tower(B, 2, sniper),
    "copy",
  ],
])("what comes of %s", (_, dragged, other, expected) => {
  expect(mergeKind(dragged, other)).toBe(expected);
});

test("two become one a level higher, or between both where any fit", () => {
  // Only the level of the tower below counts: 5 + 1 is 6, whatever the dragged one has.
  expect(unitedLevel(tower(A, 1, type(CompoundType.CompoundType_SameCardID)), tower(A, 5))).toBe(6);
  // Half of 2 + 7 is 4.5, which is rounded up to 5.
  expect(unitedLevel(tower(A, 2, type(CompoundType.CompoundType_Any)), tower(B, 7))).toBe(5);
});
