/*
 * Lets a player bind a phone number in two steps through SdkManager, a message with a code and
 * then the check of that code, and afterwards claim the reward with the same button. A successful
 * check is reported to the server with DoBoundPhoneReq; what the page shows about binding and
 * reward comes from this.record, not from the boxes. The pause between two messages lives in this
 * object and starts once the host reports a message sent.
 */
import type { Button, EditBox, Label, Node, Prefab, Toggle } from "@/engine";
import { ActivityController } from "@/Logic/Activity/ActivityController";
import { ActivityPage } from "@/Logic/Activity/window/ActivityPage";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const SECONDS_BETWEEN_CODES = 60;
/** A host may never answer. */
const LONGEST_ANSWER = 10;

/** Brings a reward for a phone number, which the host checks by a short message. */
export class BindPhoneActivity extends ActivityPage {
  phoneBox!: EditBox;
  codeBox!: EditBox;
  agreement!: Toggle;
  btnSend!: Button;
  lbSend!: Label;
  btnBind!: Button;
  lbBind!: Label;
  items!: Node;
  item!: Prefab<SimpleItem>;

  protected readonly id = tab.LimitActivityID.LimitActivityID_PhoneNumber;

  private _smssendable = true;
  private _smscountdown = SECONDS_BETWEEN_CODES;

  private get _isBound(): boolean {
    return this.record.boundphoneinfo?.bbound ?? false;
  }

  private get _isGetAward(): boolean {
    return this.record.boundphoneinfo?.bgetaward ?? false;
  }

  override start(): void {
    for (const row of tab.Data.BoundPhone)
      for (const reward of rewardsOf(
        row.RewardIDArrbound,
        row.RewardCountArrbound,
        row.RewardTypebound,
      )) {
        const item = this.item.instantiate();
        this.items.addChild(item.node);
        item.setView(reward);
        item.setNameVisible(false);
      }
    ActivityController.getInstance().markPhoneNumberFlag();
    Net.keepUpToDate(() => Net.request(Ptl.BoundPhoneInfoReq), this);
  }

  /**
   * The label has three states: not bound, bound with the reward due, and done. A record with
   * bgetaward true but bbound false, as after unbinding, offers binding again.
   */
  protected refreshView(): void {
    const isDone = this._isBound && this._isGetAward;
    const reward = isDone ? "已领取" : "领取奖励";
    this.lbBind.text = this._isBound ? reward : "绑定手机号";
    this.btnBind.node.grey = isDone;
  }

  onSendSms(): void {
    const phone = this.phoneBox.text;
    if (this._isBound) ShowTipsOfCustomString("已绑定");
    else if (!this._smssendable) ShowTipsOfCustomString("已发送");
    else if (!/^\d{11}$/.test(phone)) ShowTipsOfCustomString("请填写手机号");
    else {
      const release = this.hold(this.btnSend);
      const sent = () => {
        release();
        this._smssendable = false;
        // The direct call after schedule takes the first second off at once, so the label shows 59
        // and not 60, and the button opens again after 59 more ticks.
        this.schedule(this.countdown, 1);
        this.countdown();
      };
      SdkManager.Instance.sendPhoneSMS(phone, sent, release);
    }
  }

  /**
   * An arrow function kept in a field, so that schedule and unschedule get the same function and
   * this stays bound. At 0 the count goes back to 60 for the next message.
   */
  private readonly countdown = (): void => {
    this._smscountdown--;
    this._smssendable = this._smscountdown <= 0;
    if (this._smssendable) {
      this._smscountdown = SECONDS_BETWEEN_CODES;
      this.unschedule(this.countdown);
    }
    this.lbSend.text = this._smssendable ? "发送验证码" : `${this._smscountdown}秒`;
    this.btnSend.node.grey = !this._smssendable;
  };

  onBoundPhone(): void {
    const [phoneNo, code] = [this.phoneBox.text, this.codeBox.text];
    if (this._isBound && this._isGetAward) ShowTipsOfCustomString("已领取奖励");
    else if (this._isBound) Net.requestOnce(Ptl.BoundPhoneReq);
    else if (code === "") ShowTipsOfCustomString("请填写验证码");
    else if (!this.agreement.checked) ShowTipsOfCustomString("您需要先勾选授权信息");
    else {
      const release = this.hold(this.btnBind);
      const bound = () => {
        release();
        Net.requestOnce(Ptl.DoBoundPhoneReq, { phoneNo });
      };
      const failed = () => {
        release();
        ShowTipsOfCustomString("绑定失败！");
      };
      SdkManager.Instance.bindPhone(phoneNo, code, bound, failed);
    }
  }

  /** Until the host has answered: a second call would be refused, or send a second message. */
  private hold(button: Button): () => void {
    // Runs on the answer or after 10 seconds, whichever comes first; the answer also takes the
    // timer away, so that it can't free the button during a later hold.
    const release = () => {
      this.unschedule(release);
      button.interactable = true;
    };
    button.interactable = false;
    this.scheduleOnce(release, LONGEST_ANSWER);
    return release;
  }
}
