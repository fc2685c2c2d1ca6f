import { beforeDrawing } from "../frame";
import type { Node } from "../Node";
import { SelfSized } from "./SelfSized";
import { Sprite } from "./Sprite";

type Padding = Readonly<Record<"left" | "right" | "top" | "bottom", number>>;

export interface LayoutStyle {
  /** A grid goes on below where its width ends, or after so many `columns`. */
  readonly kind: "row" | "column" | "grid";
  readonly columns: number;
  /** Between neighbors; a pair sets it apart for those beside and those below each other. */
  readonly spacing: number | readonly [x: number, y: number];
  readonly padding: number | Partial<Padding>;
  readonly align: "left" | "center" | "right";
  readonly valign: "top" | "middle" | "bottom";
  /** Whether a child takes the room that its scale leaves it, rather than its full size. */
  readonly scaled: boolean;
}

const ROW: LayoutStyle = {
  kind: "row",
  columns: Number.POSITIVE_INFINITY,
  spacing: 0,
  padding: 0,
  align: "center",
  valign: "middle",
  scaled: false,
};

const BEFORE = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

interface Line {
  readonly cells: Node[];
  width: number;
  height: number;
}

/**
 * Places its node's active children side by side, in their drawing order. The node grows with
 * them; a side that is set stays as given. Changes show by the end of the frame; whoever needs
 * the result earlier calls `layOut`.
 */
export class LayoutBox extends SelfSized {
  private _style = ROW;
  private outdated = false;

  constructor() {
    super();
    const ground = this.node.get(Sprite);
    if (ground) {
      this.givenWidth = ground.given.width;
      this.givenHeight = ground.given.height;
    }
    this.node._childrenChanged = () => this.expire();
  }

  get style(): LayoutStyle {
    return this._style;
  }

  setStyle(changes: Partial<LayoutStyle>): void {
    this._style = { ...this._style, ...changes };
    this.expire();
  }

  override _arrangeAfterChildren(): void {
    this.layOut();
  }

  /** Lays out again if anything has changed. */
  refresh(): void {
    if (this.outdated && this.valid) this.layOut();
  }

  override layOut(): void {
    const { spacing, align, valign, kind } = this._style;
    const { left, right, top, bottom } = this.padding();
    const [gapX, gapY] = typeof spacing === "number" ? [spacing, spacing] : spacing;
    const most =
      this.givenWidth === null ? Number.POSITIVE_INFINITY : this.givenWidth - left - right;
    const lines = this.breakIntoLines(most, gapX);
    const width = lines.reduce((widest, line) => Math.max(widest, line.width), 0);
    const height = lines.reduce((sum, line) => sum + line.height + gapY, 0) - (lines[0] ? gapY : 0);
    this.takeSize(left + width + right, top + height + bottom);

    const { box } = this.node;
    const spareHeight = box.height - top - height - bottom;
    let y = box.y + box.height - top - BEFORE[valign] * spareHeight;
    for (const line of lines) {
      // The last line of a grid begins below the others, however short it is.
      const spareWidth = box.width - left - (kind === "grid" ? width : line.width) - right;
      let x = box.x + left + BEFORE[align] * spareWidth;
      for (const cell of line.cells) {
        const [w, h] = this.sizeOf(cell);
        const above = BEFORE[valign] * (line.height - h);
        cell.setPosition(x + cell.anchorX * w, y - above - (1 - cell.anchorY) * h);
        x += w + gapX;
      }
      y -= line.height + gapY;
    }
    this.outdated = false;
  }

  private padding(): Padding {
    const { padding: given } = this._style;
    if (typeof given !== "number") return { left: 0, right: 0, top: 0, bottom: 0, ...given };
    return { left: given, right: given, top: given, bottom: given };
  }

  private breakIntoLines(width: number, gap: number): Line[] {
    const { kind, columns } = this._style;
    const most = { row: Number.POSITIVE_INFINITY, column: 1, grid: columns }[kind];
    const lines: Line[] = [];
    let line: Line | undefined;
    this.node.sortChildren();
    for (const cell of this.node.children) {
      if (!cell.active || !cell.valid) continue;
      cell.get(LayoutBox)?.refresh();
      const [w, h] = this.sizeOf(cell);
      const full = kind === "grid" && line && line.width + gap + w > width + 0.01;
      if (!line || full || line.cells.length >= most) {
        line = { cells: [], width: -gap, height: 0 };
        lines.push(line);
      }
      line.cells.push(cell);
      line.width += gap + w;
      line.height = Math.max(line.height, h);
    }
    return lines;
  }

  private sizeOf(cell: Node): readonly [width: number, height: number] {
    if (!this._style.scaled) return [cell.width, cell.height];
    return [cell.width * Math.abs(cell.scaleX), cell.height * Math.abs(cell.scaleY)];
  }

  /** Containers around this one are likely to change with it, and wait for it. */
  private expire(): void {
    if (this.outdated) return;
    this.outdated = true;
    beforeDrawing(() => this.refresh());
    this.node.parent?._childrenChanged?.();
  }
}
