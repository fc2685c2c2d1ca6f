/*
 * Reveals a text letter by letter over a given duration. The text is first split into the labels
 * that show it, then each step hands the letters due so far to these labels in order.
 */
import { type Action, Label, type Node, RichText, tween } from "@/engine";

/** Types a text out on a label or a rich text. */
export class TextPrinter implements Action {
  constructor(
    readonly duration: number,
    private readonly content: string,
  ) {}

  begin(node: Node) {
    return tween(this.duration, () => {
      const parts = this.partsOf(node);
      const length = parts.reduce((sum, { text }) => sum + text.length, 0);
      return (progress) => {
        // For "a", "bcd", "ef" at half time 3 letters are due: "a" takes one, "bc" the rest, and
        // "ef" stays hidden.
        let left = Math.floor(length * progress);
        for (const { label, text } of parts) {
          label.node.active = true;
          label.text = text.slice(0, left);
          left -= text.length;
          if (left <= 0) return;
        }
      };
    }).begin(node);
  }

  /** The labels that show the text, each with its share of it. */
  private partsOf(node: Node): { label: Label; text: string }[] {
    const label = node.get(Label);
    if (label) return [{ label, text: this.content }];
    const richText = node.get(RichText);
    if (!richText) return [];
    // Must come first: the child labels read below hold this content without its tags.
    richText.text = this.content;
    return node.children.flatMap((child) => {
      const label = child.get(Label);
      if (!label) return [];
      child.active = false;
      return [{ label, text: label.text }];
    });
  }
}
