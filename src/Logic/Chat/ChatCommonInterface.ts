import type { proto } from "@/Protocol/client_protocol";

/** Oldest first. */
export function sortChatMsgList(
  list: proto.ChatMsgData[] | null,
  _channel: proto.ChatChannelType,
): void {
  list?.sort((a, b) => a.utcTime - b.utcTime);
}
