/*
 * Edits the settings of the player's alliance. setData fills the form from the present record, and
 * onClickConfirm sends all of it back. The popup closes on the message that the base info was
 * updated, not on the click, so the input is still there until then.
 */
import type { EditBox } from "@/engine";
import { openPopup, ShowTips } from "@/Logic/Utils/GameUtils";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceDataCacheManager } from "./AllianceDataCacheManager";
import { AllianceForm } from "./AllianceForm";

/** What the leader and the deputies can change. */
export class ManagerAlliancePopLayer extends AllianceForm {
  edit_name!: EditBox;
  edit_instruction!: EditBox;

  override onLoad(): void {
    // Replaced by this override, so the form's own setup has to be called.
    super.onLoad();
    // A new name has its price.
    this.edit_name.node.touchable = false;
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceBaseInfo, () => this.hide(), this);
    // Rereads the name alone, so a renaming leaves unsaved changes in the other fields as they
    // are.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Alliance_ChangeName, this.showName, this);
  }

  private showName(): void {
    const { allianceInfo } = AllianceDataCacheManager.getInstance();
    this.edit_name.text = allianceInfo?.baseInfo.name ?? "";
  }

  setData({ icon, joinType, joinMinScore, instruction }: proto.AllianceBaseInfo): void {
    this.showName();
    this.edit_instruction.text = instruction;
    this.setRules(icon, joinType, joinMinScore);
  }

  onBtnChangeName(): void {
    openPopup("prefab/changeAllianceName");
  }

  onClickConfirm(): void {
    const [Name, Instruction] = [this.edit_name.text, this.edit_instruction.text];
    // One text that fails the check keeps the whole request back.
    if (![Name, Instruction].every((text) => SensitiveWordsManager.Instance.check(text))) {
      ShowTips("HaveSensitiveWord");
      return;
    }
    const { icon: Icon, joinType: JoinType, minScore: JoinMinScore } = this;
    // The name goes along although it can't be edited here, just as the cache last gave it.
    Net.requestOnce(Ptl.ModifyAllianceInfoReq, { Name, Instruction, Icon, JoinType, JoinMinScore });
  }
}
