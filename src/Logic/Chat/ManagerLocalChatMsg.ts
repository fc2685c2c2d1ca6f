import { ofAccount } from "@/Logic/Common/account/account";
import { Role } from "@/Logic/Common/account/Role";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceMessages } from "./AllianceMessages";
import { CorrectNewChatInfoTimestamp, sortChatMsgList } from "./ChatCommonInterface";
import { ManagerChatTimestamp } from "./ChatTimestamp";

const { InValid, WorldChannel, AllianceChannel, FightPrivateChannel } = proto.ChatChannelType;
const {
  MemberFriendlyMatchInviteMsg,
  MemberInfiniteDefenseInviteMsg,
  AllianceStudyExchange,
  AllianceStudyExchangeComplete,
} = proto.GlobalMessageType;

export const isFightRecord = ({ msgType }: proto.ChatMsgData): boolean =>
  msgType === MemberFriendlyMatchInviteMsg || msgType === MemberInfiniteDefenseInviteMsg;

const updateView = (isNew: boolean): void =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, isNew);

/** The messages of all channels but the private one, oldest first. */
export class ManagerLocalChatMsg {
  static readonly getInstance = ofAccount(() => new ManagerLocalChatMsg());

  /** The one that the player has open. */
  CurrentChannel: proto.ChatChannelType = InValid;
  /** Until this moment the world's channel takes nothing new from the player. */
  ChatCD = 0;

  private readonly world: proto.ChatMsgData[] = [];
  private readonly fight: proto.ChatMsgData[] = [];
  private readonly alliance = new AllianceMessages(
    "alliance_msg",
    (messages) => messages.slice(-tab.Data.GetKeyValue_ConfigTable().AllianceChatMsgSaveNumber),
    (messages) => sortChatMsgList(messages, AllianceChannel),
  );
  private readonly unread = new Map<proto.ChatChannelType, number>();

  /** Null for a channel that has no list here. */
  getLocalMsgCache(channel: proto.ChatChannelType): proto.ChatMsgData[] | null {
    switch (channel) {
      case WorldChannel:
        return this.world;
      case AllianceChannel:
        return this.alliance.list;
      case FightPrivateChannel:
        return this.fight;
      default:
        return null;
    }
  }

  getChatMsg(index: number, channel: proto.ChatChannelType): proto.ChatMsgData | null {
    return this.getLocalMsgCache(channel)?.[index] ?? null;
  }

  getLastWorldMsg(): proto.ChatMsgData | null {
    return this.world.at(-1) ?? null;
  }

  pushChatMsg(
    message: proto.ChatMsgData,
    channel: proto.ChatChannelType,
    checkRepeat = true,
    regroup = true,
  ): void {
    const list = this.getLocalMsgCache(channel);
    if (!list || (checkRepeat && this.checkRepeatMsg(message, channel))) return;
    list.push(message);
    if (message.senderUUID !== Role.Instance.ID) this.AddUnreadMsg(channel);
    this.adjustChatMsgNum(list, channel, regroup);
    if (regroup) CorrectNewChatInfoTimestamp(list.length - 1, list, channel);
    updateView(true);
  }

  /** Puts a message in the place of the one that it repeats or completes. */
  checkRepeatMsg(message: proto.ChatMsgData, channel: proto.ChatChannelType): boolean {
    const list = this.getLocalMsgCache(channel);
    if (!list) return false;
    if (isFightRecord(message)) return this.checkFightMsg(message, list);
    const { msgType, content, senderUUID, utcTime } = message;
    if (msgType === AllianceStudyExchangeComplete) {
      const exchange = list.find(
        (other) =>
          other.msgType === AllianceStudyExchange &&
          other.content.split("|")[0] === content.split("|")[0],
      );
      if (exchange) {
        exchange.content = content;
        return true;
      }
    }
    const index = list.findIndex(
      (other) => other.senderUUID === senderUUID && other.utcTime === utcTime,
    );
    if (index >= 0) list[index] = message;
    return index >= 0;
  }

  /** A fight's end takes the place of its start. */
  checkFightMsg(message: proto.ChatMsgData, list: proto.ChatMsgData[]): boolean {
    const index = list.findIndex(({ senderUUID }) => senderUUID === message.senderUUID);
    if (index < 0) return false;
    if (list[index]!.msgSenderName !== message.msgSenderName) {
      list[index] = message;
      updateView(false);
    }
    return true;
  }

  /** The oldest goes when the list is full. */
  adjustChatMsgNum(
    list: proto.ChatMsgData[],
    channel: proto.ChatChannelType,
    regroup: boolean,
  ): void {
    if (list.length < tab.Data.GetKeyValue_ConfigTable().FullScreenShowChatNumber) return;
    list.shift();
    if (!regroup) return;
    ManagerChatTimestamp.getInstance().removeFirstData(channel);
    CorrectNewChatInfoTimestamp(0, list, channel);
  }

  /** Only the newest records of fights stay. */
  checkFightMsgOverLimit(channel: proto.ChatChannelType): void {
    const records = this.getLocalMsgCache(channel)?.filter(isFightRecord) ?? [];
    const { AllianceFightRecordLimit } = tab.Data.GetKeyValue_ConfigTable();
    const excess = records.slice(0, Math.max(0, records.length - AllianceFightRecordLimit));
    for (const record of excess) this.remove(record, channel);
  }

  remove(message: proto.ChatMsgData, channel: proto.ChatChannelType): void {
    const list = this.getLocalMsgCache(channel);
    const index = list?.indexOf(message) ?? -1;
    if (index < 0) return;
    list?.splice(index, 1);
    ManagerChatTimestamp.getInstance().removeData(index, channel);
    updateView(true);
  }

  clearFightChatMsg(): void {
    this.fight.length = 0;
  }

  // --- What others have written since the player last looked ---

  /** In the open channel. */
  GetChatMsgUnreadCount(): number {
    return this.unread.get(this.CurrentChannel) ?? 0;
  }

  ResetChatMsgUnreadCount(): void {
    this.unread.delete(this.CurrentChannel);
  }

  CleanAllChatMsgUnreadCount(): void {
    this.unread.clear();
  }

  AddUnreadMsg(channel: proto.ChatChannelType): void {
    const { FullScreenShowChatNumber } = tab.Data.GetKeyValue_ConfigTable();
    const count = Math.min(FullScreenShowChatNumber, (this.unread.get(channel) ?? 0) + 1);
    this.unread.set(channel, count);
    if (channel === FightPrivateChannel)
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_ChatNodeReddotVisible, true);
  }

  // --- What stays on the device ---

  /** The player has left the alliance. */
  cleanAllianceCacheData(): void {
    this.alliance.clear();
    ManagerChatTimestamp.getInstance().destroy(AllianceChannel);
  }

  destroy(): void {
    this.alliance.save();
  }
}
