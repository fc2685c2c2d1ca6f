import type { Button, Label, Node, Prefab } from "@/engine";
import { checkRewardIsEmotionOrBattleMap } from "@/Logic/Common/CommonInterface";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import {
  openPopup,
  popRewardLayer_Ex,
  popRewardLayer_Vec_Recycle,
  ShowTips,
  setNodeAllGray,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import type { MailInfoBar } from "./MailInfoBar";

type Mail = proto.MailInfoData;

const { MailState_AlreadyRead, MailState_AlreadyReceive, MailState_UnReceive } = proto.MailState;
const Claimed = proto.Msg_ReceiveMailRewardRsp.ErrorCode;
const ClaimedAll = proto.Msg_AutoReceiveMailRewardRsp.ErrorCode;

const isHandled = ({ mailState }: Mail): boolean =>
  mailState === MailState_AlreadyRead || mailState === MailState_AlreadyReceive;

/** Rewards to claim come first, then what is unread, then the rest; the newest of each first. */
const groupOf = (mail: Mail): number => (isHandled(mail) ? 2 : mail.reward.length > 0 ? 0 : 1);

/** What the server and others have written to the player. */
export class MailBoxPopLayer extends PopLayer {
  lbl_mail_count!: Label;
  lbl_none_mail_tip!: Label;
  btn_clean!: Button;
  receivedAll!: Node;
  list_view!: InfiniteList;
  pfb_gm_info_bar!: Prefab<MailInfoBar>;
  pfb_alliance_info_bar!: Prefab<MailInfoBar>;

  private _mail_list: Mail[] = [];

  override onLoad(): void {
    this.list_view.InitRows<Mail>(
      () => this._mail_list,
      ({ type }) =>
        type === proto.MailType.MailType_Alliance
          ? this.pfb_alliance_info_bar
          : this.pfb_gm_info_bar,
    );
    Net.listen(Ptl.GetMailInfoListRsp, ({ mailInfoList }) => this.setMails(mailInfoList), this);
    Net.listen(Ptl.ReceiveMailRewardRsp, this.onClaimed, this);
    Net.listen(Ptl.AutoReceiveMailRewardRsp, this.onAllClaimed, this);
    Net.listen(
      Ptl.RemoveReadMailRsp,
      ({ mailIDList }) =>
        this.setMails(this._mail_list.filter(({ mailID }) => !mailIDList.includes(mailID))),
      this,
    );
    Net.listenLoaclMessage(
      LOCAL_MESSAGE.LocalMsg_NotifyMailStateChange,
      (id) => this.updateMailInfoState([id], MailState_AlreadyRead),
      this,
    );
    // What was claimed last may have come unheard.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.initData, this);
    this.refresh();
  }

  initData(): void {
    Net.request(Ptl.GetMailInfoListReq);
  }

  setMails(mails: readonly Mail[]): void {
    // What carries a reward and has lost its state belongs to none of the groups.
    this._mail_list = mails
      .filter((mail) => mail.reward.length === 0 || isHandled(mail) || isDue(mail))
      .sort((a, b) => groupOf(a) - groupOf(b) || b.mailTimestamp - a.mailTimestamp);
    this.refresh();
  }

  private refresh(): void {
    const { MaxMailCount } = tab.Data.GetKeyValue_ConfigTable();
    const mails = this._mail_list;
    this.lbl_mail_count.text = `${mails.length}/${MaxMailCount}`;
    this.lbl_none_mail_tip.node.active = mails.length === 0;
    const canClean = mails.some(isHandled);
    this.btn_clean.interactable = canClean;
    setNodeAllGray(this.btn_clean.node, !canClean);
    setNodeAllGray(this.receivedAll, !mails.some(isDue));
    this.list_view.Reload();
  }

  private updateMailInfoState(ids: readonly number[], state: proto.MailState): void {
    const moved = this._mail_list.filter((mail) => ids.includes(mail.mailID) && !isHandled(mail));
    if (moved.length === 0) return;
    for (const mail of moved) mail.mailState = state;
    this.setMails(this._mail_list);
    if (this._mail_list.every(isHandled))
      ReddotManager.getInstance().UpdateRedDot(RedDotType.NewMail, false);
  }

  // --- Rewards ---

  private onClaimed({ result, mailID, reward }: proto.Msg_ReceiveMailRewardRsp): void {
    if (result === Claimed.AlreadyReceive) ShowTips("MailRewardReceived");
    else if (result === Claimed.PastDue) ShowTips("MailRewardPastDue");
    else if (result === Claimed.Inexistence) ShowTips("MailInexistence");
    // The list is out of date, then.
    if (result !== Claimed.Succeed) {
      this.initData();
      return;
    }
    popRewardLayer_Ex(reward, () => register(reward));
    this.updateMailInfoState([mailID], MailState_AlreadyReceive);
    tellOfCups(reward);
  }

  onBtnReceivedAll(): void {
    if (this._mail_list.some(isDue)) Net.requestOnce(Ptl.AutoReceiveMailRewardReq);
    else ShowTips("MailRewardReceived_All");
  }

  private onAllClaimed(answer: proto.Msg_AutoReceiveMailRewardRsp): void {
    const { result, mailIDList, rewardList } = answer;
    if (result === ClaimedAll.NotReceiveReward) ShowTips("MailInexistence");
    if (result !== ClaimedAll.Succeed) {
      this.initData();
      return;
    }
    const rewards = rewardList.flatMap(({ awards }) => awards);
    popRewardLayer_Vec_Recycle(rewardList, () => {
      register(rewards);
      tellOfCups(rewards);
    });
    this.updateMailInfoState(mailIDList, MailState_AlreadyReceive);
  }

  onClickClean(): void {
    openPopup("prefab/MailConfirmRemove");
  }
}

const isDue = ({ mailState, reward }: Mail): boolean =>
  mailState === MailState_UnReceive && reward.length > 0;

function register(rewards: readonly proto.RewardSimpleInfo[]): void {
  for (const { rewardId, rewardType } of rewards)
    checkRewardIsEmotionOrBattleMap(rewardId, rewardType);
}

function tellOfCups(rewards: readonly proto.RewardSimpleInfo[]): void {
  const { RewardType_SeasonScore } = tab.RewardType;
  if (rewards.some(({ rewardType }) => rewardType === RewardType_SeasonScore))
    Net.pushLoaclMessage(LOCAL_MESSAGE.MailGetScore2RefreshBattleScore);
}
