/*
 * Checks how a rate is split among cards, and walks from the list of boxes to the rates of one of
 * them. The walk begins on the top page, goes back to the first, taps the first box and then
 * compares its cards with those of a higher grade.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { connect, prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { BoxRateBoxGroup } from "./BoxRateBoxGroup";
import { cardRates } from "./cardRates";

const noAction = { showAction: false } as const;

beforeAll(prepareClient);
beforeEach(() => {
  emptyScene();
  connect();
});

// A third of 11.5 rounds to 3.833; two of them make 7.666, which leaves 3.834 for the last card.
// No cards give an empty list.
test.each([
  [11.5, 3, [3.833, 3.833, 3.834]],
  [100, 8, Array.from({ length: 8 }, () => 12.5)],
  [30, 0, []],
])("%d percent are shared by %d cards without a rest", (percent, count, rates) => {
  expect(cardRates(percent, count)).toEqual(rates);
});

test("the boxes of each grade lead to what is in them then", async () => {
  logIn({ rankData: { score: 100_000 } });
  const popup = (await openPopup("prefab/BoxRatePopLayer", noAction))!;
  popup.initData();
  await run(0.1);
  const shown = () => [
    popup.btn_pre.active,
    textOf(popup.lbl_season_lv.node.parent!),
    popup.btn_next.active,
  ];
  expect(shown()).toEqual([true, "联赛", false]);
  popup.onClickNext();
  // Steps below the first grade are ignored, so the number of grades needn't be known here.
  for (let i = 0; i < 10; i++) popup.onClickPre();
  expect(shown()).toEqual([false, "竞技场\n1", true]);

  await run(0.1);
  const [row] = popup.node.getAllBelow(BoxRateBoxGroup);
  tap(row!.icons[0]!.node.parent!);
  await run(0.5);
  const detail = openedPopup("prefab/BoxRateDetailPopLayer")!;
  // A wooden box has common cards, perhaps rare ones, and never others.
  expect(detail.qualities.map(({ active }) => active)).toEqual([true, true, false, false]);
  expect(detail.rates.map(({ text }) => text).slice(0, 2)).toEqual(["100.000%", "30.000%"]);
  const cards = detail.areas[1]!.children.length;
  // The same box in grade 7 also counts the cards that unlock after grade 1, so the section must
  // grow.
  detail.initData(1, 7);
  expect(detail.areas[1]!.children.length).toBeGreaterThan(cards);
});
