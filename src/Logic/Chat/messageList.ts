import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/**
 * Puts a message at the end, or in the place of its earlier copy. Answers whether it is new. The
 * oldest one goes when the list is full.
 */
export function addMessage(
  list: proto.ChatMsgData[],
  message: proto.ChatMsgData,
  checkRepeat: boolean,
): boolean {
  const { senderUUID, utcTime } = message;
  const isCopy = (other: proto.ChatMsgData) =>
    other.senderUUID === senderUUID && other.utcTime === utcTime;
  const index = checkRepeat ? list.findIndex(isCopy) : -1;
  if (index >= 0) {
    list[index] = message;
    return false;
  }
  list.push(message);
  if (list.length >= tab.Data.GetKeyValue_ConfigTable().FullScreenShowChatNumber) list.shift();
  return true;
}
