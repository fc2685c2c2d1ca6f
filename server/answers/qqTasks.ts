/*
 * Tracks two lists of task ids for each player, those done and those claimed. The client reports a
 * task as done, which puts it in the first list; a claim needs it there, adds it to the second and
 * pays the reward from the table.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { keep } from "../players/PlayerData";

const { Succeed, Failed } = proto.CommonErrorCode;

/** Only the client knows what was done at QQ. */
const tasksOf = keep<{ qqTasks: { done: number[]; claimed: number[] } }>({
  qqTasks: { done: [], claimed: [] },
});

answer(Ptl.GetQQClientTaskInfoReq, (_message, player) => {
  const { done, claimed } = tasksOf(player).qqTasks;
  // Both lists are copied, so the message doesn't share its arrays with the stored data.
  player.send(Ptl.GetQQClientTaskInfoRsp, {
    compeleteIDSet: [...done],
    awardIDSet: [...claimed],
  });
});

answer(Ptl.DoQQClientTaskReq, ({ taskID }, player) => {
  const { done } = tasksOf(player).qqTasks;
  const isTask = tab.Data.QQClientTaskTableByID.getValue(taskID) !== undefined;
  // Only ids from the table get in, and each just once. Reporting a task again changes nothing but
  // still succeeds.
  if (isTask && !done.includes(taskID)) done.push(taskID);
  player.send(Ptl.DoQQClientTaskRsp, { result: isTask ? Succeed : Failed, taskID });
});

answer(Ptl.ReceiveQQClientTaskReq, ({ taskID }, player) => {
  const { done, claimed } = tasksOf(player).qqTasks;
  const task = tab.Data.QQClientTaskTableByID.getValue(taskID);
  // The table is asked again because `done` is stored: a task may have left the table since it was
  // reported, and then there is no reward to read.
  if (!task || !done.includes(taskID) || claimed.includes(taskID)) {
    player.send(Ptl.ReceiveQQClientTaskRsp, { result: Failed, taskID });
    return;
  }
  claimed.push(taskID);
  // The table's columns end in `Set`, while `rewardOf` takes the names without it, hence the
  // renaming.
  const { RewardIDSet: RewardID, RewardTypeSet: RewardType, RewardCountSet: RewardCount } = task;
  const awards = player.give([rewardOf({ RewardID, RewardType, RewardCount })]);
  player.send(Ptl.ReceiveQQClientTaskRsp, { taskID, awards });
});
