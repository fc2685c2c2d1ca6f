/*
 * Tests the friend screens as a player meets them: taps and typed text go in, the server's
 * messages are fed in with receive, and the tests look at what is shown and what is requested.
 * sent takes an expected request off the pile, and unread names what is still on it, so a request
 * made twice shows up there. run lets time pass, which lists and popups need before they can be
 * read or tapped.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { AllianceDataCacheManager, AllianceType } from "@/Logic/Alliance/AllianceDataCacheManager";
import type { AllianceLayer } from "@/Logic/Alliance/AllianceLayer";
import allianceLayer from "@/Logic/Alliance/AllianceLayer.layout";
import { RequestPvePathType, SignRequestPvEPath } from "@/Logic/Chat/SignRequestPvEPath";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import { GetPopLayer, getServerUtcTime, openedPopup, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { emptyScene, find, run, tap, tapInHaste, textOf, typeText } from "@/testing/stage";
import { ManagerNewFriend } from "./ManagerNewFriend";

const { FriendPvp, FriendPve, WorldChannelPvP, WorldChannelPvE } = proto.FightType;
const Answered = proto.Msg_OperatorFriendFightInvitationRsp.ErrorCode;
const Invited = proto.Msg_InvitationFriendFightRsp.ErrorCode;

let layer: AllianceLayer;
/**
 * Gives each test an account of its own, so marks for new friends and other things kept by account
 * don't carry over.
 */
let accounts = 0;

beforeAll(prepareClient);
beforeEach(async () => {
  logIn({ id: `friendly${++accounts}` });
  const scene = emptyScene();
  connect();
  layer = allianceLayer.instantiate();
  scene.addChild(layer.node);
  await run(0.1);
});

/**
 * The name is also the role ID, so what is read off the list can be compared with the IDs in
 * requests.
 */
const friend = (name: string, bOnline = true, seasonScore = 0) =>
  new proto.FriendInfoData({
    baseInfo: new proto.FriendBaseInfo({
      roleID: name,
      roleName: name,
      headID: 11010,
      seasonScore,
    }),
    bOnline,
  });

/**
 * ago is in seconds and moves the sending into the past, so a test can begin shortly before an
 * invitation runs out.
 */
const invitation = (roomID: number, ago = 0, type = FriendPvp) =>
  new proto.FriendFightInvitationData({
    roomID,
    type,
    roleID: "inviter",
    roleName: "inviter",
    headID: 11010,
    invitationTime: getServerUtcTime() - ago,
    PlayerInfo: new proto.AllianceFightPlayerInfo(),
  });

/**
 * Opens the friend page and plays the server's part. Taking the request with sent proves that the
 * page asked, and keeps it out of later checks with unread.
 */
async function openPage(...friendList: proto.FriendInfoData[]): Promise<void> {
  layer.selectItem(AllianceType.friend);
  sent(Ptl.GetFriendInfoListReq);
  receive(Ptl.GetFriendInfoListRsp, { friendList });
  await run(0.2);
}

/**
 * Reads the names in the order shown. The order of the children needn't be that of the rows, so
 * they are sorted by their node names, as numbers, since "10" would come before "9" as text. Of
 * each row it takes the first line of nothing but small Latin letters, so friends in these tests
 * need names like that.
 */
const listed = () =>
  layer.node_friend_page.list_view
    .getContent()!
    .children.toSorted((one, other) => Number(one.name) - Number(other.name))
    .map((row) =>
      textOf(row)
        .split("\n")
        .find((text) => /^[a-z]+$/.test(text)),
    );

/**
 * Undefined as soon as no invitation is waiting.
 */
const pending = () => lobbyNews.current_friend_fight_invitation?.roomID;

test("the page opens on the list, or once on what another screen asks for", async () => {
  const shown = () => [layer.node_society_list, layer.node_friend_page].map((it) => it.node.active);
  expect([shown(), layer.btn_back.node.active]).toEqual([[true, false], false]);
  tap(layer.node_society_list.friendItem.node);
  expect(shown()).toEqual([false, true]);
  tap("btn_back");
  expect(shown()).toEqual([true, false]);
  // The wish holds for one opening: the first initData goes to the friends and uses it up, the
  // second is back on the list.
  AllianceDataCacheManager.getInstance().allianceType = AllianceType.friend;
  layer.initData();
  expect(shown()).toEqual([false, true]);
  layer.initData();
  expect(shown()).toEqual([true, false]);
});

test("a new friend is listed once, in order, and stays new until tapped or the page is left", async () => {
  await openPage(friend("away", false, 900), friend("weak"), friend("strong", true, 500));
  // Online friends come first, then the score counts: 500 before 0, and 900 last because that
  // friend is offline.
  expect(listed()).toEqual(["strong", "weak", "away"]);
  receive(Ptl.OperatorFriendApplyRsp, { bAgree: true, newFriendInfo: friend("fresh", true, 100) });
  // The same friend arrives a second time, now as a change, and must not get a second row.
  receive(Ptl.ChangeFriendInfo, { friendInfo: friend("fresh") });
  receive(Ptl.ChangeFriendInfo, { friendInfo: friend("other", false) });
  await run(0.2);
  // The newcomer who is offline with a score of 0 goes behind the offline friend with 900.
  expect(listed()).toEqual(["strong", "fresh", "weak", "away", "other"]);
  const isNew = (name: string) => ManagerNewFriend.getInstance().getIsNewFriend(name);
  expect(["weak", "fresh", "other"].map(isNew)).toEqual([false, true, true]);

  // Index 1 is "fresh" in the order just checked. The tap takes away this mark alone, and opens
  // the menu.
  tap(layer.node_friend_page.list_view.findCellOfIdx(1)!.node);
  expect(["fresh", "other"].map(isNew)).toEqual([false, true]);
  const panel = layer.node_friend_page.node_set_panel.node;
  expect(textOf(panel)).toContain("切磋");
  // The menu belongs to the friend who is now gone, so it has to close.
  receive(Ptl.ChangeFriendInfo, { bDelete: true, friendInfo: friend("fresh") });
  expect(panel.active).toBe(false);
  // Starting the layer afresh counts as leaving the page, which clears the marks that are left.
  layer.initData();
  expect(isNew("other")).toBe(false);
});

test("several friends are chosen, confirmed and deleted at once", async () => {
  await openPage(friend("one"), friend("two"), friend("three"));
  const page = layer.node_friend_page;
  page.onClickDelete();
  // Nobody is ticked yet, so there is nothing to ask about and no question may appear.
  page.onDeleteConfirm();
  await run(0.5);
  expect(GetPopLayer("prefab/ConfirmTips")).toBeNull();
  const boxes = page.list_view.getContent()!.children.map((row) => row.find("tog_delete", true)!);
  tap(boxes[0]!);
  tap(boxes[1]!);
  await run(0.5);
  // Unticks the second friend again, which leaves "one" as the only ID to send.
  tap(boxes[1]!);
  // While friends are being picked, a tap on a row must not open the menu.
  tap(page.list_view.findCellOfIdx(2)!.node);
  expect(page.node_set_panel.node.active).toBe(false);
  page.onDeleteConfirm();
  await run(0.5);
  tap("btnOk");
  expect(sent(Ptl.DeleteFriendReq).roleID).toEqual(["one"]);
  // The picking ends with the request, before any answer has come.
  expect(ManagerNewFriend.getInstance().inDeleteType()).toBe(false);
  // An ID that isn't on the list has to be passed over, without costing another friend their row.
  receive(Ptl.DeleteFriendRsp, { roleID: ["one", "stranger"] });
  await run(0.2);
  expect(listed()).toEqual(["two", "three"]);
});

test("applications stand in order, and leave with their answer", async () => {
  const applications = await openPopup("prefab/FriendApplyManagerPopLayer");
  // Asks for the list. The push that follows has to make the open dialog ask again.
  applications!.initData();
  sent(Ptl.GetFriendApplyListReq);
  // Somebody applies while the list is open.
  receive(Ptl.PushNewFriendApplyInfo, { bNewFriendApply: true });
  sent(Ptl.GetFriendApplyListReq);
  const from = (name: string, applyTime: number, seasonScore = 0) => {
    const { baseInfo } = friend(name, true, seasonScore);
    return new proto.FriendApplyData({ baseInfo, applyTime });
  };
  // Later applications come first, and the score settles a tie: "strong" and "weak" both have time
  // 2, with 50 against 0, and "old" with time 1 is last.
  const friendApplyList = [from("old", 1), from("weak", 2), from("strong", 2, 50)];
  receive(Ptl.GetFriendApplyListRsp, { friendApplyList });
  await run(0.3);
  const isRed = () => ReddotManager.getInstance().GetRedDotVisible(RedDotType.NewFriendApply);
  expect([applications!.lbl_apply_count.text, isRed()]).toEqual(["3/30", true]);
  const answers: string[] = [];
  // Index 0 is a different applicant in each round, because an answered row leaves and the next
  // moves up.
  for (const text of ["同意", "拒绝", "同意"]) {
    const row = applications!.list_view.findCellOfIdx(0)!.node;
    tap(row.children.find((child) => textOf(child) === text)!);
    const { bAgree, roleID } = sent(Ptl.OperatorFriendApplyReq);
    answers.push(`${roleID} ${bAgree}`);
    receive(Ptl.OperatorFriendApplyRsp, { bAgree, newFriendInfo: friend(roleID) });
    // Also a second answer to the same one.
    receive(Ptl.OperatorFriendApplyRsp, { bAgree, newFriendInfo: friend(roleID) });
    // Gives the list time to move up before the next round looks for its first row.
    await run(0.1);
  }
  expect(answers).toEqual(["strong true", "weak false", "old true"]);
  expect([applications!.lbl_apply_count.text, isRed()]).toEqual(["0/30", false]);
});

test("the second of two quick taps doesn't refuse the next one, too", async () => {
  const applications = (await openPopup("prefab/FriendApplyManagerPopLayer"))!;
  const names = ["one", "two"];
  applications.showApplications(names.map((name) => new proto.FriendApplyData(friend(name))));
  await run(0.5);
  const row = applications.list_view.findCellOfIdx(0)!.node;
  // Keeps the point on the screen and not the button, since another row's button will be there
  // after the first answer.
  const refuse = row.children.find((child) => textOf(child) === "拒绝")!.toWorld();
  tapInHaste(refuse);
  const { roleID } = sent(Ptl.OperatorFriendApplyReq);
  receive(Ptl.OperatorFriendApplyRsp, { newFriendInfo: friend(roleID) });
  await run(0.1);
  // Lands where "two" has just moved up. The player meant the row that is gone, so nothing may be
  // sent.
  tapInHaste(refuse);
  expect(unread()).not.toContain("OperatorFriendApplyReq");
});

test("a friend is asked by name, as it was typed, but not without one", async () => {
  await openPopup("prefab/AddFriendPopLayer");
  await run(0.3);
  const confirm = () => tap(find("prefab_AddFriendPopLayer").find("btn_confirm", true)!);
  // Blanks alone don't count as a name.
  typeText("edit_name", "  ");
  confirm();
  expect(unread()).not.toContain("AddFriendReq");
  typeText("edit_name", " 小红");
  confirm();
  // The first request is still unanswered, so this tap must not send another.
  confirm();
  // The ID is empty because the name does the asking, and the blank before it isn't trimmed.
  expect(sent(Ptl.AddFriendReq)).toMatchObject({ roleID: "", roleName: " 小红" });
  expect(unread()).not.toContain("AddFriendReq");
  // A refusal leaves the dialog open for another try. The answer without fields that follows
  // counts as success and closes it.
  receive(Ptl.AddFriendRsp, { result: proto.Msg_AddFriendRsp.ErrorCode.RoleInexistence });
  expect(GetPopLayer("prefab/AddFriendPopLayer")).not.toBeNull();
  receive(Ptl.AddFriendRsp);
  expect(GetPopLayer("prefab/AddFriendPopLayer")).toBeNull();
});

test("one invitation is pending at a time; nothing dead keeps others away", async () => {
  const push = (fightInvitation: proto.FriendFightInvitationData) =>
    receive(Ptl.PushInvitationFriendFight, { fightInvitation });
  await openPage();
  push(invitation(1));
  // Comes while the first is still unanswered, and must not take its place.
  push(invitation(2));
  expect(pending()).toBe(1);
  expect(layer.node_society_list.friendItem.reddot.isFlagged).toBe(true);
  // Cancels a room other than the pending one, so nothing changes.
  receive(Ptl.PushCancelFriendFight, { roomID: 2 });
  expect(pending()).toBe(1);
  tap("btn_receive");
  tap("btn_receive");
  expect(sent(Ptl.OperatorFriendFightInvitationReq)).toMatchObject({ bAgree: true, roomID: 1 });
  expect(unread()).not.toContain("OperatorFriendFightInvitationReq");
  // The inviter was quicker. The invitation has to go although accepting failed, or it would block
  // the next one.
  receive(Ptl.OperatorFriendFightInvitationRsp, { result: Answered.AlreadyCancel });
  expect(pending()).toBeUndefined();
  expect(layer.node_society_list.friendItem.reddot.isFlagged).toBe(false);

  // Already 119 seconds old, it runs out within the two that follow, and the client refuses it
  // without a tap.
  push(invitation(3, 119));
  await run(2);
  expect(sent(Ptl.OperatorFriendFightInvitationReq)).toMatchObject({ bAgree: false, roomID: 3 });
  push(invitation(4));
  // This belongs to the refusal of 3, but arrives when 4 is pending, and must not clear it.
  receive(Ptl.OperatorFriendFightInvitationRsp, { result: Answered.AlreadyCancel });
  expect(pending()).toBe(4);
  expect(layer.node_friend_page.node_fight_invitation.node.active).toBe(true);
});

test.each([
  [Invited.FightingNow, "好友正在对战中"],
  [Invited.FriendInexistence, "好友已经离线"],
  [Invited.RefuseInvite, "好友拒绝了您的邀请"],
  [Invited.Failed, ""],
])(
  "whoever invited a friend in vain stops waiting, and is told in the lobby",
  async (result, tip) => {
    // Without a result the invitation has succeeded, so the wait for the friend goes on.
    receive(Ptl.InvitationFriendFightRsp);
    expect(unread()).not.toContain("CancelMatchFightReq");
    receive(Ptl.InvitationFriendFightRsp, { result });
    sent(Ptl.CancelMatchFightReq);
    // Puts up a scene, announces it as loaded and returns whatever text has appeared on it.
    const arrive = async (name: string) => {
      const scene = emptyScene(name);
      Net.pushLoaclMessage(LOCAL_MESSAGE.SceneLoaded, name);
      await run(0.2);
      return textOf(scene);
    };
    // The tip is held back while loading, shown in the lobby, and gone on the next visit. The
    // result without a tip shows nothing there either.
    expect(await arrive("LoadingScene")).toBe("");
    expect(await arrive("MainScene")).toBe(tip);
    expect(await arrive("MainScene")).toBe("");
  },
);

test("an invitation leaves the first friend in reach", async () => {
  await openPage(friend("helper"));
  const { list_view } = layer.node_friend_page;
  const tapped = () => tap(list_view.findCellOfIdx(0)!.node);
  receive(Ptl.PushInvitationFriendFight, { fightInvitation: invitation(8) });
  await run(0.2);
  // Counts on tap to throw if something else lies over the row, as the invitation's card might.
  expect(tapped).not.toThrow();
  receive(Ptl.PushCancelFriendFight, { roomID: 8 });
  // The room made for the card above the first row has to go with it.
  expect(list_view.headPadding).toBe(0);
});

test("an answer about fights in company counts for the screen that asked", async () => {
  await openPage(friend("helper"));
  // Notes who asks and then lets the answer come in. The answer is the same each time, so only
  // what setPvePath noted can tell the screens apart.
  const ask = (asker: "chat" | "friends" | "friendInvitation") => {
    const { SEND_PVE_INVITATION, RECEIVE_PVE_INVITATION } = RequestPvePathType;
    const path = asker === "friendInvitation" ? RECEIVE_PVE_INVITATION : SEND_PVE_INVITATION;
    SignRequestPvEPath.getInstance().setPvePath(path, 7, asker);
    receive(Ptl.GetPveStatusRsp);
  };
  // Stays pending throughout, so a screen that takes an answer meant for another would give itself
  // away by accepting.
  receive(Ptl.PushInvitationFriendFight, { fightInvitation: invitation(7, 0, FriendPve) });
  // The chat's answer does nothing here, that of the friend page opens the dialog, and only that
  // of the invitation accepts it.
  ask("chat");
  await run(0.3);
  expect(GetPopLayer("prefab/InvitationFightConfirm")).toBeNull();
  expect(unread()).not.toContain("OperatorFriendFightInvitationReq");
  ask("friends");
  await run(0.3);
  expect(GetPopLayer("prefab/InvitationFightConfirm")).not.toBeNull();
  expect(unread()).not.toContain("OperatorFriendFightInvitationReq");
  ask("friendInvitation");
  sent(Ptl.OperatorFriendFightInvitationReq);
});

// Each row holds what is typed, what should be sent and whether the level limit is offered. Blanks
// alone give way to the proposed text, while a tab after a word is kept.
test.each([
  ["a friend", FriendPvp, "hong", "  ", "一起来战斗吧！", false],
  ["everybody to a duel", WorldChannelPvP, undefined, "来\t", "来\t", false],
  ["everybody to a defence", WorldChannelPvE, undefined, "来", "来", true],
] as const)("invites %s", async (_whom, type, roleID, typed, message, isDefence) => {
  const dialog = (await openPopup("prefab/InvitationFightConfirm"))!;
  dialog.setFightType(type, roleID);
  await run(0.4);
  const options = [dialog.btn_select, dialog.btn_selectSenior];
  expect(options.map(({ node }) => node.activeInTree)).toEqual([isDefence, true]);
  typeText("edit_message", typed);
  tap(dialog.btn_selectSenior.node);
  tap("btn_confirm");
  // The dialog is closing by now, so this tap must not invite again.
  tap("btn_confirm");
  // With a role ID the invitation goes to that friend, without one to the channel.
  const request = roleID
    ? sent(Ptl.InvitationFriendFightReq)
    : sent(Ptl.AllianceFightInvitationReq);
  // Spreading undefined adds nothing, so the role ID is compared only where there is one.
  expect(request).toMatchObject({ message, type, bSenior: true, ...(roleID && { roleID }) });
  expect(unread()).not.toContain("InvitationFriendFightReq");
  expect(dialog.isClosing).toBe(true);
});

test("who is kept out of fights in company invites nobody, and accepts nothing", async () => {
  await openPage();
  receive(Ptl.PushInvitationFriendFight, { fightInvitation: invitation(1) });
  // The player stays reported for another 60 seconds, longer than the test runs.
  Role.Instance.beReportedEndUTC = getServerUtcTime() + 60;
  tap("btn_receive");
  await run(0.3);
  expect(unread()).not.toContain("OperatorFriendFightInvitationReq");
  // Closed here so that the popup found at the end can only come from the dialog's own check.
  openedPopup("prefab/ReportTips")!.hide();
  const dialog = (await openPopup("prefab/InvitationFightConfirm"))!;
  dialog.setFightType(FriendPve, "hong");
  await run(0.4);
  tap("btn_confirm");
  await run(0.3);
  expect(GetPopLayer("prefab/ReportTips")).not.toBeNull();
  expect(unread()).not.toContain("InvitationFriendFightReq");
});

test("whoever has got ready for a round of the tournament invites nobody", async () => {
  const dialog = (await openPopup("prefab/InvitationFightConfirm"))!;
  dialog.setFightType(FriendPvp, "hong");
  await run(0.4);
  const roleStatus = proto.PeakMatchPlayerStatus.Already;
  // Set only after the dialog has opened, so the check has to happen on confirming to catch it.
  peakMatchManager.setBaseInfo(new proto.Msg_GetPeakMatchInfoRsp({ roleStatus }));
  tap("btn_confirm");
  await run(0.1);
  expect(unread()).not.toContain("InvitationFriendFightReq");
  expect(textOf("BlackTips")).toBe("巅峰赛即将开始，请耐心等待");
});
