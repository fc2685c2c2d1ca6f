/*
 * Checks loading of the tables from end to end through a source whose document each load test
 * swaps by setting a shared variable. LoadTable then reads that document and fills `tab.Data`,
 * where the tests look at the lists and their key maps. The last test skips the source and calls
 * InitData directly.
 */
import { afterAll, expect, test } from "vitest";
import { getLoaded, Json } from "@/engine";
import { addSource } from "@/engine/resource/resources";
import { expectError, settle } from "@/testing/stage";
import { useRows } from "@/testing/tables";
import { LoadTable } from "./table";
import { tab } from "./table_gen";

let read = (): unknown => ({});
// The arrow calls `read` at load time, so a test must set it before calling LoadTable.
addSource(Json, {
  find: (path) => (path === "tabledata/table_gen" ? async () => new Json(read()) : null),
  list: () => [],
});

afterAll(() => useRows());

test("finds rows by their keys once loaded, and keeps no file", async () => {
  const knight = { ID: 11000, Name: "骑士" };
  read = () => ({
    CardTable: [{ ID: 7, Name: "法师" }, knight, { Name: "无名" }],
    QualityTable: [{ Quality: 0, QualityDescrible: "普通" }],
    NewCardOfStoreTable: null,
    ConfigTable: [{ MultiFlag: "x" }],
  });
  await LoadTable();

  expect(tab.Data.CardTableByID.getValue(11000)).toBe(knight);
  // The row without an ID stays in the list of three but gets no place in the map.
  expect(tab.Data.CardTableByID.values().map((row) => row.Name)).toEqual(["法师", "骑士"]);
  expect(tab.Data.CardTable).toHaveLength(3);
  // The key here is 0, which must count as a real key although it is falsy.
  expect(tab.Data.QualityTableByQuality.getValue(tab.ItemQuality.ItemQuality_White)).toBeDefined();
  // A null list becomes an empty one in BuildData, and its map is still made.
  expect(tab.Data.NewCardOfStoreTable).toEqual([]);
  expect(tab.Data.NewCardOfStoreTableByID.getValue(1)).toBeUndefined();
  expect(tab.Data.GetKeyValue_ConfigTable().MultiFlag).toBe("x");
  expect(getLoaded(Json, "tabledata/table_gen")).toBeNull();
});

test("a failed load is reported, never completes and leaves the tables as they were", async () => {
  tab.InitData('{"TipsTable":[{"Key":"Hello","Value":"你好"}]}');
  read = () => {
    throw new Error("cut off");
  };
  expectError(/cut off/);
  // The promise stays pending after a failure, so awaiting it would hang the test; a flag shows
  // whether it completed.
  let done = false;
  LoadTable().then(() => {
    done = true;
  });
  await settle();
  expect(done).toBe(false);
  expect(tab.Data.TipsTableByKey.getValue("Hello")?.Value).toBe("你好");
});

test("a load makes tables of its own, and a reset empties them", () => {
  tab.InitData({ ItemTable: [{ ID: 1 }] });
  const before = tab.Data;
  tab.InitData({ ItemTable: [{ ID: 2 }] });
  tab.Data.ResetData();
  expect(tab.Data.ItemTable).toEqual([]);
  expect(tab.Data.ItemTableByID.isEmpty()).toBe(true);
  // Each InitData builds a new Table, so resetting the second leaves the first one's maps filled.
  expect(before.ItemTableByID.containsKey(1)).toBe(true);
});

/** Wrong reads must not compile; nothing runs this. */
export function wrongReads(): void {
  // @ts-expect-error: cards are found by numbers
  tab.Data.CardTableByID.getValue("11000");
  // @ts-expect-error: tips are found by texts
  tab.Data.TipsTableByKey.getValue(5);
  // @ts-expect-error: a misspelt column
  tab.Data.CardTable[0]?.Nmae;
  // @ts-expect-error: the table is shared by everyone
  tab.Data.CardTable.sort();
}
