/*
 * Checks the neighbour lists, following, likes and the condition for having a farm by feeding
 * server answers to farmManager and asking it what it then knows. It is one shared object, so
 * newFarmer runs before each test.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { prepareClient, receive, sent, unread } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { FriendFollow, farmManager } from "../FarmManager";

beforeAll(prepareClient);
beforeEach(() => newFarmer());

const neighbour = (roleID: string, seasonScore = 0, canPick = false) =>
  new proto.FarmFriendInfoData({
    baseInfo: new proto.FriendBaseInfo({ roleID, seasonScore }),
    canPick,
  });

const idOf = (one?: proto.FarmFriendInfoData) => one?.baseInfo.roleID;

test("the arrows lead round through the list that was open", () => {
  const friendList = [neighbour("9"), neighbour("10", 0, true), neighbour("2")];
  receive(Ptl.FarmFriendListRsp, { friendList });
  // The one with something to pick up comes first although it was sent second. The argument false
  // leaves only such farms.
  expect(farmManager.getFriendList(true).map(idOf)).toEqual(["10", "2", "9"]);
  expect(farmManager.getFriendList(false).map(idOf)).toEqual(["10"]);

  farmManager.setFarmer("10");
  // Being at a listed friend's farm isn't enough: until setNextArr has chosen a list, there are no
  // arrows.
  expect([farmManager.canShowNext(), farmManager.getNextFriend()]).toEqual([false, undefined]);
  farmManager.setNextArr(FriendFollow.Friend);
  farmManager.setIdx("10");
  expect(farmManager.canShowNext()).toBe(true);
  // From 10, the first of 10, 2, 9, going up wraps round to 9; going on from there wraps back to
  // 10 and then reaches 2.
  expect(idOf(farmManager.getUpFriend())).toBe("9");
  expect(idOf(farmManager.getNextFriend())).toBe("10");
  expect(idOf(farmManager.getNextFriend())).toBe("2");
});

test("who is followed stands in the list once, until they aren't any more", () => {
  receive(Ptl.FarmFollowListRsp, { friendList: [neighbour("weak", 1), neighbour("strong", 2)] });
  expect(farmManager.getFollowList(true).map(idOf)).toEqual(["strong", "weak"]);
  farmManager.setFarmer("new");
  // The same answer twice adds one entry: two followed before, three now.
  for (let i = 0; i < 2; i++) receive(Ptl.FarmFollowRsp, { targetRoleID: "new" });
  expect([farmManager.getFollowNums(), farmManager.hasFollowed()]).toEqual([3, true]);
  const result = proto.Msg_FarmCancelFollowRsp.ErrorCode.Failed;
  // A refused cancellation must leave the player in the list.
  receive(Ptl.FarmCancelFollowRsp, { targetRoleID: "new", result });
  expect(farmManager.hasFollowed()).toBe(true);
  // The second cancellation finds nobody to remove and must not take out another: three become
  // two.
  for (let i = 0; i < 2; i++) receive(Ptl.FarmCancelFollowRsp, { targetRoleID: "new" });
  expect([farmManager.getFollowNums(), farmManager.hasFollowed()]).toEqual([2, false]);
});

test("a farm is liked once", () => {
  farmManager.setFarmer("neighbour");
  receiveFarm("neighbour");
  farmManager.req_Msg_FarmLikesReq();
  receive(Ptl.FarmLikesRsp);
  farmManager.req_Msg_FarmLikesReq();
  expect(sent(Ptl.FarmLikesReq).targetRoleID).toBe("neighbour");
  // The second like was asked for after the answer to the first, and must not have sent anything.
  expect(unread()).not.toContain("FarmLikesReq");
});

test("whoever once had the cups for a farm keeps it in later seasons", () => {
  const has = (seasonScore: number, historyMaxScore: number) =>
    farmManager.hasFarm({ seasonScore, historyMaxScore });
  // 800 in either score is enough. The two aren't added up, so 799 twice still isn't.
  expect([has(0, 800), has(800, 0), has(799, 799)]).toEqual([true, true, false]);
});
