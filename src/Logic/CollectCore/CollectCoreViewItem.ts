import { Component } from "@/engine";
import type { proto } from "@/Protocol/client_protocol";
import type { CoreNodeItem } from "./CoreNodeItem";

/** A row of what the draws gave; it fills up one by one. */
export class CollectCoreViewItem extends Component {
  cells!: readonly CoreNodeItem[];

  override onLoad(): void {
    for (const { node } of this.cells) node.active = false;
  }

  setView(items: readonly proto.ItemData[]): void {
    for (const [i, cell] of this.cells.entries()) {
      const item = items[i];
      if (!item || cell.node.active) continue;
      cell.node.active = true;
      cell.setInfo(item);
    }
  }
}
