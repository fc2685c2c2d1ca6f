/*
 * Opens without a gray ground, plays one emote slightly above the anchor and hides once the emote
 * has ended, through the callback given to EmojiPlayer.
 */
import type { Node } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { proto } from "@/Protocol/client_protocol";
import { EmojiPlayer } from "./EmojiPlayer";

/** Plays an emote above what was tapped, and closes. */
export class EmotionPop extends PopLayer {
  override onLoad(): void {
    this.setGrayVisible(false);
  }

  async setView({ rewardId }: proto.RewardSimpleInfo, anchor: Node): Promise<void> {
    // The player becomes a child of this node, so the anchor's world position is turned into local
    // terms. It is taken before the loading, during which the anchor may move.
    const { x, y } = this.node.toLocal(anchor.toWorld());
    const player = await EmojiPlayer.play(rewardId, true, () => this.hide());
    if (!player) return;
    player.node.name = `emojiPlayer${rewardId}`;
    player.node.setPosition(x, y + 35);
    this.node.addChild(player.node);
  }
}
