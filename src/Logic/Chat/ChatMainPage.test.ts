import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Role } from "@/Logic/Common/account/Role";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { GetPopLayer, getServerUtcTime, openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { connect, prepareClient, receive, sent, unread } from "@/testing/client";
import { logIn } from "@/testing/player";
import { drag, emptyScene, find, run, tap, textOf, typeText } from "@/testing/stage";
import type { ChatMainPage } from "./ChatMainPage";
import { ManagerChatFightMsg } from "./ManagerChatFightMsg";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg, type PrivateObj } from "./ManagerPrivateChatMsg";
import { RequestPvePathType, SignRequestPvEPath } from "./SignRequestPvEPath";

const { InValid, WorldChannel, PrivateChannel } = proto.ChatChannelType;
const { Succeed, SensitiveWordError } = proto.Msg_ChatSendMessageRsp.ErrorCode;

let page: ChatMainPage;

beforeAll(prepareClient);
beforeEach(async () => {
  logIn({ id: "other" });
  logIn({ id: "me" });
  emptyScene();
  connect();
  page = await open();
  page.initData(WorldChannel);
  await run(0.5);
});

async function open(): Promise<ChatMainPage> {
  const opened = await openPopup("prefab/ChatMainPage");
  return opened!;
}

const chat = () => ManagerLocalChatMsg.getInstance();
const talks = () => ManagerPrivateChatMsg.getInstance();

const friend = (uuid: string): PrivateObj => ({
  uuid,
  name: `friend ${uuid}`,
  allianceName: "",
  allianceIconIdx: 0,
  headID: 11010,
  timestamp: 0,
  bOnline: true,
  bNewMsg: false,
});

const line = (senderUUID: string, utcTime: number, receiverUUID = "") =>
  new proto.ChatMsgData({
    msgType: proto.GlobalMessageType.MemberNormalTxtMsg,
    content: `line ${utcTime}`,
    senderUUID,
    receiverUUID,
    utcTime,
  });

const hear = (channel: proto.ChatChannelType, ...msg: proto.ChatMsgData[]) => {
  for (const message of msg)
    if (channel === PrivateChannel) talks().pushChatMsg(message);
    else chat().pushChatMsg(message, channel);
};

function say(text: string): void {
  typeText("editbox_chat", text);
  tap("btn_send");
}

test("a line goes out as it was typed, then the world's channel rests; a refused one comes back", async () => {
  say("   ");
  expect(unread()).not.toContain("ChatSendMessageReq");
  say(" 大家好\t");
  expect(sent(Ptl.ChatSendMessageReq)).toMatchObject({
    message: " 大家好\t",
    channel: WorldChannel,
    receiverUUID: "",
  });
  expect(page.editbox_chat.text).toBe("");
  receive(Ptl.ChatSendMessageRsp, { result: SensitiveWordError });
  expect(page.editbox_chat.text).toBe(" 大家好\t");
  // Nor does one vanish with the line.
  tap("btn_send");
  sent(Ptl.ChatSendMessageReq);
  expect(page.editbox_chat.text).toBe("");
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect);
  expect(page.editbox_chat.text).toBe(" 大家好\t");
  page.editbox_chat.text = "";

  receive(Ptl.ChatSendMessageRsp, { result: Succeed, cd: getServerUtcTime() + 10 });
  await run(3);
  expect(textOf("btn_send")).toContain("7");
  say("again");
  tap("btn_emotion");
  expect(unread()).not.toContain("ChatSendMessageReq");
  expect(page.node_emoji_selector.node.active).toBe(false);
  page.initPrivateObj(friend("a"));
  expect(page.node_cd_layout.active).toBe(false);
  page.onClickWorldChannel();
  expect(page.node_cd_layout.active).toBe(true);
  await run(7.5);
  expect(page.node_cd_layout.active).toBe(false);
});

test("a conversation ends when the player leaves it, also for those who write later", async () => {
  page.initPrivateObj(friend("a"));
  say("hi");
  expect(sent(Ptl.ChatSendMessageReq)).toMatchObject({
    channel: PrivateChannel,
    receiverUUID: "a",
  });
  hear(PrivateChannel, line("a", 1, "me"));
  await run(1);
  expect(talks().findPrivateObjRedTip()).toBe(false);

  page.onClickBack();
  receive(Ptl.ChatSendMessageRsp, { result: SensitiveWordError });
  expect(page.editbox_chat.text).toBe("");
  hear(PrivateChannel, line("a", 2, "me"));
  await run(1);
  expect([talks().GetChatMsgUnreadCount("a"), talks().findPrivateObjRedTip()]).toEqual([1, true]);

  page.onClickWorldChannel();
  say("hi all");
  expect(sent(Ptl.ChatSendMessageReq)).toMatchObject({ channel: WorldChannel, receiverUUID: "" });

  page.initPrivateObj(friend("a"));
  tap({ x: 320, y: 5 });
  await run(0.5);
  expect([page.valid, chat().CurrentChannel]).toEqual([false, InValid]);
  hear(PrivateChannel, line("a", 3, "me"));
  expect(talks().findPrivateObjRedTip()).toBe(true);
});

test("somebody who was never written to leaves the list, and back leads out of the chat", async () => {
  page.initPrivateObj(friend("a"));
  expect(talks().getPrivateObjCache()).toHaveLength(1);
  tap("btn_back");
  expect(talks().getPrivateObjCache()).toHaveLength(0);
  expect([page.isClosing, page.lbl_title?.text]).toEqual([false, "私聊"]);
  await run(0.5);
  tap("btn_back");
  expect(page.isClosing).toBe(true);
});

test("each tab tells only of what it lacks itself", async () => {
  receive(Ptl.GetFriendOnlineStateListRsp, { friendList: [] });
  await run(0.5);
  const notes = [page.lbl_no_chat_msg_tip, page.lbl_no_private_obj!];
  const shown = () =>
    notes.filter(({ node }) => node.activeInTree && node.opacity > 0).map(({ text }) => text);
  expect(shown()).toEqual(["暂无聊天消息"]);
  tap(page.toggle_private!.node);
  await run(0.5);
  expect(shown()).toEqual(["暂无私聊对象"]);
});

test("whoever reads older lines stays there, and sees how many came since", async () => {
  const lines = Array.from({ length: 40 }, (_, i) => line("a", i));
  hear(WorldChannel, ...lines);
  await run(1);
  expect(textOf("list_view")).toContain("line 39");
  await drag("list_view", 0, -300);
  await run(2);
  const offset = page.list_view.getScrollOffset().y;
  hear(WorldChannel, line("a", 100), line("me", 101), line("a", 102));
  await run(1);
  expect(page.list_view.getScrollOffset().y).toBe(offset);
  expect(textOf("lbl_unread_msg")).toBe("2");
  tap("node_unread_msg");
  await run(1);
  expect(textOf("list_view")).toContain("line 102");
  expect([page.node_unread_msg.active, chat().GetChatMsgUnreadCount()]).toEqual([false, 0]);
});

test("a conversation opened above the world's channel folds the invitations away", async () => {
  tap("btn_open");
  await run(0.5);
  expect(find("btn_friendly_match").activeInTree).toBe(true);
  page.initPrivateObj(friend("a"));
  await run(0.5);
  expect(page.node_expand_area.node.active).toBe(false);
});

test("nobody invites to a duel or a defence before fights in company are open", async () => {
  tap("btn_open");
  await run(0.5);
  for (const button of [page.btn_friendly_match, page.btn_infiniteDefense]) {
    tap(button!.node);
    await run(0.3);
    expect(textOf("BlackTips")).toContain("合作模式尚未开启");
  }
  expect(unread()).not.toContain("GetPveStatusReq");
  expect(GetPopLayer("prefab/InvitationFightConfirm")).toBeNull();
  Role.Instance.RoleData.rankData.historyMaxScore = 9999;
  tap(page.btn_friendly_match!.node);
  await run(0.3);
  expect(GetPopLayer("prefab/InvitationFightConfirm")).not.toBeNull();
});

test("only who asked for the fights that are left acts on the answer, and once", () => {
  const { RECEIVE_PVE_INVITATION } = RequestPvePathType;
  const question = SignRequestPvEPath.getInstance();
  const accepted = () => {
    receive(Ptl.GetPveStatusRsp, { pveCount: 0 });
    return unread().filter((name) => name === "AllianceFightAcceptReq").length;
  };
  question.setPvePath(RECEIVE_PVE_INVITATION, 17, "friendInvitation");
  expect(accepted()).toBe(0);
  question.setPvePath(RECEIVE_PVE_INVITATION, 17, "chat");
  expect([accepted(), accepted()]).toEqual([1, 1]);
  expect(sent(Ptl.AllianceFightAcceptReq)).toMatchObject({
    type: proto.FightType.WorldChannelPvE,
    roomID: 17,
    channel: WorldChannel,
  });
});

test("an accepted invitation leads into the fight, once, also when the chat has closed by then", async () => {
  const enter = vi.spyOn(FightLoader.Instance, "WaitingMatchChatFight").mockReturnValue();
  const invitation = { type: proto.FightType.WorldChannelPvP, roomID: 17, channel: WorldChannel };
  ManagerChatFightMsg.getInstance().accept(invitation);
  page.hide();
  await run(1);
  for (const roomID of [17, 17, 18]) receive(Ptl.AllianceFightAcceptRsp, { ...invitation, roomID });
  expect(enter).toHaveBeenCalledTimes(1);
  enter.mockRestore();
});
