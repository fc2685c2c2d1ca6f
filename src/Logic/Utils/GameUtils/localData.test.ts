/*
 * Checks that texts kept on the device can belong to one player, and that the switches for fight
 * displays are remembered per player.
 */
import { beforeAll, expect, test } from "vitest";
import { storage } from "@/engine";
import {
  loadFightDamgeInfoState,
  loadPvpCardInfoState,
  saveFightDamgeInfo,
} from "@/Logic/Common/CommonInterface";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { getLocalData, setLocalData } from ".";

beforeAll(prepareClient);

test("each player of the device has texts of their own; an empty one changes nothing", () => {
  logIn({ id: "1001" });
  setLocalData("k", "mine", true);
  setLocalData("k", "", true);
  expect(storage.get("k1001")).toBe("mine");
  logIn({ id: "1002" });
  expect(getLocalData("k", "none", true)).toBe("none");
  // Written past setLocalData, which would skip an empty text. Reading treats a stored empty text
  // like a missing one.
  storage.set("k", "");
  expect(getLocalData("k", "none")).toBe("none");
});

test("what is shown in a fight stays on until its player switches it off", () => {
  logIn({ id: "1001" });
  saveFightDamgeInfo(false);
  // The stored "TRUE" means switched off; player 1002 has nothing stored and gets true.
  storage.set("pvp_card_self_info_key1001", "TRUE");
  expect([loadFightDamgeInfoState(), loadPvpCardInfoState()]).toEqual([false, false]);
  saveFightDamgeInfo(true);
  expect(loadFightDamgeInfoState()).toBe(true);
  logIn({ id: "1002" });
  expect(loadPvpCardInfoState()).toBe(true);
});
