/*
 * Shows the player's mails with a counter, a hint for an empty box, two bulk actions and a list.
 * Everything is drawn from the mails that MailManager holds, and nothing is changed here. A
 * request for the list is answered into the manager, whose local message then leads back to
 * refresh.
 */
import type { Button, Label, Node, Prefab } from "@/engine";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { openPopup, ShowTips, setNodeAllGray } from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { MailInfoBar } from "./MailInfoBar";
import { isDue, isHandled, MailManager } from "./MailManager";

/** The player's mails, to read and to claim. */
export class MailBoxPopLayer extends PopLayer {
  lbl_mail_count!: Label;
  lbl_none_mail_tip!: Label;
  btn_clean!: Button;
  receivedAll!: Node;
  list_view!: InfiniteList;
  pfb_gm_info_bar!: Prefab<MailInfoBar>;
  pfb_alliance_info_bar!: Prefab<MailInfoBar>;

  private get mails() {
    return MailManager.getInstance().mails;
  }

  override onLoad(): void {
    // The rows come through a function because setMails replaces the manager's array; a reference
    // taken here would go stale.
    this.list_view.InitRows<proto.MailInfoData>(
      () => this.mails,
      ({ type }) =>
        type === proto.MailType.MailType_Alliance
          ? this.pfb_alliance_info_bar
          : this.pfb_gm_info_bar,
    );
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyMailStateChange, this.refresh, this);
    // The push only tells that there is something new, so the list itself has to be asked for.
    Net.listen(Ptl.PushNewMailTip, this.ask, this);
    Net.keepUpToDate(this.ask, this);
    // Draws what the manager already holds, without waiting for an answer.
    this.refresh();
  }

  private ask(): void {
    Net.request(Ptl.GetMailInfoListReq);
  }

  private refresh(): void {
    const { MaxMailCount } = tab.Data.GetKeyValue_ConfigTable();
    const { mails } = this;
    this.lbl_mail_count.text = `${mails.length}/${MaxMailCount}`;
    this.lbl_none_mail_tip.node.active = mails.length === 0;
    // One handled mail is enough to allow cleaning, whatever else is still unread.
    const canClean = mails.some(isHandled);
    this.btn_clean.interactable = canClean;
    setNodeAllGray(this.btn_clean.node, !canClean);
    setNodeAllGray(this.receivedAll, !mails.some(isDue));
    this.list_view.Reload();
  }

  /**
   * Checks again on the tap, so with nothing due the player gets a tip and no request goes out.
   */
  onBtnReceivedAll(): void {
    if (this.mails.some(isDue)) Net.requestOnce(Ptl.AutoReceiveMailRewardReq);
    else ShowTips("MailRewardReceived_All");
  }

  onClickClean(): void {
    openPopup("prefab/MailConfirmRemove");
  }
}
