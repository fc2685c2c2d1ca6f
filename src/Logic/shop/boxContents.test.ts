/*
 * Checks the popup that shows a box's contents and asks for agreement to its price. One popup is
 * reused for several boxes within a test, so these cases also show that a new view replaces the
 * old one. Agreement is watched through a mock given to `setcallback`, and the player starts with
 * 100 diamonds, right at the limit that the price test uses.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import { useRows } from "@/testing/tables";

const { RewardType_CoreBoxType } = tab.RewardType;
const DIAMOND = 2;

beforeAll(prepareClient);
beforeEach(() => {
  useRows();
  emptyScene();
  logIn({ diamond: 100 });
});

async function open() {
  const tips = (await openPopup("prefab/shopboxTipslayer"))!;
  await run(0.5);
  return tips;
}

test("sure cards show their number, possible ones a range", async () => {
  // The three card lists belong together by position. A weight of 1000 makes a card sure: type 3
  // shows 2. Type 2 has a weight of 500 and shows 0~3. Type 1 is listed twice, with 4 sure and 6
  // possible, and shows 0~6. Type 0 has a count of 0 and gets no row.
  useRows({
    BoxTable: [
      {
        BoxID: 50,
        GoldCount: 100,
        GoldMaxCount: 300,
        MinDiamond: 5,
        CardType: [3, 2, 1, 1, 0],
        CardCount: [2, 3, 4, 6, 0],
        CardWeight: [1000, 500, 1000, 10, 1000],
      },
    ],
  });
  const tips = await open();
  tips.justPreviewBoxInfoById(50);
  // Hidden rows become empty strings, so one comparison checks both visibility and text.
  const rows = () => tips.quecardnode.map((row) => (row.active ? textOf(row) : ""));
  expect(rows()).toEqual(["", "x\n0~6", "x\n0~3", "x\n2"]);
  expect([tips.goldnumber.text, tips.demondNode.active]).toEqual(["x100~300", false]);
  const isCore = () => tips.quecardnode.some((row) => row.child("tb_core")!.active);
  expect(isCore()).toBe(false);
  // A box of cores in the same popup: the mark for cores appears and the money goes.
  tips.justPreviewBoxInfoById(1, RewardType_CoreBoxType);
  expect([isCore(), rows()[0], tips.goldanddemondNode.active]).toEqual([true, "x\n3", false]);
});

test("a price is checked, and agreed to once", async () => {
  const tips = await open();
  const agree = vi.fn();
  // One diamond more than the player has. The tap neither agrees nor closes the popup.
  tips.setViewbyGroupID(2, { itemId: DIAMOND, itemCount: 101 });
  tips.setcallback(agree);
  tap(tips.costnode);
  await run(0.5);
  expect([agree.mock.calls.length, tips.isClosing]).toEqual([0, false]);

  // Exactly what the player has is enough.
  tips.setViewbyGroupID(2, { itemId: DIAMOND, itemCount: 100 });
  tips.setcallback(agree);
  tap(tips.costnode);
  // The second tap comes before the popup has closed and must not buy again.
  tap(tips.costnode);
  await run(0.5);
  expect([agree.mock.calls.length, openedPopup("prefab/shopboxTipslayer")]).toEqual([1, null]);
});

test("a new day, which may sell another box in the same place, takes the offer back", async () => {
  const tips = await open();
  const agree = vi.fn();
  tips.setViewbyGroupID(2, { itemId: DIAMOND, itemCount: 100 });
  tips.setcallback(agree);
  // The day changes while the offer is open, so the tap after it comes too late: the popup closes
  // without agreeing.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewDay);
  tap(tips.costnode);
  await run(0.5);
  expect([agree.mock.calls.length, openedPopup("prefab/shopboxTipslayer")]).toEqual([0, null]);
});

test("what is free asks for an advert or not, and a mere look agrees to nothing", async () => {
  const tips = await open();
  const agree = vi.fn();
  const free = { itemId: DIAMOND, itemCount: 0 };
  // In the order of price, advert, free and a plain confirmation. The lists below expect at most
  // one of them to be visible.
  const shown = () =>
    [tips.costnode, tips.avdfreenode, tips.freetxtnode, tips.ensurenode].map(
      ({ active }) => active,
    );
  tips.setViewbyGroupID(2, free);
  expect(shown()).toEqual([false, true, false, false]);
  // The 1 as third argument is what turns the advert into a plain gift, at the same price of 0.
  tips.setViewbyGroupID(2, free, 1);
  tips.setcallback(agree);
  expect(shown()).toEqual([false, false, true, false]);
  // The callback from the offer before is still set when the preview opens, so the last check
  // shows that confirming a preview doesn't reach it.
  tips.justPreviewBoxInfoById(1);
  expect(shown()).toEqual([false, false, false, true]);
  tap(tips.ensurenode);
  expect(agree).not.toHaveBeenCalled();
});
