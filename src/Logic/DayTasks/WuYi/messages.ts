/*
 * Takes in the server's messages about the May Day tasks. Each handler updates the manager before
 * it sends the local message, on which window and button redraw themselves. A refused claim ends
 * early with a hint and leaves the data alone.
 */
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { showTaskReward, tellRefusal } from "../DayTaskManager";
import { WuYiManager } from "./WuYiManager";

const Claim = proto.Msg_ReceiveWuYiTaskRewardRsp.ErrorCode;
const StepClaim = proto.Msg_ReceiveWuYiTaskStepRewardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.WuYiTaskListRsp, (list) => WuYiManager.getInstance().setList(list));

  Net.listen(Ptl.ReceiveWuYiTaskRewardRsp, ({ result, score, taskCells, reward }) => {
    if (result !== Claim.Succeed) return tellRefusal(result, Claim);
    const manager = WuYiManager.getInstance();
    // Answers may come before any list; then there is no score to change.
    if (manager.data) manager.data.score = score;
    if (taskCells) manager.changeTasks([taskCells]);
    showTaskReward(reward);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWuYiReddot);
  });

  Net.listen(Ptl.ReceiveWuYiTaskStepRewardRsp, ({ result, scoreID, reward }) => {
    if (result !== StepClaim.Succeed) return tellRefusal(result, StepClaim);
    popRewardLayer_Ex(reward);
    // The answer names only the step, so it is added to those taken; otherwise its dot would stay.
    WuYiManager.getInstance().data?.alreadyGetIDList.push(scoreID);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWuYiReddot);
  });

  // Progress replaces the tasks it names and leaves the rest and the score.
  Net.listen(Ptl.PushWuYiTaskUpate, ({ tasks }) => {
    WuYiManager.getInstance().changeTasks(tasks);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyWuYiReddot);
  });
}
