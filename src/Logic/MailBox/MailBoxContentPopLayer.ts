/*
 * Shows one mail with its rewards and lets the player claim them. `initData` has to be called once
 * the pop-up is there; it fills the widgets and keeps the mail, which a click on the button then
 * uses for its request.
 */
import { type Button, type Label, LayoutBox, type Node, type Prefab } from "@/engine";
import { transMailText } from "@/Logic/Common/CommonInterface";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";

const { MailState_AlreadyReceive } = proto.MailState;

/** A mail, all of it. */
export class MailBoxContentPopLayer extends PopLayer {
  lbl_title!: Label;
  lbl_sender_name!: Label;
  lbl_content!: Label;
  btn_receive_reward!: Button;
  Getawardtxt!: Node;
  aleadyGetaward!: Node;
  award_item!: Node;
  awardtemp!: Prefab<SimpleItem>;

  /**
   * Null until `initData`; until then a click does nothing.
   */
  private mail: proto.MailInfoData | null = null;

  initData(mail: proto.MailInfoData): void {
    this.mail = mail;
    this.lbl_title.text = mail.mailTitle;
    this.lbl_sender_name.text = mail.senderName;
    this.lbl_content.text = transMailText(mail.mailContent);
    this.award_item.destroyAllChildren();
    // Entries with the id 0 are no rewards and get no item.
    for (const reward of mail.reward.filter(({ rewardId }) => rewardId !== 0)) {
      const item = this.awardtemp.instantiate();
      this.award_item.addChild(item.node);
      item.setView(reward, true);
    }
    // Has to follow the loop, since it measures the row with its items in it.
    this.centerRewards();
    const isClaimed = mail.mailState === MailState_AlreadyReceive;
    this.btn_receive_reward.node.active = mail.reward.length > 0;
    this.btn_receive_reward.interactable = !isClaimed;
    this.aleadyGetaward.active = isClaimed;
    this.Getawardtxt.active = !isClaimed;
  }

  /** Few stand in the middle, many scroll. */
  private centerRewards(): void {
    const row = this.award_item.get(LayoutBox);
    // The padding of an earlier mail would count as part of the row's width, so it is taken away
    // and the row laid out anew before measuring.
    row?.setStyle({ padding: 0 });
    row?.layOut();
    // In a parent 530 wide, a row of 198 leaves 332, so 166 goes to its left. A row wider than its
    // parent keeps no padding and scrolls.
    const spare = (this.award_item.parent?.width ?? 0) - this.award_item.width;
    if (spare > 0) row?.setStyle({ padding: { left: spare / 2 } });
  }

  onClickReceive(): void {
    const { mail } = this;
    if (!mail || mail.mailState === MailState_AlreadyReceive) return;
    // Closes without waiting for the answer; the mail's state isn't changed here.
    Net.requestOnce(Ptl.ReceiveMailRewardReq, { mailID: mail.mailID });
    this.onClickClosed();
  }
}
