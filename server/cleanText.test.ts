/*
 * Checks the cleaning of texts, first by itself and then through a chat request. The cases cover
 * line breaks, unseen characters, piled-up marks, and ordinary letters that must stay as they are.
 */
import { expect, test } from "vitest";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { cleanText } from "./cleanText";
import { TestPlayer } from "./TestPlayer";

test.each([
  ["一行\r\n\n\n另一行", "一行 另一行"],
  ["\u202eabc\u200b\u2066d", "abcd"],
  ["a\u0001\u0007b\ud800", "ab"],
  ["\u3164\u200b", ""],
  [`Z${"\u0335\u0336\u0337".repeat(30)}`, "Z\u0335\u0336\u0337"],
  ["ก็ é 龙😀", "ก็ é 龙😀"],
])("of %j others read %j", (written, read) => {
  expect(cleanText(written)).toBe(read);
});

test("texts of all requests are cleaned, before words are looked for", () => {
  const player = new TestPlayer();
  const { WorldChannel: channel } = proto.ChatChannelType;
  player.send(Ptl.ChatSendMessageReq, { channel, message: "你\n\n\u200b好" });
  expect(player.received(Ptl.ChatMsgPush).msg[0]?.content).toBe("你 好");
  // The unseen character splits a forbidden word, which is found only if cleaning comes first.
  player.send(Ptl.ChatSendMessageReq, { channel, message: "笨\u200b蛋" });
  const { SensitiveWordError } = proto.Msg_ChatSendMessageRsp.ErrorCode;
  // Takes the answer to the first message, so that the next one belongs to the second.
  player.received(Ptl.ChatSendMessageRsp);
  expect(player.received(Ptl.ChatSendMessageRsp).result).toBe(SensitiveWordError);
});
