/*
 * Plays a test player against the test world, mostly by messages as a client sends them, and moves
 * the clock to see what robots do. Each test gets a new player, one hour into a new day. Robots'
 * farms follow from the clock, so passing time is enough to change them; what robots do in an
 * alliance also needs ticks of the world.
 */
import { beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { applicationsOf, friendsOf } from "../players/friends";
import { textOf } from "../players/savedPlayer";
import { isRobot } from "../robots";
import { testWorld } from "../TestClient";
import { TestPlayer } from "../TestPlayer";
import { now, startOf, today } from "../time";
import { farmOf } from "./Farm";
import { farmAt, isPickable } from "./places";

const { AllianceFarmSeekHelpReq } = proto.GlobalMessageType;
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const NIGHT_EGG = 4;

let client: TestPlayer;
beforeEach(() => {
  // Five hours into a day this passes 20 hours, so that no test starts close to the turn of the
  // day.
  pass(startOf(today() + 1) + HOUR - now());
  client = new TestPlayer();
  const { rankData } = client.player.role;
  rankData.historyMaxScore = rankData.score = 1500;
  testWorld.players.save();
});

const idOf = ({ player }: TestPlayer) => player.role.id;
const robotsFarm = (id: string) => farmAt(testWorld, client.player, id)!.farm;
/**
 * Robots r61 to r200.
 */
const ladder = Array.from({ length: 140 }, (_, i) => `r${61 + i}`);

function look(roleID = idOf(client)) {
  client.send(Ptl.GetFarmInfoReq, { roleID });
  return client.received(Ptl.GetFarmInfoRsp).farmInfo.farmSlotList;
}

/**
 * Clock first, then one tick, for what the world does step by step.
 */
function second(): void {
  pass(1);
  testWorld.tick();
}

test("a new farm has an egg that hatches within a minute, and two neighbours who ask to be friends", () => {
  // Counted before the first look, so that slice(asked) below leaves just the new applications.
  const asked = applicationsOf(client.player).applications.length;
  expect(look()[0]?.info?.state).toBe(0);
  pass(MINUTE);
  expect(look()[0]?.info).toMatchObject({ innerProductCount: 3 });
  const { applications } = applicationsOf(client.player);
  expect(applications).toHaveLength(asked + 2);
  for (const { id } of applications.slice(asked))
    expect(robotsFarm(id).nests.filter((egg) => egg)).not.toEqual([]);
});

test("at any time a third of the robots have some ten sprites to pick up", () => {
  // Looks after 0, 7 and 14 hours, which spreads over a robot's round of 15.
  for (let time = 0; time < 3; time++, pass(7 * HOUR)) {
    const pickable = ladder.filter((id) => isPickable(testWorld, client.player, id));
    // The first egg is done 10 hours after the homecoming and lies there for the other 5, a third
    // of the round. Of 140 robots, more than 28 and fewer than 63 must be pickable.
    expect(pickable.length / ladder.length).toBeGreaterThan(0.2);
    expect(pickable.length / ladder.length).toBeLessThan(0.45);
  }
  // With too few cups for a farm, robotFarm returns before it lays any egg.
  expect(robotsFarm("r1").nests).toEqual([null, null, null, null, null, null]);
});

test("what a player did at a robot's stays until the robot comes home", () => {
  const full = ladder.find((id) => isPickable(testWorld, client.player, id))!;
  const gather = () => {
    client.send(Ptl.FarmAutoPickUpReq, { roleID: full });
    return client.received(Ptl.FarmAutoPickUpRsp).amount;
  };
  const sprites = gather();
  expect(sprites).toBeGreaterThan(0);
  expect(sprites).toBeLessThan(12);
  expect([gather(), isPickable(testWorld, client.player, full)]).toEqual([0, false]);
  // Changes are kept with the visitor, so another player still finds the sprites.
  expect(isPickable(testWorld, new TestPlayer().player, full)).toBe(true);

  // More than two hours from hatching, so the egg can still be flipped.
  const young = ladder.find((id) => (robotsFarm(id).nests[0]?.finishTime ?? 0) > now() + 2 * HOUR)!;
  const flip = () => {
    client.send(Ptl.FarmProductSpeedUpReq, { roleID: young, slotID: 1 });
    return client.received(Ptl.FarmProductSpeedUpRsp).result;
  };
  // The second flip by the same player is refused, and the count stays at 1.
  expect([flip(), flip(), look(young)[0]?.info?.speedUpTimes]).toEqual([0, 1, 1]);
  // One whole round: the homecoming moves on, the kept change no longer matches it, and both farms
  // are as far in their round as before, but untouched.
  pass(15 * HOUR);
  expect(isPickable(testWorld, client.player, full)).toBe(true);
  expect(look(young)[0]?.info?.speedUpTimes).toBe(0);
});

test("whoever flips all eggs of robots finds no more sprites there later", () => {
  const rich = ladder.slice(-10);
  // One round of flipping every slot each hour, so that eggs laid in the meantime are caught, too.
  for (let hour = 0; hour < 15; hour++, pass(HOUR))
    for (const roleID of rich)
      for (let slotID = 1; slotID <= 6; slotID++)
        client.send(Ptl.FarmProductSpeedUpReq, { roleID, slotID });
  // Then 60 quarters of an hour, another 15 hours, in which no farm may show more outside than the
  // first nest's usual few.
  for (let time = 0; time < 60; time++, pass(15 * MINUTE))
    for (const id of rich) {
      const outside = look(id).reduce((sum, { info }) => sum + (info?.outProductCount ?? 0), 0);
      expect(outside).toBeLessThan(12);
    }
});

test("of whoever goes from robot to robot only the last farms are kept", () => {
  const flip = (number: number) => {
    client.send(Ptl.FarmProductSpeedUpReq, { roleID: `r${number}`, slotID: 2 });
    return client.received(Ptl.FarmProductSpeedUpRsp).result;
  };
  const { Succeed, Failed } = proto.Msg_FarmProductSpeedUpRsp.ErrorCode;
  // r200, r400 and so on up to r200000.
  const robots = Array.from({ length: 1000 }, (_, i) => 200 * (i + 1));
  const flipped = robots.filter((number) => flip(number) === Succeed);
  expect(flipped.length).toBeGreaterThan(500);
  // The latest change is still known, so the same egg can't be flipped again.
  expect(flip(flipped.at(-1)!)).toBe(Failed);
  // keepChanges holds on to 50 farms at most; with all of them the saved text would keep growing.
  expect(textOf(client.player).length).toBeLessThan(30_000);
});

test("some five robots a day look in, also while the player is away", () => {
  // Without a farm, r1 stays away.
  friendsOf(client.player).friends.push("r1");
  look();
  client.leave();
  for (const nest of [0, 1]) {
    // Laid directly, so that callers find eggs for certain: still hatching at first, hatched after
    // 8 of the 48 hours. That allows both flips and pick-ups.
    const egg = { product: NIGHT_EGG, finishTime: now() + 8 * HOUR, flippers: [], taken: 0 };
    farmOf(client.player).nests[nest] = egg;
  }
  pass(48 * HOUR);
  client.comeBack();
  client.send(Ptl.FarmVisitRecordReq);
  const { recordList: visits } = client.received(Ptl.FarmVisitRecordRsp);
  // Two days at some five a day make about ten; 6 to 15 leave room for chance.
  expect(visits.length).toBeGreaterThan(5);
  expect(visits.length).toBeLessThan(16);
  expect(visits.map(({ baseInfo }) => baseInfo.roleID)).not.toContain("r1");
  client.send(Ptl.FarmRecodListReq);
  const { recordList } = client.received(Ptl.FarmRecodListRsp);
  const { PickUp, SpeedUp } = proto.FarmRecodInfo.RecodState;
  expect(new Set(recordList.map(({ state }) => state))).toEqual(new Set([PickUp, SpeedUp]));
  expect(farmOf(client.player).likes).toBeGreaterThan(0);
  // Who comes back isn't told of each by itself.
  expect(client.unread).not.toContain("PushFarmStatusNotify");
  client.send(Ptl.FarmAutoPickUpReq, { roleID: idOf(client) });
  expect(client.received(Ptl.FarmAutoPickUpRsp).amount).toBe(40);
});

test("members are asked for help, robots come within minutes, and ask for it, too", () => {
  const seek = () => {
    client.send(Ptl.FarmSeekHelpReq);
    return client.received(Ptl.FarmSeekHelpRsp);
  };
  look();
  // Without an alliance nobody can be asked.
  expect(seek().result).toBe(1);
  const given = { name: "孵蛋小队", icon: 1, instruction: "", joinType: 0, joinMinScore: 0 };
  const alliance = testWorld.alliances.found(client.player, given);
  for (let i = 0; i < 2 * MINUTE; i++) second();
  expect(Object.keys(alliance.members).filter(isRobot)).toHaveLength(3);

  client.send(Ptl.FarmProduceReq, { slotID: 2, productID: NIGHT_EGG });
  expect(seek()).toMatchObject({ result: 0, nextSeekHelpTime: now() + HOUR });
  // The hour until the next request has only just begun.
  expect(seek().result).toBe(1);
  const asks = () => alliance.lines.filter(({ msgType }) => msgType === AllianceFarmSeekHelpReq);
  expect(asks().map(({ senderUUID }) => senderUUID)).toEqual([idOf(client)]);
  // Whatever push is found afterwards must come from a helper.
  client.inbox.clear();
  for (let i = 0; i < 5 * MINUTE; i++) second();
  expect(client.received(Ptl.PushFarmStatusNotify)).toMatchObject({ farmSlotID: 2 });
  // One flip from each of the three robots that joined.
  expect(farmOf(client.player).nests[1]?.flippers).toHaveLength(3);

  // The looks are 5 hours apart, longer than the 4 hours for which one robot's request holds back
  // the next.
  for (let i = 0; i < 4; i++, pass(5 * HOUR)) look();
  expect(asks().some(({ senderUUID = "" }) => isRobot(senderUUID))).toBe(true);
});
