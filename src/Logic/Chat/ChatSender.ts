import type { Button, EditBox, Label, Node, Sprite } from "@/engine";
import { checkStringIsAllSpace } from "@/Logic/Alliance/AllianceCommonInterface";
import { Role } from "@/Logic/Common/account/Role";
import { CheckFunctionIsOpenWithTip, checkFunctionIsOpen } from "@/Logic/Common/CommonInterface";
import { EmoteKind } from "@/Logic/Fight/emoteKind";
import type { FightEmojiSelector } from "@/Logic/Fight/FightEmojiSelector";
import { FightMsgManager } from "@/Logic/Fight/FightMsgManager";
import { peakMatchManager } from "@/Logic/PeakMatch/peakMatchManager";
import {
  getPveMaxCount,
  getServerUtcTime,
  openPopup,
  ShowTips,
  ShowTipsOfCustomString,
  setGray,
} from "@/Logic/Utils/GameUtils";
import { PopLayer } from "@/Logic/Utils/PopLayer";
import { Waiting } from "@/Logic/Utils/Waiting";
import { WaitingTag } from "@/Logic/Utils/WaitingTag";
import { FightPtl, Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { Analytics, CAEvtID, CAEvtName } from "@/Update/Analytics";
import { CheckHaveBannedCard } from "./ChatCommonInterface";
import { ManagerChatFightMsg } from "./ManagerChatFightMsg";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "./ManagerPrivateChatMsg";
import { RequestPvePathType, SignRequestPvEPath } from "./SignRequestPvEPath";
import { pushTeamLine } from "./teamLine";

const { WorldChannel, AllianceChannel, PrivateChannel, FightPrivateChannel } =
  proto.ChatChannelType;
const { FightType } = proto;
const { OpenFunctionName_CooperationModel, OpenFunctionName_RaidPveBoss } = tab.OpenFunctionName;

const Text = proto.Msg_ChatSendMessageRsp.ErrorCode;
const textRefusals = {
  [Text.Failed]: null,
  [Text.SensitiveWordError]: "HaveSensitiveWord",
  [Text.CD]: "ChatCD",
  [Text.NoAlliance]: "NoAllianceTip",
  [Text.NotFriend]: "NoFriendOfChatTip",
} as const;

const Emote = proto.Msg_ChatSendEmojiRsp.ErrorCode;
const emoteRefusals = {
  [Emote.Failed]: null,
  [Emote.EmojiNotExist]: "EmotionIDNotExist",
  [Emote.CD]: "ChatCD",
  [Emote.NoAlliance]: "NoAllianceTip",
  [Emote.NotFriend]: "NoFriendOfChatTip",
} as const;

/** The part of the chat page by which the player speaks, and invites others to fights. */
export abstract class ChatSender extends PopLayer {
  editbox_chat!: EditBox;
  btn_send!: Button;
  lbl_send!: Label;
  spr_send_bg!: Sprite;
  node_cd_layout!: Node;
  lbl_cd!: Label;
  btn_emotion!: Button;
  node_emoji_selector!: FightEmojiSelector;
  btn_friendly_match?: Button;
  btn_infiniteDefense?: Button;
  btn_raidPveBossInvite?: Button;

  /** What the server hasn't answered yet. */
  private sent: Partial<proto.Msg_ChatSendMessageReq> | null = null;

  /** The server has taken a line. */
  protected abstract checkJumpFromFriend2Chat(): void;
  /** The player's own line is in the list already. */
  protected abstract showOwnLine(): void;

  override onLoad(): void {
    this.node_emoji_selector.setEmotionCallback((id, kind) => this.sendEmote(id, kind));
    this.node_emoji_selector.setSilentVisible(false);
    Net.listen(Ptl.ChatSendMessageRsp, this.onTextAnswered, this);
    Net.listen(Ptl.ChatSendEmojiRsp, this.onEmoteAnswered, this);
    Net.listen(Ptl.GetPveStatusRsp, this.onPveStatus, this);
    Net.listen(Ptl.GetRaidPveBossStatusRsp, this.onRaidStatus, this);
    // What was under way when the line broke was heard by nobody.
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_Reconnect, this.giveBack, this);
    this.refreshChatCD();
  }

  private get channel(): proto.ChatChannelType {
    return ManagerLocalChatMsg.getInstance().CurrentChannel;
  }

  // --- The world's channel takes a line every few seconds ---

  checkCDIsOver(): boolean {
    return this.channel !== WorldChannel || this.secondsLeft <= 0;
  }

  private get secondsLeft(): number {
    return ManagerLocalChatMsg.getInstance().ChatCD - getServerUtcTime();
  }

  refreshChatCD(): void {
    this.schedule(this.countDown, 1);
    this.countDown();
  }

  private readonly countDown = (): void => {
    const isReady = this.checkCDIsOver();
    this.setSendBtnState(isReady);
    if (isReady) this.unschedule(this.countDown);
    else this.lbl_cd.text = this.secondsLeft;
  };

  private setSendBtnState(isReady: boolean): void {
    setGray(this.spr_send_bg, !isReady);
    this.node_cd_layout.active = !isReady;
    this.lbl_send.node.opacity = isReady ? 255 : 0;
  }

  // --- Texts and emotes ---

  private canSpeak(): boolean {
    return this.checkOpenConditionArrive() && this.checkIsSelectChatPrivateObj();
  }

  private checkOpenConditionArrive(): boolean {
    if (this.channel !== WorldChannel) return true;
    const { OpenFunctionName_TextEmotionChat } = tab.OpenFunctionName;
    const { bArrive, tip } = CheckFunctionIsOpenWithTip(OpenFunctionName_TextEmotionChat);
    if (!bArrive) ShowTipsOfCustomString(tip);
    return bArrive;
  }

  private checkIsSelectChatPrivateObj(): boolean {
    const isSelected = this.channel !== PrivateChannel || this.receiverUUID !== "";
    if (!isSelected) ShowTips("UnSelectChatPrivateObj");
    return isSelected;
  }

  private get receiverUUID(): string {
    return ManagerPrivateChatMsg.getInstance().CurrentPrivateObj;
  }

  onClickSendNormalTextMsg(): void {
    if (!this.canSpeak()) return;
    const message = this.editbox_chat.text;
    if (!this.checkCDIsOver()) {
      ShowTips("ChatCD");
      return;
    }
    if (checkStringIsAllSpace(message)) {
      // A second tap on what is under way needs no advice.
      if (!this.sent) ShowTips("StringIsEmpty");
      return;
    }
    this.editbox_chat.text = "";
    const { channel, receiverUUID } = this;
    if (channel === FightPrivateChannel) {
      this.sayToTeam(message);
      return;
    }
    this.sent = { message, channel, receiverUUID };
    Net.request(Ptl.ChatSendMessageReq, this.sent);
  }

  /** The partner in the fight gets it by way of the fight; nobody sends it back. */
  private sayToTeam(content: string): void {
    pushTeamLine(FightMsgManager.Instance.myFightData, content);
    this.showOwnLine();
    Net.request(FightPtl.FightChatContent, { content });
  }

  onEditBoxEnd(): void {
    const { ChatTextLimitLen } = tab.Data.GetKeyValue_ConfigTable();
    if (this.editbox_chat.text.length > ChatTextLimitLen) ShowTips("ChatMsgTextLimitLen");
  }

  onClickEmotionSelector(): void {
    if (!this.canSpeak()) return;
    if (this.checkCDIsOver()) this.setEmojiSelectorNodeVisible(true);
    else ShowTips("ChatCD");
  }

  setEmojiSelectorNodeVisible(visible: boolean): void {
    this.node_emoji_selector.node.active = visible;
  }

  private sendEmote(emojiID: number, kind: EmoteKind): void {
    const { channel, receiverUUID } = this;
    if (channel !== FightPrivateChannel) {
      Net.requestOnce(Ptl.ChatSendEmojiReq, { emojiID, channel, receiverUUID });
      return;
    }
    // The fight shows it to both.
    if (kind === EmoteKind.Emote) {
      Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_FightChatMsgEmoji, emojiID);
      return;
    }
    console.log("发送文字表情");
    Net.pushLoaclMessage(LOCAL_MESSAGE.Localmsg_FightChatMsgEmojiTXT, emojiID);
  }

  /** To be mended, or sent again, but not to others. */
  private giveBack(): void {
    const { sent, channel, receiverUUID } = this;
    this.sent = null;
    const isHere = sent?.channel === channel && sent.receiverUUID === receiverUUID;
    if (isHere) this.editbox_chat.text ||= sent.message ?? "";
  }

  private onTextAnswered({ result, cd }: proto.Msg_ChatSendMessageRsp): void {
    if (result === Text.Succeed) {
      this.sent = null;
      this.onSaid(cd);
      return;
    }
    this.giveBack();
    const tip = textRefusals[result];
    if (tip) ShowTips(tip);
  }

  private onEmoteAnswered({ result, cd }: proto.Msg_ChatSendEmojiRsp): void {
    if (result === Emote.Succeed) {
      this.onSaid(cd);
      this.setEmojiSelectorNodeVisible(false);
      return;
    }
    const tip = emoteRefusals[result];
    if (tip) ShowTips(tip);
  }

  private onSaid(cd: number): void {
    if (this.channel === WorldChannel) ManagerLocalChatMsg.getInstance().ChatCD = cd;
    this.refreshChatCD();
    this.checkJumpFromFriend2Chat();
  }

  // --- Invitations to whoever reads the channel ---

  /** The same kind of fight counts apart in the world's channel and in the alliance's. */
  private ofChannel<T>(inWorld: T, inAlliance: T): T {
    return this.channel === WorldChannel ? inWorld : inAlliance;
  }

  private async invite(type: proto.FightType): Promise<void> {
    const dialog = await openPopup("prefab/InvitationFightConfirm");
    dialog?.setFightType(type);
  }

  /** To a duel or a defence. Raids open later. */
  private canInvite(): boolean {
    if (peakMatchManager.isInPeakMatch()) return false;
    const isOpen = checkFunctionIsOpen(OpenFunctionName_CooperationModel);
    if (!isOpen) ShowTips("CooperationFightOpenTip");
    return isOpen;
  }

  onClickFriendlyMatch(): void {
    if (!this.canInvite()) return;
    this.invite(this.ofChannel(FightType.WorldChannelPvP, FightType.AlliancePvP));
    report(CAEvtName.ClickFriendlyMatch);
  }

  onClickInfiniteDefense(): void {
    if (!this.canInvite()) return;
    if (CheckHaveBannedCard()) {
      ShowTips("PveBanned");
      return;
    }
    report(CAEvtName.ClickInfiniteInvitation);
    const { SEND_PVE_INVITATION } = RequestPvePathType;
    SignRequestPvEPath.getInstance().setPvePath(SEND_PVE_INVITATION, -1, "chat");
    Waiting.Show(WaitingTag.GetPveStatus);
    Net.request(Ptl.GetPveStatusReq);
  }

  onClickRaidPveBossInvite(): void {
    if (peakMatchManager.isInPeakMatch()) return;
    const { ownPower = 0, costPowerOnecTime = 0 } = Role.Instance.RaidPveBossInfo ?? {};
    if (!checkFunctionIsOpen(OpenFunctionName_RaidPveBoss)) ShowTips("RaidPvebossNotOpen");
    else if (ownPower < costPowerOnecTime) ShowTipsOfCustomString("能量不足");
    else {
      report(CAEvtName.onClickRaidPveBossInvite);
      const { WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss } = FightType;
      this.invite(this.ofChannel(WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss));
    }
  }

  // --- Answers to what the player asked here, also by accepting somebody's invitation ---

  private onPveStatus({ pveCount }: proto.Msg_GetPveStatusRsp): void {
    const question = SignRequestPvEPath.getInstance();
    if (!this.node.activeInTree || !question.takeAnswer("chat")) return;
    Waiting.Hide(WaitingTag.GetPveStatus);
    const type = this.ofChannel(FightType.WorldChannelPvE, FightType.AlliancePvE);
    if (getPveMaxCount() <= pveCount) ShowTips("HeZuoCishubuzu");
    else if (question.getPvePath() === RequestPvePathType.SEND_PVE_INVITATION) this.invite(type);
    else this.accept(type);
  }

  private onRaidStatus({ pveBossCount, pveBossCountMax }: proto.Msg_GetRaidPveBossStatusRsp): void {
    if (!this.node.activeInTree || !SignRequestPvEPath.getInstance().takeAnswer("chat")) return;
    Waiting.Hide(WaitingTag.GetPveBossStatus);
    const { WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss } = FightType;
    if (pveBossCount >= pveBossCountMax) ShowTips("PveBossHeZuoCishubuzu");
    else this.accept(this.ofChannel(WorldChannelRaidPveBoss, AllianceChannelRaidPveBoss));
  }

  private accept(type: proto.FightType): void {
    const roomID = SignRequestPvEPath.getInstance().getSaveRoomID() ?? -1;
    const channel = this.ofChannel(WorldChannel, AllianceChannel);
    ManagerChatFightMsg.getInstance().accept({ type, roomID, channel });
  }
}

const report = (event: CAEvtName): void =>
  Analytics.Instance.EventSuccess(CAEvtID.EventTracking, event);
