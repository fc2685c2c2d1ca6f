import { Component, type Node } from "@/engine";

/** The view of a list's row. Scrolled out of sight, it is kept and filled with another row. */
export abstract class InfiniteCell<Row = unknown> extends Component {
  /** The kind of view; it only ever shows rows of its kind. */
  cellIdentifier = "";
  /** The row that it shows; -1 while it is out of use. */
  dataIndex = -1;

  abstract UpdateContent(row: Row): void;

  /** How long the filled view is, for lists that measure their rows. */
  GetCellSize(): number {
    return 0;
  }

  GetScoreNode(): Node | null {
    return null;
  }
}
