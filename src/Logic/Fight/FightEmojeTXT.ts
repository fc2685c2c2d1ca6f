import { Component, type Label } from "@/engine";
import { tab } from "@/Table/table_gen";
import { type EmoteCallback, EmoteKind } from "./emoteKind";

/** A phrase in a bubble: to be chosen from, or said in a fight. */
export class FightEmojeTXT extends Component {
  emojitxt!: Label;

  private clickCallback: EmoteCallback | null = null;
  private emojiID = 0;

  override onLoad(): void {
    this.node.on("touch-end", () => this.clickCallback?.(this.emojiID, EmoteKind.Phrase), this);
  }

  setData(id: number, callback?: EmoteCallback): void {
    this.emojiID = id;
    this.clickCallback = callback ?? null;
    const words = tab.Data.EmotionWordsTableByID.getValue(id);
    if (words) this.emojitxt.text = words.TextContent;
  }
}
