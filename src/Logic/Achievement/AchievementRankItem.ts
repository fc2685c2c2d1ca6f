import type { CommonRankItem } from "@/Logic/Common/portraits/CommonRankItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { type AchievementRank, achieventManager } from "./achieventManager";

/** A player on an achievement's board. */
export class AchievementRankItem extends InfiniteCell<AchievementRank> {
  player!: CommonRankItem;

  private rank = 0;

  UpdateContent(entry: AchievementRank): void {
    this.setRank(this.dataIndex + 1);
    this.initData(entry);
  }

  /** Counts for the next `initData`; 0 for whoever isn't on the board. */
  setRank(rank: number): void {
    this.rank = rank;
    this.player.setRank(rank);
  }

  initData({ roleBaseData, pvpWinCount, roleLv, collect, top1Count }: AchievementRank): void {
    const count = pvpWinCount || roleLv || collect || top1Count || 0;
    this.player.initData(roleBaseData, count, this.player.itemType);
    this.player.lbTitle.text = achieventManager.getTitleString();
    // Other rankings keep quiet about places far down.
    if (this.rank > 0) this.player.lbl_ranking_lv.text = this.rank;
  }
}
