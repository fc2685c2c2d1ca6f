/*
 * Shows one reward of an energy box and marks it if the player has drawn it already.
 */
import { Component, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";

export class HeroGiftEnergyBoxCard extends Component {
  item!: SimpleItem;
  received!: Node;

  setInfo({ ID, RewardType, RewardId, RewardCount }: tab.HeroGiftEnergyBoxTable): void {
    const reward = { rewardType: RewardType, rewardId: RewardId, rewardCount: RewardCount };
    this.item.setView(new proto.RewardSimpleInfo(reward));
    // The quality isn't in the row handed over: it is that of the box tapped last.
    const drawn = heroIllustrateManager.getEnergyBoxRewardsByQuality(
      heroIllustrateManager.boxQuality,
    );
    this.received.active = drawn.includes(ID);
  }
}
