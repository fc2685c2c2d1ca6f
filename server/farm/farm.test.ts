/*
 * Plays owners and visitors of farms by sending requests and comparing the responses, and moves
 * the clock by hand instead of waiting. Each test starts on a new day with a new owner, so that
 * eggs, visits and daily limits begin afresh. Several tests follow an egg that takes eight hours
 * and holds 30 sprites. The one about restarts opens worlds of its own on a temporary folder
 * instead of using `testWorld`.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { timesDone } from "../players/deeds";
import { newPlayer } from "../players/newPlayer";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";
import { World } from "../World";
import { newEgg } from "./eggs";
import { farmOf, pickUp } from "./Farm";
import { farmerOf } from "./farmer";
import { farmAt, isPickable, tellOfChange } from "./places";

const { Producing, Protected, ProduceFinish } = proto.FarmProductInfo.FarmProductState;
const { CTI_FarmCurrency } = proto.ConstItemID;
const Flipped = proto.Msg_FarmProductSpeedUpRsp.ErrorCode;
const Picked = proto.Msg_FarmAutoPickUpRsp.ErrorCode;
const Task = tab.TaskFinishType;

const MINUTE = 60;
const HOUR = 60 * MINUTE;
/** Eggs by their time. */
const [HOUR_EGG, NIGHT_EGG] = [2, 4];
const EVERY_SPEED_UP = 23;

/** Whose farm is new, but left alone by robots. */
function farmer(cups = 2000): TestPlayer {
  const client = new TestPlayer();
  client.player.role.rankData.historyMaxScore = cups;
  farmerOf(client.player).hasBegun = true;
  return client;
}

const idOf = ({ player }: TestPlayer) => player.role.id;

function lay(client: TestPlayer, slotID: number, productID: number) {
  client.send(Ptl.FarmProduceReq, { slotID, productID });
  return client.received(Ptl.FarmProduceRsp);
}

/**
 * Nest 0 asks for the whole farm. Without `visit` the look doesn't count as a visit.
 */
function look(client: TestPlayer, roleID: string, slotID = 0, visit = false) {
  client.send(Ptl.GetFarmInfoReq, { roleID, slotID, visit });
  return client.received(Ptl.GetFarmInfoRsp);
}

/**
 * Asked for one nest, the response lists just that one, so it is at place 0; null stands for an
 * empty nest. With another `owner` it is the egg as a visitor sees it.
 */
const eggAt = (client: TestPlayer, slotID = 1, owner = client) =>
  look(client, idOf(owner), slotID).farmInfo.farmSlotList[0]?.info;

function flip(client: TestPlayer, owner: TestPlayer, slotID = 1) {
  client.send(Ptl.FarmProductSpeedUpReq, { roleID: idOf(owner), slotID, count: 1 });
  return client.received(Ptl.FarmProductSpeedUpRsp);
}

function gather(client: TestPlayer, roleID = idOf(client)) {
  client.send(Ptl.FarmAutoPickUpReq, { roleID });
  return client.received(Ptl.FarmAutoPickUpRsp);
}

let owner: TestPlayer;
beforeEach(() => {
  // `pass` takes a span, not a time: with ten hours of the day gone, it is 14 + 1 = 15 hours.
  // Twenty hours after that it is still the same day.
  pass(startOf(today() + 1) + HOUR - now());
  testWorld.tick();
  owner = farmer();
});

test("an egg hatches, is safe for a while, and then a third of the sprites leave the nest", () => {
  expect(lay(owner, 1, NIGHT_EGG).info).toMatchObject({ state: Producing, canSpeedUp: true });
  const laidAt = now();
  // Hatching takes 8 hours and protection 2 more. From hour 10 on a sprite leaves every 5 minutes,
  // until a third of the 30 is outside, which takes 50 minutes. The steps lie on both sides of
  // these limits.
  const steps = [
    { at: 8 * HOUR - 1, state: Producing },
    { at: 8 * HOUR, state: Protected, innerProductCount: 30, outProductCount: 0 },
    { at: 10 * HOUR, state: ProduceFinish, innerProductCount: 30, outProductCount: 0 },
    { at: 10 * HOUR + 5 * MINUTE, state: ProduceFinish, innerProductCount: 29, outProductCount: 1 },
    { at: 20 * HOUR, state: ProduceFinish, innerProductCount: 20, outProductCount: 10 },
  ];
  for (const { at, ...egg } of steps) {
    pass(laidAt + at - now());
    const info = eggAt(owner)!;
    expect(info).toMatchObject(egg);
    expect(info.nextDropOutTime === 0 || info.nextDropOutTime > now()).toBe(true);
  }
  expect(eggAt(owner)?.nextDropOutTime).toBe(0);

  // Read before the harvest adds to it. Nobody has taken a sprite, so the owner gets the 20 inside
  // and the 10 outside.
  const { exp } = farmOf(owner.player);
  expect(gather(owner)).toMatchObject({ result: Picked.Succeed, amount: 30, farmExp: exp + 30 });
  expect(owner.player.item(CTI_FarmCurrency)?.count).toBe(30);
  expect(timesDone(owner.player, Task.TaskFinishType_FarmHatchCount)).toBe(1);
  expect([eggAt(owner), gather(owner).result]).toEqual([null, Picked.Failed]);
});

test("eggs are laid where there is room, by who has come far enough", () => {
  const { Succeed, Failed } = proto.Msg_FarmProduceRsp.ErrorCode;
  const newcomer = farmer(800);
  // The order matters: nest 2 takes the first egg and refuses the second because it is no longer
  // empty. Nest 7 is beyond the six of a farm, and 799 cups are one too few to have a farm at all.
  const tries = [
    [newcomer, 1, 5, Failed],
    [newcomer, 1, 99, Failed],
    [newcomer, 3, HOUR_EGG, Failed],
    [newcomer, 7, HOUR_EGG, Failed],
    [newcomer, 2, HOUR_EGG, Succeed],
    [newcomer, 2, HOUR_EGG, Failed],
    [farmer(799), 1, HOUR_EGG, Failed],
  ] as const;
  for (const [client, nest, product, result] of tries)
    expect(lay(client, nest, product).result, `${nest} ${product}`).toBe(result);
});

test("only a hatching egg is cleared or hurried, for the price that the client showed", () => {
  const { Succeed, Failed, NotEnoughMoney } = proto.Msg_FarmOwnerSpeedUpRsp.ErrorCode;
  const finish = (amount: number) => {
    owner.send(Ptl.FarmOwnerSpeedUpReq, { slotID: 1, amount });
    return owner.received(Ptl.FarmOwnerSpeedUpRsp).result;
  };
  const use = (amount: number) => {
    owner.send(Ptl.FarmOwnerAccelerateItemReq, { slotID: 1, itemID: EVERY_SPEED_UP, amount });
    return owner.received(Ptl.FarmOwnerAccelerateItemRsp).result;
  };
  const clear = () => {
    owner.send(Ptl.FarmClearReq, { slotID: 1 });
    return owner.received(Ptl.FarmClearRsp).result;
  };
  const { role } = owner.player;
  role.diamond = 20;
  lay(owner, 1, NIGHT_EGG);
  expect([clear(), role.diamond]).toEqual([0, 10]);
  expect(clear()).toBe(1);

  lay(owner, 1, NIGHT_EGG);
  owner.player.add({ [EVERY_SPEED_UP]: 2 });
  // Three are more than the two at hand, and the refused calls must leave both of them for the
  // last one, which takes an hour off.
  expect([use(0), use(-1), use(3), use(2)]).toEqual([1, 1, 2, 0]);
  expect(eggAt(owner)?.finishTime).toBe(now() + 7 * HOUR);
  pass(1);
  const price = (7 * HOUR) / tab.Data.GetKeyValue_ConfigTable().FarmDiamondAccelerateUnitTime;
  expect([finish(price - 1), finish(price + 2)]).toEqual([Failed, Failed]);
  role.diamond = price - 1;
  expect(finish(price)).toBe(NotEnoughMoney);
  // One more than needed: only the first call pays, and the diamond that is left shows that the
  // refused ones after it cost nothing.
  role.diamond = price + 1;
  // A second ago it was so much.
  expect([finish(price), finish(price), clear(), use(1)]).toEqual([Succeed, Failed, 1, 1]);
  expect([role.diamond, eggAt(owner)?.state]).toEqual([1, Protected]);
});

test("five visitors take half the time off, each once, and the owner hears of it", () => {
  lay(owner, 1, NIGHT_EGG);
  const { finishTime } = eggAt(owner)!;
  // One more than the five that an egg allows. Each flip saves 48 minutes, and 5 * 48 = 240
  // minutes are half of the eight hours.
  const visitors = Array.from({ length: 6 }, () => farmer());
  const results = visitors.map((visitor) => flip(visitor, owner).result);
  expect(results).toEqual([0, 0, 0, 0, 0, Flipped.SlotTopLimit]);
  // The egg is full by now, but whoever has flipped it already gets `Failed`, not `SlotTopLimit`.
  expect(flip(visitors[0]!, owner).result).toBe(Flipped.Failed);
  expect(eggAt(visitors[0]!, 1, owner)).toMatchObject({
    finishTime: finishTime - 4 * HOUR,
    speedUpTimes: 5,
    canSpeedUp: false,
  });
  expect(owner.received(Ptl.PushFarmStatusNotify)).toMatchObject({
    targetName: visitors[0]!.player.role.name,
    farmSlotID: 1,
    speedUpTime: 48 * MINUTE,
  });
  expect(timesDone(visitors[0]!.player, Task.TaskFinishType_FarmStrokeEgg)).toBe(1);
  expect([flip(owner, owner).result, flip(visitors[0]!, owner, 2).result]).toEqual([
    ...[Flipped.Failed, Flipped.NotExist],
  ]);
  pass(4 * HOUR);
  // The sixth visitor has never flipped this egg, which is both full and hatched: `Finished` goes
  // before the limit.
  expect(flip(visitors[5]!, owner).result).toBe(Flipped.Finished);
});

test("ten times a day a visitor takes what lies outside, also while the owner is away", () => {
  const visitor = farmer();
  lay(owner, 1, NIGHT_EGG);
  // Protection ended an hour ago, so all ten sprites that may leave the nest lie outside.
  pass(11 * HOUR);
  owner.leave();
  testWorld.players.save();
  expect(look(visitor, idOf(owner), 0, true).stealCurTimes).toBe(0);
  expect(gather(visitor, idOf(owner))).toMatchObject({ amount: 10, farmExp: 0, farmLevel: 1 });
  expect(visitor.player.item(CTI_FarmCurrency)?.count).toBe(10);
  expect(gather(visitor, idOf(owner)).result).toBe(Picked.TargetTopLimit);
  // Starts at 1 because one gathering has succeeded; the refused one doesn't count. With `taken`
  // back at 0 there are ten sprites outside again, as `look` reckons `outside` as `gone -
  // egg.taken`.
  for (let times = 1; times < 10; times++) {
    farmOf(owner.player).nests[0]!.taken = 0;
    gather(visitor, idOf(owner));
  }
  // There is something to take again, so only the visitor's own limit can be the reason for the
  // refusal.
  farmOf(owner.player).nests[0]!.taken = 0;
  expect(gather(visitor, idOf(owner)).result).toBe(Picked.SelfTopLimit);
  pass(24 * HOUR);
  expect(gather(visitor, idOf(owner)).result).toBe(Picked.Succeed);

  owner.comeBack();
  owner.send(Ptl.FarmRecodListReq);
  const { recordList } = owner.received(Ptl.FarmRecodListRsp);
  // Ten gatherings on the first day and one on the next. Neither the refused ones nor the visit
  // itself are listed.
  expect(recordList).toHaveLength(11);
  expect(recordList[0]).toMatchObject({ targetRoleID: idOf(visitor), pickUpAmount: 10 });
  expect(owner.unread).not.toContain("PushFarmStatusNotify");
  expect(gather(owner).amount).toBe(20);
});

test("a visitor counts once a day", () => {
  const visitors = [farmer(), farmer()];
  // Each of them comes twice, and the look after that, without `visit`, must not count either.
  for (const visitor of [...visitors, ...visitors]) look(visitor, idOf(owner), 0, true);
  look(visitors[0]!, idOf(owner));
  const seen = () => look(owner, idOf(owner)).farmInfo.baseInfo?.todayVisit;
  expect(seen()).toBe(2);
  owner.send(Ptl.FarmVisitRecordReq);
  expect(owner.received(Ptl.FarmVisitRecordRsp).recordList).toHaveLength(2);
  pass(24 * HOUR);
  // `guestsToday` compares the day, so yesterday's list counts as nobody even before `letIn`
  // replaces it.
  expect(seen()).toBe(0);
});

test("whoever hasn't come since a restart can be visited, and friends see that it's worth it", () => {
  const folder = mkdtempSync(join(tmpdir(), "farm-"));
  const away = newPlayer("u1", "不在家");
  // Put straight into the nest with its time up: it is protected for 2 hours and has dropped all
  // that it may long before hour 10.
  farmOf(away).nests[0] = newEgg(NIGHT_EGG, now());
  const first = new World(folder);
  first.players.add(away);
  first.close();

  // A new world on the same folder plays the restart: it knows the farm only from what the first
  // one stored.
  const second = new World(folder);
  const visitor = newPlayer("u2", "客人");
  expect(isPickable(second, visitor, "u1")).toBe(false);
  pass(10 * HOUR);
  expect(isPickable(second, visitor, "u1")).toBe(true);
  expect(second.players.ifHere("u1")).toBeNull();
  const place = farmAt(second, visitor, "u1")!;
  tellOfChange(visitor, place, { sprites: pickUp(place.farm) });
  second.commit();
  expect(isPickable(second, visitor, "u1")).toBe(false);

  // The second world was not closed, so the third can know of the picked up sprites only through
  // `commit`.
  const third = new World(folder);
  expect(isPickable(third, visitor, "u1")).toBe(false);
  expect(farmAt(third, visitor, "u1")?.farm).toEqual(place.farm);
  rmSync(folder, { recursive: true });
});

test("who has no farm yet shows an empty one; nobody's is refused", () => {
  const { result, farmInfo } = look(owner, idOf(new TestPlayer()));
  expect([result, farmInfo.farmSlotList.map(({ slotID, info }) => [slotID, info])]).toEqual([
    0,
    [1, 2, 3, 4, 5, 6].map((slotID) => [slotID, null]),
  ]);
  expect([look(owner, "u0").result, look(owner, idOf(owner), 7).result]).toEqual([1, 1]);
});

test("a name is free once, and costs only what it changes", () => {
  const { Succeed, Failed, LengthInvalid, NotEnoughMoney, SensitiveWordError } =
    proto.Msg_FarmChangeNameRsp.ErrorCode;
  const { FarmChangeNameCost } = tab.Data.GetKeyValue_ConfigTable();
  // Enough for one change. Of the four accepted names three must therefore cost nothing, and the
  // refused ones before them must not use up the free change, or 月亮牧场 could not be paid for.
  owner.player.role.diamond = FarmChangeNameCost;
  const names = [
    ["", Failed],
    ["有 空格", Failed],
    ["一二三四五六七八", LengthInvalid],
    ["笨蛋", SensitiveWordError],
    ["孵化基地", Succeed],
    ["云朵牧场", Succeed],
    ["云朵牧场", Succeed],
    ["月亮牧场", Succeed],
    ["星星牧场", NotEnoughMoney],
  ] as const;
  for (const [farmName, result] of names) {
    owner.send(Ptl.FarmChangeNameReq, { farmName });
    expect(owner.received(Ptl.FarmChangeNameRsp).result, farmName).toBe(result);
  }
  expect(owner.player.role.diamond).toBe(0);
  expect(look(owner, idOf(owner))).toMatchObject({
    freeChangeName: false,
    farmInfo: { baseInfo: { farmName: "月亮牧场" } },
  });
});
