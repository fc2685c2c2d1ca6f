/*
 * Checks the marks for new battle maps and emotes through the managers that use them: what is
 * stored under a player's key, what the red dot shows, and how a won emote is added. Every test
 * starts as player 1, and some log in again to switch accounts.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { storage } from "@/engine";
import { ManagerNewBattleMap } from "@/Logic/BattleMapStore/ManagerNewBattleMap";
import { checkRewardIsEmotionOrBattleMap } from "@/Logic/Common/CommonInterface";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { logIn } from "@/testing/player";
import { RedDotType, ReddotManager } from "./ReddotManager";

const isNewMap = (id: number) => ManagerNewBattleMap.getInstance().checkIsNewMap(id);
const hasDot = (type: RedDotType) => ReddotManager.getInstance().GetRedDotVisible(type);

beforeAll(prepareClient);
beforeEach(() => {
  logIn({ id: "1" });
});

test("a thing is new until its mark says otherwise; what is in use never is", () => {
  storage.set("1_2_battle_map", "false");
  // Map 2 is known from its stored mark and map 1 is in use; map 3 has neither, so it alone is new
  // and lights the dot.
  expect([1, 2, 3].map(isNewMap)).toEqual([false, false, true]);
  expect(hasDot(RedDotType.HasNewMap)).toBe(true);
  expect(storage.get("1_3_battle_map")).toBe("true");
});

test("each player of the device has marks of their own; during the tutorial there are none", () => {
  // Leaves "true" under player 1's key, which player 2 must not pick up.
  isNewMap(3);
  storage.set("2_3_battle_map", "false");
  logIn({ id: "2" });
  expect(isNewMap(3)).toBe(false);
  expect(hasDot(RedDotType.HasNewMap)).toBe(false);
  logIn({ id: "3", guideTrunk: 100 });
  expect(isNewMap(3)).toBe(false);
  // Null shows that asking during the tutorial wrote nothing, so the map can still be new
  // afterwards.
  expect(storage.get("3_3_battle_map")).toBeNull();
});

test("an emote that was won joins the player's, once, and is new", () => {
  const refreshed = noteEvents(LOCAL_MESSAGE.LocalMsg_RefreshEmotionStore);
  const { emotions } = logIn({ emotions: [1, 2] });
  // Emote 2 is owned already and the second 77 is a repeat, so one emote is added and one refresh
  // is told.
  for (const id of [2, 77, 77])
    checkRewardIsEmotionOrBattleMap(id, tab.RewardType.RewardType_Emotion);
  expect(emotions).toEqual([1, 2, 77]);
  expect(refreshed).toHaveLength(1);
  expect(hasDot(RedDotType.HasNewEmotion)).toBe(true);
});
