/*
 * Drives the won boxes through a test client: filling positions, unlocking, reserving, opening,
 * skipping the wait and choosing between rewards. The tests put boxes straight into the player's
 * record, act by message or helper, and read the outcome from what the server sends or the player
 * holds. Where time matters the clock is moved without any request, so the server has to work out
 * afterwards what happened meanwhile.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { pass } from "@/testing/clock";
import { offerChoices } from "../players/choices";
import { addWonBox, type WonBox, wonBoxesOf } from "../players/wonBoxes";
import { TestPlayer } from "../TestPlayer";
import { now } from "../time";

const { Lock, Reserve, Unlocking, Unlocked } = proto.RankBoxData.BoxState;
const { ORB_Diamond, ORB_AD } = proto.OpenRankBoxType;
const { Succeed, Failed, NotEnoughDiamond } = proto.Msg_ImmediatelyOpenRankBoxRsp.ErrorCode;

const HOUR = 3600;
/** It takes an hour; the next one takes three. */
const WOOD = 1;
const SILVER = 2;
/** The player chooses what is in it. */
const CHOICE = 7;

/**
 * For a box that unlocks, unlockTime is the second at which it is done; in the other states it
 * stays 0 here.
 */
const box = (boxId: number, state = Lock, unlockTime = 0): WonBox => ({
  boxId,
  state,
  unlockTime,
  rankLevel: 1,
});

function withBoxes(boxes: (WonBox | null)[], role: Partial<proto.RoleData> = {}): TestPlayer {
  const client = new TestPlayer(role);
  // The index in the array is the position that the messages name, and null is a free one.
  wonBoxesOf(client.player).boxes = boxes;
  return client;
}

/** As the client is told: the states, and for those that unlock the seconds left. */
function boxesOf(client: TestPlayer): string[] {
  client.send(Ptl.GetRankPackageInfoReq);
  const { rankBoxList } = client.received(Ptl.GetRankPackageInfoRsp);
  // A free position is null in the record, but reaches the client as an entry with a negative
  // boxId.
  return rankBoxList.map(({ boxId, state, unlockTime }) => {
    if (boxId < 0) return "empty";
    const name = proto.RankBoxData.BoxState[state] ?? "";
    return state === Unlocking ? `${name} ${unlockTime - now()}` : name;
  });
}

test("won boxes fill the free positions, and what finds none is lost", () => {
  const client = withBoxes([box(WOOD), null, box(WOOD), null]);
  expect(boxesOf(client)).toEqual(["Lock", "empty", "Lock", "empty"]);
  addWonBox(client.player);
  expect(boxesOf(client)).toEqual(["Lock", "Lock", "Lock", "empty"]);
  // One position is free and two boxes come: the first takes it, the second replaces nothing.
  addWonBox(client.player);
  addWonBox(client.player);
  expect(boxesOf(client)).toEqual(["Lock", "Lock", "Lock", "Lock"]);
});

test("boxes unlock one at a time, and the reserved one goes on by itself", () => {
  const client = withBoxes([box(WOOD), box(SILVER), box(WOOD), null]);
  // The answers to these requests don't say what came of them, so the boxes are asked for after
  // each.
  const act = (id: typeof Ptl.UnlockRankBoxReq | typeof Ptl.ReserveRankBoxReq, at: number) => {
    client.send(id, { boxPosIndex: at });
    return boxesOf(client);
  };
  act(Ptl.UnlockRankBoxReq, 0);
  // While one box unlocks, a request for a second changes nothing.
  expect(act(Ptl.UnlockRankBoxReq, 1)).toEqual(["Unlocking 3600", "Lock", "Lock", "empty"]);
  expect(act(Ptl.ReserveRankBoxReq, 1)).toEqual(["Unlocking 3600", "Lock", "Lock", "empty"]);
  // The reservation just before had no effect; with the pass the same request works.
  client.player.role.isDemonPass = true;
  // There is one reservation: when box 1 gets it, box 2 goes back to Lock.
  act(Ptl.ReserveRankBoxReq, 2);
  expect(act(Ptl.ReserveRankBoxReq, 1)).toEqual(["Unlocking 3600", "Reserve", "Lock", "empty"]);

  // Nobody looked when the first one was done.
  pass(1.5 * HOUR);
  // Of the 5400 s that passed, the first box took 3600. The reserved one began right then, so 1800
  // of its 10800 s are over and 9000 are left.
  expect(boxesOf(client)).toEqual(["Unlocked", "Unlocking 9000", "Lock", "empty"]);
  pass(9000);
  expect(boxesOf(client)).toEqual(["Unlocked", "Unlocked", "Lock", "empty"]);
});

test("a box takes half its time if the speed-up runs when it begins", () => {
  // The speed-up ends after 1800 s, exactly when the first box is done at half its time.
  const rankData = new proto.RankData({ buffEndUTC: now() + HOUR / 2 });
  const client = withBoxes([box(WOOD), box(SILVER, Reserve), box(WOOD)], { rankData });
  client.send(Ptl.UnlockRankBoxReq, { boxPosIndex: 0 });
  expect(boxesOf(client)).toEqual(["Unlocking 1800", "Reserve", "Lock"]);
  // The second box starts after 1800 s and takes 5400 instead of 10800. Half an hour of that has
  // passed when the clock stops, which leaves 3600.
  pass(HOUR);
  // It began with the last second of the speed-up.
  expect(boxesOf(client)).toEqual(["Unlocked", "Unlocking 3600", "Lock"]);
});

test("an unlocked box is opened once, and brings what was in it", () => {
  const client = withBoxes([box(WOOD), box(SILVER, Unlocked)], { gold: 0 });
  const open = (boxPosIndex: number) => {
    client.send(Ptl.OpenRankBoxReq, { boxPosIndex });
    return client.received(Ptl.OpenRankBoxRsp);
  };
  // The box at 0 is still locked, so it is refused and brings nothing.
  expect(open(0)).toMatchObject({ result: Failed, rewards: [] });
  const { result, boxPosIndex, rewards } = open(1);
  expect([result, boxPosIndex]).toEqual([Succeed, 1]);
  // The box itself leads the list, and its contents follow.
  expect(rewards[0]).toMatchObject({
    rewardType: tab.RewardType.RewardType_BoxType,
    rewardId: SILVER,
    rewardCount: 1,
  });
  expect(rewards.length).toBeGreaterThan(2);
  // The gold began at 0, so the balance shows that the first of the contents was really added.
  expect(client.player.role.gold).toBe(rewards[1]!.rewardCount);
  expect(open(1).result).toBe(Failed);
  expect(boxesOf(client)).toEqual(["Lock", "empty"]);
});

// Each 600 s begun cost a diamond: 600 s cost 1, 601 s cost 2, and 6001 s would cost 11 of the 10
// that the player has. An advert covers up to 5400 s. Without `left` the box hasn't begun, and its
// whole hour counts.
test.each([
  { what: "600 s", left: 600, result: Succeed, paid: 1 },
  { what: "601 s", left: 601, result: Succeed, paid: 2 },
  { what: "more than the player can pay", left: 6001, result: NotEnoughDiamond, paid: 0 },
  { what: "5400 s, for an advert", left: 5400, type: ORB_AD, result: Succeed, paid: 0 },
  { what: "5401 s, for an advert", left: 5401, type: ORB_AD, result: Failed, paid: 0 },
  { what: "an hour, not begun", result: Succeed, paid: 6 },
  { what: "an hour, not begun, for an advert", type: ORB_AD, result: Succeed, paid: 0 },
])("skipping $what", ({ left, type = ORB_Diamond, result, paid }) => {
  const skipped = left === undefined ? box(WOOD) : box(SILVER, Unlocking, now() + left);
  // The second box is reserved, to show whether the skip makes it start.
  const client = withBoxes([skipped, box(WOOD, Reserve)], { diamond: 10 });
  client.send(Ptl.ImmediatelyOpenRankBoxReq, { boxPosIndex: 0, openType: type });
  const answer = client.received(Ptl.ImmediatelyOpenRankBoxRsp);
  expect([answer.result, client.player.role.diamond]).toEqual([result, 10 - paid]);
  expect(answer.rewards.length > 0).toBe(result === Succeed);
  // The reserved box starts only if a running one was cut short. Skipping a box that hadn't begun
  // leaves it in Reserve, as does a refusal.
  const [first, next] = boxesOf(client);
  expect(first === "empty").toBe(result === Succeed);
  // The reserved one follows at once.
  expect(next).toBe(result === Succeed && left ? "Unlocking 3600" : "Reserve");
});

test("adverts open as many boxes as are allowed a day", () => {
  const client = withBoxes([]);
  const open = () => {
    // A fresh box each time, so that only the number of adverts can cause a refusal.
    wonBoxesOf(client.player).boxes = [box(WOOD)];
    client.send(Ptl.ImmediatelyOpenRankBoxReq, { boxPosIndex: 0, openType: ORB_AD });
    return client.received(Ptl.ImmediatelyOpenRankBoxRsp).result;
  };
  // Five adverts a day are granted and the sixth is refused; a day later they count anew.
  expect(Array.from({ length: 6 }, open)).toEqual([...Array(5).fill(Succeed), Failed]);
  pass(24 * HOUR);
  expect(open()).toBe(Succeed);
});

test("of each pair in a box the player gets one, and without a choice the first", () => {
  const client = withBoxes([box(CHOICE, Unlocked)]);
  client.send(Ptl.OpenRankBoxReq, { boxPosIndex: 0 });
  const [head, ...contents] = client.received(Ptl.OpenRankBoxRsp).rewards;
  // The first two are a pair to choose from, and the third is the first reward of the next pair.
  const [left, right, next] = contents.slice(head!.rewardCount);
  const counts = () =>
    [left, right, next].map((reward) => client.player.item(reward!.rewardId)?.count ?? 0);
  // Counted after the opening, so that the checks below see only what the choices add.
  const [lefts = 0, rights = 0, nexts = 0] = counts();

  const choose = (awardIndex: number, selectIndex: number) => {
    // The server reads only awardIndex and selectIndex, so the boxIndex can be any number.
    client.send(Ptl.BoxAwardSelectReq, { boxIndex: 5, awardIndex, selectIndex });
    return client.received(Ptl.BoxAwardSelectRsp).result;
  };
  // A pair has no option 2. Option 1 is accepted and settles the pair, so asking for option 0
  // afterwards fails.
  expect([choose(0, 2), choose(0, 1), choose(0, 0)]).toEqual([Failed, Succeed, Failed]);
  expect(counts()).toEqual([lefts, rights + right!.rewardCount, nexts]);
  // Coming back settles the pair that is still open with its first reward, after which it can't be
  // chosen any more.
  client.comeBack();
  expect(counts()).toEqual([lefts, rights + right!.rewardCount, nexts + next!.rewardCount]);
  expect(choose(1, 0)).toBe(Failed);

  // A fight closes what the client asks: the next choice is about the next box.
  const gold = (rewardCount: number) => new proto.RewardSimpleInfo({ rewardId: 1, rewardCount });
  const before = client.player.role.gold;
  offerChoices(client.player, [[gold(1), gold(10)]]);
  client.send(Ptl.StartMatchFightReq, { type: proto.FightType.Training });
  offerChoices(client.player, [[gold(100), gold(1000)]]);
  expect(choose(0, 1)).toBe(Succeed);
  // The fight settled the first offer with its first reward, 1, and the choice took 1000 from the
  // second: 1001 together.
  expect(client.player.role.gold - before).toBe(1001);
});
