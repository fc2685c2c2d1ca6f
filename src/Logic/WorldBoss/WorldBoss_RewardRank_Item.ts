/*
 * Shows one row of the reward table: the places it covers and an item for each reward.
 */
import type { Label, Node, Prefab } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import type { tab } from "@/Table/table_gen";

/** More places than these are all the others. */
const LONGEST = 50;

/** What some places of the damage ranking bring. */
export class WorldBoss_RewardRank_Item extends InfiniteCell<tab.WorldBossDamageRankRewardTable> {
  lbRank!: Label;
  rewardsNode!: Node;
  itemCell!: Prefab<SimpleItem>;

  UpdateContent(row: tab.WorldBossDamageRankRewardTable): void {
    this.lbRank.text = placesOf(row);
    // The cell can be filled again, so the items of the row before must go first; the copy keeps
    // the loop steady while children are destroyed.
    for (const child of [...this.rewardsNode.children]) child.destroy();
    const { RewardIDArr, RewardCountArr, RewardTypeArr } = row;
    for (const reward of rewardsOf(RewardIDArr, RewardCountArr, RewardTypeArr)) {
      const item = this.itemCell.instantiate();
      this.rewardsNode.addChild(item.node);
      item.setView(reward);
    }
  }
}

/**
 * 1 to 1 gives "第1名" and 4 to 10 gives "第4~10名"; 51 to 1000 spans 949, more than LONGEST, and
 * becomes "其他名次".
 */
function placesOf({ FromRank, EndRank }: tab.WorldBossDamageRankRewardTable): string {
  if (FromRank === EndRank) return `第${FromRank}名`;
  return EndRank - FromRank > LONGEST ? "其他名次" : `第${FromRank}~${EndRank}名`;
}
