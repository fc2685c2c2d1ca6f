/*
 * Shows the icon and count of a level's left reward next to its star number; the right reward is
 * left out. A tap doesn't scroll by itself but pushes a local message, so whoever holds the ladder
 * has to listen for it.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { getItemIconURL, setTexture } from "@/Logic/Utils/GameUtils";
import type { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** What waits at the top of the ladder; a tap leads there. */
export class RainbowPreviewTips extends Component {
  spr_icon!: Sprite;
  lbl_count!: Label;
  lbl_level!: Label;

  initData({ leftReward }: proto.RainbowInfoData, starLevel: number): void {
    const { rewardId, rewardType, rewardCount } = leftReward.rewardInfo;
    this.lbl_count.text = rewardCount;
    this.lbl_level.text = starLevel;
    setTexture(this.spr_icon, getItemIconURL(rewardId, rewardType).icon);
  }

  onClickScroll(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyScrollLastRainbowTask);
  }
}
