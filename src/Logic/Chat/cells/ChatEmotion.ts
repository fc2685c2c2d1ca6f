import { isValid, type Label, type Node } from "@/engine";
import { formatChatTimestamp } from "@/Logic/Alliance/AllianceCommonInterface";
import { EmojiPlayer } from "@/Logic/EmotionStore/EmojiPlayer";
import type { FightEmoji } from "@/Logic/Fight/FightEmoji";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { MessageCell, senderOf } from "./MessageCell";

/** Emotes that came so many seconds ago play by themselves. */
const FRESH = 2;

/** An emote, which plays when it is tapped. */
export class ChatEmotion extends MessageCell {
  node_emotion!: FightEmoji;
  node_play!: Node;
  lbl_timestamp!: Label;

  private emotionID = 0;

  protected show(message: proto.ChatMsgData): void {
    this.emotionID = Number(message.content);
    this.showStill(true);
    this.showSpeaker(senderOf(message));
    this.lbl_timestamp.text = formatChatTimestamp(message.utcTime);
    this.node_emotion.setData(this.emotionID, (id) => this.play(id));
    const age = getServerUtcTime() - message.utcTime;
    if (age >= 0 && age < FRESH) this.play(this.emotionID);
  }

  private async play(id: number): Promise<void> {
    this.node_play.destroyAllChildren();
    const player = await EmojiPlayer.play(id, true, () => this.showStill(true));
    if (!player) return;
    // By now the cell may be gone, or show another one.
    if (!isValid(this) || id !== this.emotionID) {
      player.node.destroy();
      return;
    }
    this.node_play.destroyAllChildren();
    player.node.name = "MyEmojiPlayer";
    player.node.zIndex = 1;
    this.node_play.addChild(player.node);
    this.showStill(false);
  }

  /** The emote that waits to be tapped makes room for the one that plays. */
  private showStill(visible: boolean): void {
    this.node_emotion.nodeIcon.opacity = visible ? 255 : 0;
  }
}
