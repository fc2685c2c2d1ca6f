import type { Label } from "@/engine";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { tab } from "@/Table/table_gen";
import type { SkinStage } from "./SkinStage";

/** Tells about a card's skin. */
export class CardSkinTip extends PopLayer {
  stage!: SkinStage;
  lblTip!: Label;

  setView(skinId: number): void {
    const skin = tab.Data.SkinTableByID.getValue(skinId);
    if (!this.stage.showSkin(skin)) return;
    const card = tab.Data.ItemTableByID.getValue(skin?.CardID ?? 0);
    this.lblTip.text = `${card?.Name ?? ""}专属皮肤`;
  }
}
