import { Component, type Label } from "@/engine";
import { tab } from "@/Table/table_gen";

/** Tells emotes and phrases apart for whoever hears of a choice. */
const PHRASE = 2;

/** A phrase in a bubble: to be chosen from, or said in a fight. */
export class FightEmojeTXT extends Component {
  emojitxt!: Label;

  private clickCallback: ((id: number, kind: number) => void) | null = null;
  private emojiID = 0;

  override onLoad(): void {
    this.node.on("touch-end", () => this.clickCallback?.(this.emojiID, PHRASE), this);
  }

  setData(id: number, callback?: (id: number, kind: number) => void): void {
    this.emojiID = id;
    this.clickCallback = callback ?? null;
    const words = tab.Data.EmotionWordsTableByID.getValue(id);
    if (words) this.emojitxt.text = words.TextContent;
  }
}
