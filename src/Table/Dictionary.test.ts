/*
 * Pins down the rules that `Dictionary` adds to a Map or shares with it: number and text keys stay
 * apart, null is stored but undefined is not, and `forEach` copes with a visitor that changes the
 * entries.
 */
import { expect, test } from "vitest";
import { Dictionary } from "./Dictionary";

test("tells keys apart by type and keeps the order in which they were first set", () => {
  const map = new Dictionary<number | string, string>();
  map.setValue(5, "number");
  map.setValue("5", "text");
  map.setValue(1, "one");
  expect(map.getValue("5")).toBe("text");

  // Overwriting leaves a key in its place; removing it and setting it again moves it to the end.
  expect(map.setValue(5, "changed")).toBe("number");
  expect(map.values()).toEqual(["changed", "text", "one"]);

  expect(map.remove(5)).toBe("changed");
  expect(map.remove(5)).toBeUndefined();
  map.setValue(5, "again");
  expect(map.keys()).toEqual(["5", 1, 5]);
});

test("holds an empty value, but not a missing one", () => {
  const map = new Dictionary<string, null | undefined>();
  map.setValue("tag", null);
  map.setValue("tag", undefined);
  map.setValue("other", undefined);
  expect(map.containsKey("tag")).toBe(true);
  expect(map.getValue("tag")).toBeNull();
  expect(map.size()).toBe(1);
});

test("a visitor ends the walk with false only, and may change the map", () => {
  const map = new Dictionary<number, string>();
  for (const key of [1, 2, 3, 4]) map.setValue(key, "");
  const visited: number[] = [];
  map.forEach((key) => {
    visited.push(key);
    if (key === 1) map.remove(2);
    map.remove(key);
    map.setValue(key, "moved to the end");
    return key === 3 ? false : 0;
  });
  // The walk follows a copy of the keys 1 to 4: 2 is gone before its turn, the 1 set anew isn't
  // met again, the returned 0 doesn't stop it, and 4 comes after the false.
  expect(visited).toEqual([1, 3]);
});
