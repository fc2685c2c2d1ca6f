/*
 * Checks the chat's stores without any page: how lines are grouped under heads and times, how
 * copies and overflow are handled, and how private conversations survive a change of player or a
 * deletion. Messages are pushed directly into the two stores, and the results are read back from
 * their lists, their unread counts and the grouping entries. Every test starts as the player "me",
 * reached by way of another login.
 */
import { beforeAll, beforeEach, expect, test } from "vitest";
import { proto } from "@/Protocol/client_protocol";
import { connect, disconnect, prepareClient } from "@/testing/client";
import { logIn } from "@/testing/player";
import { GenMapKey, GetChatTimestampData, sortChatMsgList } from "./ChatCommonInterface";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "./ManagerPrivateChatMsg";
import { ResetChatInfo } from "./openView";

const { WorldChannel, PrivateChannel } = proto.ChatChannelType;
const { MemberNormalTxtMsg, MemberFriendlyMatchInviteMsg } = proto.GlobalMessageType;

beforeAll(prepareClient);
// The detour over "other" makes the login as "me" a real change of player, even when the test
// before has ended as "me".
beforeEach(() => {
  logIn({ id: "other" });
  logIn({ id: "me" });
});

/**
 * The instance is asked for anew at each use. A kept reference would go stale once a test calls
 * destroy.
 */
const chat = () => ManagerLocalChatMsg.getInstance();
const talks = () => ManagerPrivateChatMsg.getInstance();

/**
 * The sender's name stays empty unless given, which is why some expectations below contain "" as a
 * name.
 */
const line = (senderUUID: string, utcTime: number, fields: Partial<proto.ChatMsgData> = {}) =>
  new proto.ChatMsgData({
    msgType: MemberNormalTxtMsg,
    senderUUID,
    utcTime,
    content: `${senderUUID} ${utcTime}`,
    ...fields,
  });

/** Of each message of the world's channel: "H" shows a head, "T" its time, "-" is no line. */
const looks = () =>
  chat()
    .getLocalMsgCache(WorldChannel)!
    .map((_, i) => {
      const entry = GetChatTimestampData(i, WorldChannel);
      return entry ? (entry.bVisibleHead ? "H" : "") + (entry.bVisibleTimestamp ? "T" : "") : "-";
    });

test("lines of one speaker share a head and a time, also when those between them go", () => {
  // The last argument says that the list isn't sorted yet, as during a login; the grouping is then
  // left to sortChatMsgList for the whole list.
  for (const [who, when] of [
    ["a", 0],
    ["a", 30],
    ["b", 40],
  ] as const)
    chat().pushChatMsg(line(who, when), WorldChannel, true, false);
  sortChatMsgList(chat().getLocalMsgCache(WorldChannel), WorldChannel);
  // The second line of "a" comes 30 seconds after the first, so the head stays on the first and
  // the time moves to the second. "b" opens a group of its own.
  expect(looks()).toEqual(["H", "T", "H"]);

  const invitation = line("17", 45, { msgType: MemberFriendlyMatchInviteMsg });
  chat().pushChatMsg(invitation, WorldChannel);
  chat().pushChatMsg(line("b", 50), WorldChannel);
  chat().pushChatMsg(line("b", 55), WorldChannel);
  chat().pushChatMsg(line("b", 200), WorldChannel);
  // The invitation has no entry, so "b" at 50 starts again with a head. The line at 55 takes over
  // the time, and the one at 200 is 145 seconds later, more than 60, so it shows both.
  expect(looks()).toEqual(["H", "T", "H", "-", "H", "T", "HT"]);
  // The entries have to move along with their messages: those at 4 to 6 are expected at 3 to 5
  // with unchanged looks.
  chat().remove(invitation, WorldChannel);
  expect(looks()).toEqual(["H", "T", "H", "H", "T", "HT"]);
});

test("what comes twice stands once, and a fight's end in the place of its start", () => {
  // Both records share the sender "17" and the time 5, which is all that makes a copy; the name
  // isn't compared.
  const record = (msgSenderName: string) =>
    line("17", 5, { msgType: MemberFriendlyMatchInviteMsg, msgSenderName });
  for (const message of [
    line("a", 1),
    record("fight_start"),
    line("a", 1),
    record("fight_start"),
    record("fight_over"),
  ])
    chat().pushChatMsg(message, WorldChannel);
  const names = chat()
    .getLocalMsgCache(WorldChannel)!
    .map(({ msgSenderName }) => msgSenderName);
  expect(names).toEqual(["", "fight_over"]);
});

test("a full channel drops its oldest message, and counts what others have said", () => {
  for (let i = 0; i < 150; i++) chat().pushChatMsg(line(i % 2 ? "a" : "me", i), WorldChannel);
  const list = chat().getLocalMsgCache(WorldChannel)!;
  // The oldest goes as soon as a push brings the list to the limit, so it rests one below it. Of
  // the times 0 to 149, the last 98 remain, beginning with 52.
  expect([list.length, list[0]?.utcTime]).toEqual([98, 52]);
  chat().CurrentChannel = WorldChannel;
  // The 75 odd numbers come from "a"; the player's own lines don't count. Lines that have dropped
  // out of the list still do.
  expect(chat().GetChatMsgUnreadCount()).toBe(75);
  ResetChatInfo();
  // ResetChatInfo has deselected the channel, and the count is that of the current one, so it must
  // be chosen again before reading.
  chat().CurrentChannel = WorldChannel;
  expect(chat().GetChatMsgUnreadCount()).toBe(0);
});

test("conversations come back with their partners, also after another player of the same friend", () => {
  connect();
  talks().pushChatMsg(line("a", 1, { receiverUUID: "me", msgSenderName: "小红" }));
  talks().pushChatMsg(line("me", 2, { receiverUUID: "b", msgSenderName: "我" }));
  talks().pushChatMsg(line("me", 3, { receiverUUID: "a", msgSenderName: "我" }));
  const partners = () =>
    talks()
      .getPrivateObjCache()
      .map(({ uuid, name }) => [uuid, name]);
  // A conversation is filed under whoever isn't the player. "b" has no name yet, because only the
  // player has written there, and a sender's name says nothing about the receiver.
  expect(partners()).toEqual([
    ["a", "小红"],
    ["b", ""],
  ]);
  expect([talks().GetChatMsgUnreadCount("a"), talks().findPrivateObjRedTip()]).toEqual([1, true]);
  disconnect();

  logIn({ id: "other" });
  expect([partners(), talks().getLocalMsgCache("a")]).toEqual([[], null]);
  connect();
  // The same friend writes to the other player. This line must not turn up among those of "me",
  // where "a" still has two.
  talks().pushChatMsg(line("a", 4, { receiverUUID: "other", msgSenderName: "小红" }));
  disconnect();
  logIn({ id: "me" });
  expect(partners()).toEqual([
    ["a", "小红"],
    ["b", ""],
  ]);
  expect(talks().getLocalMsgCache("a")).toHaveLength(2);
  expect(GetChatTimestampData(0, PrivateChannel, GenMapKey("a"))).not.toBeNull();
  talks().deleteMsg("a");
  talks().pushChatMsg(line("b", 5, { receiverUUID: "me", msgSenderName: "小明" }));
  // Now that "b" has written, the partner gets a name.
  expect([partners(), talks().getLocalMsgCache("a")]).toEqual([[["b", "小明"]], null]);
});

test("a conversation that was deleted doesn't come back with what the server sends again", () => {
  const lines = [1, 2].map((time) => line("c", time, { receiverUUID: "me" }));
  const hear = (lines: readonly proto.ChatMsgData[]) => {
    for (const message of lines) talks().pushChatMsg(message);
    return talks().getLocalMsgCache("c")?.length;
  };
  expect(hear(lines)).toBe(2);
  talks().deleteMsg("c");
  expect(hear(lines)).toBeUndefined();
  // Drops the instance, so the deletion has to be remembered outside it. Of the three lines sent
  // afterwards, only the one newer than the deletion counts.
  talks().destroy();
  logIn({ id: "other" });
  logIn({ id: "me" });
  expect(hear([...lines, line("c", 3, { receiverUUID: "me" })])).toBe(1);
});
