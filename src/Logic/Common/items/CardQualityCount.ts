/*
 * Fills in the step that CardSlotMark leaves open: its initData finds the quality's row and passes
 * it to showQuality.
 */
import type { Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { tab } from "@/Table/table_gen";
import { CardSlotMark } from "./CardSlotMark";

export class CardQualityCount extends CardSlotMark {
  count_frame!: Sprite;
  quality_icon!: Sprite;

  protected override showQuality({ PullCardFile }: tab.QualityTable): void {
    setTexture(this.quality_icon, PullCardFile);
  }
}
