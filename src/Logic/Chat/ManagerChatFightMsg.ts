import { ofAccount } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { isFightRecord, ManagerLocalChatMsg } from "./ManagerLocalChatMsg";

const { FightType, GlobalMessageType } = proto;
const { WorldChannel, AllianceChannel } = proto.ChatChannelType;

/** By the kind of fight: the kind of message that tells of it. */
const recordTypes = new Map([
  [FightType.WorldChannelPvP, GlobalMessageType.MemberFriendlyMatchInviteMsg],
  [FightType.AlliancePvP, GlobalMessageType.MemberFriendlyMatchInviteMsg],
  [FightType.AllianceChannelRaidPveBoss, GlobalMessageType.MemberFriendlyMatchInviteMsg],
  [FightType.WorldChannelPvE, GlobalMessageType.MemberInfiniteDefenseInviteMsg],
  [FightType.AlliancePvE, GlobalMessageType.MemberInfiniteDefenseInviteMsg],
  [FightType.WorldChannelRaidPveBoss, GlobalMessageType.MemberInfiniteDefenseInviteMsg],
]);

const isInvitation = ({ msgType }: proto.ChatMsgData): boolean =>
  msgType === GlobalMessageType.AlliancePvpInvitation;

const RUNNING = "fight_start";

/** Its end is still to be told. */
const isOpen = (message: proto.ChatMsgData): boolean =>
  isInvitation(message) || (isFightRecord(message) && message.msgSenderName === RUNNING);

/** Shows in the chat which fights others invite to, and which are fought. */
export class ManagerChatFightMsg {
  static readonly getInstance = ofAccount(() => new ManagerChatFightMsg());

  /** The rooms that others invite to. */
  private readonly rooms = new Set<number>();
  /** The room of the invitation that the player has accepted, until the server answers. */
  private accepted: number | null = null;

  accept(invitation: Pick<proto.Msg_AllianceFightAcceptReq, "type" | "roomID" | "channel">): void {
    this.accepted = invitation.roomID;
    Net.requestOnce(Ptl.AllianceFightAcceptReq, invitation);
  }

  /** Whether an answer is for the chat: who types a room's number gets the same. */
  takeAnswer(roomID: number): boolean {
    if (roomID !== this.accepted) return false;
    this.accepted = null;
    return true;
  }

  insertFightInvitationRoomID(roomID: number): void {
    this.rooms.add(roomID);
  }

  /** At each login: nobody tells of those that ended while the line was down. */
  dropOpen(): void {
    const chat = ManagerLocalChatMsg.getInstance();
    for (const channel of [WorldChannel, AllianceChannel]) {
      const messages = chat.getLocalMsgCache(channel)?.filter(isOpen) ?? [];
      for (const message of messages) chat.remove(message, channel);
    }
    this.rooms.clear();
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFightInvitation, false);
  }

  /** An invitation that is too old to be taken shows nothing. */
  wrapFightInvitationInfo(
    invitation: proto.AllianceFightInviteStruct,
    channel: proto.ChatChannelType,
  ): void {
    const { roomID, startTime, playerInfo } = invitation;
    const { AllianceInvitationTimeLimit } = tab.Data.GetKeyValue_ConfigTable();
    if (getServerUtcTime() - startTime >= AllianceInvitationTimeLimit) return;
    const message = new proto.ChatMsgData({
      msgType: GlobalMessageType.AlliancePvpInvitation,
      msgSenderName: playerInfo.roleName,
      content: JSON.stringify(invitation),
      senderUUID: String(roomID),
      utcTime: startTime,
      playerHeadID: playerInfo.indexCard,
    });
    ManagerLocalChatMsg.getInstance().pushChatMsg(message, channel);
  }

  /** The end of a fight takes the place of its start. */
  wrapFightInfo(fight: proto.AllianceFightStruct, channel: proto.ChatChannelType): void {
    const msgType = recordTypes.get(fight.type);
    if (msgType === undefined) return;
    const message = new proto.ChatMsgData({
      msgType,
      msgSenderName: fight.overData ? "fight_over" : RUNNING,
      content: JSON.stringify(fight),
      senderUUID: String(fight.roomID),
      utcTime: fight.startTime,
    });
    ManagerLocalChatMsg.getInstance().pushChatMsg(message, channel);
    ManagerLocalChatMsg.getInstance().checkFightMsgOverLimit(channel);
  }

  /** Nobody can take the invitation any more. */
  cleanFightInvitationData(
    roomID: number,
    type: proto.FightType,
    channel: proto.ChatChannelType,
  ): void {
    this.rooms.delete(roomID);
    const isInvited = this.rooms.size > 0;
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFightInvitation, isInvited, type);
    this.removeFightInvitationMsg(roomID, channel);
  }

  removeFightInvitationMsg(roomID: number, channel: proto.ChatChannelType): void {
    const chat = ManagerLocalChatMsg.getInstance();
    const invitation = chat
      .getLocalMsgCache(channel)
      ?.find((message) => isInvitation(message) && message.senderUUID === String(roomID));
    if (invitation) chat.remove(invitation, channel);
  }
}
