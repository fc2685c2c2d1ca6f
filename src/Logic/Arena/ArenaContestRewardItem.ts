/*
 * Shows which places a reward row covers and what they bring. contentOf turns both kinds of table
 * row into the same shape, so UpdateContent doesn't depend on the ranking it draws.
 */
import type { Label, Sprite } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { showPlaceIcon } from "@/Logic/Ranking/placeIcon";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { tab } from "@/Table/table_gen";

/** Rows of the arena, and those of all other rankings. */
export type RankReward = tab.ArenaContestDailyRankReward | tab.TaoshaRankRewardTable;

/** What some places of a ranking bring. */
export class ArenaContestRewardItem extends InfiniteCell<RankReward> {
  ground!: Sprite;
  spr_rank_bg!: Sprite;
  lbl_rank_lv!: Label;
  items!: readonly SimpleItem[];

  UpdateContent(row: RankReward): void {
    const { first = 0, last = 0, rewards } = contentOf(row);
    // A range has no place of its own and gets 0. Places 2 to 2 give 2, with the ground for 2 and
    // the text "2"; places 4 to 10 give 0, with the plain ground and the text "4-10".
    const place = first === last ? first : 0;
    const isSetOff = place >= 1 && place <= 3;
    setTexture(this.ground, isSetOff ? `ranking/ground/${place}` : "UI/inset");
    showPlaceIcon(this.spr_rank_bg, place);
    this.lbl_rank_lv.text = place || `${first}-${last}`;
    // Goes by the slots and not by the rewards: a slot without a reward is hidden, and rewards
    // beyond the last slot aren't shown.
    for (const [i, item] of this.items.entries()) {
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
    }
  }
}

function contentOf(row: RankReward) {
  // The `Rank` field tells the two kinds of row apart. It holds the first and the last place as a
  // pair, where the other kind has a field for each.
  if ("Rank" in row) {
    const [first, last] = row.Rank;
    return { first, last, rewards: rewardsOf(row.RewardIdAc, row.RewardCountAc, row.RewardTypeAc) };
  }
  const rewards = rewardsOf(row.RewardIDArr, row.RewardCountArr, row.RewardTypeArr);
  return { first: row.FromRank, last: row.EndRank, rewards };
}
