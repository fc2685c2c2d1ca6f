/*
 * Turns the server's answers about friends, follows, likes, records and visitors into state and
 * local events. Calling listen registers the handlers. Friend and follow lists are stored in
 * farmManager before the event goes out, so that listeners read the new list there; records and
 * visits are not stored here but travel with their events. Results that the player should know of
 * become tips.
 */
import type { TipKey } from "@/generated/tips";
import { getFormatString, getTip, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { farmManager } from "../FarmManager";

const Listed = proto.Msg_FarmFriendListRsp.ErrorCode;
const Recorded = proto.Msg_FarmRecodListRsp.ErrorCode;
const Followed = proto.Msg_FarmFollowRsp.ErrorCode;
const Left = proto.Msg_FarmCancelFollowRsp.ErrorCode;
const Liked = proto.Msg_FarmLikesRsp.ErrorCode;

/**
 * One tip for each result code. The satisfies clause checks the names against TipKey, while as
 * const keeps them literal for ShowTips.
 */
const tips = {
  follow: {
    [Followed.Succeed]: "FarmFollowRsp_Succeed",
    [Followed.AlreadyFollow]: "Msg_FarmFollowRsp_AlreadyFollow",
    [Followed.TopLimit]: "FarmFollowRsp_limit",
    [Followed.Failed]: "Msg_FarmFollowRsp_Failed",
  },
  leave: {
    [Left.Succeed]: "FarmCancelFollowRsp_Succeed",
    [Left.NotFollow]: "Msg_FarmCancelFollowRsp_NotFollow",
    [Left.Failed]: "Msg_FarmCancelFollowRsp_Failed",
  },
} as const satisfies Record<string, Record<number, TipKey>>;

/**
 * Compares character by character, not as numbers: "10" comes before "9". Equal texts give 0.
 */
const byText = (one: string, other: string): number => (one < other ? -1 : Number(one > other));

export default function listen(): void {
  Net.listen(Ptl.FarmFriendListRsp, ({ result, friendList }) => {
    // A failed answer leaves the former list in place and sends no event.
    if (result !== Listed.Succeed) {
      ShowTips("FarmFriendListRsp_error");
      return;
    }
    farmManager.friendList = friendList.sort((one, other) =>
      byText(one.baseInfo.roleID, other.baseInfo.roleID),
    );
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_FriendList_Succeed);
    farmManager.checkFriendRed();
  });

  listenToFollowing();

  Net.listen(Ptl.FarmLikesRsp, onLiked);

  Net.listen(Ptl.FarmRecodListRsp, ({ result, recordList }) => {
    if (result !== Recorded.Succeed) ShowTips("FarmRecodListRsp_error");
    else Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_RecordList_Succeed, recordList);
  });

  Net.listen(Ptl.FarmVisitRecordRsp, ({ recordList }) => {
    // The newest first: times 100 and 160 give 60, which puts 160 ahead. The payload promises this
    // order to its listeners.
    recordList.sort((one, other) => other.opTime - one.opTime);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_FarmVisitRecordRsp, recordList);
  });
}

const refreshFollowing = (): void =>
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_Farm_Refresh_Follow_status);

function listenToFollowing(): void {
  Net.listen(Ptl.FarmFollowListRsp, ({ friendList }) => {
    // Highest season score first, unlike the friends, who go by role ID.
    farmManager.followList = friendList.sort(
      (one, other) => other.baseInfo.seasonScore - one.baseInfo.seasonScore,
    );
    refreshFollowing();
  });

  Net.listen(Ptl.FarmFollowRsp, ({ result, targetRoleID }) => {
    // Only success changes the list. The event below goes out after a refusal too, so that views
    // can show the state that still holds.
    if (result === Followed.Succeed) farmManager.refreshFollowList(targetRoleID, true);
    ShowTips(tips.follow[result]);
    refreshFollowing();
  });

  Net.listen(Ptl.FarmCancelFollowRsp, ({ result, targetRoleID }) => {
    if (result === Left.Succeed) farmManager.refreshFollowList(targetRoleID, false);
    ShowTips(tips.leave[result]);
    refreshFollowing();
  });
}

function onLiked({ result }: proto.Msg_FarmLikesRsp): void {
  if (result === Liked.Failed) ShowTips("Msg_FarmLikesRsp_Failed");
  else if (result === Liked.LikesTopLimit) {
    // The daily limit comes from the config table and is filled into the tip's text.
    const { FarmLikesDailyMaxCount } = tab.Data.GetKeyValue_ConfigTable();
    const text = getTip("Msg_FarmLikesRsp_LikesTopLimit");
    ShowTipsOfCustomString(getFormatString(text, FarmLikesDailyMaxCount));
  } else {
    // Reached by a new like and by one given before: both mark the like and ask again for the farm
    // on show. Only the tip tells them apart.
    if (farmManager.selfFarmInfo) farmManager.selfFarmInfo.hasLike = true;
    farmManager.req_Msg_GetFarmInfoReq(farmManager.getCurFarmer());
    const isNew = result === Liked.Succeed;
    ShowTips(isNew ? "FarmLikesRsp_Succeed" : "Msg_FarmLikesRsp_AlreadyLikes");
  }
}
