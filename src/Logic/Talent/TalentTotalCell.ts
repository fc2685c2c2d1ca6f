/*
 * One line of a summary, which shows a status talent with its value, a special talent with its
 * text, or the empty part. `setView` starts the line; `addValue` can then add further talents that
 * raise the same attribute.
 */
import { Component, type Label, type Node } from "@/engine";
import { getNumberText } from "@/Logic/Common/CardAttrClass/numberText.rules";
import { tab } from "@/Table/table_gen";
import type { TalentIcon } from "./TalentIcon";
import { talentValue } from "./talent.rules";

/** What one talent does, or several that raise the same. */
export class TalentTotalCell extends Component {
  talentPart!: Node;
  emptyPart!: Node;
  face!: TalentIcon;
  statusPart!: Node;
  lbl_attr!: Label;
  lbl_value!: Label;
  lbl_special!: Label;

  private attribute = "";
  private value = 0;

  /** An id without a talent, such as -1, stands for none. */
  setView(talentId: number, points: number): void {
    const talent = tab.Data.TalentTableByID.getValue(talentId);
    this.talentPart.active = talent !== undefined;
    this.emptyPart.active = talent === undefined;
    if (!talent) return;
    const isStatus = talent.Type === tab.TalentType.TalentType_Status;
    this.attribute = talent.AttrDesc;
    // `addValue` adds to what is there, so a cell that is set again has to start from 0.
    this.value = 0;
    this.face.show(talent);
    this.statusPart.active = isStatus;
    this.lbl_special.node.active = !isStatus;
    this.lbl_attr.text = talent.AttrDesc;
    this.lbl_special.text = talent.Tips;
    if (isStatus) this.addValue(talentValue(talentId, points));
  }

  getAttrType(): string {
    return this.attribute;
  }

  /**
   * Sums the plain numbers and formats only the result: 3 and then 2 show as +5%.
   */
  addValue(amount: number): void {
    this.value += amount;
    this.lbl_value.text = `+${getNumberText(this.value)}%`;
  }
}
