import { Component, type Label, type Sprite } from "@/engine";
import { getItemIconURL, setTexture, showItemTips } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

const { RewardType } = tab;

/** For kinds whose pictures come in other sizes. */
const scales: Readonly<Partial<Record<tab.RewardType, number>>> = {
  [RewardType.RewardType_BoxGroupType]: 0.5,
  [RewardType.RewardType_BoxType]: 0.5,
  [RewardType.RewardType_BagSpeedUp]: 1.7,
};

/** A reward in a gift bag that is no item, such as a box; a tap tells what is in it. */
export class BoxIcon extends Component {
  boxIcon!: Sprite;
  boxname!: Label;

  private reward: proto.RewardSimpleInfo | null = null;

  override onLoad(): void {
    this.boxIcon.node.on("touch-end", () => showItemTips(this.reward, this.boxIcon.node), this);
  }

  setView(reward: proto.RewardSimpleInfo): void {
    this.reward = reward;
    const { icon, name, scale } = getItemIconURL(reward.rewardId, reward.rewardType);
    setTexture(this.boxIcon, icon);
    this.boxIcon.node.setScale(scales[reward.rewardType as tab.RewardType] ?? scale);
    this.boxname.text = name;
  }
}
