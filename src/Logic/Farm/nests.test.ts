/*
 * Drives farmManager through its requests and the server's answers, mostly without any view. The
 * tests show a farm, the player's own or a neighbour's, call the manager as a button would, and
 * look at the requests sent, the nests stored, the local events and the tips. Much of it is about
 * repeated presses: what is still awaited must not be sent twice, and must become possible again
 * after an answer or a lost line.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { noteEvents } from "@/testing/events";
import { type Farmland, farmOf, nestOf } from "@/testing/farm";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { find, run, textOf } from "@/testing/stage";
import { farmManager } from "./FarmManager";

const { Producing, Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;
const { Locked, Unlock } = proto.FarmSlot.FarmSlotState;
const Flipped = proto.Msg_FarmProductSpeedUpRsp.ErrorCode;

/**
 * May be flipped unless the fields say otherwise, since they are spread last.
 */
const egg = (fields?: Partial<proto.FarmProductInfo>) => ({ canSpeedUp: true, ...fields });

let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
});

/**
 * Makes the farm the shown one before its data arrives. An earlier farm stays stored, which the
 * test with two farms relies on.
 */
function show(roleId: string, farm: Farmland): void {
  farmManager.setFarmer(roleId);
  receiveFarm(roleId, farm);
}

/**
 * Gives undefined for an empty nest as well as for an unknown farm.
 */
const productIn = (roleId: string, slot = 1) =>
  farmManager.getFarmSlot(roleId, slot)?.info?.productID;

async function tips(): Promise<string> {
  await run(0.1);
  return textOf("BlackTips");
}

test("the farm's level opens its nests, whatever the server says of them", () => {
  // The fourth nest is the probe: locked at level 3, open at level 4.
  const stateAt = (farmLevel: number) => {
    show(me, { farmLevel });
    return farmManager.getFarmSlot(me, 4)?.state;
  };
  expect([stateAt(3), stateAt(4)]).toEqual([Locked, Unlock]);

  farmManager.roleName = "小红";
  // This answer has no base info. The manager fills in a default name, level 1 and skin 0, and
  // takes the role name that was set beforehand.
  const farmInfo = new proto.FarmInfo({ farmSlotList: farmOf().farmSlotList });
  receive(Ptl.GetFarmInfoRsp, { roleID: me, farmInfo });
  expect(farmManager.getFarmBaseInfo(me)?.baseInfo).toMatchObject({
    farmName: "孵化基地",
    roleName: "小红",
    farmLevel: 1,
    skinID: 0,
  });
});

test("each answer goes into the farm it was asked for, whichever is shown by then", () => {
  // The player's first nest is empty and the second holds an egg. The neighbour is shown last, so
  // the answers that follow arrive while the player's farm is out of sight.
  show(me, { products: [null, {}] });
  show("neighbour", { products: [{ productID: 5 }, { productID: 5 }] });
  const { LocalMsg_Farm_Refresh_Slot, LocalMsg_Produce_Back, LocalMsg_Farm_Remove_Slot } =
    LOCAL_MESSAGE;
  const events = noteEvents(
    ...[LocalMsg_Farm_Refresh_Slot, LocalMsg_Produce_Back, LocalMsg_Farm_Remove_Slot],
    ...[LOCAL_MESSAGE.LocalMsg_Refresh_Farm_Skin, LOCAL_MESSAGE.LocalMsg_Farm_Speed_Up],
  );
  // These three answers name no role. They belong to the player's farm, although the neighbour's
  // is on show.
  receive(Ptl.FarmProduceRsp, { slotID: 1, productID: 3, info: nestOf(1, { productID: 3 }).info });
  receive(Ptl.FarmClearRsp, { slotID: 2 });
  receive(Ptl.FarmSkinChangeRsp, { id: 25 });
  expect([productIn(me, 1), productIn(me, 2)]).toEqual([3, undefined]);
  const farmSlotList = [nestOf(1, { productID: 4 })];
  const farmInfo = new proto.FarmInfo({ farmSlotList });
  receive(Ptl.GetFarmInfoRsp, { roleID: me, slotID: 1, farmInfo });
  expect([productIn(me), farmManager.getFarmBaseInfo(me)?.baseInfo.skinID]).toEqual([4, 25]);
  expect([productIn("neighbour", 1), productIn("neighbour", 2)]).toEqual([5, 5]);
  // The skin of the shown neighbour, not the 25 that the player has just put on.
  expect(farmManager.getFarmSkinID()).toBe(24);
  // The slot events name a nest by number only, so sending them now would redraw the neighbour's
  // nests.
  expect(events).toEqual([]);

  const flipped = { slotID: 1, info: nestOf(1, { productID: 6 }).info };
  receive(Ptl.FarmProductSpeedUpRsp, { roleID: "neighbour", ...flipped });
  expect([productIn("neighbour"), events]).toEqual([6, ["LocalMsg_Farm_Speed_Up"]]);
});

test("all eggs that may be flipped are, each once", async () => {
  farmManager.setFarmer(me);
  farmManager.autoSpeedAllSlots();
  expect(await tips()).toBe("自己的精灵蛋要请别人来翻");

  const full = egg({ speedUpTimes: 5 });
  // Only nests 1 and 4 qualify. The second may not be flipped, the third is protected, the fifth
  // is kept out by farm level 4 though its egg is like the first, and the sixth has had its five
  // flips.
  show("neighbour", {
    farmLevel: 4,
    products: [egg(), {}, egg({ state: Protected }), egg({ speedUpTimes: 4 }), egg(), full],
  });
  farmManager.autoSpeedAllSlots();
  // Both flips are still awaited, so the second press must not send them again.
  farmManager.autoSpeedAllSlots();
  const flips = [sent(Ptl.FarmProductSpeedUpReq), sent(Ptl.FarmProductSpeedUpReq)];
  expect(flips).toMatchObject([
    { roleID: "neighbour", slotID: 1, count: 2 },
    { slotID: 4, count: 2 },
  ]);
  expect(unread()).not.toContain("FarmProductSpeedUpReq");

  // The egg comes back without canSpeedUp, so nest 1 is done.
  receive(Ptl.FarmProductSpeedUpRsp, {
    roleID: "neighbour",
    slotID: 1,
    info: nestOf(1, { speedUpTimes: 1 }).info,
  });
  const missing = { roleID: "neighbour", slotID: 4, result: Flipped.NotExist };
  receive(Ptl.FarmProductSpeedUpRsp, missing);
  // An egg that the server no longer knows is taken out of its nest, which leaves nothing to flip
  // on the next press.
  expect(farmManager.getFarmSlot("neighbour", 4)?.info).toBeNull();
  farmManager.autoSpeedAllSlots();
  expect(await tips()).toContain("没有可以翻的精灵蛋");
});

// The inner count is for the owner and the outer one for visitors, and neither can be collected
// while the egg is still being hatched.
test.each([
  ["own", { innerProductCount: 3 }, true],
  ["own", { outProductCount: 3 }, false],
  ["own", { innerProductCount: 3, state: Producing }, false],
  ["other", { innerProductCount: 3 }, false],
  ["other", { outProductCount: 3 }, true],
])("at the %s farm, sprites %j are collected: %s", async (whose, product, isFull) => {
  const roleID = whose === "own" ? me : "neighbour";
  // The product is spread after the state, so that the third row can put Producing in its place.
  show(roleID, { products: [null, { state: ProduceFinish, ...product }] });
  farmManager.req_Msg_FarmAutoPickUpReq();
  if (isFull) expect(sent(Ptl.FarmAutoPickUpReq)).toMatchObject({ roleID });
  else expect(await tips()).toBe("现在没有精灵可以捡");
});

test("sprites are collected once, and a lost line frees the button", async () => {
  const products = [{ state: ProduceFinish, innerProductCount: 3 }];
  show(me, { farmLevel: 1, farmExp: 28, products });
  // Presses the button twice and returns the names of the requests that this sent.
  const presses = () => {
    const before = unread().length;
    farmManager.req_Msg_FarmAutoPickUpReq();
    farmManager.req_Msg_FarmAutoPickUpReq();
    return unread().slice(before);
  };
  expect(presses()).toEqual(["FarmAutoPickUpReq"]);
  // The answer to the first request is lost with the line. Without being freed, the button would
  // wait for it for good.
  disconnect();
  connect();
  expect(presses()).toEqual(["FarmAutoPickUpReq"]);

  receive(Ptl.FarmAutoPickUpRsp, { roleID: me, amount: 3, farmExp: 31, farmLevel: 2 });
  // The answer carries no nests, so the store and the farm are asked for anew.
  expect(unread().slice(-2)).toEqual(["GetFarmStoreInfoReq", "GetFarmInfoReq"]);
  // The farm still looks full.
  expect(presses()).toEqual([]);
  // Experience went from 28 to 31, hence the 3 in the tip, and level 2 brings up the level popup.
  await run(0.5);
  expect(textOf("BlackTips")).toBe("获得3经验");
  expect(textOf(find("prefab_PlayerUpLevel"))).toContain("孵化基地升级");
});

test("whoever has just picked sprites up can flip eggs at once", () => {
  show("neighbour", { products: [{ state: ProduceFinish, outProductCount: 3 }, egg()] });
  farmManager.req_Msg_FarmAutoPickUpReq();
  receive(Ptl.FarmAutoPickUpRsp, { roleID: "neighbour", amount: 3 });
  // Nest 1 has just been emptied, so the flip goes to the egg in nest 2, without waiting for fresh
  // farm data.
  farmManager.autoSpeedAllSlots();
  expect(sent(Ptl.FarmProductSpeedUpReq).slotID).toBe(2);
});

test("eggs that were paid for aren't paid again before the server has told how they stand", () => {
  show(me, { products: [egg()] });
  farmManager.req_Msg_FarmOwnerSpeedUpReq(1, 8);
  farmManager.req_Msg_FarmOwnerSpeedUpReq(1, 8);
  sent(Ptl.FarmOwnerSpeedUpReq);
  receive(Ptl.FarmOwnerSpeedUpRsp, { slotID: 1 });
  farmManager.req_Msg_FarmOwnerSpeedUpReq(1, 8);
  // The second press came while the first was awaited. The third came after the answer, which
  // doesn't tell how the egg stands, so it is held back too.
  expect(unread()).not.toContain("FarmOwnerSpeedUpReq");
  // Fresh farm data lifts the block, and the new request carries the new price of 4.
  show(me, { products: [egg()] });
  farmManager.req_Msg_FarmOwnerSpeedUpReq(1, 4);
  expect(sent(Ptl.FarmOwnerSpeedUpReq).amount).toBe(4);
});

test("the owner reads who was there", () => {
  const { PickUp, SpeedUp } = proto.Msg_PushFarmStatusNotify.NotifyState;
  const { LocalMsg_PushFarmStatusNotify } = LOCAL_MESSAGE;
  const texts: string[] = [];
  Net.listenLoaclMessage(LocalMsg_PushFarmStatusNotify, (text) => texts.push(text));
  receive(Ptl.PushFarmStatusNotify, { state: PickUp, targetName: "小红", pickUpAmount: 7 });
  // Sprites may have gone from several nests, so slot 0 asks for the whole farm; a flip asks for
  // its own nest only.
  expect(sent(Ptl.GetFarmInfoReq)).toMatchObject({ roleID: me, slotID: 0 });
  const flip = { targetName: "小红", farmSlotID: 2, speedUpTime: 3600 };
  receive(Ptl.PushFarmStatusNotify, { state: SpeedUp, ...flip });
  expect(sent(Ptl.GetFarmInfoReq)).toMatchObject({ roleID: me, slotID: 2 });
  receive(Ptl.FarmOwnerAccelerateItemRsp, { slotID: 2, itemID: 22, amount: 4 });
  // In the last text, four of item 22 save 1小时20分, which makes 20 minutes for each.
  expect(texts).toEqual([
    "小红捡走了您7个精灵",
    "小红翻了您的2号位精灵蛋,减少孵化时间1小时",
    "2号位精灵蛋减少孵化时间1小时20分",
  ]);
});

test("the product that was laid last is the next choice", () => {
  expect(farmManager.getLastSelect()).toBe(1);
  receive(Ptl.FarmProduceRsp, { slotID: 1, productID: 4, info: nestOf(1, {}).info });
  expect(farmManager.getLastSelect()).toBe(4);
  // A refused egg leaves the last choice at 4, and the nest is asked for again to learn what it
  // really holds.
  receive(Ptl.FarmProduceRsp, { result: proto.Msg_FarmProduceRsp.ErrorCode.Failed, slotID: 2 });
  expect(sent(Ptl.GetFarmInfoReq)).toMatchObject({ roleID: me, slotID: 2 });
  expect(farmManager.getLastSelect()).toBe(4);
});
