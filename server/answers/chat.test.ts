/*
 * Plays chat through the messages a client sends and receives, against the server's own clock.
 * Test players speak with say, which returns the answer to the line just sent, and linesOf takes
 * the lines out of the next push that waits for a client. Time passes only through pass, so waits
 * and timestamps come out exactly. The tests cover the world's pause, private lines kept for an
 * absent friend, refusals and shared decks.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { pass } from "@/testing/clock";
import { TestPlayer } from "../TestPlayer";

const { WorldChannel, AllianceChannel, PrivateChannel } = proto.ChatChannelType;
const Sent = proto.Msg_ChatSendMessageRsp.ErrorCode;

function say(client: TestPlayer, fields: Partial<proto.Msg_ChatSendMessageReq>) {
  client.send(Ptl.ChatSendMessageReq, fields);
  return client.received(Ptl.ChatSendMessageRsp);
}

const linesOf = (client: TestPlayer) => client.received(Ptl.ChatMsgPush).msg;

test("all read the world's channel, where each may speak every ten seconds", () => {
  const [speaker, reader] = [new TestPlayer(), new TestPlayer()];
  const world = { channel: WorldChannel };
  // The spaces around the line are gone in what both clients get, and the speaker receives their
  // own line as well.
  expect(say(speaker, { ...world, message: " 你们好 " }).result).toBe(Sent.Succeed);
  for (const client of [speaker, reader])
    expect(linesOf(client)).toMatchObject([
      { content: "你们好", senderUUID: speaker.player.role.id },
    ]);
  pass(9);
  // The pause belongs to the player and not to the connection: after logging in again the channel
  // is still closed, with 9 of the 10 seconds gone.
  speaker.comeBack();
  speaker.send(Ptl.GetChatCdReq);
  const { cd } = speaker.received(Ptl.GetChatCdRsp);
  // The refusal names the same moment as GetChatCdRsp did, so being refused doesn't lengthen the
  // wait.
  expect(say(speaker, { ...world, message: "还有" })).toMatchObject({ result: Sent.CD, cd });
  pass(1);
  // A line that is too long is cut to 200 characters and not refused.
  expect(say(speaker, { ...world, message: "长".repeat(999) }).result).toBe(Sent.Succeed);
  expect(linesOf(reader)[0]?.content).toHaveLength(200);
});

/**
 * It takes a request from each side. The inboxes are emptied afterwards so that the tests don't
 * find answers to these requests among the chat.
 */
function befriend(one: TestPlayer, other: TestPlayer): void {
  one.send(Ptl.AddFriendReq, { roleID: other.player.role.id });
  other.send(Ptl.AddFriendReq, { roleID: one.player.role.id });
  for (const client of [one, other]) client.inbox.clear();
}

/** What waited in private for who logs in. */
function missedBy(client: TestPlayer): string[] {
  // After the login two pushes are read and joined, because private lines may stand in either; a
  // line of the world's channel has no receiver and is filtered out.
  client.comeBack(false);
  const lines = [linesOf(client), linesOf(client)].flat();
  return lines.filter(({ receiverUUID }) => receiverUUID).map(({ content }) => content);
}

test("private lines go to friends, each with a second of its own, and wait for who is away", () => {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  const to = { channel: PrivateChannel, receiverUUID: other.player.role.id };
  expect(say(one, { ...to, message: "在吗" }).result).toBe(Sent.NotFriend);
  befriend(one, other);

  other.leave();
  pass(100);
  // Eight lines at one moment: "0" to "5" go through, and the last is refused with CD.
  const results = Array.from({ length: 8 }, (_, i) => say(one, { ...to, message: `${i}` }).result);
  expect(results.filter((result) => result === Sent.Succeed)).toHaveLength(6);
  expect(results.at(-1)).toBe(Sent.CD);
  // Each call takes one push, so this collects the times of the six lines. They differ although
  // the clock stood still while they were sent.
  const times = Array.from({ length: 6 }, () => linesOf(one)[0]?.utcTime);
  expect(new Set(times).size).toBe(6);
  expect(missedBy(other)).toEqual(["0", "1", "2", "3", "4", "5"]);
});

test("private lines that went to a dead connection come again", () => {
  const [one, other] = [new TestPlayer(), new TestPlayer()];
  befriend(one, other);
  pass(10);
  say(one, { channel: PrivateChannel, receiverUUID: other.player.role.id, message: "喂" });
  // So long it takes the server to notice.
  pass(180);
  // The line was sent while the server still took the connection for a live one, so it has to be
  // kept even though it was already sent out.
  other.leave();
  expect(missedBy(other)).toEqual(["喂"]);
});

test("nothing is said without an alliance, nor what nobody should read, nor with emotes of others", () => {
  const client = new TestPlayer();
  const channel = WorldChannel;
  const results = [
    { channel: AllianceChannel, message: "大家好" },
    { channel, message: "你这笨蛋" },
    { channel, message: "  " },
    { channel: proto.ChatChannelType.FightPrivateChannel, message: "喂" },
  ].map((fields) => say(client, fields).result);
  // The blank line and the channel that isn't open to these requests both end as Failed; only the
  // missing alliance and the insult have codes of their own.
  expect(results).toEqual([Sent.NoAlliance, Sent.SensitiveWordError, Sent.Failed, Sent.Failed]);
  client.send(Ptl.ChatSendEmojiReq, { channel, emojiID: 999 });
  const { EmojiNotExist } = proto.Msg_ChatSendEmojiRsp.ErrorCode;
  expect(client.received(Ptl.ChatSendEmojiRsp).result).toBe(EmojiNotExist);
});

test("a shared deck has nothing in it but a title and the player's own cards", () => {
  const client = new TestPlayer();
  // A string is sent as it is, which lets the test send broken JSON; other values are turned into
  // JSON first.
  const share = (deck: unknown) => {
    client.send(Ptl.ChatSendShareCardsReq, {
      channel: WorldChannel,
      message: typeof deck === "string" ? deck : JSON.stringify(deck),
    });
    return client.received(Ptl.ChatSendShareCardsRsp).result;
  };
  const CardIDList = [11020, 11004, 20001];
  // In order: broken JSON, JSON without an object, no cards, an unknown card, and seven cards
  // where six are allowed.
  const refused = ["{", "null", {}, { CardIDList: [999] }, { CardIDList: Array(7).fill(11020) }];
  expect(refused.map(share)).toEqual(refused.map(() => 1));
  // This succeeds right after five refusals, so a refused deck doesn't start the channel's pause.
  expect(share({ Title: "我的卡组", CardIDList, evil: "<b>" })).toBe(0);
  const [line] = client.received(Ptl.ChatMsgPush).msg;
  expect(JSON.parse(line!.content)).toEqual({ Title: "我的卡组", CardIDList });
});
