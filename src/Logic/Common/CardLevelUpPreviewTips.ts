import type { CardAttrItemLvUpPreview } from "@/Logic/Main/CardAttrItemLvUpPreview";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import type { tab } from "@/Table/table_gen";

/** Shows what a card has learnt at the level that it has just reached. */
export class CardLevelUpPreviewTips extends PopLayer {
  GradLv!: CardAttrItemLvUpPreview;

  setView({ CardGradeLv, CardGradeLvTxt }: tab.CardLevelUpPreviewTable, index: number): void {
    this.GradLv.setActive(true, String(CardGradeLv[index]), CardGradeLvTxt[index] ?? "");
  }
}
