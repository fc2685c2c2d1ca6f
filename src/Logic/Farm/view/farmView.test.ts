/*
 * Drives the farm screen through a simulated client: the tests open the popup, let stage time pass
 * with `run`, play the server with `receive`, and check what was requested and what is shown. Each
 * test begins with a new farmer, whose id is kept in `me`. `farmManager` holds which farm is
 * current, and moving on to another farm happens by a local message, as within an open screen.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { GetPopLayer, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { connect, disconnect, prepareClient, receive, sent, unread } from "@/testing/client";
import { farmOf } from "@/testing/farm";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { run, tap, textOf } from "@/testing/stage";
import { FriendFollow, farmManager } from "../FarmManager";
import type { FarmViewNode } from "./FarmViewNode";

let me = "";

beforeAll(prepareClient);
beforeEach(async () => {
  me = await newFarmer();
});

async function open(farmer = me): Promise<FarmViewNode> {
  // The view opens for whichever farmer is current, so this comes first. The half second gives the
  // popup time to appear, and it also counts towards the first 5 second look.
  farmManager.setFarmer(farmer);
  const view = await openPopup("prefab/FarmViewNode");
  await run(0.5);
  return view!;
}

const goOnTo = async (roleID: string) => {
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Reset_View, { roleID, roleName: roleID });
  await run(0.1);
};

/** The requests for farms since the last look. */
function looks(): (readonly [roleId: string, visit: boolean])[] {
  // `unread` leaves the requests where they are, while each `sent` takes out the oldest of its
  // kind. Counting first tells how many may be taken, and a second look starts from nothing.
  const count = unread().filter((name) => name === "GetFarmInfoReq").length;
  return Array.from({ length: count }, () => {
    const { roleID, visit } = sent(Ptl.GetFarmInfoReq);
    return [roleID, visit] as const;
  });
}

test("a visit counts once, while the screen looks again every 5 seconds", async () => {
  await open("neighbour");
  expect(looks()).toEqual([["neighbour", true]]);
  // Half a second has passed in `open`, so this runs from 0.5 to 11 seconds and covers the looks
  // at 5 and 10.
  await run(10.5);
  expect(looks()).toEqual([
    ["neighbour", false],
    ["neighbour", false],
  ]);
  await goOnTo(me);
  await run(10);
  // The own farm is asked for once in about ten seconds, where the neighbour's was asked for
  // twice, and never as a visit.
  expect(looks()).toEqual([[me, false]]);
});

test("whoever goes from farm to farm comes back to their own", async () => {
  const view = await open("a");
  await goOnTo("b");
  await goOnTo("c");
  expect([farmManager.getCurFarmer(), farmManager.roleName]).toEqual(["c", "c"]);
  // The first close leads from "c" straight to the own farm, skipping "b" and "a", and the same
  // view stays open. Only the second close takes it away.
  tap("close");
  await run(0.5);
  expect([farmManager.getCurFarmer(), view.valid]).toEqual([me, true]);
  tap("close");
  await run(0.5);
  expect([farmManager.getCurFarmer(), view.valid]).toEqual([me, false]);

  // Without any moving on there is no way back to walk: one close ends the screen and leaves no
  // current farmer.
  await open("a");
  tap("close");
  await run(0.5);
  expect([farmManager.getCurFarmer(), GetPopLayer("prefab/FarmViewNode")]).toEqual(["", null]);
});

test("the own farm shows as the lobby knows it, before the server answers", async () => {
  receiveFarm(me, { farmLevel: 3 });
  const view = await open();
  // Nothing is received after opening, so level 3 can only come from what `receiveFarm` stored
  // before. The fifth slot still tells that it unlocks at level 7.
  expect([textOf(view.infoNode.lbFarmLevel.node), textOf(view.slotItems[4]!.node)]).toEqual([
    "3",
    expect.stringContaining("7级解锁"),
  ]);
});

test("a farm that is asked for from above an open one takes its place", async () => {
  const view = await open();
  await goOnTo("a");
  // Takes out the requests for the own farm and for "a", so that the later look finds "b" alone.
  looks();
  farmManager.setFarmer("b");
  farmManager.roleName = "小红";
  farmManager.jumpFarm();
  await run(0.5);
  const shown = openedPopup("prefab/FarmViewNode");
  expect([view.valid, shown?.valid]).toEqual([false, true]);
  expect([farmManager.getCurFarmer(), farmManager.roleName]).toEqual(["b", "小红"]);
  expect(looks()).toEqual([["b", true]]);
  // One close is enough, though "a" and the own farm were seen before: the new screen doesn't
  // inherit the way of the one it replaced.
  tap("close");
  await run(0.5);
  expect(GetPopLayer("prefab/FarmViewNode")).toBeNull();
});

test("a farm that was left isn't asked for any more", async () => {
  const view = await open("neighbour");
  // The like button shows only once the farm's data is there, so the tap needs this answer first.
  receiveFarm("neighbour");
  tap(view.cj_dianzan1.node);
  // Its next look falls into the moment in which the screen closes.
  await run(4.45);
  looks();
  tap("close");
  await run(0.5);
  // The answer to the like arrives after the screen has gone, and it mustn't bring about a request
  // either.
  receive(Ptl.FarmLikesRsp);
  expect(looks()).toEqual([]);
});

test("what a lost line has swallowed is asked for again", async () => {
  const view = await open("neighbour");
  disconnect();
  connect();
  // Counted after connecting, so that the slice below holds only what the reconnect message itself
  // causes.
  const before = unread().length;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(unread().slice(before)).toContain("FarmFollowListReq");
  receive(Ptl.FarmFollowListRsp);
  expect(view.cj_guanzhu.node.active).toBe(true);
});

test("the panel tells how far a farm has come", async () => {
  const view = await open("neighbour");
  const told = (farm: Partial<proto.FarmBaseInfo>) => {
    receiveFarm("neighbour", farm);
    const { lbFarmName, lbFarmLevel, lbExp, lbExp1, lbProductionAddition } = view.infoNode;
    const labels = [lbFarmName, lbFarmLevel, lbExp, lbExp1, lbProductionAddition];
    return labels.map(({ text }) => text).join(" ");
  };
  const levels = tab.Data.FarmLevelExpTable;
  const { Exp } = levels[1]!;
  // `farmExp` is a running total, but the panel shows the part gained within the level. With Exp +
  // 7 it shows 7, out of the difference between this level's total and the next one's.
  const room = levels[2]!.Exp - Exp;
  expect(told({ farmLevel: 2, farmExp: Exp + 7 })).toBe(`孵化基地 2 7 /${room} 无`);
  const last = levels.at(-1)!;
  const top = {
    farmLevel: last.Level,
    farmExp: last.Exp + 7,
    farmName: "云",
    ProductionAddition: 5,
  };
  // At the last level there is no next total: `lbExp1` is empty, which leaves two spaces in a row
  // between 7 and 5%.
  expect(told(top)).toBe(`云 ${last.Level}（已满级） 7  5%`);

  view.infoNode.onClickInfo();
  expect(view.infoNode.midNode.active).toBe(false);
  // Moving on brings the middle part back after it was hidden, and empties the name until the new
  // farm's data arrives.
  await goOnTo("other");
  expect([view.infoNode.midNode.active, view.infoNode.lbFarmName.text]).toEqual([true, ""]);
});

test("visitors like and follow a farm once the server has told whether they do", async () => {
  const view = await open("neighbour");
  const marks = () =>
    [view.cj_dianzan1, view.cj_dianzan2, view.cj_guanzhu, view.cj_quguan]
      .filter(({ node }) => node.activeInTree)
      .map(({ node }) => textOf(node));
  expect(marks()).toEqual([]);
  receiveFarm("neighbour");
  receive(Ptl.FarmFollowListRsp);
  expect(marks()).toEqual(["点赞", "关注"]);
  tap(view.cj_dianzan1.node);
  tap(view.cj_guanzhu.node);
  const targets = [sent(Ptl.FarmLikesReq).targetRoleID, sent(Ptl.FarmFollowReq).targetRoleID];
  expect(targets).toEqual(["neighbour", "neighbour"]);
  receive(Ptl.FarmFollowRsp, { targetRoleID: "neighbour" });
  const farmInfo = farmOf();
  // The like shows through `hasLike` in a fresh farm answer, whereas following is confirmed by its
  // own response.
  receive(Ptl.GetFarmInfoRsp, { roleID: "neighbour", guideTrunk: 1, hasLike: true, farmInfo });
  expect(marks()).toEqual(["已赞", "取消关注"]);
  await goOnTo(me);
  receiveFarm(me);
  expect(marks()).toEqual([]);
});

test("the arrows lead through the list that was chosen from, until it is gone", async () => {
  const view = await open("a");
  expect(view.btnNextFriend.active).toBe(false);
  const neighbour = (roleID: string) =>
    new proto.FarmFriendInfoData({ baseInfo: new proto.FriendBaseInfo({ roleID }) });
  receive(Ptl.FarmFriendListRsp, { friendList: ["a", "b", "c"].map(neighbour) });
  farmManager.setNextArr(FriendFollow.Friend);
  farmManager.setIdx("a");
  await goOnTo("a");
  // "a" is the first of the list, so going left wraps round to its end, "c".
  tap(view.btnNextFriend.child("left")!);
  expect(farmManager.getCurFarmer()).toBe("c");
  farmManager.clearNextArr();
  // With the list cleared the arrow has nowhere to lead, and "c" stays current.
  tap(view.btnNextFriend.child("right")!);
  expect(farmManager.getCurFarmer()).toBe("c");
});

test("collected sprites fly off, and the last to arrive tells how many they were", async () => {
  const view = await open();
  const [first, second] = view.slotItems;
  first!.getInnerPos = () => [{ x: 100, y: 800 }];
  second!.getOutPos = () => [{ x: 400, y: 800 }];
  const flying = () => view.pickAniNode.children.length;
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Pick_Succeed, 12);
  expect(flying()).toBe(4);
  await run(0.5);
  expect(flying()).toBeGreaterThan(0);
  await run(1);
  expect([flying(), textOf("BlackTips")]).toEqual([0, "拾取了12个精灵"]);

  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Pick_Succeed, 13);
  // Leaving the farm ends the flight before anyone arrives, so 13 is never told and the tip still
  // names the 12 from before.
  await goOnTo("neighbour");
  await run(1.5);
  expect([flying(), textOf("BlackTips")]).toEqual([0, "拾取了12个精灵"]);
});
