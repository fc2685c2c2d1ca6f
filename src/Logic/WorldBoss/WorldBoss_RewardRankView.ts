import type { Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { WorldBoss_RewardRank_Item } from "./WorldBoss_RewardRank_Item";

/** What the places of the damage ranking bring once the boss has gone. */
export class WorldBoss_RewardRankView extends PopLayer {
  list!: InfiniteList;
  cell!: Prefab<WorldBoss_RewardRank_Item>;

  override start(): void {
    this.list.InitRows(() => tab.Data.WorldBossDamageRankRewardTable, this.cell);
    this.list.Reload();
  }
}
