import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { tab } from "@/Table/table_gen";
import type { CardAttrItemLvUpPreview } from "./CardAttrItemLvUpPreview";

/** Shows what a card has learnt at the level that it has just reached. */
export class CardLevelUpPreviewTips extends PopLayer {
  GradLv!: CardAttrItemLvUpPreview;

  /** `level`: as players see it, where that is not the card's own. */
  setView(
    { CardGradeLv, CardGradeLvTxt }: tab.CardLevelUpPreviewTable,
    index: number,
    level = String(CardGradeLv[index]),
  ): void {
    this.GradLv.setActive(true, level, CardGradeLvTxt[index] ?? "");
  }
}
