import { forEachAccount } from "@/Logic/Common/account/account";
import type { TaskType } from "@/Logic/Task/TaskType";
import type { proto } from "@/Protocol/client_protocol";

class LobbyNews {
  taskPush: proto.TaskData[] = [];
  /** The tasks themselves wait with their managers. */
  taskTypeList: TaskType[] = [];
  allianceSupportPushMsgList: Pick<
    proto.Msg_PushSupportInfo,
    "donorName" | "cardID" | "curGainSupportCnt"
  >[] = [];
  friendFightInvitationPushMsgList: proto.FriendFightInvitationData[] = [];
  /** The one that the player can answer. While there is one, no other is taken. */
  current_friend_fight_invitation: proto.FriendFightInvitationData | null = null;
  pushOverBagGift: proto.Msg_PushOverBagGift | null = null;
  endedSeason: proto.Msg_OpenRankRewardRsp | null = null;
  /** The last one whose end was shown: the server may tell it again. */
  shownSeason = 0;
  missedFight: proto.MissedFight | null = null;

  addTaskType(type: TaskType): void {
    this.taskTypeList.push(type);
    this.taskTypeList.sort((a, b) => a - b);
  }
}

/** What the lobby has yet to show. It comes at any time, so it waits apart from the lobby. */
export let lobbyNews: LobbyNews;
forEachAccount(() => (lobbyNews = new LobbyNews()));
