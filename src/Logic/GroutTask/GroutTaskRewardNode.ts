import { Component, type Node } from "@/engine";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { Reward, HaveReward } = proto.TaskState;

/** The reward of a task or of a whole step. A tap claims it, or else tells more about it. */
export class GroutTaskRewardNode extends Component {
  node_item!: SimpleItem;
  /** The reward of a whole step has none. */
  lbl_receive_tip?: Node;

  private claim: (() => void) | null = null;

  initData(reward: proto.RewardSimpleInfo, state: proto.TaskState, claim: () => void): void {
    this.claim = claim;
    this.node_item.setView(reward, false, tab.ItemQuality.ItemQuality_Blue);
    this.changeRewardState(state);
  }

  changeRewardState(state: proto.TaskState): void {
    const canClaim = state === Reward;
    this.node_item.setClickCallback(canClaim ? this.claim : null);
    this.node_item.setCanReceiveVisible(canClaim);
    this.node_item.setAleadyGetVisible(state === HaveReward);
    if (this.lbl_receive_tip) this.lbl_receive_tip.active = canClaim;
  }
}
