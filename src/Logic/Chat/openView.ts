import { proto } from "@/Protocol/client_protocol";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg, type PrivateObj } from "./ManagerPrivateChatMsg";

/* What the player has open in the chat, whichever of the two stores holds it. */

const { InValid, PrivateChannel, FightPrivateChannel } = proto.ChatChannelType;

const channels = () => ManagerLocalChatMsg.getInstance();
const conversations = () => ManagerPrivateChatMsg.getInstance();

/** The store's own list; null when nothing is open. */
export function GetChatMsgCacheList(): proto.ChatMsgData[] | null {
  const { CurrentChannel } = channels();
  return CurrentChannel === PrivateChannel
    ? conversations().getLocalMsgCache(conversations().CurrentPrivateObj)
    : channels().getLocalMsgCache(CurrentChannel);
}

export function GetUnreadMsgCountOfChat(partner?: PrivateObj): number {
  if (channels().CurrentChannel !== PrivateChannel) return channels().GetChatMsgUnreadCount();
  return partner ? conversations().GetChatMsgUnreadCount(partner.uuid) : 0;
}

export function ResetUnreadMsgOfChat(partner?: PrivateObj): void {
  if (channels().CurrentChannel !== PrivateChannel) channels().ResetChatMsgUnreadCount();
  else if (partner) conversations().ResetChatMsgUnreadCount(partner.uuid);
}

/** The chat has closed. The one between the partners of a fight stays selected while they fight. */
export function ResetChatInfo(): void {
  if (channels().CurrentChannel !== FightPrivateChannel) channels().CurrentChannel = InValid;
  conversations().CurrentPrivateObj = "";
  channels().CleanAllChatMsgUnreadCount();
  conversations().CleanAllChatMsgUnreadCount();
}
