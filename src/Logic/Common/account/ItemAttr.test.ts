/*
 * Checks how the inventory indexes a player's items and keeps the indexes right after changes.
 * Each test starts with a new list handed to `init`; the inventory edits that same list, so the
 * tests can read the results from `items`.
 */
import { beforeEach, expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { ItemType } from "@/Table/enums";
import { noteEvents } from "@/testing/events";
import { useRows } from "@/testing/tables";
import { ItemAttr } from "./ItemAttr";

const item = (id: string, staticId: number, count = 1) =>
  new proto.ItemData({ id, staticId, count });

const sword = item("a", 1, 5);
const shield = item("b", 2);
/**
 * Shares its kind with `sword` but not its id, to show which of the two a lookup by kind returns.
 */
const otherSword = item("c", 1, 7);
/**
 * No row of the item table has ID 99.
 */
const unknown = item("d", 99);

let items: proto.ItemData[];
let inventory: ItemAttr;

beforeEach(() => {
  useRows({
    ItemTable: [
      { ID: 1, Type: ItemType.ItemType_Item },
      { ID: 2, Type: ItemType.ItemType_Item },
      { ID: 3, Type: ItemType.ItemType_Pet },
    ],
  });
  items = [sword, shield, otherSword, unknown];
  inventory = new ItemAttr();
  inventory.init(items);
});

test("finds items by type, by id and by kind; of several of a kind the last", () => {
  expect(inventory.getItemByType(ItemType.ItemType_Item)).toEqual([sword, shield, otherSword]);
  expect(inventory.getItemByType(ItemType.ItemType_Pet)).toBeUndefined();
  expect(inventory.getItemByUUID("a")).toBe(sword);
  expect(inventory.getItemByStaticID(1)).toBe(otherSword);
  // The count is that of the last item, 7, not the sum of 5 and 7.
  expect([inventory.getItemCount(1), inventory.getItemCount(3)]).toEqual([7, 0]);
});

test("an item that no table knows is kept and not found", () => {
  expect(inventory.getItemByUUID("d")).toBeUndefined();
  expect(inventory.getItemCount(99)).toBe(0);
  expect(items).toContain(unknown);
});

test("a pushed item takes the place of the one with its id, or comes last", () => {
  const [changed, pet] = [item("b", 2, 9), item("e", 3)];
  // Listening starts after the setup's own `init`, so the single event comes from the update,
  // which rebuilds once for both items.
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr);
  inventory.updataItem([changed, pet]);
  expect(items).toEqual([sword, changed, otherSword, unknown, pet]);
  expect(inventory.getItemByUUID("b")).toBe(changed);
  expect(inventory.getItemByType(ItemType.ItemType_Pet)).toEqual([pet]);
  expect(events).toHaveLength(1);
});

test("removes the items it has, each once", () => {
  // The second "c" and the foreign id are no longer or never in the list, and are skipped.
  inventory.removeItem(["c", "c", "nobody's"]);
  expect(items).toEqual([sword, shield, unknown]);
  // The rebuilt index falls back to the remaining item of that kind.
  expect(inventory.getItemByStaticID(1)).toBe(sword);
});
