/*
 * Fills one row of the mail list and handles its two taps, claiming the reward and opening the
 * mail. UpdateContent keeps the mail it draws, and both taps work on that one. A claim only sends
 * a request, so the row changes once the answer has reached the manager. Reading is marked in the
 * manager at once.
 */
import type { Button, Label, Node, Sprite } from "@/engine";
import { getTimeDiffString, setAllianceBadge } from "@/Logic/Alliance/AllianceCommonInterface";
import { transMailText } from "@/Logic/Common/CommonInterface";
import type { SimpleItem } from "@/Logic/Common/items/SimpleItem";
import { showSpeedUp } from "@/Logic/Common/items/showSpeedUp";
import type { PlayerCard } from "@/Logic/Common/portraits/PlayerCard";
import { InfiniteCell } from "@/Logic/InfiniteList/InfiniteCell";
import { getServerUtcTime, openPopup, setNodeAllGray, setTexture } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { isHandled, MailManager } from "./MailManager";

const { MailState_AlreadyRead, MailState_UnRead, MailState_UnReceive } = proto.MailState;

/** Of the text, what stands in the list. */
const PREVIEW = 36;

/** A mail in the box. */
export class MailInfoBar extends InfiniteCell<proto.MailInfoData> {
  lbl_title!: Label;
  lbl_sender_name!: Label;
  lbl_content!: Label;
  /** Of the sender: a face, or the badge of an alliance. */
  node_player_head?: PlayerCard;
  /**
   * A row has one of the two sender fields, depending on its prefab, so UpdateContent tests for
   * both.
   */
  spr_alliance_icon?: Sprite;
  node_time!: Node;
  lbl_cut_down!: Label;
  btn_receive_reward!: Button;
  reward!: SimpleItem;
  /** How long the reward opens boxes faster. */
  node_buff!: Node;
  lbl_buff_time!: Label;
  /** Stands in the place of a reward, open or closed. */
  spr_letter!: Sprite;
  spr_red_dot!: Node;
  spr_already_dispose!: Node;

  /**
   * Null until the first UpdateContent; until then both taps do nothing.
   */
  private mail: proto.MailInfoData | null = null;

  UpdateContent(mail: proto.MailInfoData): void {
    this.mail = mail;
    const { mailTitle, senderName, iconID, mailState, rewardValidTime } = mail;
    this.lbl_title.text = mailTitle;
    this.lbl_sender_name.text = senderName;
    const text = transMailText(mail.mailContent);
    // A text of 36 characters stays whole; one of 37 is cut to 36 and gets five dots.
    this.lbl_content.text = text.length > PREVIEW ? `${text.slice(0, PREVIEW)}.....` : text;
    this.node_player_head?.initData(iconID, 1, false, true);
    if (this.spr_alliance_icon) setAllianceBadge(this.spr_alliance_icon, iconID);

    const isOver = isHandled(mail);
    this.spr_already_dispose.active = isOver;
    const isNew = mailState === MailState_UnReceive || mailState === MailState_UnRead;
    this.spr_red_dot.active = isNew;

    const timeLeft = rewardValidTime - getServerUtcTime();
    // Only an unclaimed reward whose time isn't up has a countdown. The label is set in any case,
    // as it is hidden along with this node.
    this.node_time.active = mailState === MailState_UnReceive && timeLeft > 0;
    this.lbl_cut_down.text = getTimeDiffString(timeLeft);

    // Just the first reward is shown, even if the mail carries more.
    const [reward] = mail.reward;
    this.btn_receive_reward.node.active = reward !== undefined;
    this.spr_letter.node.active = reward === undefined;
    setTexture(this.spr_letter, isOver ? "mail/open" : "mail/closed");
    this.reward.setView(reward, true);
    setNodeAllGray(this.btn_receive_reward.node, !isNew);
    // Without a reward the badge may keep its old state, since it hangs below the claim button,
    // which is hidden then.
    if (reward) showSpeedUp(this.node_buff, this.lbl_buff_time, reward.rewardId, reward.rewardType);
  }

  onClickReceive(): void {
    if (this.mail) Net.requestOnce(Ptl.ReceiveMailRewardReq, { mailID: this.mail.mailID });
  }

  async onClickOpenMail(): Promise<void> {
    const { mail } = this;
    if (!mail) return;
    const popup = await openPopup("prefab/MailBoxContentPopLayer");
    popup?.initData(mail);
    // Checked after the wait, so a mail that was handled meanwhile isn't reported again. A mail
    // with a reward to claim is in another state and stays unclaimed when opened.
    if (mail.mailState !== MailState_UnRead) return;
    const { mailID } = mail;
    Net.request(Ptl.ReadMailReq, { mailID });
    // Doesn't wait for the answer: handle sorts the mails again, updates the red dot and has the
    // box redrawn.
    MailManager.getInstance().handle([mailID], MailState_AlreadyRead);
  }
}
