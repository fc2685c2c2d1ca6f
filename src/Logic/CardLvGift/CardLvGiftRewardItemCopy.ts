import { Component } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import type { proto } from "@/Protocol/client_protocol";
import type { tab } from "@/Table/table_gen";
import { CardLvGift_ItemStep } from "./CardLvGiftManager";

/** A reward of a gift, which says whether it was taken or is still locked. */
export class CardLvGiftRewardItemCopy extends Component {
  item!: SimpleItem;

  /** Without a reward it hides. */
  setReward(reward: proto.RewardSimpleInfo | undefined, quality?: tab.ItemQuality): void {
    this.node.active = reward !== undefined;
    this.item.setView(reward, false, quality);
  }

  setStep(step: CardLvGift_ItemStep): void {
    this.item.setAleadyGetVisible(step === CardLvGift_ItemStep.received);
    this.item.setLockVisible(step === CardLvGift_ItemStep.lock);
  }
}
