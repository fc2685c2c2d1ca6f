/*
 * Checks the chooser by itself, with the server's answers written by hand. The tests follow the
 * choice from the preselected egg to the request, the closing of the popup by an answer for its
 * nest, and the score at which an egg unlocks.
 */
import { beforeAll, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { nestOf } from "@/testing/farm";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";

beforeAll(prepareClient);

/**
 * Opens the chooser for nest 2. The chosen products come as a list, so that two marks at once, or
 * none, would show up in a comparison.
 */
async function open() {
  const popup = await openPopup("prefab/FarmProduceViewNode");
  popup?.setInfo(2);
  await run(0.5);
  const { items } = popup!;
  const chosen = () => items.filter(({ highlight }) => highlight.active).map((it) => it.productID);
  return { items, chosen };
}

test("the last egg is the first choice, and the chosen one is laid once", async () => {
  const me = await newFarmer(800);
  receiveFarm(me);
  const { items, chosen } = await open();
  // A new farmer has laid nothing yet, so product 1 is marked.
  expect([items.length, chosen()]).toEqual([tab.Data.FarmProductTable.length, [1]]);
  tap(items[2]!.node);
  expect(chosen()).toEqual([3]);
  tap("btn_confirm");
  // The first tap has already begun to close the popup, so onConfirm ignores this one.
  tap("btn_confirm");
  expect(sent(Ptl.FarmProduceReq)).toMatchObject({ slotID: 2, productID: 3 });
  // sent has taken the one request out; a second would still be here.
  expect(unread()).not.toContain("FarmProduceReq");
  await run(0.5);

  receive(Ptl.FarmProduceRsp, { slotID: 2, productID: 3, info: nestOf(2, { productID: 3 }).info });
  expect(farmManager.getFarmSlot(me, 2)?.info?.productID).toBe(3);
  // The product that was just laid is now the preselected one.
  expect((await open()).chosen()).toEqual([3]);
});

test("opened again before the answer, it goes with the egg that comes", async () => {
  const me = await newFarmer(800);
  receiveFarm(me);
  farmManager.setFarmer(me);
  await open();
  // An answer for nest 1 is no concern of a popup that is open for nest 2.
  receive(Ptl.FarmProduceRsp, { slotID: 1, productID: 1, info: nestOf(1).info });
  await run(0.5);
  expect(openedPopup("prefab/FarmProduceViewNode")).not.toBeNull();
  receive(Ptl.FarmProduceRsp, { slotID: 2, productID: 1, info: nestOf(2).info });
  await run(0.5);
  expect(openedPopup("prefab/FarmProduceViewNode")).toBeNull();
});

test("the best eggs open with the cups they ask for, not one earlier", async () => {
  const { UnlockScore, ProduceAmount } = tab.Data.FarmProductTableByID.getValue(5)!;
  // Starts over with a new farmer who has that many cups, taps the fifth egg and answers what is
  // marked and what the item says.
  const lookAt = async (cups: number) => {
    await newFarmer(cups);
    const { items, chosen } = await open();
    const item = items[4]!;
    tap(item.node);
    await run(0.1);
    return [chosen(), textOf(item.node).split("\n")] as const;
  };
  const [, locked] = await lookAt(UnlockScore - 1);
  // The score is the whole text: a locked egg hides its time and its amount.
  expect(locked).toEqual([String(UnlockScore)]);
  expect(textOf("BlackTips")).toContain("奖杯数不足");
  // With the exact score the tap marks the egg, and time and amount take the place of the score.
  expect(await lookAt(UnlockScore)).toEqual([[5], ["12小时", `产量 ${ProduceAmount}`]]);
});
