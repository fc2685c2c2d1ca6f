import type { Label, Prefab } from "@/engine";
import type { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";

/** A pop-up with a list that the server is asked for. */
export abstract class NeighbourList<Row> extends PopLayer {
  list!: InfiniteList;
  itemPrefab!: Prefab<InfiniteCell<Row>>;
  /** Hidden until it is known that there is nothing. */
  lbempty!: Label;

  private data: readonly Row[] = [];

  override onLoad(): void {
    this.list.InitRows(() => this.data, this.itemPrefab);
  }

  /** Null: the answer is on its way. */
  protected showRows(rows: readonly Row[] | null): void {
    this.data = rows ?? [];
    this.list.Reload();
    this.lbempty.node.active = rows?.length === 0;
  }
}
