import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { ManagerNewFriend } from "@/Logic/Friend/ManagerNewFriend";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

const { AlreadyFriend, Failed, ReachUpperLimit, RoleInexistence, Succeed } =
  proto.Msg_AddFriendRsp.ErrorCode;

/** What became of a request, as keys of the tips table. */
const answers = {
  [Succeed]: "AddFriendSuccess",
  [ReachUpperLimit]: "FriendCountMaxLimit",
  [RoleInexistence]: "FriendInexistence",
  [AlreadyFriend]: "AlreadyIsFriend",
  [Failed]: null,
} as const;

export default function listen(): void {
  Net.listen(Ptl.PushNewFriendApplyInfo, ({ bNewFriendApply }) => {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFriendApply, bNewFriendApply);
  });

  Net.listen(Ptl.OperatorFriendApplyRsp, ({ result, bAgree, newFriendInfo }) => {
    const isAdded = result === proto.Msg_OperatorFriendApplyRsp.ErrorCode.Succeed && bAgree;
    if (isAdded && newFriendInfo) markNew(newFriendInfo);
  });

  Net.listen(Ptl.ChangeFriendInfo, ({ bDelete, friendInfo }) => {
    if (!bDelete) markNew(friendInfo);
  });

  Net.listen(Ptl.AddFriendRsp, async ({ result }) => {
    const { FightInstance } = await import("@/Logic/Fight/FightScene");
    const hasFailed = result !== Succeed;
    if (hasFailed && FightInstance) {
      // The fight has its own way to say so.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_LookModel_Addfriend_Error);
      return;
    }
    const answer = answers[result];
    if (answer) ShowTips(answer);
    if (!hasFailed) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_LookModel_Addfriend_Success);
  });

  // --- Fights between two friends. The player is offered one at a time ---

  Net.listen(Ptl.PushInvitationFriendFight, ({ fightInvitation }) => {
    if (lobbyNews.current_friend_fight_invitation) return;
    lobbyNews.current_friend_fight_invitation = fightInvitation;
    lobbyNews.friendFightInvitationPushMsgList.push(fightInvitation);
    showDot(true, fightInvitation.type);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyNewFriendFightInvitation);
  });

  Net.listen(Ptl.PushCancelFriendFight, ({ roomID }) => {
    const invitation = lobbyNews.current_friend_fight_invitation;
    if (invitation?.roomID !== roomID) return;
    lobbyNews.current_friend_fight_invitation = null;
    // Not even announced yet, if the player was in a fight.
    lobbyNews.friendFightInvitationPushMsgList = [];
    showDot(false, invitation.type);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanFriendFightInvitation);
  });

  Net.listen(Ptl.InvitationFriendFightRsp, ({ result }) => {
    // The friend doesn't come: no use waiting for the match.
    if (result === proto.Msg_InvitationFriendFightRsp.ErrorCode.RefuseInvite)
      Net.request(Ptl.CancelMatchFightReq);
  });
}

const markNew = ({ baseInfo }: proto.FriendInfoData): void =>
  ManagerNewFriend.getInstance().insertNewFriend(baseInfo.roleID);

const showDot = (visible: boolean, type: proto.FightType): void =>
  ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFightInvitation, visible, type);
