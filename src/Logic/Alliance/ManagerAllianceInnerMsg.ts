import { AllianceMessages } from "@/Logic/Chat/AllianceMessages";
import { addMessage } from "@/Logic/Chat/messageList";
import { ofAccount } from "@/Logic/Common/account/account";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/** What happened in the alliance: all that its channel brings, oldest first. */
export class ManagerAllianceInnerMsg {
  static readonly getInstance = ofAccount(() => new ManagerAllianceInnerMsg());

  private readonly messages = new AllianceMessages("inner_msg", (messages) =>
    withoutRequests(messages).slice(-tab.Data.GetKeyValue_ConfigTable().AllianceInnerMsgSaveNumber),
  );

  getLocalMsgCache(): proto.ChatMsgData[] {
    return this.messages.list;
  }

  pushChatMsg(message: proto.AllianceMsgData, checkRepeat = true): void {
    if (addMessage(this.messages.list, message, checkRepeat))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateAllianceViewList, true);
  }

  /** At each login the server tells which ones are open. */
  dropRequests(): void {
    const { list } = this.messages;
    list.splice(0, list.length, ...withoutRequests(list));
  }

  /** The player has left the alliance. */
  cleanCacheData(): void {
    this.messages.clear();
  }

  destroy(): void {
    this.messages.save();
  }
}

/** Leaves out who asks for cards. */
const withoutRequests = (messages: proto.ChatMsgData[]): proto.ChatMsgData[] =>
  messages.filter(({ msgType }) => msgType !== proto.GlobalMessageType.MemberRequestSupportMsg);
