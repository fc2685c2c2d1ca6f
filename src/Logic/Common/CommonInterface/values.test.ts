/*
 * Checks the small helpers for values, names, record fields and mail texts, each with plain inputs
 * and the edge cases where they could easily go wrong.
 */
import { expect, test } from "vitest";
import { initUndefinedVarOfObj, isChEngNumber, isValidObj, transMailText } from ".";

test.each([
  ["", false],
  [null, false],
  [undefined, false],
  [0, true],
  [" ", true],
])("%j is something: %s", (value, valid) => {
  expect(isValidObj(value)).toBe(valid);
});

test.each([
  ["小明Ming7", true],
  ["", false],
  ["小 明", false],
  ["７", false],
  ["小明\n", false],
])("%j can be a name: %s", (name, valid) => {
  expect(isChEngNumber(name)).toBe(valid);
});

test("a field is filled in where nothing stands yet", () => {
  const days = [{ bReceived: undefined }, { bReceived: true }] as { bReceived?: boolean }[];
  // The true of the second day must survive, and null in place of a list must not throw.
  initUndefinedVarOfObj(days, "bReceived", false);
  initUndefinedVarOfObj(null, "bReceived" as never, false as never);
  expect(days).toEqual([{ bReceived: false }, { bReceived: true }]);
});

test("every line break of a mail comes back", () => {
  // The input holds a backslash and an n, not real breaks. Two in a row must give two breaks.
  expect(transMailText("a\\nb\\n\\nc")).toBe("a\nb\n\nc");
});
