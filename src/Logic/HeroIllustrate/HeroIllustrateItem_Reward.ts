/*
 * Shows a reward tier of an entry and lets the player claim it. setInfo compares the heroes'
 * levels and the levels already claimed with the tier's own, and sets the item, the button and the
 * claim sign to match. toGetReward then sends the entry and level that setInfo stored.
 */
import { type Button, Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";
import { visibleLevel } from "./HeroIllustrateUtil";

/** What an entry's heroes bring once all of them have reached a level. */
export class HeroIllustrateItem_Reward extends Component {
  item!: SimpleItem;
  button!: Button;
  canReceiveNode!: Node;
  lblevel!: Label;

  private lv = 0;
  private illID = 0;

  /** Answers whether it can be claimed. */
  setInfo(
    reward: proto.RewardSimpleInfo,
    lv: number,
    illID: number,
    levels: readonly number[],
  ): boolean {
    this.lv = lv;
    this.illID = illID;
    const entry = tab.Data.HeroIllustrateTableByID.getValue(illID);
    // Only the text uses the visible level; comparing and claiming go by the stored one.
    this.lblevel.text = `${entry ? visibleLevel(entry, lv) : lv}级`;

    const isClaimed = heroIllustrateManager.getServerStatusInfo(illID).includes(lv);
    // The weakest hero decides: levels 3, 5 and 7 reach tier 3 but not tier 4.
    const isReached = levels.every((level) => level >= lv);
    const isClaimable = isReached && !isClaimed;
    this.item.setView(reward, true);
    this.item.setExGrowFund(false, isClaimed, !isReached, false);
    // A tap on it then presses the button.
    this.item.node.touchable = !isClaimable;
    this.button.interactable = isClaimable;
    this.canReceiveNode.active = isClaimable;
    return isClaimable;
  }

  toGetReward(): void {
    heroIllustrateManager.req_Msg_HeroIllustrateRewardReq(this.illID, this.lv);
  }
}
