/*
 * Shows the global talent, whose points follow from the role's level alone and can't be placed.
 * `setView` reads level and tables anew, so it has to be called again after a new level. A tap
 * changes nothing: it only explains a talent that has no points yet.
 */
import { palette } from "@/art/style";
import { Component, type Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { tab } from "@/Table/table_gen";
import type { TalentIcon } from "./TalentIcon";
import { globalPoints, talentValue } from "./talent.rules";

/** Takes the points that are over by itself, for all decks. */
export class TalentCellGlobel extends Component {
  face!: TalentIcon;
  lbl_count!: Label;
  lbl_value!: Label;
  lbl_desc!: Label;

  setView(): void {
    const { GlobalTalentID } = tab.Data.GetKeyValue_ConfigTable();
    const talent = tab.Data.TalentTableByID.getValue(GlobalTalentID);
    if (!talent) return;
    const { points } = this;
    this.face.show(talent);
    this.face.node.grey = points === 0;
    this.lbl_count.text = points;
    this.lbl_value.text = `+${getNumberText(talentValue(GlobalTalentID, points))}%`;
    this.lbl_desc.text = talent.Tips;
    for (const text of [this.lbl_value, this.lbl_desc])
      text.node.color = points > 0 ? palette.good : palette.text;
  }

  private get points(): number {
    // With 20 points to place by hand, level 24 brings 23, so 3 are left over for this talent.
    return globalPoints(Role.Instance.RoleData.level);
  }

  onTouch(): void {
    if (this.points === 0) ShowTips("GlobleTalentNotOpenTips");
  }
}
