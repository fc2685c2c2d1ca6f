/*
 * Keeps one entry per message, at the same index as in the message list, in the store for private
 * conversations or in the one for the other channels. GroupChatTimestampData works out a whole
 * list, while CorrectNewChatInfoTimestamp adjusts only the surroundings of one change. Both look
 * at the entry before, not at the message before, and change that entry in place, so entries and
 * list must stay in step.
 */
import { proto } from "@/Protocol/client_protocol";
import {
  type ChatTimestampData,
  ManagerChatTimestamp,
  ManagerPrivateChatTimestamp,
} from "./ChatTimestamp";

/*
 * Decides which messages show their speaker's head and their time. `key` names a private
 * conversation.
 */

const { PrivateChannel } = proto.ChatChannelType;

type Messages = readonly proto.ChatMsgData[];

/** Seconds between two lines of one speaker that still belong together. */
const TOGETHER = 60;

/**
 * Messages of other types get null as their entry. This also ends a group, as the next line finds
 * no speaker before it.
 */
const grouped: readonly proto.GlobalMessageType[] = [
  proto.GlobalMessageType.MemberNormalTxtMsg,
  proto.GlobalMessageType.MemberEmotionMsg,
];

export const CreateChatTimestampData = (
  bVisibleHead: boolean,
  bVisibleTimestamp: boolean,
  timestamp: number,
  roleID: string,
): ChatTimestampData => ({ timestamp, bVisibleTimestamp, bVisibleHead, roleID });

export function GetChatTimestampData(
  index: number,
  channel: proto.ChatChannelType,
  key = "",
): ChatTimestampData | null {
  return channel === PrivateChannel
    ? ManagerPrivateChatTimestamp.getInstance().getChatTimestampData(index, key)
    : ManagerChatTimestamp.getInstance().getChatTimestampData(index, channel);
}

function setEntry(
  index: number,
  entry: ChatTimestampData | null,
  channel: proto.ChatChannelType,
  key: string,
): void {
  if (channel === PrivateChannel)
    ManagerPrivateChatTimestamp.getInstance().setChatTimestampData(index, entry, key);
  else ManagerChatTimestamp.getInstance().setChatTimestampData(index, entry, channel);
}

/**
 * Exactly 60 seconds still belong together: from 0 to 60 is one group, from 0 to 61 are two.
 */
const isApart = (earlier: number, later: number): boolean => later - earlier > TOGETHER;

/** The whole list: the first of a group shows the head, the last one its time. */
export function GroupChatTimestampData(
  list: Messages,
  channel: proto.ChatChannelType,
  key = "",
): void {
  // Must run from the front: every line reads the entry that was written just before it and
  // settles whether that one keeps its time.
  for (const [i, { msgType, utcTime, senderUUID }] of list.entries()) {
    if (!grouped.includes(msgType)) {
      setEntry(i, null, channel, key);
      continue;
    }
    // For the first message this asks for index -1, which has to yield no entry; otherwise the
    // first line could lose its head.
    const before = GetChatTimestampData(i - 1, channel, key);
    const goesOn = before?.roleID === senderUUID;
    const apart = goesOn && isApart(before.timestamp, utcTime);
    if (goesOn) before.bVisibleTimestamp = apart;
    // A line that opens a group starts without its time. With "a" at 0 and 30, the second line
    // shows the time but no head; with "a" at 0 and 100, both lines show both.
    const entry = CreateChatTimestampData(!goesOn || apart, goesOn, utcTime, senderUUID);
    setEntry(i, entry, channel, key);
  }
  // Clears what a longer list may have left right behind the last message.
  setEntry(list.length, null, channel, key);
}

/** A message was added at the index; 0: the list has a new first one. */
export function CorrectNewChatInfoTimestamp(
  index: number,
  list: Messages,
  channel: proto.ChatChannelType,
  key = "",
): void {
  const entryAt = (i: number) => GetChatTimestampData(i, channel, key);
  const message = list[index];
  // With an entry already at 0, the message itself isn't needed: the entries have moved up, and
  // only the new front has to be put right. Without one, a first message takes the ordinary way
  // below.
  if (index === 0 && entryAt(0)) {
    correctFirst(entryAt(0)!, entryAt(1), entryAt(2));
    return;
  }
  if (!message) return;
  if (!grouped.includes(message.msgType)) {
    setEntry(index, null, channel, key);
    return;
  }
  const { utcTime, senderUUID } = message;
  const before = entryAt(index - 1);
  const goesOn = before?.roleID === senderUUID;
  const apart = goesOn && isApart(before.timestamp, utcTime);
  // The line before gives up its time to the new one, unless more than 60 seconds lie between
  // them.
  if (goesOn) before.bVisibleTimestamp = apart;
  const entry = CreateChatTimestampData(!goesOn || apart, true, utcTime, senderUUID);
  setEntry(index, entry, channel, key);
}

/**
 * Works on the stored entries themselves, so nothing has to be written back. The third is needed
 * because it decides whether the second keeps its time.
 */
function correctFirst(
  first: ChatTimestampData,
  second: ChatTimestampData | null,
  third: ChatTimestampData | null,
): void {
  first.bVisibleHead = true;
  first.bVisibleTimestamp = true;
  // Also ends here when there is no second entry; the first then stands alone with head and time.
  if (second?.roleID !== first.roleID) return;
  const apart = isApart(first.timestamp, second.timestamp);
  first.bVisibleTimestamp = apart;
  second.bVisibleHead = apart;
  second.bVisibleTimestamp = apart;
  if (third?.roleID === second.roleID)
    second.bVisibleTimestamp = isApart(second.timestamp, third.timestamp);
}
