import { parseMarkup, RichText, runAction, stopActions } from "@/engine";
import { TextPrinter } from "@/Logic/Utils/NewAction";

/** Characters a second. */
const PACE = 50;

/** Types its text out, each character in its own style and place. */
export class NewRichText extends RichText {
  /** A text that is still being typed gives way. */
  startPlay(text: string): void {
    stopActions(this.node);
    this.text = "";
    const length = parseMarkup(text).reduce((sum, piece) => sum + piece.text.length, 0);
    runAction(this.node, new TextPrinter(length / PACE, text));
  }
}
