/*
 * Lists the levels at which a card learns something, and opens a popup when one of them is
 * reached. `setLevelUpPreview` has to run first, because `announce` looks the level up in the row
 * stored there.
 */
import { Component, type Node, type Prefab } from "@/engine";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import type { CardAttrItemLvUpPreview } from "./CardAttrItemLvUpPreview";

/** How players see a card's stored level. */
type Visible = (level: number) => string;

/** What a card learns on its way up. */
export class CardMilestones extends Component {
  node_list!: Node;
  template_leveluppreview!: Prefab<CardAttrItemLvUpPreview>;

  private row: tab.CardLevelUpPreviewTable | undefined;

  setLevelUpPreview(card: tab.CardTable, reached: number, visible: Visible): void {
    this.row = tab.Data.CardLevelUpPreviewTableByID.getValue(card.LevelUpPreview);
    this.node_list.destroyAllChildren();
    for (const [i, text] of this.row?.CardGradeLvTxt.entries() ?? []) {
      // Texts and levels are matched by index. A text whose level is missing or 0 gets no line.
      const level = this.row?.CardGradeLv[i] ?? 0;
      if (level <= 0) continue;
      const line = this.template_leveluppreview.instantiate();
      this.node_list.addChild(line.node);
      line.setActive(reached >= level, visible(level), text);
    }
  }

  /** For each new level; most of them are none. */
  async announce(level: number, visible: Visible): Promise<void> {
    const { row } = this;
    // Compares stored levels, not the ones players see. With levels 5 and 10, reaching 10 gives
    // index 1, and reaching 7 gives -1 and no popup.
    const index = row?.CardGradeLv.indexOf(level) ?? -1;
    if (!row || index < 0) return;
    const tips = await openPopup("prefab/CardLevelUpPreviewTips");
    tips?.setView(row, index, visible(level));
  }
}
