/*
 * Keeps a line of the lobby in step with the world channel and a red dot in step with private
 * messages. The line is polled from the local message cache once a second while the component is
 * enabled; the dot changes on a local message. The chat cooldown is only passed on to
 * ManagerLocalChatMsg, which holds the state shared with the chat page.
 */
import { Component, type Label, type Node } from "@/engine";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "@/Logic/Chat/ManagerPrivateChatMsg";
import { ResetChatInfo } from "@/Logic/Chat/openView";
import { openPopup } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

const { InValid, WorldChannel } = proto.ChatChannelType;

/** The last that was said in the world's channel. Leads to the chat. */
export class ChatLine extends Component {
  lbl_new_chat_msg!: Label;
  /** A friend has written. */
  node_chat_red_tip!: Node;

  override onLoad(): void {
    this.refresh();
    this.showRedTip();
    Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdatePrivateRedTip, this.showRedTip, this);
    Net.listen(
      Ptl.GetChatCdRsp,
      ({ cd }) => {
        ManagerLocalChatMsg.getInstance().ChatCD = cd;
      },
      this,
    );
    // Comes after the listener above, so that the answer finds it in place.
    Net.keepUpToDate(() => Net.request(Ptl.GetChatCdReq), this);
  }

  override onEnable(): void {
    this.schedule(this.refresh, 1);
  }

  override onDestroy(): void {
    ResetChatInfo();
  }

  /**
   * Searches from the end of the cache and skips what textOf can't shorten. With no cache or no
   * fitting message the line is emptied.
   */
  private readonly refresh = (): void => {
    const messages = ManagerLocalChatMsg.getInstance().getLocalMsgCache(WorldChannel);
    const last = messages?.findLast((message) => textOf(message) !== null);
    this.lbl_new_chat_msg.text = last ? `${last.msgSenderName}:${textOf(last)}` : "";
  };

  private showRedTip(): void {
    this.node_chat_red_tip.active = ManagerPrivateChatMsg.getInstance().findPrivateObjRedTip();
  }

  async onClickOpenChatPage(): Promise<void> {
    const page = await openPopup("prefab/ChatMainPage");
    // Reset before initData and not after it, so that a channel chosen there isn't overwritten.
    ManagerLocalChatMsg.getInstance().CurrentChannel = InValid;
    page?.initData(WorldChannel);
  }
}

/** Null for a message that can't be told in a line. */
function textOf({ msgType, content }: proto.ChatMsgData): string | null {
  // A text from the table wins over the content: an emotion with the content "3" is told as [表情].
  // An empty Context counts as none.
  const inShort = tab.Data.ChatBreviaryTableByMsgType.getValue(msgType)?.Context;
  if (inShort) return inShort;
  return msgType === proto.GlobalMessageType.MemberNormalTxtMsg ? content : null;
}
