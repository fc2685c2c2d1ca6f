/*
 * Offers to finish a task at once and sees the payment through. initData has to come first, as it
 * sets the task and the prices; a click then either sends the request or, if the player has too
 * little, opens the way to the shop. The popup closes once the server agrees, and the celebration
 * follows.
 */
import { palette } from "@/art/style";
import type { Button, Label } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** Finishes a task of the ladder at once, for gold or for diamonds. */
export class RainbowTaskImmFinishPop extends PopLayer {
  btn_cost_gold!: Button;
  lbl_cost_gold!: Label;
  btn_cost_diamond!: Button;
  lbl_cost_diamond!: Label;

  private _task_uuid = "";
  /**
   * Not part of the request; kept for the celebration after it.
   */
  private _star_level = 0;

  override onLoad(): void {
    Net.listen(Ptl.ImmFinishRainbowTaskRsp, this.onFinished, this);
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_JumpShop, () => this.hide(), this);
    // The task may have been finished, and only the answer was lost.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, () => this.hide(), this);
  }

  initData(uuid: string, starLevel: number): void {
    this._task_uuid = uuid;
    this._star_level = starLevel;
    const { gold, diamonds } = prices();
    showPrice(this.lbl_cost_gold, gold, Role.Instance.Gold);
    showPrice(this.lbl_cost_diamond, diamonds, Role.Instance.Diamond);
  }

  /**
   * Price and balance are read again at the click, as the balance may have changed since the popup
   * opened.
   */
  onClickGold(): void {
    this.pay(true, prices().gold <= Role.Instance.Gold);
  }

  onClickDiamond(): void {
    this.pay(false, prices().diamonds <= Role.Instance.Diamond);
  }

  private async pay(bCostGold: boolean, isAffordable: boolean): Promise<void> {
    if (isAffordable) {
      // Nothing is deducted or closed here; that waits for onFinished.
      Net.requestOnce(Ptl.ImmFinishRainbowTaskReq, { bCostGold, taskUUID: this._task_uuid });
      return;
    }
    const hint = await openPopup("prefab/JumpShop");
    // True when it is diamonds that are lacking, false for gold.
    hint?.initData(!bCostGold);
  }

  private async onFinished({ result }: proto.Msg_ImmFinishRainbowTaskRsp): Promise<void> {
    // After a refusal the popup stays open, so the player can choose again.
    if (result !== proto.Msg_ImmFinishRainbowTaskRsp.ErrorCode.Succeed) return;
    this.hide();
    const effect = await openPopup("prefab/ImmFinishRainbowTaskEffect");
    effect?.initData(this._star_level);
  }
}

function prices() {
  const settings = tab.Data.GetKeyValue_ConfigTable();
  return {
    gold: settings.ImmFinishRainbowTaskCostGold,
    diamonds: settings.ImmFinishRainbowTaskCostDiamond,
  };
}

function showPrice(label: Label, price: number, owned: number): void {
  label.text = price;
  // Owning exactly the price is enough: 100 of 100 keeps the normal colour, 99 of 100 turns bad.
  label.node.color = owned < price ? palette.bad : palette.text;
}
