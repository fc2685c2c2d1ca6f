/*
 * Shows the reward of one step and turns a tap into the fitting action. Filling goes from
 * `showStep` through `initData` to `setRewardScore`, which works out the state from the score and
 * passes it to the items. A tap then shows tips, claims the step directly, or opens the choice
 * between two things, depending on that state and on which half is active. Whoever calls
 * `initData` directly has to call `setRewardScore` afterwards, or the score of the previous
 * filling stays in force.
 */
import { Component, type Node } from "@/engine";
import type { CommonItem } from "@/Logic/Common/items/CommonItem";
import { getStepState, ItemState } from "@/Logic/Common/SeasonRankCommonFunc";
import { openPopup, showItemTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { claimStep, isClaiming } from "./claims";

/** What a step of the season ladder gives, or two things to choose from. A tap takes it. */
export class SeasonRewardItem extends Component {
  node_single!: Node;
  node_item_center!: CommonItem;
  node_double!: Node;
  node_item_left!: CommonItem;
  node_item_right!: CommonItem;
  /** Behind what can be taken. */
  node_glow!: Node;

  private score = 0;
  private state = ItemState.NONE;
  private firstReward = new proto.RewardSimpleInfo();

  override onLoad(): void {
    // Lets the item change its look after a claim without being filled again.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_ReceiveSeasonReward, this.refreshState, this);
  }

  /** Without a second id there is nothing to choose. */
  initData(
    id1: number,
    type1: tab.RewardType,
    count1: number,
    id2 = 0,
    type2 = tab.RewardType.RewardType_ItemType,
    count2 = 0,
  ): void {
    this.firstReward = new proto.RewardSimpleInfo({
      rewardId: id1,
      rewardType: type1,
      rewardCount: count1,
    });
    // Both halves are set each time, because a reused item may have shown the other kind before.
    this.node_single.active = id2 === 0;
    this.node_double.active = id2 !== 0;
    if (id2 === 0) {
      this.node_item_center.initWithStaticId(id1, type1, count1);
      return;
    }
    // The first reward goes to the left and the second to the right, the same order in which the
    // choice offers them.
    this.node_item_left.initWithStaticId(id1, type1, count1);
    this.node_item_right.initWithStaticId(id2, type2, count2);
  }

  /** The usual way to fill it. */
  showStep(step: tab.RankScoreRewardTable): void {
    const { RewardID1, RewardType1, RewardCount1, RewardID2, RewardType2, RewardCount2 } = step;
    // The score follows the contents, so state and tap are applied to items that are already
    // filled.
    this.initData(RewardID1, RewardType1, RewardCount1, RewardID2, RewardType2, RewardCount2);
    this.setRewardScore(step.Score);
  }

  setRewardScore(score: number): void {
    this.score = score;
    this.refreshState();
  }

  getRewardState(): ItemState {
    return this.state;
  }

  private refreshState(): void {
    this.state = getStepState(this.score);
    this.node_glow.active = this.state === ItemState.CAN_RECEIVE;
    // Covers the hidden items too, so it doesn't matter which half is active.
    for (const item of [this.node_item_center, this.node_item_left, this.node_item_right]) {
      item.setState(this.state);
      // The callback reads the state when it is tapped, not the one from now.
      item.setClickCallback(() => this.click());
    }
  }

  private click(): void {
    // A step that is out of reach or already taken only explains its first reward; nothing is
    // sent.
    if (this.state !== ItemState.CAN_RECEIVE) {
      showItemTips(this.firstReward, this.node_item_center.node);
    } else if (this.node_single.active) {
      // With a single reward there is nothing to ask, so the claim goes out straight away.
      claimStep(this.score);
    } else if (!isClaiming()) this.offerChoice();
  }

  private async offerChoice(): Promise<void> {
    const [left, right] = [this.node_item_left, this.node_item_right].map(
      (item) => [item.getItemStaticId(), item.getItemCount()] as const,
    );
    const choice = await openPopup("prefab/SeasonRewardSelect");
    if (left && right) choice?.initData(this.score, left, right);
  }
}
