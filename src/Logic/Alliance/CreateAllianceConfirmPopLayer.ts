/*
 * Sends the request to found an alliance and waits for proof that it exists. setData hands over
 * the form's values and a callback; onClickCreate checks the texts and sends them. Either the
 * server's answer or a reconnect that finds the player in an alliance leads to finishFounding,
 * which runs the callback and closes the popup.
 */
import type { Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/**
 * Uses the request's own field names, so the values can be sent just as they are given.
 */
type Given = Pick<
  proto.Msg_CreateAllianceReq,
  "name" | "Icon" | "Instruction" | "JoinType" | "JoinMinScore"
>;

/** Asks before an alliance is founded for its price. */
export class CreateAllianceConfirmPopLayer extends PopLayer {
  lbl_cost!: Label;

  private given: Given | null = null;
  private whenFounded = () => {};

  override onLoad(): void {
    this.lbl_cost.text = tab.Data.GetKeyValue_ConfigTable().CreateAllianceCostGold;
    Net.listen(
      Ptl.CreateAllianceRsp,
      ({ result }) => {
        // Any other result leaves the popup open.
        if (result === proto.Msg_CreateAllianceRsp.ErrorCode.Succeed) this.finishFounding();
      },
      this,
    );
    // The answer may have been lost, but not the alliance.
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_Reconnect,
      () => {
        if (Role.Instance.isInAlliance) this.finishFounding();
      },
      this,
    );
  }

  private finishFounding(): void {
    ShowTips("CreateAllianceSuccess");
    this.whenFounded();
    this.hide();
  }

  setData(given: Given, whenFounded: () => void): void {
    this.given = given;
    this.whenFounded = whenFounded;
  }

  onClickCreate(): void {
    const { given } = this;
    // Nothing is sent before setData has been called.
    if (!given) return;
    const isClean = [given.name, given.Instruction].every((text) =>
      SensitiveWordsManager.Instance.check(text),
    );
    if (isClean) Net.requestOnce(Ptl.CreateAllianceReq, given);
    else ShowTips("HaveSensitiveWord");
  }
}
