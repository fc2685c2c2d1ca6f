/*
 * Checks the store of red dots and the two rules for technologies. The first tests set dots and
 * watch the events and the stored state; the later ones log in a player with a given stock and ask
 * whether a level or a star is within reach. Small tables set up before each test supply the
 * costs.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { ItemQuality, ItemType } from "@/Table/enums";
import { logIn } from "@/testing/player";
import { useRows } from "@/testing/tables";
import { RedDotType, ReddotManager } from "./ReddotManager";

/**
 * One manager serves the whole file, so dots keep their state from test to test; the tests that
 * set dots each use different types.
 */
const dots = ReddotManager.getInstance();

test("every setting of a dot is told; the value that goes along isn't kept", () => {
  const heard = vi.fn();
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyNewFightInvitation, heard);
  dots.UpdateRedDot(RedDotType.NewFightInvitation, true, 7);
  dots.UpdateRedDot(RedDotType.NewFightInvitation, true);
  // Sends the stored dot, whose extraParam is still the -1 it was created with: the 7 went out
  // with the first event and was not saved.
  dots.CheckRedDot(RedDotType.NewFightInvitation);
  expect(heard.mock.calls).toMatchObject([
    [{ bVisible: true, extraParam: 7 }],
    [{ bVisible: true }],
    [{ bVisible: true, extraParam: -1 }],
  ]);
});

test("two dots with one event are told apart by reading them", () => {
  dots.UpdateRedDot(RedDotType.AllianceApplyInfo, true);
  dots.UpdateRedDot(RedDotType.NewAllianceInnerMsg, true);
  dots.UpdateRedDot(RedDotType.NewAllianceInnerMsg, false);
  expect(dots.GetRedDotVisible(RedDotType.AllianceApplyInfo)).toBe(true);
  expect(dots.GetRedDotVisible(RedDotType.NewAllianceInnerMsg)).toBe(false);
});

test("a dot without an event stays off", () => {
  // This type has no entry in redDotEvents, so the constructor made no dot for it. Updates return
  // early, and the getters fall back to false and null.
  dots.UpdateRedDot(RedDotType.NewChatMsg, true);
  dots.CheckRedDot(RedDotType.NewChatMsg);
  expect(dots.GetRedDotVisible(RedDotType.NewChatMsg)).toBe(false);
  expect(dots.GetRedDotTypeExtraValue(RedDotType.NewChatMsg)).toBeNull();
});

const LASER = 901;

/** Stars 1 to 5 need levels 10 to 50; a level costs 2 materials and 100 gold. */
beforeEach(() => {
  useRows({
    ItemTable: [
      { ID: 66, Type: ItemType.ItemType_Item },
      { ID: LASER, Type: ItemType.ItemType_Biochemical, Quality: ItemQuality.ItemQuality_Violet },
    ],
    BiochemicalUpStarTable: [1, 2, 3, 4, 5].map((Star) => ({
      Star,
      UnlockLevel: 10 * Star,
      VioletCostSelf: 3,
      VioletCostCoin: 100,
    })),
    BiochemicalUpLevelTable: Array.from({ length: 60 }, (_, i) => ({
      Level: i + 1,
      VioletCostItem: 2,
      VioletCostCoin: 100,
    })),
  });
});

/**
 * Just enough for either gain: 100 gold, 2 materials, and 4 copies, of which one is the technology
 * itself and 3 are the price of a star. Taking one away from any of them tips a case below.
 */
const stock = { gold: 100, materials: 2, copies: 4 };

// Star 1 needs level 10, so level 9 may still rise while level 10 has to take the star first. With
// star 5 there is no next star, which rules out both gains.
test.each([
  ["below the next star's level", { level: 9, star: 0 }, stock, "level"],
  ["at the next star's level", { level: 10, star: 0 }, stock, "star"],
  ["with the last star", { level: 55, star: 5 }, stock, "none"],
  ["short of materials", { level: 9, star: 0 }, { ...stock, materials: 1 }, "none"],
  ["short of gold for a level", { level: 9, star: 0 }, { ...stock, gold: 99 }, "none"],
  ["short of gold for a star", { level: 10, star: 0 }, { ...stock, gold: 99 }, "none"],
  ["with its last copy itself", { level: 10, star: 0 }, { ...stock, copies: 3 }, "none"],
])("what a technology can gain %s", (_, laser, { gold, materials, copies }, gain) => {
  const item = new proto.ItemData({ id: "laser", staticId: LASER, count: copies, ...laser });
  logIn({ gold, items: [{ staticId: 66, count: materials }, item] });
  // Both rules are asked, so "none" means that each of them refused.
  const gains = [dots.isBiochemUpRed(item) && "level", dots.isBiochemStarRed(item) && "star"];
  expect(gains.find(Boolean) ?? "none").toBe(gain);
});

test("a technology that no table knows gains nothing", () => {
  logIn({ gold: 1000 });
  const item = new proto.ItemData({ id: "lost", staticId: 1234, level: 10, count: 9 });
  expect([dots.isBiochemUpRed(item), dots.isBiochemStarRed(item)]).toEqual([false, false]);
});
