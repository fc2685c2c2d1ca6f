/*
 * Takes the server's chat and fight messages and hands them to the stores: private ones to one
 * manager, channels to another, invitations and fights to a third. After chat messages, showChats
 * tells the views to update. The shared flag isSorted links these steps: until the first push is
 * through, messages are stored unsorted, and then all lists are sorted once. A login therefore has
 * to call expectUnsortedChats before its messages arrive.
 */
import type { TipKey } from "@/generated/tips";
import { ManagerAllianceInnerMsg } from "@/Logic/Alliance/ManagerAllianceInnerMsg";
import { sortChatMsgList } from "@/Logic/Chat/ChatCommonInterface";
import { ManagerChatFightMsg } from "@/Logic/Chat/ManagerChatFightMsg";
import { ManagerLocalChatMsg } from "@/Logic/Chat/ManagerLocalChatMsg";
import { ManagerPrivateChatMsg } from "@/Logic/Chat/ManagerPrivateChatMsg";
import { Role } from "@/Logic/Common/account/Role";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { SdkManager } from "@/Logic/Utils/SdkManager";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const { AllianceChannel, PrivateChannel, WorldChannel } = proto.ChatChannelType;

const Accepted = proto.Msg_AllianceFightAcceptRsp.ErrorCode;
/**
 * Results without an entry here show no tip; their invitation still disappears.
 */
const refusals: Readonly<Partial<Record<proto.Msg_AllianceFightAcceptRsp.ErrorCode, TipKey>>> = {
  [Accepted.OverTime]: "FightInvitationOverTime",
  [Accepted.PveCountNotEnough]: "CooperationFightNotEnough",
  [Accepted.BannedCard]: "HaveBannedCard",
};

/** The messages of a login come all at once and in any order; later ones come one by one. */
let isSorted = false;

/**
 * Without this call, the messages of a new login would be treated as later ones and stay in the
 * order in which they came.
 */
export function expectUnsortedChats(): void {
  isSorted = false;
}

export default function listen(): void {
  Net.listen(Ptl.ChatMsgPush, ({ msg, channel }) => {
    for (const message of msg.filter(isForThisBuild)) {
      if (channel === PrivateChannel)
        ManagerPrivateChatMsg.getInstance().pushChatMsg(message, true, isSorted);
      else ManagerLocalChatMsg.getInstance().pushChatMsg(message, channel, true, isSorted);
    }
    // Called once after the loop, so that a whole batch is stored before it is sorted and the
    // views update a single time.
    showChats();
  });

  // An alliance message goes into two stores: the alliance's own and the chat's channel. Unlike
  // the push above, it brings a single message and isn't filtered by build.
  Net.listen(Ptl.AllianceMsgPush, ({ msg }) => {
    ManagerAllianceInnerMsg.getInstance().pushChatMsg(msg);
    ManagerLocalChatMsg.getInstance().pushChatMsg(msg, AllianceChannel, true, isSorted);
    showChats();
  });

  Net.listen(Ptl.GetFriendOnlineStateListRsp, ({ friendList }) =>
    ManagerPrivateChatMsg.getInstance().initPrivateObjState(friendList),
  );

  // --- Fights to which members of the alliance, or everybody, are invited in the chat ---

  Net.listen(Ptl.PushAllianceFightInvite, ({ fightInvite, channel }) => {
    const { playerInfo, roomID, type } = fightInvite;
    // The player's own invitation comes back as well; it is neither entered here nor does it light
    // the red dot.
    if (playerInfo.roleID === Role.Instance.ID) return;
    ManagerChatFightMsg.getInstance().insertFightInvitationRoomID(roomID);
    ManagerChatFightMsg.getInstance().wrapFightInvitationInfo(fightInvite, channel);
    showDot(true, type);
  });

  // By now the page may have closed on which the player has accepted.
  Net.listen(Ptl.AllianceFightAcceptRsp, ({ result, roomID, channel, type }) => {
    const fights = ManagerChatFightMsg.getInstance();
    // Comes before the check of takeAnswer, so a refused invitation leaves the list even if
    // nothing else is left to do. With OverTime, for instance, the line goes first, and then the
    // tip "FightInvitationOverTime" appears.
    if (result !== Accepted.Succeed) fights.removeFightInvitationMsg(roomID, channel);
    if (!fights.takeAnswer(roomID)) return;
    const refusal = refusals[result];
    if (result === Accepted.Succeed) FightLoader.Instance.WaitingMatchChatFight(type);
    else if (refusal) ShowTips(refusal);
  });

  Net.listen(Ptl.PushCancelAllianceFightInvite, ({ roomID, type, channel }) => {
    ManagerChatFightMsg.getInstance().cleanFightInvitationData(roomID, type, channel);
  });

  Net.listen(Ptl.PushAllianceFightStart, ({ fightStart, channel }) => {
    const { roomID, type } = fightStart;
    // Clears away the invitation before the start is entered. The other way round, the cleaning
    // for this room would run over a record that has just been written.
    ManagerChatFightMsg.getInstance().cleanFightInvitationData(roomID, type, channel);
    ManagerChatFightMsg.getInstance().wrapFightInfo(fightStart, channel);
  });

  // Nothing to clean here, as the start has already done it. The end takes the place of the
  // start's record when both have the same sender and time.
  Net.listen(Ptl.PushAllianceFightEnd, ({ fightEnd, channel }) => {
    ManagerChatFightMsg.getInstance().wrapFightInfo(fightEnd, channel);
  });

  // Catches up on several fights and invitations at once, all for the alliance's channel. Unlike a
  // single invitation, these light no red dot, and the player's own aren't skipped.
  Net.listen(Ptl.PushRecentlyAllianceFightInfo, ({ fightData, fightInvite }) => {
    const chat = ManagerChatFightMsg.getInstance();
    for (const fight of fightData) chat.wrapFightInfo(fight, AllianceChannel);
    for (const invitation of fightInvite) chat.wrapFightInvitationInfo(invitation, AllianceChannel);
  });
}

/**
 * An empty roleChannel means that the message is for every build; otherwise it must include this
 * build's channel type.
 */
const isForThisBuild = ({ roleChannel }: proto.ChatMsgData): boolean =>
  roleChannel.length === 0 || roleChannel.includes(SdkManager.Instance.getChannelType());

function showChats(): void {
  // Whichever push comes first triggers this for all channels and conversations. Later messages
  // are placed one by one, so the lists aren't sorted again until expectUnsortedChats is called.
  if (!isSorted) {
    for (const channel of [WorldChannel, AllianceChannel])
      sortChatMsgList(ManagerLocalChatMsg.getInstance().getLocalMsgCache(channel), channel);
    ManagerPrivateChatMsg.getInstance().sortAllPrivateChatMsg();
    isSorted = true;
  }
  // True tells the views that messages came or went, not merely that visible ones have changed.
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyUpdateChatViewList, true);
}

const showDot = (visible: boolean, type: proto.FightType): void =>
  ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFightInvitation, visible, type);
