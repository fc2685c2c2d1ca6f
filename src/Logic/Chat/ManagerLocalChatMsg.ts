import { ofAccount } from "@/Logic/Common/account";
import { proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { AllianceMessages } from "./AllianceMessages";
import { addMessage } from "./messageList";

const fightRecords = [
  proto.GlobalMessageType.MemberFriendlyMatchInviteMsg,
  proto.GlobalMessageType.MemberInfiniteDefenseInviteMsg,
];

/** The messages of all channels but the private one, oldest first. */
export class ManagerLocalChatMsg {
  static readonly getInstance = ofAccount(() => new ManagerLocalChatMsg());

  private readonly world: proto.ChatMsgData[] = [];
  private readonly fight: proto.ChatMsgData[] = [];
  private readonly alliance = new AllianceMessages("alliance_msg", (messages) =>
    messages.slice(-tab.Data.GetKeyValue_ConfigTable().AllianceChatMsgSaveNumber),
  );

  /** Null for a channel that has no list here. */
  getLocalMsgCache(channel: proto.ChatChannelType): proto.ChatMsgData[] | null {
    switch (channel) {
      case proto.ChatChannelType.WorldChannel:
        return this.world;
      case proto.ChatChannelType.AllianceChannel:
        return this.alliance.list;
      case proto.ChatChannelType.FightPrivateChannel:
        return this.fight;
      default:
        return null;
    }
  }

  pushChatMsg(
    message: proto.ChatMsgData,
    channel: proto.ChatChannelType,
    checkRepeat = true,
    _regroup = true,
  ): void {
    const list = this.getLocalMsgCache(channel);
    if (list && addMessage(list, message, checkRepeat))
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, true);
  }

  /** Only the newest records of fights stay. */
  checkFightMsgOverLimit(channel: proto.ChatChannelType): void {
    const list = this.getLocalMsgCache(channel) ?? [];
    const records = list.filter(({ msgType }) => fightRecords.includes(msgType));
    const { AllianceFightRecordLimit } = tab.Data.GetKeyValue_ConfigTable();
    const excess = records.slice(0, Math.max(0, records.length - AllianceFightRecordLimit));
    if (excess.length === 0) return;
    for (const record of excess) list.splice(list.indexOf(record), 1);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, true);
  }

  /** The player has left the alliance. */
  cleanAllianceCacheData(): void {
    this.alliance.clear();
  }

  /** Saves what stays on the device. */
  destroy(): void {
    this.alliance.save();
  }
}
