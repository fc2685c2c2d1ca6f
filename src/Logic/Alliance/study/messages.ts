/*
 * Takes in the server's messages about the study and keeps the client's copy of it up to date. A
 * full answer replaces the record in AllianceStudyManager; later pushes and answers change that
 * record in place. The handlers then refresh the red dot or send a local message, so that open
 * pages redraw from the manager and need no data from the message itself.
 */
import { Role } from "@/Logic/Common/account/Role";
import { popRewardLayer_Ex, ShowTips, ShowTipsOfCustomString } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceStudyManager, StudyState } from "./AllianceStudyManager";

const { Successed } = proto.Msg_AllianceStudyRoleGetInfoRsp.ErrorCode;
/**
 * Every answer has its own set of result codes, so each handler compares with the set of its own
 * message.
 */
const HandedIn = proto.Msg_AllianceStudySendRsp.ErrorCode;
const DayReward = proto.Msg_AllianceStudyGetTodayRewardRsp.ErrorCode;
const TaskReward = proto.Msg_AllianceStudyGetTaskRewardRsp.ErrorCode;
const Drawn = proto.Msg_AllianceStudyGetRewardRsp.ErrorCode;
const Traded = proto.Msg_AllianceStudyExchangeItemRsp.ErrorCode;

/**
 * Asked for anew in each handler, since a full answer replaces the data object and a kept
 * reference would go stale.
 */
const manager = () => AllianceStudyManager.getInstance();

export default function listen(): void {
  listenToState();
  listenToRewards();
}

function listenToState(): void {
  Net.listen(Ptl.AllianceStudyRoleGetInfoRsp, (info) => {
    if (info.result !== Successed) return;
    manager().allianceStudyData = info;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_InitAllianceStudy);
    manager().updateAllianceStudyRed();
  });

  Net.listen(Ptl.AllianceStudyChangePush, takeChange);

  Net.listen(Ptl.AllianceStudySendRsp, (answer) => {
    // A successful hand-in carries the same two records as the change push and so takes the same
    // path.
    if (answer.result === HandedIn.Successed) takeChange(answer);
    else if (answer.result === HandedIn.NotEnough) ShowTipsOfCustomString("材料不足");
    else if (answer.result === HandedIn.SendMax) ShowTipsOfCustomString("今日提交已达到上限");
    else ShowTips("AllianceInfoError");
  });

  Net.listen(Ptl.AllianceStudyTaskChangePush, ({ changeTasks }) => {
    const { roleData } = manager();
    if (!roleData) return;
    for (const { taskId, score, state } of changeTasks) {
      const task = roleData.todayTaskList.find((other) => other.taskId === taskId);
      // Only score and state are copied, and a task that isn't in today's list is passed over.
      if (task) Object.assign(task, { score, state });
    }
    manager().updateAllianceStudyRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyTaskAward);
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyRewardRed, () =>
    manager().updateAllianceStudyRed(),
  );
}

type Change = Pick<proto.Msg_AllianceStudyChangePush, "commonData" | "roleData">;

function takeChange({ commonData, roleData }: Change): void {
  const { allianceStudyData } = manager();
  // A change that comes before the first full answer has nothing to be merged into and is dropped.
  if (!allianceStudyData) return;
  // Merging keeps the other fields of the full answer, which a change doesn't carry.
  Object.assign(allianceStudyData, { commonData, roleData });
  manager().updateAllianceStudyRed();
  Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudy);
}

function listenToRewards(): void {
  Net.listen(Ptl.AllianceStudyGetTodayRewardRsp, ({ result, rewards }) => {
    if (result !== DayReward.Successed) return ShowTips("AllianceInfoError");
    const { roleData } = manager();
    // Marked before the local message goes out, because pages redraw from this record.
    if (roleData) roleData.todayRewardStatus = StudyState.claimed;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudy);
    popRewardLayer_Ex(rewards);
  });

  Net.listen(Ptl.AllianceStudyGetTaskRewardRsp, ({ result, taskId, awards }) => {
    if (result !== TaskReward.Successed) return;
    // The answer's `taskId` is matched with `UUId`, unlike in the task push above, which matches
    // `taskId`.
    const task = manager().roleData?.todayTaskList.find(({ UUId }) => UUId === taskId);
    if (task) task.state = StudyState.claimed;
    popRewardLayer_Ex(awards);
    manager().updateAllianceStudyRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyTaskAward, 1);
  });

  Net.listen(Ptl.AllianceStudyGetRewardRsp, ({ result, id, rewards }) => {
    if (result === Drawn.NotJoin) ShowTipsOfCustomString("您未参加上一期，无法领奖");
    else if (result === Drawn.Received) ShowTipsOfCustomString("已经领取，无法再次领取");
    if (result !== Drawn.Successed) return;
    popRewardLayer_Ex(rewards);
    // The id is the card's index in last week's pool; an id with no card there changes nothing.
    const card = manager().commonData?.lastWeekRewards[id];
    if (card) Object.assign(card, { roleId: Role.Instance.ID, status: 1 });
    // Goes round through the listener in `listenToState`, which works out the red dot after the
    // card has its owner.
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyRewardRed);
  });

  Net.listen(Ptl.AllianceStudyExchangeItemRsp, ({ result, itemInfo }) => {
    if (result === Traded.MsgNotFound) ShowTipsOfCustomString("发布的交易信息已失效");
    else if (result === Traded.OffLine) ShowTipsOfCustomString("对方不在线,不能交易");
    // Codes without a text of their own end here silently.
    if (result !== Traded.Successed) return;
    ShowTipsOfCustomString("交易成功");
    if (itemInfo) popRewardLayer_Ex([itemInfo]);
  });

  Net.listen(Ptl.AllianceStudySelectExchangeResultRsp, ({ infoList }) => {
    // An empty list is a normal answer and must not open an empty reward popup.
    if (infoList.length > 0) popRewardLayer_Ex(infoList.map(({ itemInfo }) => itemInfo));
  });
}
