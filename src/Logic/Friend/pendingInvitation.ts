import { ofAccount } from "@/Logic/Common/account/account";
import { RedDotType, ReddotManager } from "@/Logic/Common/redDots/ReddotManager";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import { getServerUtcTime } from "@/Logic/Utils/GameUtils/time";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";

/* Friends invite to fights. The player is offered one at a time, until it has run out. */

export function secondsLeft({ invitationTime }: proto.FriendFightInvitationData): number {
  const { AllianceInvitationTimeLimit } = tab.Data.GetKeyValue_ConfigTable();
  return Math.max(0, AllianceInvitationTimeLimit - (getServerUtcTime() - invitationTime));
}

export function offerInvitation(invitation: proto.FriendFightInvitationData): void {
  const pending = lobbyNews.current_friend_fight_invitation;
  if (pending && secondsLeft(pending) > 0) return;
  dropPending();
  lobbyNews.current_friend_fight_invitation = invitation;
  lobbyNews.friendFightInvitationPushMsgList.push(invitation);
  showDot(true, invitation.type);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyNewFriendFightInvitation);
}

/** Also at each login: whoever loses the line isn't invited any more. */
export function dropPending(): void {
  const pending = lobbyNews.current_friend_fight_invitation;
  if (pending) dropInvitation(pending.roomID);
}

/** Of the last invitation that the player has answered. */
const answered = ofAccount(() => ({ roomID: -1 }));

export function answerInvitation(
  { roomID, type, raidID, roleID: createRoleID }: proto.FriendFightInvitationData,
  bAgree: boolean,
): void {
  answered().roomID = roomID;
  const answer = { bAgree, roomID, type, raidID, createRoleID };
  Net.requestOnce(Ptl.OperatorFriendFightInvitationReq, answer);
}

/** The server has taken the answer. */
export const dropAnswered = (): void => dropInvitation(answered().roomID);

/** It was answered or taken back. Another one that has come since then stays. */
export function dropInvitation(roomID: number): void {
  const pending = lobbyNews.current_friend_fight_invitation;
  if (pending?.roomID !== roomID) return;
  lobbyNews.current_friend_fight_invitation = null;
  // Not even announced yet, if the player was in a fight.
  lobbyNews.friendFightInvitationPushMsgList = [];
  showDot(false, pending.type);
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyCleanFriendFightInvitation);
}

const showDot = (visible: boolean, type: proto.FightType): void =>
  ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFightInvitation, visible, type);
