/*
 * Tells the player's news on four banners, each kind apart from the others. News arrives in two
 * ways: as a message while the lobby is open, or by start looking for what was kept before. Each
 * show method takes one piece, fills its banner and leaves itself as the callback, so a banner
 * that has gone fetches the next until nothing is left. Tasks also have the taskAnifinish flag,
 * which keeps messages from cutting short the one on show.
 */
import { Component } from "@/engine";
import { AllianceJoinMsgManager } from "@/Logic/Alliance/AllianceJoinMsgManager";
import type { PushAllianceSupportInfo } from "@/Logic/Alliance/PushAllianceSupportInfo";
import type { PushAllianceTip } from "@/Logic/Alliance/PushAllianceTip";
import { ManagerGroutTaskInfo } from "@/Logic/GroutTask/ManagerGroutTaskInfo";
import { lobbyNews } from "@/Logic/Main/lobbyNews";
import type { PushFriendFightInvitation } from "@/Logic/Main/PushFriendFightInvitation";
import { ManagerRainbowTask } from "@/Logic/RainbowTask/ManagerRainbowTask";
import type { PushTaskTip } from "@/Logic/Task/PushTaskTip";
import { TaskType } from "@/Logic/Task/TaskType";
import { ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";

/** Shows what has come for the lobby, be it while the player was away: one banner a kind of news. */
export class LobbyBanners extends Component {
  pushtasktipsnode!: PushTaskTip;
  node_push_join_alliance!: PushAllianceTip;
  node_push_alliance_support!: PushAllianceSupportInfo;
  node_push_friend_fight!: PushFriendFightInvitation;

  /** Whether no task is being told of. */
  private taskAnifinish = true;

  override onLoad(): void {
    const {
      LocalMsg_ShowTaskTips,
      LocalMsg_NotifyRainbowTaskProgress,
      LocalMsg_NotifyGroutTaskUpdate,
      LocalMsg_NotifyDealSupportPushMsg,
      LocalMsg_NotifyNewFriendFightInvitation,
      LocalMsg_NotifyCleanFriendFightInvitation,
    } = LOCAL_MESSAGE;
    // The methods go in unbound, so the last argument has to give them their component.
    Net.listenLoaclMessage(LocalMsg_ShowTaskTips, this.startTaskTips, this);
    Net.listenLoaclMessage(LocalMsg_NotifyRainbowTaskProgress, this.startTaskTips, this);
    Net.listenLoaclMessage(LocalMsg_NotifyGroutTaskUpdate, this.startTaskTips, this);
    Net.listenLoaclMessage(LocalMsg_NotifyDealSupportPushMsg, this.showSupport, this);
    Net.listenLoaclMessage(LocalMsg_NotifyNewFriendFightInvitation, this.showInvitation, this);
    // A withdrawn invitation doesn't vanish: its clip jumps to the leaving part, and the callback
    // then looks for another.
    Net.listenLoaclMessage(
      LocalMsg_NotifyCleanFriendFightInvitation,
      () => this.node_push_friend_fight.onClose(),
      this,
    );
    Net.listen(
      Ptl.PushJoinOrExpelAllianceMsg,
      ({ iconIdx, name, type }) => this.node_push_join_alliance.setView(iconIdx, name, type),
      this,
    );
    Net.listen(Ptl.PushAllianceExpelMember, () => ShowTips("BeExpelAllianceTip"), this);
  }

  override start(): void {
    this.showMembership();
    // If a message has started a task within this second, the flag is false and startTaskTips
    // leaves it alone.
    this.scheduleOnce(() => {
      this.startTaskTips();
      this.showSupport();
      this.showInvitation();
    }, 1);
  }

  // --- Tasks ---

  private startTaskTips(): void {
    // While a task is on show the new one stays where it was put, and the callback finds it there.
    if (this.taskAnifinish) this.showTaskTips();
  }

  private showTaskTips(): void {
    const next = takeNextTask();
    // Once nothing is left this turns true, and the next message may start the chain again.
    this.taskAnifinish = next === null;
    if (!next) return;
    this.pushtasktipsnode.setView(next.task, next.type);
    this.pushtasktipsnode.setCallback(() => this.showTaskTips());
  }

  // --- The others ---

  private showMembership(): void {
    // Each call has to yield a further notice or none: the callback asks again, and the same one
    // would come back without end.
    const notice = AllianceJoinMsgManager.getInstance().getMsg();
    if (!notice) return;
    const { allianceIconIdx, allianceName, msgType } = notice;
    this.node_push_join_alliance.setView(allianceIconIdx, allianceName, msgType);
    this.node_push_join_alliance.setCallback(() => this.showMembership());
  }

  private showSupport(): void {
    const support = lobbyNews.allianceSupportPushMsgList.shift();
    if (!support) return;
    const { donorName, cardID, curGainSupportCnt } = support;
    this.node_push_alliance_support.setView(donorName, cardID, curGainSupportCnt);
    this.node_push_alliance_support.setCallback(() => this.showSupport());
  }

  private showInvitation(): void {
    // Oldest first. A message that comes while another invitation shows puts the next one in its
    // place at once; only tasks wait for each other.
    const invitation = lobbyNews.friendFightInvitationPushMsgList.shift();
    if (!invitation) return;
    this.node_push_friend_fight.setView(invitation);
    this.node_push_friend_fight.setCallback(() => this.showInvitation());
  }
}

/** The daily ones come first. */
function takeNextTask() {
  // Asked anew on every call, so a daily task that came during another kind's banner overtakes the
  // kinds still listed.
  const daily = lobbyNews.taskPush.shift();
  if (daily) return { task: daily, type: TaskType.NORMAL_TASK_TYPE };
  const { taskTypeList } = lobbyNews;
  // With one type listed twice, the first round takes and clears its task, the second finds none
  // and goes on to the next type. The test against undefined lets a type of 0 through.
  for (let type = taskTypeList.shift(); type !== undefined; type = taskTypeList.shift()) {
    // Of a kind that came twice only the latest was kept.
    const task = takeTask(type);
    if (task) return { task, type };
  }
  return null;
}

/** What its manager has yet to tell. */
function takeTask(type: TaskType) {
  if (type === TaskType.GROUT_TASK_TYPE) {
    const manager = ManagerGroutTaskInfo.getInstance();
    // Read before it is cleared, so that each task is told once.
    const task = manager.getPushData();
    manager.cleanPushData();
    return task;
  }
  const manager = ManagerRainbowTask.getInstance();
  const task = manager.getPushRainbowTaskData()?.data;
  manager.cleanPushRainbowTaskData();
  return task;
}
