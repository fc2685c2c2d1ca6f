/*
 * Shows one emote and reports a tap on it as its id with the kind `Emote`; without a callback the
 * tap does nothing.
 */
import { Component, type Node } from "@/engine";
import { showEmote } from "@/Logic/EmotionStore/emotes";
import { type EmoteCallback, EmoteKind } from "./emoteKind";

/** An emote to be chosen, or tapped to see it played. */
export class FightEmoji extends Component {
  nodeIcon!: Node;

  private clickCallback: EmoteCallback | null = null;
  private emojiID = 0;

  override onLoad(): void {
    this.node.on("touch-end", () => this.clickCallback?.(this.emojiID, EmoteKind.Emote), this);
  }

  async setData(id: number, callback?: EmoteCallback): Promise<void> {
    this.emojiID = id;
    this.clickCallback = callback ?? null;
    // Id and callback are in place before this wait, so taps count while the figure still loads.
    const figure = await showEmote(this.nodeIcon, id);
    figure?.node.setScale(0.85);
  }
}
