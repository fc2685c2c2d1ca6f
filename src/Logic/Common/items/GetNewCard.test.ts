/*
 * Follows the presentation of newly won heroes through GetNewCard's queue: their order, the
 * tutorial, the timing on screen, a failed load and a change of account. Queue and known cards
 * belong to the account, not to a pop-up, so the queue is emptied before each test.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { GuideController } from "@/Logic/Guide/GuideController";
import { GetPopLayer } from "@/Logic/Utils/GameUtils";
import { ResManager } from "@/Logic/Utils/ResManager";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { watchNewHeroes } from "@/testing/newHeroes";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap } from "@/testing/stage";
import { GetNewCard } from "./GetNewCard";

const [LUNA, SPADE, EVE] = [11010, 11020, 13040] as const;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  logIn();
  GetNewCard.showIDSVec = [];
});
afterEach(() => vi.restoreAllMocks());

const nameOf = (id: number) => tab.Data.CardTableByID.getValue(id)!.Name;

test("heroes are presented one at a time, also one who comes while the last is on the screen", async () => {
  GetNewCard.showVec([]);
  GetNewCard.showVec([LUNA]);
  await run(0.3);
  // Luna has already left the queue, so it is empty although she is on the screen; the presenting
  // flag keeps a second pop-up from opening. Spade is in the list twice and is shown twice.
  GetNewCard.showVec([SPADE, EVE]);
  GetNewCard.showVec([SPADE]);
  await run(0.3);
  expect(await watchNewHeroes()).toEqual([LUNA, SPADE, EVE, SPADE].map(nameOf));
});

test("the tutorial isn't interrupted", async () => {
  const guiding = vi.spyOn(GuideController, "isGuiding").mockReturnValue(true);
  GetNewCard.showVec([LUNA]);
  guiding.mockReturnValue(false);
  // Cards won during the tutorial are dropped, not kept for later, so its end brings nothing up.
  expect(await watchNewHeroes()).toEqual([]);
});

test("the hero stands in the dark first, and nobody closes that unseen", async () => {
  GetNewCard.showVec([LUNA]);
  await run(0.2);
  tap({ x: 20, y: 20 });
  const { spinehero, desc, btn_exit_uplv } = GetPopLayer("prefab/GetNewCard")!.get(GetNewCard)!;
  expect(spinehero.children[0]?.color).toBe("#000000");
  expect(btn_exit_uplv.node.active).toBe(false);
  // The light comes 0.5 seconds after the figure has loaded, and 0.7 have passed since the start.
  // The description follows at 1.2, so it is still empty here.
  await run(0.5);
  expect(spinehero.children[0]?.color).toBe("#ffffff");
  expect(btn_exit_uplv.node.active).toBe(true);
  expect(desc.text).toBe("");
  await run(0.7);
  expect(desc.text).toBe(tab.Data.CardTableByID.getValue(LUNA)!.Describe);
});

test("when a presentation can't be loaded, later ones still show", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  // Only the first load fails. That drops the whole queue, Spade included, and clears the
  // presenting flag; otherwise Eve would wait forever.
  vi.spyOn(ResManager, "load").mockImplementationOnce((_path, _type, _progress, completed) =>
    completed?.(new Error("offline"), null),
  );
  GetNewCard.showVec([LUNA, SPADE]);
  await run(0.2);
  GetNewCard.showVec([EVE]);
  expect(await watchNewHeroes()).toEqual([nameOf(EVE)]);
});

test("another account hasn't seen any card yet; the same one has after a new login", () => {
  logIn({ id: "a" });
  GetNewCard.hasCardIds.set(LUNA, LUNA);
  logIn({ id: "a" });
  expect(GetNewCard.hasCardIds.has(LUNA)).toBe(true);
  logIn({ id: "b" });
  expect(GetNewCard.hasCardIds.has(LUNA)).toBe(false);
});
