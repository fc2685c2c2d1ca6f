import type { Component } from "@/engine";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";

interface Item<Info> extends Component {
  setInfo(info: Info): void;
}

/** Things that stand side by side. The last row may have fewer. */
export class ItemGroup<Info> extends InfiniteCell<readonly Info[]> {
  items!: readonly Item<Info>[];

  UpdateContent(row: readonly Info[]): void {
    for (const [i, item] of this.items.entries()) {
      const info = row[i];
      item.node.active = info !== undefined;
      if (info !== undefined) item.setInfo(info);
    }
  }
}
