/*
 * Shows the next step of the rebate with its rewards, the progress and the time left. setView
 * draws it all from the manager, once on start and again with each update message, while setStep
 * picks the control at the bottom. The buttons change nothing here themselves: one leads to the
 * shop, the other sends a request.
 */
import type { Label, Node, Prefab } from "@/engine";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { lobby } from "@/Logic/Main/lobby";
import { NodeLayerName } from "@/Logic/Main/NodeLayerName";
import { Countdown } from "@/Logic/Utils/Countdown";
import { setTimeTXT } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { CumulativeGiftStatus, cumulativegiftMrg } from "./CumulativeGiftManager";

/** What the player gets back at the next step, and how far it is. */
export class CumulativeGiftNode extends PopLayer {
  lbTimeLeft!: Label;
  lbProgress!: Label;
  /** Of the step, in yuan. */
  lbNeed!: Label;
  shelf!: Node;
  itemCell!: Prefab<SimpleItem>;
  btnCharge!: Node;
  btnReceive!: Node;
  received!: Node;

  private readonly countdown = new Countdown(
    this,
    (left) => setTimeTXT(this.lbTimeLeft, left),
    () => this.setStep(),
  );

  override onLoad(): void {
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_CumulativeGift_Update, this.setView, this);
  }

  override start(): void {
    // Data may have come before the popup was opened, so it is drawn at once and not just with the
    // next message.
    this.setView();
  }

  private setView(): void {
    const { step, payNum, endTimeStamp } = cumulativegiftMrg;
    this.countdown.start(endTimeStamp);
    // Comes before the return below, so that received also appears when no step is left.
    this.setStep();
    // After the last step its rewards stay in view.
    if (!step) return;
    // Walks through a copy, so that no child is skipped if destroying one changes the list.
    for (const old of [...this.shelf.children]) old.destroy();
    for (const reward of rewardsOf(step.RewardId, step.RewardCount, step.RewardType)) {
      const item = this.itemCell.instantiate();
      this.shelf.addChild(item.node);
      item.setView(reward);
    }
    this.lbProgress.text = `当前累计充值：${payNum}/${step.PayNum}元`;
    this.lbNeed.text = step.PayNum;
  }

  private setStep(): void {
    const step = cumulativegiftMrg.getStep();
    // The three comparisons exclude each other, so exactly one of the nodes is visible.
    this.btnCharge.active = step === CumulativeGiftStatus.toCharge;
    this.btnReceive.active = step === CumulativeGiftStatus.canReceive;
    this.received.active = step === CumulativeGiftStatus.end;
  }

  onBtnCharge(): void {
    // Without a lobby there is no shop to show, and the popup just closes.
    lobby()?.showNodeLayer(NodeLayerName.ShopLayer);
    this.hide();
  }

  onBtnReceive(): void {
    // The view stays as it is until the manager announces new data, which leads back to setView.
    cumulativegiftMrg.req_Msg_GetPayRebateRewardReq();
  }
}
