import { Component, type Label } from "@/engine";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** The last that was said in the world's channel. */
export class ChatLine extends Component {
  lbl_new_chat_msg!: Label;

  override onLoad(): void {
    this.refresh();
  }

  override onEnable(): void {
    this.schedule(this.refresh, 1);
  }

  private readonly refresh = (): void => {
    const { WorldChannel } = proto.ChatChannelType;
    const last = ManagerLocalChatMsg.getInstance().getLocalMsgCache(WorldChannel)?.at(-1);
    const text = last ? textOf(last) : "";
    if (text !== null) this.lbl_new_chat_msg.text = last ? `${last.msgSenderName}:${text}` : "";
  };

  onClickOpenChatPage(): void {
    ShowTips("FunctionClosedTip");
  }
}

/** Null for a message that can't be told in a line. */
function textOf({ msgType, content }: proto.ChatMsgData): string | null {
  const inShort = tab.Data.ChatBreviaryTableByMsgType.getValue(msgType)?.Context;
  if (inShort) return inShort;
  return msgType === proto.GlobalMessageType.MemberNormalTxtMsg ? content : null;
}
