/*
 * Shows one energy box with its picture, how much of it is drawn, a cover once it is empty and the
 * light that runs over the boxes. The numbers come from heroIllustrateManager; local messages tell
 * the box when to read them again and which quality is lit.
 */
import { Component, type Label, type Sprite } from "@/engine";
import { showPopLayer } from "@/Logic/Utils/GameUtils";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { heroIllustrateManager } from "./HeroIllustrateManager";

const PICTURES = "HeroIllustrate/energyBox/ylnlh_nlh_";

/** One of the four energy boxes; a tap tells what it holds. */
export class HeroGiftEnergyBox extends Component {
  qv_quality = tab.ItemQuality.ItemQuality_White;
  label!: Label;
  ylnlh_nlh_0!: Sprite;
  /** Lies over an empty box. */
  ylnlh_nlh_zhihui!: Sprite;
  /** The light. */
  ylnlh_nlh_xuanzhong!: Sprite;

  /**
   * qv_quality must be set before this runs, since the picture is chosen only here.
   */
  override onLoad(): void {
    this.ylnlh_nlh_0.setTexture(`${PICTURES}${this.qv_quality}`);
    const { LocalMsg_GeroGift_EnergyBox_SetBoxStatus, LocalMsg_GeroGift_EnergyBox_Select } =
      LOCAL_MESSAGE;
    Net.listenLoaclMessage(LocalMsg_GeroGift_EnergyBox_SetBoxStatus, this.setStatus, this);
    Net.listenLoaclMessage(LocalMsg_GeroGift_EnergyBox_Select, this.select, this);
    // Fills in the count at once, without waiting for the first status message.
    this.setStatus();
  }

  private setStatus(): void {
    const { qv_quality: quality } = this;
    const drawn = heroIllustrateManager.getEnergyBoxRewardsByQuality(quality).length;
    // With 3 of 8 cards drawn this reads 3/8.
    this.label.text = `${drawn}/${heroIllustrateManager.getCardArrayByQuality(quality).length}`;
    this.ylnlh_nlh_zhihui.node.active =
      heroIllustrateManager.getEnergyBoxRewardsEndByQuality(quality);
  }

  private select(quality: tab.ItemQuality): void {
    // Each box compares the quality for itself, so the light leaves one box as it reaches another.
    this.ylnlh_nlh_xuanzhong.node.active = quality === this.qv_quality;
  }

  onClickBtn(): void {
    // Must come before the pop-up opens, whose cards look up their rewards by boxQuality.
    heroIllustrateManager.boxQuality = this.qv_quality;
    showPopLayer("prefab/HeroGiftEnergyBoxInfoNode");
  }
}
