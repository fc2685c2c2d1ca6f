import type { Button, EditBox, Label } from "@/engine";
import type { TipKey } from "@/generated/tips";
import { Role } from "@/Logic/Common/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { isChEngNumber, LONGEST_NAME } from "./nameRules";

const { Succeed, SensitiveWordError, LengthInvalid, NameRepeat } =
  proto.Msg_ChangeNameRsp.ErrorCode;

const refusals: Readonly<Partial<Record<proto.Msg_ChangeNameRsp.ErrorCode, TipKey>>> = {
  [SensitiveWordError]: "ChangeNameError1",
  [LengthInvalid]: "ChangeNameError2",
  [NameRepeat]: "ChangeNameError3",
};

/** The player chooses a name: free the first times, then for diamonds. */
export class changeName extends PopLayer {
  r_name!: EditBox;
  btn_free!: Button;
  btn_cost!: Button;
  lbl_cost_diamond!: Label;
  lbl_change_name_tip!: Label;

  override onLoad(): void {
    // A newcomer has to choose one.
    this.notCloseWhenClickEmpty = Role.Instance.IsGuideFinished() ? 0 : 1;
    this.showPrice(false);
    Net.listen(
      Ptl.HowManyTimesChangeNameRsp,
      ({ count, costDiamond }) => {
        this.lbl_cost_diamond.text = costDiamond;
        this.showPrice(count >= tab.Data.GetKeyValue_ConfigTable().FreeChangeNameTimes);
      },
      this,
    );
    Net.listen(Ptl.ChangeNameRsp, this.onAnswer, this);
    this.r_name.node.on("editing-ended", this.endedEditBox, this);
    this.r_name.text = Role.Instance.Name;
    this.endedEditBox();
  }

  private showPrice(costs: boolean): void {
    this.btn_cost.node.active = costs;
    this.btn_free.node.active = !costs;
    this.lbl_change_name_tip.node.active = !costs;
  }

  requestHowManyTimesChangeName(): void {
    Net.request(Ptl.HowManyTimesChangeNameReq);
  }

  hideCloseBtn(): void {
    const close = this.node.find("window/close");
    if (close) close.active = false;
  }

  /** Names given at the start may have a prefix, which isn't meant to stay. */
  endedEditBox(): void {
    const { text } = this.r_name;
    this.r_name.text = Role.Instance.IsGuideFinished()
      ? [...text].slice(0, LONGEST_NAME).join("")
      : text.slice(text.indexOf("_") + 1);
  }

  confirm(): void {
    const name = this.r_name.text;
    const { ChangeNameDiamondCost } = tab.Data.GetKeyValue_ConfigTable();
    if (this.btn_cost.node.active && Role.Instance.Diamond < ChangeNameDiamondCost)
      ShowTips("DiamondNotEnough");
    else if (!isChEngNumber(name)) ShowTips("OnlyChOrEngOrNum");
    else if (!SensitiveWordsManager.Instance.check(name)) ShowTips("ChangeNameError1");
    else Net.request(Ptl.ChangeNameReq, { name });
  }

  private onAnswer({ result, name }: proto.Msg_ChangeNameRsp): void {
    const refusal = refusals[result];
    if (refusal) ShowTips(refusal);
    if (result !== Succeed) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChangeNameSuccess, name);
    this.hide();
  }
}
