/*
 * Checks the popup that speeds up the player's own egg, with diamonds or with items. The server is
 * played by hand: receiveNest says how long the egg still takes, own sets the bag, and the tests
 * compare the requests that go out. sent takes a request out of the list, so requests shows what
 * is left over.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { farmOf, nestOf } from "@/testing/farm";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import { FarmOwnerSpeedUpItem } from "./FarmOwnerSpeedUpItem";

const { Producing, Protected } = proto.FarmProductInfo.FarmProductState;

const MINUTE = 60;

/**
 * A new farmer for each test, so that diamonds and items don't carry over.
 */
let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
});

/**
 * Sets the count, it doesn't add to it: own(21, 5) followed by own(21, 4) leaves four.
 */
const own = (staticId: number, count: number) =>
  Role.Instance.RoleItemAtrr.updataItem([
    new proto.ItemData({ id: `${staticId}`, staticId, count }),
  ]);

/** The server tells how long the egg still takes. */
function receiveNest(seconds: number, state = Producing): void {
  // Counted from the moment of the call, so a later call moves the finish to a new time.
  const finishTime = getServerUtcTime() + seconds;
  const farmSlotList = [nestOf(1, { productID: 4, finishTime, state })];
  receive(Ptl.GetFarmInfoRsp, {
    roleID: me,
    slotID: 1,
    farmInfo: new proto.FarmInfo({ ...farmOf(), farmSlotList }),
  });
}

async function open(seconds: number) {
  farmManager.setFarmer(me);
  receiveFarm(me, { products: [{ productID: 4 }] });
  // After receiveFarm, to give the egg in the first nest its remaining time before the popup looks
  // at it.
  receiveNest(seconds);
  const popup = (await openPopup("prefab/FarmOwnerSpeedUpViewNode"))!;
  popup.setView(1);
  await run(0.5);
  const items = popup.node.getAllBelow(FarmOwnerSpeedUpItem);
  return { popup, items };
}

const requests = () => unread().filter((name) => /Accelerate|OwnerSpeedUp/.test(name));

/**
 * The seconds that so many diamonds pay for, taken from the config so that the tests hold for
 * other values too.
 */
const timeForDiamonds = (count: number): number =>
  count * tab.Data.GetKeyValue_ConfigTable().FarmDiamondAccelerateUnitTime;

test("each unit of time that has begun costs a diamond", async () => {
  // Uses the popup that is opened further down, so it may be called only after that.
  const priceOf = (seconds: number) => {
    receiveNest(seconds);
    return popup.costDiamond;
  };
  const { popup } = await open(5);
  const time = timeForDiamonds(1);
  // Rounded up: one second over a full unit costs 2, a full unit 1, and a single second still 1.
  expect([priceOf(time + 1), priceOf(time), priceOf(1)]).toEqual([2, 1, 1]);
});

test("the price is the one at the answer, and too few diamonds pay nothing", async () => {
  Role.Instance.RoleData.diamond = 5;
  // Ten seconds over five units make six diamonds, one more than the player has.
  const { popup } = await open(timeForDiamonds(5) + 10);
  await popup.onFinish();
  await run(0.5);
  expect(textOf("prefab_HeroIllustrateGiftNode_itemSign_BuQian")).toContain("立即完成孵化？");
  tap("btnOk");
  await run(0.5);
  // The tip comes after the player agrees, and no request goes out.
  expect([textOf("BlackTips"), requests()]).toEqual([expect.stringContaining("钻石不足"), []]);

  await popup.onFinish();
  // The question stays open for ten seconds. By then no more than five units are left, so the
  // price has dropped to the five diamonds the player has.
  await run(10);
  tap("btnOk");
  expect(sent(Ptl.FarmOwnerSpeedUpReq)).toMatchObject({ slotID: 1, amount: 5 });
  receive(Ptl.FarmOwnerSpeedUpRsp, { slotID: 1 });
  await run(0.5);
  // Paying closes the popup once the server has answered.
  expect(popup.valid).toBe(false);
});

test("whoever uses an item is offered as many more as fit, and the last of them closes", async () => {
  own(21, 5);
  const { popup, items } = await open(50 * MINUTE);
  const item = items[0]!;
  expect([item.lbAmount.text, item.bubble.active]).toEqual(["5", false]);
  item.onUse();
  // Still waiting for the first answer, so this one sends nothing.
  item.onUse();
  expect(sent(Ptl.FarmOwnerAccelerateItemReq)).toMatchObject({ slotID: 1, itemID: 21, amount: 1 });
  expect(requests()).toEqual([]);

  // What the server does after one use: four items are left, and the egg takes ten minutes less.
  own(21, 4);
  receive(Ptl.FarmOwnerAccelerateItemRsp, { slotID: 1, itemID: 21, amount: 1 });
  receiveNest(40 * MINUTE);
  await run(0.1);
  // All four still fit into the 40 minutes, so the bubble offers them together.
  expect([item.lbUseAmount.text, item.bubble.active, popup.valid]).toEqual(["x4", true, true]);
  tap(item.bubble);
  // One request for the four, not four requests.
  expect(sent(Ptl.FarmOwnerAccelerateItemReq).amount).toBe(4);
  await run(0.5);
  // No answer was received for these: the popup closes without waiting for it.
  expect(popup.valid).toBe(false);
});

test("an item that saves more than is left asks first, and one that isn't there does nothing", async () => {
  own(23, 1);
  const { popup, items } = await open(10 * MINUTE);
  // The player has just the item 23, so the first one in the list is missing and brings a tip.
  items[0]!.onUse();
  await run(0.5);
  expect([textOf("BlackTips"), requests()]).toEqual(["加速道具不足", []]);
  // Read before the question opens, which has to name the same time.
  const left = popup.lbTime.text;
  items[2]!.onUse();
  await run(0.5);
  expect(textOf("prefab_ConfirmTips")).toContain(`加速时间超过${left},是否继续使用？`);
  // Nothing is sent until the player has agreed.
  expect(requests()).toEqual([]);
  tap("btnOk");
  expect(sent(Ptl.FarmOwnerAccelerateItemReq)).toMatchObject({ itemID: 23, amount: 1 });
  await run(0.5);
  expect(popup.valid).toBe(false);
});

test("it closes when the egg has hatched", async () => {
  const { popup } = await open(10);
  // The state changes along with the time, and this alone closes the popup, without a tap.
  receiveNest(0, Protected);
  await run(0.5);
  expect(popup.valid).toBe(false);
});
