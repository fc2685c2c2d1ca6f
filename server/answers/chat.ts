/*
 * Answers what players send to chat: lines, emotes, shared decks and the question when the world's
 * channel opens again. Each request to speak is checked for its content and its place, and
 * refusalFor tells whether the player may speak there now. What passes goes to say, which hands it
 * to the alliance's lines or to the world's chat. Every answer carries the moment until which the
 * world's channel is closed, read before speaking for a refusal and after it for a success.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { readable } from "../Chat";
import { cleanText } from "../cleanText";
import { isClean } from "../isClean";
import { isFriend } from "../players/friends";
import type { Player } from "../players/Player";
import { robotOf } from "../robots";
import { now } from "../time";
import type { World } from "../World";

const { WorldChannel, AllianceChannel, PrivateChannel } = proto.ChatChannelType;
const { MemberNormalTxtMsg, MemberEmotionMsg, ShareSelfCardGroup } = proto.GlobalMessageType;

/** Five heroes and a lord. */
const DECK = 6;

/**
 * These are also names of error codes in the answers to lines and emotes, which is how
 * refusals[refusal] finds the code to send.
 */
type Refusal = "CD" | "NoAlliance" | "NotFriend";

interface Place {
  readonly channel: proto.ChatChannelType;
  readonly receiverUUID: string;
}

/** Null if the player may speak there now. */
function refusalFor(player: Player, { channel, receiverUUID }: Place, world: World) {
  const { chat, alliances } = world;
  // Only the world's channel has this pause. The comparison is strict: closed until 110, it
  // refuses a line at 109 and takes one at 110.
  const isEarly = channel === WorldChannel && now() < chat.closedUntil(player);
  // The order decides which ground is told: who has no alliance hears that even when they are also
  // too hasty. Haste counts in each channel, the pause only in the world's.
  const refusal: Refusal | null =
    channel === AllianceChannel && !alliances.of(player.role.id)
      ? "NoAlliance"
      : channel === PrivateChannel && !isFriend(player, receiverUUID)
        ? "NotFriend"
        : isEarly || chat.isTooHasty(player)
          ? "CD"
          : null;
  return refusal;
}

/** Answers until when the world's channel is closed for the player. */
function say(
  player: Player,
  { channel, receiverUUID }: Place,
  msgType: proto.GlobalMessageType,
  content: string,
  { alliances, chat, players }: World,
): number {
  const alliance = alliances.of(player.role.id);
  if (channel === AllianceChannel) {
    // refusalFor has turned away players without an alliance before this, so the check mostly
    // serves the type; without an alliance nothing would be said.
    if (alliance) alliances.lines.say(alliance, player, { msgType, content });
    return chat.closedUntil(player);
  }
  if (channel === WorldChannel) {
    chat.sayToAll(player, { msgType, content });
    return chat.closedUntil(player);
  }
  // What is neither for the alliance nor for the world ends up here as a private line, so callers
  // have to rule out other channels first.
  chat.sayTo(player, players.find(receiverUUID), receiverUUID, { msgType, content });
  // A robot answers with the same line whatever it was told, and after the player's own line, so
  // that the two stand in the right order.
  const robot = robotOf(receiverUUID);
  if (robot) chat.answerOf(robot, player, "我是陪练机器人，不会聊天，但随时可以陪你切磋！");
  return chat.closedUntil(player);
}

/**
 * Keeps other channels away from say, which would treat them as private.
 */
const isPlace = ({ channel }: Place): boolean =>
  channel === WorldChannel || channel === AllianceChannel || channel === PrivateChannel;

answer(Ptl.GetChatCdReq, (_message, player, { chat }) => {
  // A moment to compare with now(), not the seconds that are left.
  player.send(Ptl.GetChatCdRsp, { cd: chat.closedUntil(player) });
});

answer(Ptl.ChatSendMessageReq, (message, player, world) => {
  // With the other codes taken out, refusals keeps those that a Refusal can name.
  const { Succeed, Failed, SensitiveWordError, ...refusals } =
    proto.Msg_ChatSendMessageRsp.ErrorCode;
  // Empty text means that there was nothing to say, null that it holds words which aren't allowed;
  // the two get different codes below.
  const text = readable(message.message);
  const refusal = refusalFor(player, message, world);
  const cd = world.chat.closedUntil(player);
  // The content is judged before the refusal, so a blank line gets Failed even while the channel
  // is closed.
  if (text === "" || !isPlace(message)) player.send(Ptl.ChatSendMessageRsp, { result: Failed, cd });
  else if (text === null) player.send(Ptl.ChatSendMessageRsp, { result: SensitiveWordError, cd });
  else if (refusal) player.send(Ptl.ChatSendMessageRsp, { result: refusals[refusal], cd });
  else {
    const next = say(player, message, MemberNormalTxtMsg, text, world);
    player.send(Ptl.ChatSendMessageRsp, { result: Succeed, cd: next });
  }
});

answer(Ptl.ChatSendEmojiReq, (message, player, world) => {
  const { Succeed, Failed, EmojiNotExist, ...refusals } = proto.Msg_ChatSendEmojiRsp.ErrorCode;
  // An emote travels as its number in text, 12 as "12", and its message type tells clients how to
  // read it. The player must own it, which is checked before the pause.
  const { emojiID } = message;
  const refusal = refusalFor(player, message, world);
  const cd = world.chat.closedUntil(player);
  if (!isPlace(message)) player.send(Ptl.ChatSendEmojiRsp, { result: Failed, cd });
  else if (!player.role.emotions.includes(emojiID))
    player.send(Ptl.ChatSendEmojiRsp, { result: EmojiNotExist, cd });
  else if (refusal) player.send(Ptl.ChatSendEmojiRsp, { result: refusals[refusal], cd });
  else {
    const next = say(player, message, MemberEmotionMsg, String(emojiID), world);
    player.send(Ptl.ChatSendEmojiRsp, { result: Succeed, cd: next });
  }
});

answer(Ptl.ChatSendShareCardsReq, ({ message, channel }, player, world) => {
  const { Succeed, Failed, CD } = proto.Msg_ChatSendShareCardsRsp.ErrorCode;
  // Decks go to the world or the alliance only, so there is no receiver.
  const place = { channel, receiverUUID: "" };
  const content = sharedDeck(player, message);
  const isShared = channel === WorldChannel || channel === AllianceChannel;
  // For other channels "NoAlliance" merely stands for a refusal: below, whatever isn't CD is sent
  // as Failed.
  const refusal = isShared ? refusalFor(player, place, world) : "NoAlliance";
  const cd = world.chat.closedUntil(player);
  if (!content || refusal) {
    const result = refusal === "CD" ? CD : Failed;
    player.send(Ptl.ChatSendShareCardsRsp, { result, channel, cd });
    return;
  }
  const next = say(player, place, ShareSelfCardGroup, content, world);
  player.send(Ptl.ChatSendShareCardsRsp, { result: Succeed, channel, cd: next });
});

/** Written anew from what was checked; null if there is no deck of the player's in it. */
function sharedDeck(player: Player, message: string): string | null {
  const sent = parse(message);
  // Numbers, strings and null are valid JSON too, and the "in" checks below would throw on them.
  if (typeof sent !== "object" || sent === null) return null;
  const { ChatShareCardDefaultTitle, ChatShareCardTitleLimitLen } =
    tab.Data.GetKeyValue_ConfigTable();
  // A title that is missing or isn't text becomes empty and later gives way to the default one; it
  // doesn't spoil the deck.
  const title = "Title" in sent && typeof sent.Title === "string" ? cleanText(sent.Title) : "";
  const ids = "CardIDList" in sent && Array.isArray(sent.CardIDList) ? sent.CardIDList : [];
  const CardIDList = ids.filter(
    (id) => tab.Data.CardTableByID.containsKey(id) && player.item(id) !== undefined,
  );
  // One bad card refuses the whole deck: of [11020, 999] only one is left after the filter, and 1
  // isn't 2. An empty list fails as well.
  const isDeck = CardIDList.length > 0 && CardIDList.length === ids.length && ids.length <= DECK;
  if (!isDeck || !isClean(title)) return null;
  // The whole title was checked before it is cut here. Only these two fields are written, so
  // whatever else was sent doesn't reach other players.
  const Title = title.slice(0, ChatShareCardTitleLimitLen) || ChatShareCardDefaultTitle;
  return JSON.stringify({ Title, CardIDList });
}

/**
 * Broken JSON and the JSON text "null" come out alike, and the caller refuses both.
 */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
