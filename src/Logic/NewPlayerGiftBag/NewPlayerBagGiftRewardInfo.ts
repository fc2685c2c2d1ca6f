/*
 * Fills the cell for one day of the first recharge; setView sets everything the cell shows, so it
 * can be called again with newer data.
 */
import { Component, type Label, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { changeNumberToChinaese } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";

/** What a day brings after the first recharge. */
export class NewPlayerBagGiftRewardInfo extends Component {
  daytxt!: Label;
  items!: readonly SimpleItem[];
  saoguangNode!: Node;

  setView(
    { rewards, canReceive, received }: proto.FirstRechargeLoginRewardCell,
    day: number,
  ): void {
    this.daytxt.text = `第${changeNumberToChinaese(day)}天`;
    for (const [i, item] of this.items.entries()) {
      // The slots are fixed, so one without a reward is hidden, and shown again if a later call
      // brings one.
      item.node.active = rewards[i] !== undefined;
      item.setView(rewards[i]);
      item.setAleadyGetVisible(received);
    }
    this.saoguangNode.active = canReceive && !received;
  }
}
