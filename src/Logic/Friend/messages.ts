import type { TipKey } from "@/generated/tips";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { FightLoader } from "@/Logic/Fight/FightLoader";
import { FightInstance } from "@/Logic/Fight/FightScene";
import { ManagerNewFriend } from "@/Logic/Friend/ManagerNewFriend";
import { dropAnswered, dropInvitation, offerInvitation } from "@/Logic/Friend/pendingInvitation";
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

const Answered = proto.Msg_OperatorFriendFightInvitationRsp.ErrorCode;
const Invited = proto.Msg_InvitationFriendFightRsp.ErrorCode;

/** Why a friend whom the player has invited to a fight doesn't come. */
const refusals = {
  [Invited.Failed]: null,
  [Invited.FightingNow]: "FriendFighting",
  [Invited.FriendInexistence]: "FriendAway",
  [Invited.RefuseInvite]: "FriendRefusesFight",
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

  Net.listen(Ptl.AddFriendRsp, ({ result }) => {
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

  // --- Fights between two friends ---

  Net.listen(Ptl.PushInvitationFriendFight, ({ fightInvitation }) =>
    offerInvitation(fightInvitation),
  );

  // By now the page may have closed on which the player has answered.
  Net.listen(Ptl.OperatorFriendFightInvitationRsp, ({ result, bAgree, type }) => {
    if (result === Answered.AlreadyCancel) ShowTips("FightInvitationCancel");
    if (result === Answered.PveCountNotEnough) ShowTips("InfiniteDefenseCountOver");
    if (result !== Answered.Succeed && result !== Answered.AlreadyCancel) return;
    dropAnswered();
    if (result === Answered.Succeed && bAgree)
      FightLoader.Instance.WaitingMatchChatFight(type, false);
  });

  Net.listen(Ptl.PushCancelFriendFight, ({ roomID }) => dropInvitation(roomID));

  let refusal: TipKey | null = null;

  Net.listen(Ptl.InvitationFriendFightRsp, ({ result }) => {
    if (result === Invited.Succeed) return;
    // The friend doesn't come: no use waiting for the match.
    Net.request(Ptl.CancelMatchFightReq);
    refusal = refusals[result];
  });

  // On the loading screen it would hardly be read.
  Net.listenLoaclMessage(LOCAL_MESSAGE.SceneLoaded, (scene) => {
    if (scene !== "MainScene" || !refusal) return;
    ShowTips(refusal);
    refusal = null;
  });
}

const markNew = ({ baseInfo }: proto.FriendInfoData): void =>
  ManagerNewFriend.getInstance().insertNewFriend(baseInfo.roleID);
