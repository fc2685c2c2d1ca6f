import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { EndingReward, RankListLikeAwardCell } from "./RankListLikeAwardCell";

/** What the places of a ranking bring when it ends. */
export class RankListLikeAwardPopLayer extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<RankListLikeAwardCell>;

  private rows: readonly EndingReward[] = [];

  override onLoad(): void {
    this.list.InitRows(() => this.rows, this.cell);
  }

  /** `viewType`: 0 for the season, 1 for the knockout tournament. */
  setView(rows: readonly EndingReward["row"][], viewType: 0 | 1): void {
    this.rows = rows.map((row) => ({ row, isOfSeason: viewType === 0 }));
    this.list.Reload();
  }
}
