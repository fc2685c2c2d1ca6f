/*
 * Plays server messages into a logged-in client and checks what becomes of the role, the stored
 * marks and the clock. A test logs in first and calls noteEvents afterwards, so its list holds
 * what the messages under test set off. Most lists are compared whole and in order, so an extra,
 * absent or misplaced event fails the test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { storage } from "@/engine";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { ItemType } from "@/Table/enums";
import { connect, prepareClient, receive } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { Role } from "./Role";

beforeAll(prepareClient);
beforeEach(() => {
  useRows();
  connect();
});

/**
 * The id follows from the number, so item(2) is "item-2", the name that decks and removals use
 * below. The given fields come last and replace the defaults, as count does for item 3.
 */
const item = (staticId: number, fields: Partial<proto.ItemData> = {}) =>
  new proto.ItemData({ id: `item-${staticId}`, staticId, count: 1, ...fields });

test("gold and diamonds are told once, however often the player logged in", () => {
  logIn();
  // A listener added anew at each login would push its event twice here and break the exact list
  // below.
  const role = logIn();
  const events = noteEvents(
    LOCAL_MESSAGE.LocalMsg_UpdateGold,
    LOCAL_MESSAGE.LocalMsg_updateDiamond,
  );
  receive(Ptl.SyncRoleGold, { gold: 70 });
  receive(Ptl.SyncRoleDiamond, { diamond: 8 });
  expect(role).toMatchObject({ gold: 70, diamond: 8 });
  expect(events).toEqual(["LocalMsg_UpdateGold", "LocalMsg_updateDiamond"]);
});

test("more experience is told; a new level first", () => {
  const role = logIn({ level: 9 });
  const events = noteEvents(
    LOCAL_MESSAGE.LocalMsg_UpdateNewLevel,
    LOCAL_MESSAGE.localMsg_CheckNewFunction,
    LOCAL_MESSAGE.LocalMsg_UpdateRoleExpAndLevel,
  );
  receive(Ptl.SyncRoleExpAndLevel, { exp: 5, level: 9 });
  // Splicing from 0 returns the events and empties the list, so the next check sees only what
  // level 10 sets off.
  expect(events.splice(0)).toEqual(["LocalMsg_UpdateRoleExpAndLevel"]);
  expect(storage.get("fight_card_info_keyplayer")).toBeNull();

  receive(Ptl.SyncRoleExpAndLevel, { exp: 1, level: 10 });
  expect(role).toMatchObject({ exp: 1, level: 10 });
  expect(events).toEqual([
    "LocalMsg_UpdateNewLevel",
    "localMsg_CheckNewFunction",
    "LocalMsg_UpdateRoleExpAndLevel",
  ]);
  expect(storage.get("fight_card_info_keyplayer")).toBe("close");
});

test("only a card that the player never had is marked as new", () => {
  const cards = [1, 2, 3].map((ID) => ({ ID }));
  useRows({ CardTable: cards, ItemTable: [...cards, { ID: 4 }] });
  const { decks } = logIn({ items: [{ staticId: 1 }] });
  // Card 2 counts as known through the deck alone, since the login brought only card 1 as an item.
  // Card 3 is in neither, and 4 is absent from CardTable, which leaves "true" for 3 only.
  decks[0] = new proto.DeckData({ deckItems: ["item-2"] });
  receive(Ptl.UpdateItemData, { updateItems: [1, 2, 3, 4].map((id) => item(id)) });
  const marks = [1, 2, 3, 4].map((id) => storage.get(`player_${id}`));
  expect(marks).toEqual([null, null, "true", null]);
});

test("items come in and go; what belongs to technology is told between the two events", () => {
  const { ItemType_Biochemical, ItemType_Item } = ItemType;
  useRows({
    ItemTable: [
      { ID: 1, Type: ItemType_Biochemical },
      { ID: 2, Type: ItemType_Biochemical },
      { ID: 3, Type: ItemType_Item },
      { ID: 64, Type: ItemType_Item },
    ],
  });
  logIn();
  const events = noteEvents(
    LOCAL_MESSAGE.LocalMsg_Refresh_ItemAttr,
    LOCAL_MESSAGE.LocalMsg_UpdateBiochemDatas,
    LOCAL_MESSAGE.LocalMsg_TreasureDrawItemChange,
    LOCAL_MESSAGE.LocalMsg_UpdateItemData,
  );
  // Two biochemical items in one message still give a single LocalMsg_UpdateBiochemDatas.
  receive(Ptl.UpdateItemData, { updateItems: [item(1), item(2), item(3, { count: 5 })] });
  expect(Role.Instance.RoleItemAtrr.getItemCount(3)).toBe(5);
  expect(events.splice(0)).toEqual([
    "LocalMsg_Refresh_ItemAttr",
    "LocalMsg_UpdateBiochemDatas",
    "LocalMsg_UpdateItemData",
  ]);

  receive(Ptl.UpdateItemData, { updateItems: [item(64)] });
  expect(events.splice(0)).toContain("LocalMsg_TreasureDrawItemChange");

  // An id that the player doesn't own is passed over and the others still go: item 3 falls from 5
  // to 0, and item 1 brings the biochemical event.
  receive(Ptl.RemoveItemData, { removeItemUuids: ["nobody's", "item-1", "item-3"] });
  expect(Role.Instance.RoleItemAtrr.getItemCount(3)).toBe(0);
  expect(events).toEqual(["LocalMsg_Refresh_ItemAttr", "LocalMsg_UpdateBiochemDatas"]);
});

test("the server's clock can only run ahead within a day; a new day sets it", () => {
  logIn();
  const events = noteEvents(LOCAL_MESSAGE.LocalMsg_NewDay);
  const device = getServerUtcTime();
  receive(Ptl.CheckServerUTCTime, { serverUTC: device + 9 });
  // The clock already stands at 9 ahead, so this 4 is ignored; the daily refresh below brings the
  // same 4 and does set the clock back.
  receive(Ptl.CheckServerUTCTime, { serverUTC: device + 4 });
  expect([getServerUtcTime(), events.length]).toEqual([device + 9, 0]);
  receive(Ptl.PushDailyRefresh, { timestamp: device + 4 });
  expect([getServerUtcTime(), events.length]).toEqual([device + 4, 1]);
});
