/*
 * Paints the quality of a card slot with two pictures, both taken from the quality row that
 * `showQuality` is given.
 */
import type { Sprite } from "@/engine";
import { setTexture } from "@/Logic/Utils/GameUtils";
import type { tab } from "@/Table/table_gen";
import { CardSlotMark } from "./CardSlotMark";

export class QualityItem extends CardSlotMark {
  s_quality_frame!: Sprite;
  s_quality!: Sprite;

  protected override showQuality({ QualityFrame, QualityFile }: tab.QualityTable): void {
    setTexture(this.s_quality_frame, QualityFrame);
    setTexture(this.s_quality, QualityFile);
  }
}
