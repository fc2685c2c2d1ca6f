/*
 * Connects the May Day tasks to the client's messages. DayTasks holds the progress and the rules
 * of claiming, set up here with the event's length, start and way of telling players; the handlers
 * pass requests on and translate what comes back. Each task goes through cell on its way out, both
 * in replies and when progress is pushed.
 */
import { mayDay } from "@/Logic/DayTasks/dayTaskEvents.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings } from "../economy";
import { DayTasks, rewardsOfEvent } from "../players/dayTasks";
import { usualWorth } from "../players/goals";
import { dayAt } from "../time";

const Claim = proto.Msg_ReceiveWuYiTaskRewardRsp.ErrorCode;
const StepClaim = proto.Msg_ReceiveWuYiTaskStepRewardRsp.ErrorCode;

const cell = (task: object) => new proto.WuYiTaskCell(task);

const tasks = new DayTasks(mayDay, {
  title: "五一活动",
  length: mayDay.days,
  // As a function, this reads the start from the config table when it is asked for, not when the
  // module loads.
  firstDay: () => dayAt(tab.Data.GetKeyValue_ConfigTable().WuyiActivityStartTimestamp),
  tell: (player, tasks) => player.send(Ptl.PushWuYiTaskUpate, { tasks: tasks.map(cell) }),
});

// The event's rewards are entered in the economy over 365 days, not over the few that it lasts.
brings("May Day", "events", () => usualWorth(rewardsOfEvent(mayDay), 365));

answer(Ptl.WuYiTaskListReq, (_message, player) => {
  const list = tasks.list(player);
  player.send(Ptl.WuYiTaskListRsp, { ...list, tasks: list.tasks.map(cell) });
});

answer(Ptl.ReceiveWuYiTaskRewardReq, ({ taskId, ntype }, player) => {
  // A task can be claimed in two ways, and the request's type says which; any other value counts
  // as the usual claim.
  const isForAdvert = ntype === proto.WYAwardType.WYADTaskType;
  const { result, task, reward } = tasks.claim(player, taskId, isForAdvert);
  // DayTasks names its result, and the name is looked up in this message's own enum. A new result
  // there needs an entry of the same name in both enums above.
  player.send(Ptl.ReceiveWuYiTaskRewardRsp, {
    result: Claim[result],
    reward,
    taskCells: task && cell(task),
    score: tasks.list(player).score,
  });
});

answer(Ptl.ReceiveWuYiTaskStepRewardReq, ({ scoreID }, player) => {
  const { result, reward } = tasks.claimStep(player, scoreID);
  player.send(Ptl.ReceiveWuYiTaskStepRewardRsp, { result: StepClaim[result], reward, scoreID });
});
