/*
 * Lets its opener decide what a diamond or advert tap does: the opener sets the two callbacks, and
 * a tap runs the matching one and closes the popup.
 */
import type { Label, Node } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";

/** Offers to replace a task for diamonds or an advert. */
export class BuychangeTasklayer extends PopLayer {
  avdbtn!: Node;
  demondcost!: Label;

  /**
   * Until a setter replaces it, a tap does nothing but close the popup.
   */
  private costCallback = (): void => {};
  private videoCallback = (): void => {};

  override onLoad(): void {
    // Missing task data counts as no replacements left, so the advert button stays hidden.
    this.avdbtn.active = (Role.Instance.taskData?.ADReplaceRefreshTimes ?? 0) > 0;
    this.demondcost.text = tab.Data.GetKeyValue_ConfigTable().TaskUpdateCostDiamond;
  }

  setCostClickCallback(callback: () => void): void {
    this.costCallback = callback;
  }

  setVideoClickCallback(callback: () => void): void {
    this.videoCallback = callback;
  }

  onCostClick(): void {
    this.costCallback();
    this.hide();
  }

  onVideoClick(): void {
    this.videoCallback();
    this.hide();
  }
}
