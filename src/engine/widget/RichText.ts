import { addNode } from "../layout";
import { Button } from "./Button";
import { Label } from "./Label";
import { parseMarkup, type RunStyle, type StyledText } from "./markup";
import { TextWidget } from "./TextWidget";
import { breakLines, textWidth } from "./textMetrics";

/** A stretch of one style on one line. */
interface Run {
  readonly text: string;
  readonly style: RunStyle;
  readonly fontSize: number;
  readonly width: number;
}

interface Row {
  readonly runs: readonly Run[];
  readonly width: number;
  readonly height: number;
  /** The largest in the row. */
  readonly fontSize: number;
}

/** How far the middle of a sign lies above the line that it stands on, in font sizes. */
const MIDDLE = 0.37;

/**
 * Shows a text with markup: `<color=#ff0000>` or `<color=red>`, closed by `</color>` or `</c>`,
 * `<size=30>`, `<outline color=black width=2>`, `<b>`, `<i>`, `<u>`, `<br/>` and `<link=name>`.
 * Each stretch of one style on one line is a label of its own, a child of this node, in order.
 * Names of players pass through `escapeMarkup` first.
 */
export class RichText extends TextWidget {
  /** Runs when a link is tapped, and gets its name. */
  onLink: ((name: string) => void) | null = null;

  private labels: readonly Label[] = [];
  private texts: readonly string[] = [];

  /** Typewriters hide the labels and fill them bit by bit. */
  protected override isIntact(): boolean {
    return this.labels.every((label, i) => label.node.active && label.text === this.texts[i]);
  }

  protected override layOut(): void {
    for (const label of this.labels) {
      label.node.removeFromParent();
      label.node.destroy();
    }
    const rows = this.rows();
    const height = rows.reduce((sum, row) => sum + row.height, 0);
    this.takeSize(Math.max(...rows.map((row) => row.width)), height);
    let top = this.topOf(height);
    this.labels = rows.flatMap((row) => {
      let x = this.leftOf(row.width);
      const y = top - row.height / 2;
      top -= row.height;
      return row.runs.map((run) => {
        const label = this.addLabel(run, x, y - MIDDLE * (row.fontSize - run.fontSize));
        x += run.width;
        return label;
      });
    });
    this.texts = this.labels.map((label) => label.text);
  }

  private rows(): Row[] {
    const pieces = parseMarkup(this.text);
    const usual = this.style.fontSize;
    const sizes = pieces.flatMap(({ text, style }) =>
      Array<number>(text.length).fill(style.fontSize ?? usual),
    );
    const plain = pieces.map((piece) => piece.text).join("");
    return breakLines(plain, this.wrapWidth, (i) => sizes[i]!).map(({ start, end }) => {
      const runs = cutOut(pieces, start, start + plain.slice(start, end).trimEnd().length, usual);
      const fontSize = runs.length > 0 ? Math.max(...runs.map((run) => run.fontSize)) : usual;
      const width = runs.reduce((sum, run) => sum + run.width, 0);
      return { runs, width, fontSize, height: this.lineHeightAt(fontSize) };
    });
  }

  private addLabel({ text, style, fontSize }: Run, x: number, y: number): Label {
    const { bold, italic, underline, outline } = this.style;
    const { color = this.node.color, link, ...changes } = style;
    const node = addNode(this.node, { x, y, anchor: [0, 0.5], color });
    node.grey = this.node.grey;
    const label = node.add(Label);
    label.setStyle({ bold, italic, underline, outline, ...changes, fontSize });
    label.text = text;
    if (link !== undefined) {
      node.name = link;
      node.add(Button).onClick = () => this.onLink?.(link);
    }
    return label;
  }
}

/** The runs between two places of the whole text. */
function cutOut(
  pieces: readonly StyledText[],
  start: number,
  end: number,
  usualSize: number,
): Run[] {
  const runs: Run[] = [];
  let offset = 0;
  for (const { text, style } of pieces) {
    const part = text.slice(Math.max(0, start - offset), Math.max(0, end - offset));
    offset += text.length;
    if (part === "") continue;
    const fontSize = style.fontSize ?? usualSize;
    runs.push({ text: part, style, fontSize, width: textWidth(part, fontSize) });
  }
  return runs;
}
