import type { Button, EditBox, Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { SensitiveWordsManager } from "@/Logic/Utils/SensitiveWordsManager";
import { isChEngNumber, LONGEST_NAME } from "./name.rules";

/** Asks for a new name, which is free or costs diamonds. */
export abstract class NamePopLayer extends PopLayer {
  r_name!: EditBox;
  btn_free!: Button;
  btn_cost!: Button;
  lbl_cost_diamond!: Label;
  lbl_change_name_tip!: Label;

  /** In diamonds, unless it is free. */
  protected abstract readonly price: number;

  /** The name may be used, and can be paid for. */
  protected abstract take(name: string): void;

  override onLoad(): void {
    this.r_name.node.on("editing-ended", this.endedEditBox, this);
  }

  protected offer(name: string): void {
    this.r_name.text = name;
    this.endedEditBox();
  }

  protected showPrice(costs: boolean): void {
    this.btn_cost.node.active = costs;
    this.btn_free.node.active = !costs;
    this.lbl_change_name_tip.node.active = !costs;
  }

  /** Names given at the start may have a prefix, which isn't meant to stay. */
  endedEditBox(): void {
    const { text } = this.r_name;
    this.r_name.text = Role.Instance.IsGuideFinished()
      ? [...text].slice(0, LONGEST_NAME).join("")
      : text.slice(text.indexOf("_") + 1);
  }

  onClickOk(): void {
    const name = this.r_name.text;
    if (this.btn_cost.node.active && Role.Instance.Diamond < this.price)
      ShowTips("DiamondNotEnough");
    else if (!isChEngNumber(name)) ShowTips("OnlyChOrEngOrNum");
    else if (!SensitiveWordsManager.Instance.check(name)) ShowTips("ChangeNameError1");
    else this.take(name);
  }
}
