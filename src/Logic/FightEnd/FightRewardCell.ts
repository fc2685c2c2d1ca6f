import { Component, type Label, type Sprite } from "@/engine";
import { boxtips } from "@/Logic/Common/items/boxtips";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { getCountText, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType_BoxGroupType, RewardType_BoxType } = tab.RewardType;

/** Something that a fight has brought: a reward, or no more than an icon with a count. */
export class FightRewardCell extends Component {
  label!: Label;
  icon!: Sprite;
  simpleitem!: SimpleItem;

  private reward: proto.RewardSimpleInfo | null = null;

  override onLoad(): void {
    this.simpleitem.setClickCallback(() => this.onTouchBegan());
  }

  setIcon(path: string): void {
    setTexture(this.icon, path);
  }

  /** One alone needs no number. */
  setTxt(count: string): void {
    this.label.text = getCountText(count);
    this.label.node.active = Number(count) > 1;
  }

  setItemInfo(reward: proto.RewardSimpleInfo): void {
    this.reward = reward;
    this.simpleitem.node.active = true;
    this.simpleitem.setView(reward);
    // The cell has its own.
    this.simpleitem.ItemsCn.node.active = false;
  }

  /** Of a box it tells what is in it. */
  onTouchBegan(): void {
    if (!this.reward) return;
    const { rewardType, rewardId } = this.reward;
    if (rewardType === RewardType_BoxGroupType) boxtips.showTips(rewardId, this.node);
    else if (rewardType === RewardType_BoxType) boxtips.showTips(0, this.node, rewardId);
  }
}
