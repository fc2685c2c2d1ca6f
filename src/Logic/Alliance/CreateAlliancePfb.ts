/*
 * Checks what was entered for a new alliance and passes it on to a confirmation popup, which sends
 * the request. This form stays open beneath and hides when the confirmation reports success.
 */
import type { Button, EditBox } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup, ShowTips, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { tab } from "@/Table/table_gen";
import { checkStringIsAllSpace } from "./AllianceCommonInterface";
import { AllianceForm } from "./AllianceForm";

/** Founds an alliance. */
export class CreateAlliancePfb extends AllianceForm {
  edit_name!: EditBox;
  edit_instruction!: EditBox;
  btn_create!: Button;

  override start(): void {
    if (!this.canPay) setNodeAllGray(this.btn_create.node, true);
  }

  private get canPay(): boolean {
    // The exact price is enough: 100 diamonds pay for a cost of 100.
    return Role.Instance.Diamond >= tab.Data.GetKeyValue_ConfigTable().CreateAllianceCostGold;
  }

  async onClickCreate(): Promise<void> {
    const [name, instruction] = [this.edit_name.text, this.edit_instruction.text];
    // Looked up anew at each click, so the present diamonds count and not those at the start.
    if (!this.canPay) return ShowTips("DiamondNotEnough");
    if (checkStringIsAllSpace(name)) return ShowTips("AllianceNameIsInValid");
    if (checkStringIsAllSpace(instruction)) return ShowTips("AllianceIntroIsInValid");
    const confirmation = await openPopup("prefab/CreateAllianceConfirmPopLayer");
    const { icon: Icon, joinType: JoinType, minScore: JoinMinScore } = this;
    confirmation?.setData({ name, Instruction: instruction, Icon, JoinType, JoinMinScore }, () =>
      this.hide(),
    );
  }
}
