/*
 * Sorts incoming chat messages into the managers by channel and then tells the views once per
 * push. Both handlers share isSorted: it is false from a login until the first push has been
 * handled, and the managers are given it with each message.
 */
import { ManagerAllianceInnerMsg } from "@/Logic/Alliance/ManagerAllianceInnerMsg";
import { sortChatMsgList } from "@/Logic/Chat/ChatCommonInterface";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "@/Logic/Chat/ManagerPrivateChatMsg";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { on } from "./handler";

const { AllianceChannel, PrivateChannel, WorldChannel } = proto.ChatChannelType;

/** The messages of a login come all at once and in any order; later ones come one by one. */
let isSorted = false;

export function expectUnsortedChats(): void {
  isSorted = false;
}

export const chatHandlers = [
  on(Ptl.ChatMsgPush, ({ msg, channel }) => {
    for (const message of msg.filter(isForThisBuild)) {
      if (channel === PrivateChannel)
        ManagerPrivateChatMsg.getInstance().pushChatMsg(message, true, isSorted);
      else ManagerLocalChatMsg.getInstance().pushChatMsg(message, channel, true, isSorted);
    }
    showChats();
  }),

  on(Ptl.AllianceMsgPush, ({ msg }) => {
    // An alliance message is kept twice, in the alliance's own store and in the alliance channel
    // of the local chat.
    ManagerAllianceInnerMsg.getInstance().pushChatMsg(msg);
    ManagerLocalChatMsg.getInstance().pushChatMsg(msg, AllianceChannel, true, isSorted);
    showChats();
  }),
];

/**
 * An empty roleChannel addresses everybody; otherwise it must include the channel type of this
 * app.
 */
const isForThisBuild = ({ roleChannel }: proto.ChatMsgData): boolean =>
  roleChannel.length === 0 || roleChannel.includes(SdkManager.Instance.getChannelType());

function showChats(): void {
  // Runs for the first push after a login only. Later pushes skip it and reach the managers with
  // isSorted true.
  if (!isSorted) {
    for (const channel of [WorldChannel, AllianceChannel])
      sortChatMsgList(ManagerLocalChatMsg.getInstance().getLocalMsgCache(channel), channel);
    ManagerPrivateChatMsg.getInstance().sortAllPrivateChatMsg();
    isSorted = true;
  }
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, true);
}
