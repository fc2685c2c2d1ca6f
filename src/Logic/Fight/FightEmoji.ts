import { Component, isValid, type Node } from "@/engine";
import { CreateSpine } from "@/Logic/Utils/GameUtils/resources";
import { tab } from "@/Table/table_gen";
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
    this.nodeIcon.destroyAllChildren();
    const emote = tab.Data.EmojiTableByID.getValue(id);
    if (!emote) return;
    const figure = await CreateSpine(emote.SpineID);
    // By now the button may be gone, or show another one.
    if (!isValid(this) || this.emojiID !== id) {
      figure.node.destroy();
      return;
    }
    this.nodeIcon.destroyAllChildren();
    figure.node.setScale(0.85);
    this.nodeIcon.addChild(figure.node);
    figure.play("idle", true);
  }
}
