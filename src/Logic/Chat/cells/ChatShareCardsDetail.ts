/*
 * Shows a deck that comes as JSON in a message's content. parse lets only objects through,
 * readSharedDeck makes the title and the card list of them, and the nested component draws both.
 */
import { reportError } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import type { ChatShareCardsInfoPfb } from "./ChatShareCardsInfoPfb";
import { MessageCell, senderOf } from "./MessageCell";
import { readSharedDeck } from "./sharedDeck";

/** A deck that somebody shows to others. */
export class ChatShareCardsDetail extends MessageCell {
  node_cards_info!: ChatShareCardsInfoPfb;

  protected show(message: proto.ChatMsgData): void {
    const deck = parse(message.content);
    if (!deck) return;
    this.node_cards_info.initData(readSharedDeck(deck));
    this.showSpeaker(senderOf(message));
  }
}

function parse(content: string): object | null {
  try {
    const deck: unknown = JSON.parse(content);
    // null has the type "object" too and needs its own test. Content such as 5 or null is valid
    // JSON but is reported below, while broken JSON ends up in the catch.
    if (typeof deck === "object" && deck !== null) return deck;
    reportError("分享卡组聊天支援JSON数据错误", "chat");
  } catch {
    reportError("分享卡组聊天JSON数据格式错误", "chat");
  }
  return null;
}
