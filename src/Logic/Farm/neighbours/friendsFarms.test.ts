/*
 * Plays the friends' list of the farm through taps and server answers, on a farm that is opened
 * afresh before each test. The helpers open the list, feed it an answer and tap the first row's
 * visit button. The tests then read from the manager whose farm is shown, and from the view what
 * it says and whether it is still there.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { prepareClient, receive } from "@/testing/client";
import { newFarmer, receiveFarm } from "@/testing/farmer";
import { profileOf } from "@/testing/profile";
import { run, tap, textOf } from "@/testing/stage";
import { farmManager } from "../FarmManager";
import type { FarmFriendViewNode } from "./FarmFriendViewNode";

beforeAll(prepareClient);
beforeEach(async () => {
  const me = await newFarmer();
  farmManager.setFarmer(me);
  await openPopup("prefab/FarmViewNode");
  receiveFarm(me);
});

/**
 * The default of 900 is enough for a friend to have a farm; the test below goes down to 799 for
 * one who has none.
 */
const neighbour = (roleID: string, canPick = false, historyMaxScore = 900) =>
  new proto.FarmFriendInfoData({
    baseInfo: new proto.FriendBaseInfo({ roleID, roleName: `n${roleID}`, historyMaxScore }),
    canPick,
  });

async function open(...friendList: proto.FarmFriendInfoData[]) {
  const view = (await openPopup("prefab/FarmFriendViewNode"))!;
  // The popup has to be there before the answer comes in, and the half second after it lets the
  // rows be laid out.
  receive(Ptl.FarmFriendListRsp, { friendList });
  await run(0.5);
  return view;
}

const visitFirst = (view: FarmFriendViewNode) =>
  tap(view.list.findCellOfIdx(0)!.node.find("visit")!);

test("a visit from the list goes on to friends that the filter hid; else the arrows know no way", async () => {
  const friends = () => [neighbour("1"), neighbour("2", true), neighbour("3")];
  const closed = await open(...friends());
  closed.hide();
  await run(0.5);
  // Closing the list without a visit leaves no friends for the arrows to go through.
  expect(farmManager.nextArr).toEqual([]);

  const view = await open(...friends());
  tap(view.lbType.node);
  // The filter shows only friend 2, yet the count still tells of all three.
  expect([view.lbType.text, view.lbcur.text]).toEqual(["可捡", "3"]);
  visitFirst(view);
  await run(0.5);
  // The first row under the filter is friend 2. The visit closes the list, and the right arrow
  // then reaches friend 3, who had no row.
  expect([farmManager.getCurFarmer(), view.valid]).toEqual(["2", false]);
  tap("right");
  expect(farmManager.getCurFarmer()).toBe("3");
});

test("there are no arrows at a farm that a friend's profile has led to", async () => {
  await run();
  const view = await open(neighbour("1"), neighbour("2"));
  tap(view.list.findCellOfIdx(0)!.node);
  await run(0.5);
  receive(
    Ptl.PlayerInfoRsp,
    profileOf({ player: { roleId: "1" }, season: { historyMaxScore: 900 } }),
  );
  tap(openedPopup("prefab/PlayerInfo")!.btn_farm.node);
  await run(0.5);
  const farm = openedPopup("prefab/FarmViewNode");
  // The list held a second friend, but the way through a profile leaves the arrow hidden.
  expect([farmManager.getCurFarmer(), farm?.btnNextFriend.active]).toEqual(["1", false]);
});

test("a friend without a farm can't be visited", async () => {
  const view = await open(neighbour("1", false, 799));
  visitFirst(view);
  await run(0.1);
  expect([textOf("BlackTips"), view.isClosing]).toEqual(["孵化基地尚未开放", false]);
});

test("nobody reads that they have no friends before the server has told of them", async () => {
  farmManager.setFarmer(await newFarmer());
  await openPopup("prefab/FarmViewNode");
  const view = (await openPopup("prefab/FarmFriendViewNode"))!;
  const told = () => [view.lbempty.node.active, view.lbcur.text];
  // The farm had asked for these.
  receive(Ptl.FarmFollowListRsp);
  expect(told()).toEqual([false, ""]);
  view.onClick();
  expect(told()).toEqual([false, ""]);
});

test("each page tells when it has nothing to show, once the server has answered", async () => {
  const view = await open(neighbour("1"));
  const told = () => [view.lbempty.node.activeInTree && view.lbempty.text, view.lbcur.text];
  expect(told()).toEqual([false, "1"]);
  tap(view.lbType.node);
  // Friend 1 has nothing to pick up, so the filter leaves no row, while the count stays at 1.
  expect(told()).toEqual(["您还没有好友", "1"]);
  tap(view.tog2.node);
  // The second page has had no answer yet, so it shows neither the text nor a count of 0.
  expect(told()).toEqual([false, ""]);
  receive(Ptl.FarmFollowListRsp);
  expect(told()).toEqual(["您还没有关注的孵化基地", "0"]);
});
