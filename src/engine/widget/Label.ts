import { TextWidget } from "./TextWidget";
import { breakLines, textWidth } from "./textMetrics";

/** Shrinking stops here: nobody could read less. */
const SMALLEST = 10;

/**
 * Shows a text in the node's color. The node takes the size of the text; given a width,
 * the text wraps; given a height as well, it shrinks until it fits.
 */
export class Label extends TextWidget {
  protected override layOut(): void {
    const { bold, italic, underline, outline } = this.style;
    const fontSize = this.fittingSize();
    const lineHeight = this.lineHeightAt(fontSize);
    const lines = this.linesAt(fontSize).map((text) => ({
      text,
      width: textWidth(text, fontSize),
    }));
    const height = lines.length * lineHeight;
    this.takeSize(Math.max(...lines.map((line) => line.width)), height);
    const top = this.topOf(height);
    this.node.look = {
      kind: "text",
      lines: lines.map(({ text, width }, i) => ({
        text,
        x: this.leftOf(width),
        y: top - (i + 0.5) * lineHeight,
        width,
      })),
      fontSize,
      bold,
      italic,
      underline,
      outline,
    };
  }

  /** The largest font size at which the text keeps to the given box. */
  private fittingSize(): number {
    let size = this.style.fontSize;
    const height = this.givenHeight;
    if (!this.givenWidth || !height) return size;
    const fits = () => {
      const rows = Math.max(1, Math.floor(height / this.lineHeightAt(size)));
      return this.linesAt(size).length <= rows;
    };
    while (size > SMALLEST && !fits()) size--;
    return size;
  }

  private linesAt(fontSize: number): string[] {
    return breakLines(this.text, this.wrapWidth, () => fontSize).map(({ start, end }) =>
      this.text.slice(start, end).trimEnd(),
    );
  }
}
