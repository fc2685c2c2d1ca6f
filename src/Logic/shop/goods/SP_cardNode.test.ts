/*
 * Fills single cells in an empty scene, taps them and checks what they show and whom they tell.
 * Each test gets its own cell and a fresh login from one helper. Changes reach a cell by its own
 * methods, by taps, or by a message received as if from the server.
 */
import { beforeAll, expect, test, vi } from "vitest";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, prepareClient, receive } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, run, tap, textOf } from "@/testing/stage";
import type { SP_cardNode } from "./SP_cardNode";
import { spCardNode } from "./SP_cardNode.part";

const { RewardType_ItemType, RewardType_BoxType } = tab.RewardType;
const HERO = 12000;

beforeAll(prepareClient);

const goods = (rewardId: number, rewardCount: number, rewardType = RewardType_ItemType) =>
  new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });

const cost = new proto.ItemSimpleInfo({ itemId: 2, itemCount: 50 });

async function place(player?: Parameters<typeof logIn>[0]): Promise<SP_cardNode> {
  const scene = emptyScene();
  logIn(player);
  const cell = spCardNode(scene, { x: 320, y: 568 });
  await run();
  return cell;
}

test("a slot that opens sells again, and one that closes sells nothing of before", async () => {
  const cell = await place();
  const click = vi.fn();
  cell.initItem(0, goods(1, 500), { locked: true, unlockGrade: 3, cash: -1, click });
  expect(textOf(cell.node)).toBe("解锁\n竞技场等级3");
  tap(cell.node);
  // The lock stops the tap before the callback, though the cell was given one.
  expect(click).not.toHaveBeenCalled();

  // The same cell is filled again without `locked`, which counts as unlocked. Index 4 and the 2
  // left must come back in the callback.
  cell.initCard(4, goods(HERO, 3), 2, { cost, click });
  expect(textOf(cell.node)).toContain("50");
  tap(cell.node);
  const [index, left, node] = click.mock.calls[0]!;
  expect([index, left, node === cell.node]).toEqual([4, 2, true]);

  // The callback from the card stays in the cell, so the lock alone keeps the count of calls at
  // one.
  cell.unlockView(5);
  tap(cell.node);
  await run();
  expect(click).toHaveBeenCalledOnce();
  expect(textOf(cell.node)).toBe("解锁\n竞技场等级5");
});

test("what is free calls the player to the shop until it is taken", async () => {
  const cell = await place();
  const told: boolean[] = [];
  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_SetShopReddotVisible, ({ bshow }) =>
    told.push(bshow),
  );
  // Both calls must precede `initItem`, which sends the message at its end and shows the slot as
  // free only with a purchase left.
  cell.setCheckRed(true);
  cell.setLeftTimesSimple(1);
  cell.initItem(0, goods(2, 20), { cash: -1, isFreeSlot: true });
  expect([told, cell.freetxt.active, cell.spr_reddot.active]).toEqual([[true], true, true]);
  // Only 0 means taken; -1 is stored and changes nothing on show.
  cell.setLeftTimes(-1);
  expect(cell.freetxt.active).toBe(true);
  // Now the mark for sold goods shows, the dot goes out and a second message says false.
  cell.setLeftTimes(0);
  expect([told, cell.yilingqu.active, cell.spr_reddot.active]).toEqual([
    [true, false],
    true,
    false,
  ]);
});

test.each([
  ["on its way", { level: 1, count: 3 }, "2/3", false],
  ["at its top level", { level: 99, count: 3 }, null, false],
  ["missing", null, null, true],
])("a card that is %s shows so", async (_, owned, copies, isNew) => {
  const cell = await place({ items: owned ? [{ staticId: HERO, ...owned }] : [] });
  cell.initCard(3, goods(HERO, 1), 1, { cost });
  const { progressnode, newcardFlag } = cell;
  // A hidden progress bar counts as null, so its text can't pass for one that shows.
  expect(progressnode.node.active ? progressnode.lbl_exp.text : null).toBe(copies);
  expect(newcardFlag.active).toBe(isNew);
});

test("a card that the player gets elsewhere is new no longer", async () => {
  const cell = await place();
  connect();
  cell.initCard(3, goods(HERO, 1), 1, { cost });
  const hero = new proto.ItemData({ id: "hero", staticId: HERO, count: 3, level: 1 });
  // Nothing calls the cell here: it has to hear of the new copies through the listener it set up
  // on loading.
  receive(Ptl.UpdateItemData, { updateItems: [hero] });
  expect([cell.newcardFlag.active, cell.progressnode.lbl_exp.text]).toEqual([false, "2/3"]);
});

test("a tap on a box tells what is in it, one beside it buys it", async () => {
  const cell = await place();
  const click = vi.fn();
  cell.initItem(1, goods(2, 1, RewardType_BoxType), { cash: 6, click });
  // The picture's own handler stops the touch, so the button of the whole cell doesn't sell the
  // box.
  tap(cell.itembg);
  await run(0.5);
  expect([click.mock.calls.length, openedPopup("prefab/shopboxTipslayer") !== null]).toEqual([
    0,
    true,
  ]);
  // Closed first, so that the window isn't in the way of the next tap.
  openedPopup("prefab/shopboxTipslayer")!.hide();
  await run(0.5);
  // The price lies outside the picture, so this tap goes to the button of the cell.
  tap(cell.yuannumber.node);
  expect(click).toHaveBeenCalledOnce();
});
