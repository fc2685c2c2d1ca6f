/*
 * Shows an item's icon and an amount. The reward type is fixed to RewardType_ItemType, so the id
 * has to be an item's.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { getItemIconURL, setTexture } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";

/** How much of a currency something brings. */
export class ArenaContestRewardFormat extends Component {
  icon!: Sprite;
  lbcnt!: Label;

  setInfo(itemId: number, count: number): void {
    setTexture(this.icon, getItemIconURL(itemId, tab.RewardType.RewardType_ItemType).icon);
    this.lbcnt.text = count;
  }
}
