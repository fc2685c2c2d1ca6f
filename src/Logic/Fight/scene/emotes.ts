/*
 * Sends the player's emotes to the server and shows those of both sides, one at a time on each.
 * Loading is asynchronous, so both kinds end in showSaid, which looks whether the scene is still
 * there before it puts anything up.
 */
import { type Component, isValid } from "@/engine";
import { EmojiPlayer } from "@/Logic/EmotionStore/EmojiPlayer";
import { FightPtl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import type { FightScene } from "../FightScene";

/** Seconds for which a phrase stands. */
const PHRASE_TIME = 1.5;

/** What the two players say to each other. */
export const emotes = {
  onClickEmoji(this: FightScene): void {
    if (this.emojiSelector) this.emojiSelector.node.active = true;
  },

  async PlayEmoji(this: FightScene, emojiID: number, isOwn: boolean): Promise<void> {
    if (!isOwn && (this.bSilent || this.isMultiplePvp())) return;
    // Sent before the loading, so the server is told even if nothing can be shown here.
    if (isOwn) Net.request(FightPtl.FightEmoji, { emojiID });
    const player = await EmojiPlayer.play(emojiID);
    if (!player) return;
    player.node.name = isOwn ? "MyEmojiPlayer" : "OtherEmojiPlayer";
    this.showSaid(player, isOwn);
  },

  async PlayTXTEmoji(this: FightScene, ID: number, isOwn: boolean): Promise<void> {
    if (!isOwn && this.bSilent) return;
    if (isOwn) Net.request(FightPtl.FightTextEmoji, { ID });
    const bubble = await EmojiPlayer.playTXT(ID);
    if (!bubble) return;
    this.showSaid(bubble, isOwn);
    // showSaid destroys the node when the scene has gone, hence the test.
    if (isValid(bubble)) bubble.scheduleOnce(() => bubble.node.destroy(), PHRASE_TIME);
  },

  /** On the road of whoever says it, in place of the bubble that stands on that half. */
  showSaid(this: FightScene, { node }: Component, isOwn: boolean): void {
    if (!isValid(this)) {
      node.destroy();
      return;
    }
    const side = isOwn ? "own" : "other";
    this.bubbles[side]?.destroy();
    this.bubbles[side] = node;
    // The first cell sets the height: at 200, the player's own stands at 287 and the other's at
    // 161.
    const y = this.gridOf(isOwn)[0]?.y ?? 0;
    node.setPosition(470, isOwn ? y + 87 : y - 39);
    this.touchRoot.addChild(node, isOwn ? 1 : 0);
  },
};
