import { storage } from "@/engine";
import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { restoreLocalData } from "@/Logic/Utils/GameUtils/localData";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import {
  CorrectNewChatInfoTimestamp,
  GenMapKey,
  sortPrivateChatMsgList,
} from "./ChatCommonInterface";
import { ManagerPrivateChatTimestamp } from "./ChatTimestamp";

const { PrivateChannel } = proto.ChatChannelType;

/** Somebody with whom the player talks. */
export interface PrivateObj {
  readonly uuid: string;
  name: string;
  allianceName: string;
  allianceIconIdx: number;
  headID: number;
  avatar_frame?: number;
  timestamp: number;
  bOnline: boolean;
  /** Something came while another conversation was open, or none. */
  bNewMsg: boolean;
}

interface StoredMessage {
  /** The player and the partner. */
  Key: string;
  MsgData: Partial<proto.ChatMsgData>;
}

/** So many lines the server keeps, and may send again after a login. */
const SENT_AGAIN = 100;

/** The conversations of the player with others, each oldest first. */
export class ManagerPrivateChatMsg {
  static readonly getInstance = ofAccount(() => new ManagerPrivateChatMsg());

  /** With whom the player talks right now; empty: nobody. */
  CurrentPrivateObj = "";

  private readonly conversations = new Map<string, proto.ChatMsgData[]>();
  private partners: PrivateObj[] = [];
  /** The newest lines that the player has deleted. */
  private deleted: string[] = [];
  private readonly unread = new Map<string, number>();

  constructor() {
    restoreLocalData(messagesKey(), (stored: StoredMessage[]) => {
      for (const { MsgData } of stored) {
        const message = new proto.ChatMsgData(MsgData);
        this.getChatRecord(this.getFriendUUID(message)).push(message);
      }
    });
    this.partners = restoreLocalData(partnersKey(), (stored: PrivateObj[]) => [...stored]) ?? [];
    this.deleted = restoreLocalData(deletedKey(), (stored: string[]) => [...stored]) ?? [];
    this.sortAllPrivateChatMsg();
  }

  getFriendUUID({ senderUUID, receiverUUID }: proto.ChatMsgData): string {
    return senderUUID === Role.Instance.ID ? receiverUUID : senderUUID;
  }

  getLocalMsgCache(partnerID: string): proto.ChatMsgData[] | null {
    return this.conversations.get(partnerID) ?? null;
  }

  /** A new conversation takes the place of the oldest when there are too many. */
  getChatRecord(partnerID: string): proto.ChatMsgData[] {
    const known = this.conversations.get(partnerID);
    if (known) return known;
    const { MaxFriendCount } = tab.Data.GetKeyValue_ConfigTable();
    for (const oldest of this.conversations.keys()) {
      if (this.conversations.size < MaxFriendCount) break;
      this.forget(oldest);
    }
    const list: proto.ChatMsgData[] = [];
    this.conversations.set(partnerID, list);
    return list;
  }

  getChatMsg(index: number, partnerID: string): proto.ChatMsgData | null {
    return this.getChatRecord(partnerID)[index] ?? null;
  }

  pushChatMsg(message: proto.ChatMsgData, checkRepeat = true, regroup = true): void {
    if (this.deleted.includes(markOf(message))) return;
    const partner = this.getFriendUUID(message);
    const list = this.getChatRecord(partner);
    if (checkRepeat && this.checkRepeatMsg(message, list)) return;
    list.push(message);
    if (message.senderUUID !== Role.Instance.ID) this.AddUnreadMsg(partner);
    this.insertPrivateObj(partner, message);
    this.adjustChatMsgNum(list, partner, regroup);
    if (regroup)
      CorrectNewChatInfoTimestamp(list.length - 1, list, PrivateChannel, GenMapKey(partner));
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, true);
  }

  checkRepeatMsg(message: proto.ChatMsgData, list: proto.ChatMsgData[]): boolean {
    const { senderUUID, utcTime } = message;
    const index = list.findIndex(
      (other) => other.senderUUID === senderUUID && other.utcTime === utcTime,
    );
    if (index >= 0) list[index] = message;
    return index >= 0;
  }

  private adjustChatMsgNum(list: proto.ChatMsgData[], partnerID: string, regroup: boolean): void {
    if (list.length < tab.Data.GetKeyValue_ConfigTable().FullScreenShowChatNumber) return;
    list.shift();
    if (!regroup) return;
    ManagerPrivateChatTimestamp.getInstance().removeFirstData(GenMapKey(partnerID));
    CorrectNewChatInfoTimestamp(0, list, PrivateChannel, GenMapKey(partnerID));
  }

  sortAllPrivateChatMsg(): void {
    for (const [partner, list] of this.conversations)
      sortPrivateChatMsgList(list, GenMapKey(partner));
  }

  // --- The partners ---

  getPrivateObjCache(): readonly PrivateObj[] {
    return this.partners;
  }

  private partner(partnerID: string): PrivateObj | undefined {
    return this.partners.find(({ uuid }) => uuid === partnerID);
  }

  /** Whoever was written to or has written is on the list. */
  private insertPrivateObj(partnerID: string, message: proto.ChatMsgData): void {
    const isNew = partnerID !== this.CurrentPrivateObj;
    const known = this.partner(partnerID);
    if (known?.name) known.bNewMsg = isNew;
    else {
      this.addNewPrivateObj({
        ...this.lastKnown(partnerID, message),
        timestamp: message.utcTime,
        bOnline: true,
        bNewMsg: isNew,
      });
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdatePrivateChatPlayerList);
    }
    if (!isNew) return;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NewPrivateMsg, partnerID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdatePrivateRedTip);
  }

  /** The player's own lines don't tell who the partner is, but an earlier one of theirs does. */
  private lastKnown(partnerID: string, message: proto.ChatMsgData) {
    const theirs = [...this.getChatRecord(partnerID), message].findLast(
      ({ senderUUID }) => senderUUID === partnerID,
    );
    return {
      uuid: partnerID,
      name: theirs?.msgSenderName ?? "",
      allianceName: theirs?.allianceName ?? "",
      allianceIconIdx: theirs?.allianceIconIdx ?? 0,
      headID: theirs?.playerHeadID ?? 0,
      avatar_frame: theirs?.avatarFrame ?? 0,
    };
  }

  /** Who is known only by the player's own lines to them gets a name and a head at last. */
  addNewPrivateObj(partner: PrivateObj): void {
    const known = this.partner(partner.uuid);
    if (!known) this.partners.push(partner);
    else if (!known.name) Object.assign(known, partner);
  }

  deletePrivateObj(partnerID: string): void {
    const known = this.partner(partnerID);
    if (known) this.partners.splice(this.partners.indexOf(known), 1);
    this.sortPrivateObj();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdatePrivateRedTip);
  }

  changePrivateObjOnline(partnerID: string, bOnline: boolean): void {
    Object.assign(this.partner(partnerID) ?? {}, { bOnline });
  }

  changePrivateObjNewMsg(partnerID: string, bNewMsg: boolean): void {
    Object.assign(this.partner(partnerID) ?? {}, { bNewMsg });
  }

  findPrivateObjRedTip(): boolean {
    return this.partners.some(({ bNewMsg }) => bNewMsg);
  }

  /** Who is there comes first, and among them whom the player has known longest. */
  sortPrivateObj(): void {
    this.partners.sort(
      (one, other) =>
        Number(other.bOnline) - Number(one.bOnline) || one.timestamp - other.timestamp,
    );
  }

  /** Of all friends: whoever isn't one any more isn't there for the player. */
  initPrivateObjState(states: readonly proto.FriendOnlineState[]): void {
    const online = states.filter(({ bOnline }) => bOnline).map(({ roleID }) => roleID);
    for (const { uuid } of this.partners) this.changePrivateObjOnline(uuid, online.includes(uuid));
    this.sortPrivateObj();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdatePrivateChatPlayerList);
  }

  private forget(partnerID: string): void {
    this.conversations.delete(partnerID);
    ManagerPrivateChatTimestamp.getInstance().destroy(GenMapKey(partnerID));
    if (this.partner(partnerID)) this.deletePrivateObj(partnerID);
  }

  deleteMsg(partnerID: string): void {
    const lines = this.conversations.get(partnerID) ?? [];
    this.deleted = [...this.deleted, ...lines.map(markOf)].slice(-SENT_AGAIN);
    this.forget(partnerID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdatePrivateChatPlayerList);
  }

  /** Somebody who was opened but never written to leaves the list. */
  checkPrivateObjHaveMsg(partnerID: string): void {
    if (this.conversations.has(partnerID)) return;
    this.deletePrivateObj(partnerID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdatePrivateChatPlayerList);
  }

  // --- What partners have written since the player last looked ---

  GetChatMsgUnreadCount(partnerID: string): number {
    return this.unread.get(partnerID) ?? 0;
  }

  ResetChatMsgUnreadCount(partnerID: string): void {
    this.unread.delete(partnerID);
    this.changePrivateObjNewMsg(partnerID, false);
  }

  CleanAllChatMsgUnreadCount(): void {
    this.unread.clear();
  }

  AddUnreadMsg(partnerID: string): void {
    const { FullScreenShowChatNumber } = tab.Data.GetKeyValue_ConfigTable();
    const count = Math.min(FullScreenShowChatNumber, this.GetChatMsgUnreadCount(partnerID) + 1);
    this.unread.set(partnerID, count);
  }

  /** Saves the newest messages of each conversation, the partners, and what was deleted. */
  destroy(): void {
    const count = tab.Data.GetKeyValue_ConfigTable().PrivateEveryFriendChatSaveNumber;
    const stored = [...this.conversations].flatMap(([partner, list]) =>
      list.slice(-count).map((MsgData): StoredMessage => ({ Key: GenMapKey(partner), MsgData })),
    );
    storage.set(messagesKey(), JSON.stringify(stored));
    storage.set(partnersKey(), JSON.stringify(this.partners));
    storage.set(deletedKey(), JSON.stringify(this.deleted));
  }
}

/** Nobody says two things in one second. */
const markOf = ({ senderUUID, utcTime }: proto.ChatMsgData): string => `${senderUUID} ${utcTime}`;

const messagesKey = (): string => `${Role.Instance.ID}_private_msg`;
const partnersKey = (): string => `${Role.Instance.ID}_private_obj_cache`;
const deletedKey = (): string => `${Role.Instance.ID}_private_deleted`;
