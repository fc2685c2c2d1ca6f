/*
 * Switches the red dots for mail and friend requests, records new friends, and reports how the
 * player's own request went. New friends come by two ways, an accepted application or a change
 * pushed by the server, and both end in markNew.
 */
import { RedDotType, ReddotManager } from "@/Logic/Common/ReddotManager";
import { ManagerNewFriend } from "@/Logic/Friend/ManagerNewFriend";
import { ShowTips } from "@/Logic/Utils/GameUtils/tips";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { on } from "./handler";

const { AlreadyFriend, Failed, ReachUpperLimit, RoleInexistence, Succeed } =
  proto.Msg_AddFriendRsp.ErrorCode;

/** What became of a request, as keys of the tips table. */
const answers = {
  [Succeed]: "AddFriendSuccess",
  [ReachUpperLimit]: "FriendCountMaxLimit",
  [RoleInexistence]: "FriendInexistence",
  [AlreadyFriend]: "AlreadyIsFriend",
  [Failed]: null,
};

/** Friends, and the mail from them and others. */
export const friendHandlers = [
  on(Ptl.PushNewMailTip, ({ bNewMail }) => {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewMail, bNewMail);
  }),

  on(Ptl.PushNewFriendApplyInfo, ({ bNewFriendApply }) => {
    ReddotManager.getInstance().UpdateRedDot(RedDotType.NewFriendApply, bNewFriendApply);
  }),

  on(Ptl.OperatorFriendApplyRsp, ({ result, bAgree, newFriendInfo }) => {
    // Declining can succeed as well, so the result alone doesn't prove that there is a new friend.
    const isAdded = result === proto.Msg_OperatorFriendApplyRsp.ErrorCode.Succeed && bAgree;
    if (isAdded && newFriendInfo) markNew(newFriendInfo);
  }),

  on(Ptl.ChangeFriendInfo, ({ bDelete, friendInfo }) => {
    if (!bDelete) markNew(friendInfo);
  }),

  on(Ptl.AddFriendRsp, async ({ result }) => {
    // Loaded on demand, which makes this handler asynchronous: whether a fight is on is judged
    // after the import, not when the message came.
    const { FightInstance } = await import("@/Logic/Fight/FightScene");
    const hasFailed = result !== Succeed;
    if (hasFailed && FightInstance) {
      // The fight has its own way to say so.
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_LookModel_Addfriend_Error);
      return;
    }
    // Success shows its tip even during a fight. Failed maps to null and stays silent, while
    // ReachUpperLimit outside a fight gives the tip FriendCountMaxLimit and no local message.
    const answer = answers[result];
    if (answer) ShowTips(answer);
    if (!hasFailed) Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_LookModel_Addfriend_Success);
  }),
];

/**
 * Defined below its users, which is fine because they call it only when a message arrives.
 */
const markNew = ({ baseInfo }: proto.FriendInfoData): void =>
  ManagerNewFriend.getInstance().insertNewFriend(baseInfo.roleID);
