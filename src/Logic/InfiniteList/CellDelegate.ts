import type { InfiniteCell } from "./InfiniteCell";

/** What a view can be filled with. */
export type RowOf<Cell extends InfiniteCell> = Cell extends InfiniteCell<infer Row> ? Row : never;

/** Tells a list what to show. */
export interface CellDelegate<Cell extends InfiniteCell = InfiniteCell> {
  getCellNumber(): number;
  /** Along the list; -1 has the list measure the row, if it is set to. */
  getCellSize(index: number): number;
  /** The kind of view that the row needs: views are used again within a kind. */
  getCellIdentifer(index: number): string;
  /** A new view of that kind; without one the row's place stays empty. */
  getCellView(index: number, identifier: string): Cell | null;
  getCellData?(index: number): RowOf<Cell>;
}
