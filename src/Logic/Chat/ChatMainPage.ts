import type { Button, ClipPlayer, Label, Node, Prefab, Toggle } from "@/engine";
import { Role } from "@/Logic/Common/account/Role";
import type { InfiniteList } from "@/Logic/InfiniteList/InfiniteList";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { ChatSender } from "./ChatSender";
import type { ChatPrivateObjPfb } from "./cells/ChatPrivateObjPfb";
import { ManagerLocalChatMsg } from "./ManagerLocalChatMsg";
import { ManagerPrivateChatMsg, type PrivateObj } from "./ManagerPrivateChatMsg";
import { MessageRows, type MessageTemplates } from "./MessageRows";
import {
  GetChatMsgCacheList,
  GetUnreadMsgCountOfChat,
  ResetChatInfo,
  ResetUnreadMsgOfChat,
} from "./openView";

const { InValid, WorldChannel, AllianceChannel, PrivateChannel, FightPrivateChannel } =
  proto.ChatChannelType;

/** How the player came to a conversation. */
enum ChatPageEntry {
  DirectEnterChatPage = 1,
  JumpFromFriend = 2,
}

/** The list counts as read to its end when no more than this is left of it. */
const NEARLY = 25;
const SCROLL_SECONDS = 0.1;

const channels = () => ManagerLocalChatMsg.getInstance();
const conversations = () => ManagerPrivateChatMsg.getInstance();

export interface ChatMainPage extends MessageTemplates {}

/** Where players talk: to everybody, to their alliance, or to one friend. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the layout gives the templates
export class ChatMainPage extends ChatSender {
  lbl_title?: Label;
  toggle_world?: Toggle;
  toggle_private?: Toggle;
  toggle_alliance?: Toggle;
  node_private_red_tip?: Node;
  list_view!: InfiniteList;
  private_obj_view?: InfiniteList;
  btn_open!: Button;
  btn_close?: Button;
  /** Holds the invitations to fights. */
  node_expand_area!: ClipPlayer;
  node_unread_msg!: Node;
  lbl_unread_msg!: Label;
  lbl_no_chat_msg_tip!: Label;
  lbl_no_private_obj?: Label;
  pfb_private_obj?: Prefab<ChatPrivateObjPfb>;

  private rows: MessageRows | null = null;
  private _from_where = ChatPageEntry.DirectEnterChatPage;
  private _private_obj: PrivateObj | null = null;
  private _bInBottom = true;
  private _bExpandSupportArea = false;
  private checkNewMessage = false;
  private bReload = false;
  private hasLeft = false;
  private channelShown = InValid;

  // --- Its life ---

  override onLoad(): void {
    super.onLoad();
    this.rows = new MessageRows(() => this.messages, this);
    this.list_view.Init(this.rows);
    if (this.pfb_private_obj)
      this.private_obj_view?.InitRows(
        () => conversations().getPrivateObjCache(),
        this.pfb_private_obj,
      );
    this.list_view.node.on("scroll-ended", this.onScrolled, this);
    this.listen();
    this.node_unread_msg.active = false;
    this.node_expand_area.node.active = false;
    this.showPrivateRedTip();
    Net.keepUpToDate(() => Net.request(Ptl.GetFriendOnlineStateListReq), this);
  }

  private listen(): void {
    const local = LOCAL_MESSAGE;
    Net.listenLoaclMessage(local.LocalMsg_NotifyUpdateChatViewList, this.onNews, this);
    Net.listenLoaclMessage(local.LocalMsg_NotifySelectPrivateObjName, this.openConversation, this);
    const { LocalMsg_NotifyUpdatePrivateChatPlayerList } = local;
    Net.listenLoaclMessage(
      LocalMsg_NotifyUpdatePrivateChatPlayerList,
      this.refreshPrivateObjList,
      this,
    );
    Net.listenLoaclMessage(local.LocalMsg_UpdatePrivateRedTip, this.showPrivateRedTip, this);
    Net.listenLoaclMessage(local.LocalMsg_ShrinkSupportAreaEnd, this.hideSupportArea, this);
    Net.listenLoaclMessage(
      local.LocalMsg_UpdateMainPageAllianceName,
      this.showAllianceToggle,
      this,
    );
  }

  override start(): void {
    this.schedule(this.poll, 0.5);
    this.showAllianceToggle();
  }

  private showAllianceToggle(): void {
    if (this.toggle_alliance) this.toggle_alliance.node.active = Role.Instance.isInAlliance;
  }

  /** However it closes: whoever writes now isn't read at once any more. */
  override hide(): void {
    super.hide();
    this.leave();
  }

  override onDestroy(): void {
    this.leave();
    this.rows?.destroy();
  }

  /** Once, and only if no other page has taken its place by now. */
  private leave(): void {
    if (!this.hasLeft && channels().CurrentChannel === this.channelShown) ResetChatInfo();
    this.hasLeft = true;
  }

  // --- What it opens on ---

  initData(channel: proto.ChatChannelType): void {
    this._from_where = ChatPageEntry.DirectEnterChatPage;
    this._private_obj = null;
    this.markToggle(channel);
    if (channel === WorldChannel) this.onClickWorldChannel();
    else if (channel === AllianceChannel) this.onClickAllianceChannel();
    else if (channel === PrivateChannel) this.onClickPrivateChannel();
  }

  initPrivateObj(partner: PrivateObj): void {
    this._from_where = ChatPageEntry.JumpFromFriend;
    this.markToggle(PrivateChannel);
    this.openConversation(partner);
  }

  private markToggle(channel: proto.ChatChannelType): void {
    if (this.toggle_world) this.toggle_world.checked = channel === WorldChannel;
    if (this.toggle_alliance) this.toggle_alliance.checked = channel === AllianceChannel;
    if (this.toggle_private) this.toggle_private.checked = channel === PrivateChannel;
  }

  // --- Channels ---

  onClickWorldChannel(): void {
    if (channels().CurrentChannel === WorldChannel) return;
    this.switchChannel(WorldChannel);
    this.setTitle(tab.Data.GetKeyValue_ConfigTable().WorldChatChannelTip);
    this.refreshMessage();
  }

  onClickPrivateChannel(): void {
    if (channels().CurrentChannel !== PrivateChannel) this.showPartners();
  }

  onClickAllianceChannel(): void {
    this.switchChannel(AllianceChannel);
    this.setTitle(tab.Data.GetKeyValue_ConfigTable().AllianceChatChannelTip);
    this.refreshMessage();
  }

  onClickFightChannel(): void {
    this.switchChannel(FightPrivateChannel);
    this.setTitle("小队频道");
    this.refreshMessage();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChatNodeReddotVisible, false);
  }

  private switchChannel(channel: proto.ChatChannelType): void {
    channels().CurrentChannel = channel;
    this.channelShown = channel;
    conversations().CurrentPrivateObj = "";
    this.btn_open.node.active = channel === WorldChannel || channel === AllianceChannel;
    if (this.btn_close) this.btn_close.node.active = channel === FightPrivateChannel;
    this.showList(channel !== PrivateChannel);
    if (this._bExpandSupportArea) this.onClickShrinkSupportArea();
    this.refreshChatCD();
  }

  private showList(ofMessages: boolean): void {
    this.list_view.node.active = ofMessages;
    this.lbl_no_chat_msg_tip.node.active = ofMessages;
    if (this.private_obj_view) this.private_obj_view.node.active = !ofMessages;
    if (this.lbl_no_private_obj) this.lbl_no_private_obj.node.active = !ofMessages;
  }

  private setTitle(title: string): void {
    if (this.lbl_title) this.lbl_title.text = title;
  }

  onClickBack(): void {
    const { CurrentPrivateObj } = conversations();
    if (channels().CurrentChannel !== PrivateChannel || !CurrentPrivateObj) {
      this.setVisible(false);
      return;
    }
    this._from_where = ChatPageEntry.DirectEnterChatPage;
    conversations().checkPrivateObjHaveMsg(CurrentPrivateObj);
    this.showPartners();
  }

  // --- Conversations ---

  private showPartners(): void {
    this.switchChannel(PrivateChannel);
    this.setTitle(tab.Data.GetKeyValue_ConfigTable().PrivateChatChannelTip);
    this.refreshPrivateObjList();
  }

  private openConversation(partner: PrivateObj): void {
    this.switchPrivateObj(partner);
    this.setTitle(partner.name);
  }

  private switchPrivateObj(partner: PrivateObj): void {
    this.switchChannel(PrivateChannel);
    conversations().CurrentPrivateObj = partner.uuid;
    conversations().addNewPrivateObj(partner);
    this._private_obj = partner;
    this.showList(true);
    this.refreshMessage();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdatePrivateRedTip);
  }

  /** Nobody any more once the player has gone back to the others. */
  private get partner(): PrivateObj | undefined {
    const { CurrentPrivateObj } = conversations();
    return this._private_obj?.uuid === CurrentPrivateObj ? this._private_obj : undefined;
  }

  /** Somebody to whom the player came from elsewhere may have left the list by now. */
  protected override checkJumpFromFriend2Chat(): void {
    const { partner } = this;
    if (partner && this._from_where === ChatPageEntry.JumpFromFriend)
      conversations().addNewPrivateObj(partner);
  }

  private refreshPrivateObjList(): void {
    const hasPartners = conversations().getPrivateObjCache().length > 0;
    if (this.lbl_no_private_obj) this.lbl_no_private_obj.node.opacity = hasPartners ? 0 : 255;
    this.private_obj_view?.Reload(true, true);
    this.private_obj_view?.scrollToTop(SCROLL_SECONDS);
  }

  private showPrivateRedTip(): void {
    const hasNews = conversations().findPrivateObjRedTip();
    if (this.node_private_red_tip) this.node_private_red_tip.active = hasNews;
  }

  // --- Messages ---

  private get messages(): readonly proto.ChatMsgData[] {
    return GetChatMsgCacheList() ?? [];
  }

  private onNews(areNew: boolean): void {
    this.checkNewMessage = true;
    this.bReload ||= areNew;
  }

  /** However much was said meanwhile, it shows at once. */
  private poll(): void {
    if (!this.checkNewMessage) return;
    this.refreshViewList(this.bReload, this._bInBottom);
    this.setUnreadMsgVisible();
    this.checkNewMessage = false;
    this.bReload = false;
  }

  private refreshMessage(): void {
    this.refreshViewList(true, true);
    this._bInBottom = true;
    this.setUnreadMsgVisible();
  }

  private refreshViewList(rebuild: boolean, toEnd: boolean): void {
    this.lbl_no_chat_msg_tip.node.opacity = this.messages.length > 0 ? 0 : 255;
    if (!rebuild) {
      this.list_view.Refresh();
      return;
    }
    this.list_view.Reload(true, true);
    if (toEnd) this.list_view.scrollToBottom(SCROLL_SECONDS);
  }

  protected override showOwnLine(): void {
    this.refreshViewList(true, this._bInBottom);
    this.setUnreadMsgVisible();
  }

  private onScrolled(): void {
    const { list_view } = this;
    const left = list_view.getMaxScrollOffset().y - list_view.getScrollOffset().y;
    this._bInBottom = left <= NEARLY;
    if (this._bInBottom) this.setUnreadMsgVisible();
  }

  onClickWatchUnReadMsg(): void {
    this.list_view.scrollToBottom(SCROLL_SECONDS);
    this._bInBottom = true;
    this.setUnreadMsgVisible();
  }

  private setUnreadMsgVisible(): void {
    const count = GetUnreadMsgCountOfChat(this.partner);
    this.lbl_unread_msg.text = count;
    this.node_unread_msg.active = !this._bInBottom && count > 0;
    if (channels().CurrentChannel === FightPrivateChannel)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChatNodeReddotVisible, count > 0);
    if (this._bInBottom) ResetUnreadMsgOfChat(this.partner);
  }

  // --- The area that folds out ---

  onClickExpandSupportPage(): void {
    if (channels().CurrentChannel === AllianceChannel && !Role.Instance.isInAlliance) {
      ShowTips("NoAllianceTip");
      return;
    }
    if (!this.checkCDIsOver()) {
      ShowTips("ChatCD");
      return;
    }
    if (this._bExpandSupportArea) {
      this.onClickShrinkSupportArea();
      return;
    }
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseSupportHelpFrame);
    this.node_expand_area.node.active = true;
    this.node_expand_area.play("support_expand_ani");
    this._bExpandSupportArea = true;
  }

  onClickShrinkSupportArea(): void {
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCloseSupportHelpFrame);
    if (!this._bExpandSupportArea) return;
    this.node_expand_area.play("support_shrink_ani");
    this._bExpandSupportArea = false;
  }

  private hideSupportArea(): void {
    if (this.node.activeInTree) this.node_expand_area.node.active = false;
  }
}
