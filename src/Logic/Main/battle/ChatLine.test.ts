/*
 * Plays one scene in the lobby: messages pushed into the managers have to reach the line and the
 * dot, the server's cooldown has to reach the manager, and a tap has to open the chat on the world
 * channel.
 */
import { beforeAll, expect, test } from "vitest";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "@/Logic/Chat/ManagerPrivateChatMsg";
import { openedPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { connect, prepareClient, receive } from "@/testing/client";
import { openLobby } from "@/testing/lobby";
import { emptyScene, find, run, tap, textOf } from "@/testing/stage";

const { InValid, WorldChannel } = proto.ChatChannelType;
const { MemberNormalTxtMsg, MemberEmotionMsg, MemberFriendlyMatchInviteMsg } =
  proto.GlobalMessageType;

beforeAll(prepareClient);

test("the home page tells what was said last and that a friend has written, and leads to the chat", async () => {
  connect();
  await openLobby();
  const chat = ManagerLocalChatMsg.getInstance();
  const message = (utcTime: number, msgType: proto.GlobalMessageType, content = "你好") =>
    new proto.ChatMsgData({ msgSenderName: "小红", senderUUID: "a", utcTime, msgType, content });
  // ChatLine redraws its text on a timer of one second, so a pushed message can be read only after
  // that second has run.
  const lineAfter = async (said: proto.ChatMsgData) => {
    chat.pushChatMsg(said, WorldChannel);
    await run(1);
    return textOf("lbl_new_chat_msg");
  };
  expect(await lineAfter(message(1, MemberNormalTxtMsg))).toBe("小红:你好");
  expect(await lineAfter(message(2, MemberEmotionMsg, "3"))).toBe("小红:[表情]");
  expect(await lineAfter(message(3, MemberFriendlyMatchInviteMsg, "{}"))).toBe("小红:[表情]");

  const dot = find("chat").find("node_chat_red_tip")!;
  expect(dot.active).toBe(false);
  // No time runs between this push and the check, because the dot follows a local message and not
  // the timer.
  ManagerPrivateChatMsg.getInstance().pushChatMsg(message(4, MemberNormalTxtMsg));
  expect(dot.active).toBe(true);

  receive(Ptl.GetChatCdRsp, { cd: 17 });
  expect(chat.ChatCD).toBe(17);
  // The channel already stands at the world's before the tap, and the page still has to open on
  // it.
  chat.CurrentChannel = WorldChannel;
  tap("lbl_new_chat_msg");
  await run(1);
  expect(openedPopup("prefab/ChatMainPage")?.lbl_title?.text).toBe("世界频道");
  // Emptying the scene destroys ChatLine, whose onDestroy calls ResetChatInfo.
  emptyScene();
  expect(chat.CurrentChannel).toBe(InValid);
});
