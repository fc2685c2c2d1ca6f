/*
 * Follows fight invitations from their arrival until they are withdrawn or the fight starts. Those
 * from the chat live in ManagerChatFightMsg, sorted by channel; those from a friend live in
 * lobbyNews, where current_friend_fight_invitation is the single slot. Both kinds light the same
 * sort of red dot, told apart by fight type.
 */
import { ManagerChatFightMsg } from "@/Logic/Chat/ManagerChatFightMsg";
import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { Role } from "@/Logic/Common/Role";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { on } from "./handler";

const { AllianceChannel } = proto.ChatChannelType;

const showDot = (visible: boolean, type: proto.FightType): void =>
  ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFightInvitation, visible, type);

/** Fights to which members of the alliance, or everybody, are invited in the chat. */
const chatInvitations = [
  on(Ptl.PushAllianceFightInvite, ({ fightInvite, channel }) => {
    const { playerInfo, roomID, type } = fightInvite;
    // The player's own invitation is neither entered here nor marked with a dot.
    if (playerInfo.roleID === Role.Instance.ID) return;
    ManagerChatFightMsg.getInstance().insertFightInvitationRoomID(roomID);
    ManagerChatFightMsg.getInstance().wrapFightInvitationInfo(fightInvite, channel);
    showDot(true, type);
  }),

  on(Ptl.AllianceFightAcceptRsp, ({ result, roomID, channel }) => {
    // A refused acceptance removes the invitation from its channel. Success needs nothing here,
    // since the start of the fight cleans up.
    if (result !== proto.Msg_AllianceFightAcceptRsp.ErrorCode.Succeed)
      ManagerChatFightMsg.getInstance().removeFightInvitationMsg(roomID, channel);
  }),

  on(Ptl.PushCancelAllianceFightInvite, ({ roomID, type, channel }) => {
    ManagerChatFightMsg.getInstance().cleanFightInvitationData(roomID, type, channel);
  }),

  on(Ptl.PushAllianceFightStart, ({ fightStart, channel }) => {
    const { roomID, type } = fightStart;
    // The invitation gives way to the fight: its data is cleaned first, then the fight is entered
    // under the same roomID.
    ManagerChatFightMsg.getInstance().cleanFightInvitationData(roomID, type, channel);
    ManagerChatFightMsg.getInstance().wrapFightInfo(fightStart, channel);
  }),

  on(Ptl.PushAllianceFightEnd, ({ fightEnd, channel }) => {
    ManagerChatFightMsg.getInstance().wrapFightInfo(fightEnd, channel);
  }),

  on(Ptl.PushRecentlyAllianceFightInfo, ({ fightData, fightInvite }) => {
    const chat = ManagerChatFightMsg.getInstance();
    // This message names no channel, so its fights and invitations go to the alliance's. Unlike a
    // fresh invitation, they light no dot.
    for (const fight of fightData) chat.wrapFightInfo(fight, AllianceChannel);
    for (const invitation of fightInvite) chat.wrapFightInvitationInfo(invitation, AllianceChannel);
  }),
];

/** Fights between two friends. The player is offered one at a time. */
const friendInvitations = [
  on(Ptl.PushInvitationFriendFight, ({ fightInvitation }) => {
    // While the slot is taken, further invitations are dropped and not queued. With room 7 in the
    // slot, one for room 8 leaves no trace, and cancelling room 8 later does nothing because the
    // handler below compares room IDs.
    if (lobbyNews.current_friend_fight_invitation) return;
    lobbyNews.current_friend_fight_invitation = fightInvitation;
    lobbyNews.friendFightInvitationPushMsgList.push(fightInvitation);
    showDot(true, fightInvitation.type);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyNewFriendFightInvitation);
  }),

  on(Ptl.PushCancelFriendFight, ({ roomID }) => {
    const invitation = lobbyNews.current_friend_fight_invitation;
    // With an empty slot the left side is undefined, which equals no room ID, so this also covers
    // a cancellation that finds nothing. The invitation is held in a local because its type is
    // still needed after the slot is emptied.
    if (invitation?.roomID !== roomID) return;
    lobbyNews.current_friend_fight_invitation = null;
    // Not even announced yet, if the player was in a fight.
    lobbyNews.friendFightInvitationPushMsgList = [];
    showDot(false, invitation.type);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanFriendFightInvitation);
  }),

  on(Ptl.InvitationFriendFightRsp, ({ result }) => {
    // The friend doesn't come: no use waiting for the match.
    if (result === proto.Msg_InvitationFriendFightRsp.ErrorCode.RefuseInvite)
      Net.Send(Ptl.CancelMatchFightReq, new proto.Msg_CancelMatchFightReq());
  }),
];

export const invitationHandlers = [...chatInvitations, ...friendInvitations];
