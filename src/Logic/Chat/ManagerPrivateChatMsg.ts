import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account";
import { Role } from "@/Logic/Common/Role";
import { restoreLocalData } from "@/Logic/Utils/GameUtils/localData";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { sortChatMsgList } from "./ChatCommonInterface";
import { addMessage } from "./messageList";

interface StoredMessage {
  /** The player and the partner. */
  Key: string;
  MsgData: Partial<proto.ChatMsgData>;
}

/** The conversations of the player with others, each oldest first. */
export class ManagerPrivateChatMsg {
  static readonly getInstance = ofAccount(() => new ManagerPrivateChatMsg());

  private owner = "";
  private byPartner = new Map<string, proto.ChatMsgData[]>();

  /** Another player of this device may have been here before. */
  private get conversations(): Map<string, proto.ChatMsgData[]> {
    const { ID } = Role.Instance;
    if (ID !== this.owner) {
      this.owner = ID;
      this.byPartner = new Map();
      restoreLocalData(storageKey(), (stored: StoredMessage[]) => {
        for (const { MsgData } of stored) this.add(new proto.ChatMsgData(MsgData), false);
      });
    }
    return this.byPartner;
  }

  getLocalMsgCache(partnerID: string): proto.ChatMsgData[] | null {
    return this.conversations.get(partnerID) ?? null;
  }

  pushChatMsg(message: proto.ChatMsgData, checkRepeat = true, _regroup = true): void {
    if (this.add(message, checkRepeat))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, true);
  }

  private add(message: proto.ChatMsgData, checkRepeat: boolean): boolean {
    const { senderUUID, receiverUUID } = message;
    const partner = senderUUID === Role.Instance.ID ? receiverUUID : senderUUID;
    const list = this.conversations.get(partner) ?? [];
    this.conversations.set(partner, list);
    return addMessage(list, message, checkRepeat);
  }

  sortAllPrivateChatMsg(): void {
    for (const list of this.conversations.values())
      sortChatMsgList(list, proto.ChatChannelType.PrivateChannel);
  }

  /** Saves the newest messages of each conversation. */
  destroy(): void {
    const count = tab.Data.GetKeyValue_ConfigTable().PrivateEveryFriendChatSaveNumber;
    const stored = [...this.conversations].flatMap(([partner, list]) =>
      list
        .slice(-count)
        .map((MsgData): StoredMessage => ({ Key: `${Role.Instance.ID}_${partner}`, MsgData })),
    );
    storage.set(storageKey(), JSON.stringify(stored));
  }
}

const storageKey = (): string => `${Role.Instance.ID}_private_msg`;
