import { call, parseMarkup, RichText, runAction, sequence, stopActions } from "@/engine";
import { TextPrinter } from "@/Logic/Utils/NewAction";

/** Characters a second. */
const PACE = 50;

/** Types its text out, each character in its own style and place. */
export class NewRichText extends RichText {
  /** A text that is still being typed gives way. */
  startPlay(text: string, done = () => {}): void {
    stopActions(this.node);
    this.text = "";
    const length = parseMarkup(text).reduce((sum, piece) => sum + piece.text.length, 0);
    runAction(this.node, sequence(new TextPrinter(length / PACE, text), call(done)));
  }

  showAtOnce(text: string): void {
    stopActions(this.node);
    // The pieces of a text that is half typed don't tell that they miss something.
    this.text = "";
    this.text = text;
  }
}
