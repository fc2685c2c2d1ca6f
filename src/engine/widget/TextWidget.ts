import type { TextLook } from "../Look";
import { SelfSized } from "./SelfSized";

export interface TextStyle {
  readonly fontSize: number;
  /** From one line to the next; 0: what suits the font size. */
  readonly lineHeight: number;
  /** Where a text wraps whose node has no width of its own; 0: nowhere. */
  readonly maxWidth: number;
  readonly align: "left" | "center" | "right";
  readonly valign: "top" | "middle" | "bottom";
  readonly bold: boolean;
  readonly italic: boolean;
  readonly underline: boolean;
  readonly outline: TextLook["outline"];
}

const PLAIN: TextStyle = {
  fontSize: 24,
  lineHeight: 0,
  maxWidth: 0,
  align: "center",
  valign: "middle",
  bold: false,
  italic: false,
  underline: false,
  outline: null,
};

/** A text and the style that it is laid out in. */
export abstract class TextWidget extends SelfSized {
  private _text = "";
  private _style = PLAIN;

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = String(value);
    if (text === this._text && this.isIntact()) return;
    this._text = text;
    this.layOut();
  }

  get style(): TextStyle {
    return this._style;
  }

  setStyle(changes: Partial<TextStyle>): void {
    this._style = { ...this._style, ...changes };
    this.layOut();
  }

  /** Whether the text still shows as it was laid out. */
  protected isIntact(): boolean {
    return true;
  }

  protected get wrapWidth(): number {
    return this.givenWidth ?? this._style.maxWidth;
  }

  protected lineHeightAt(fontSize: number): number {
    const { lineHeight, fontSize: usual } = this._style;
    return lineHeight > 0 ? (lineHeight * fontSize) / usual : fontSize * 1.25;
  }

  /** The left end of a line of some width, from the node's own origin. */
  protected leftOf(width: number): number {
    const { box } = this.node;
    return box.x + { left: 0, center: 0.5, right: 1 }[this._style.align] * (box.width - width);
  }

  /** The upper edge of lines that are so high together. */
  protected topOf(height: number): number {
    const { box } = this.node;
    const below = { top: 1, middle: 0.5, bottom: 0 }[this._style.valign] * (box.height - height);
    return box.y + below + height;
  }
}
