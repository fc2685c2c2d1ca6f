/*
 * Takes in the server's messages about the hero road. Each handler first brings the manager up to
 * date and only then sends the local message, because window and button redraw from the manager
 * when they hear it. Refused claims change nothing and are only told to the player.
 */
import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { showTaskReward, tellRefusal } from "../DayTaskManager";
import { HeroLoadManager } from "./HeroLoadManager";

const Claim = proto.Msg_ReceiveHeroLoadTaskRewardRsp.ErrorCode;
const StepClaim = proto.Msg_ReceiveHeroLoadTaskStepRewardRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.HeroLoadTaskListRsp, (list) => HeroLoadManager.getInstance().setList(list));

  Net.listen(
    Ptl.ReceiveHeroLoadTaskRewardRsp,
    ({ result, endUTC, HLScore: score, taskCells, reward }) => {
      if (result !== Claim.Succeed) return tellRefusal(result, Claim);
      const manager = HeroLoadManager.getInstance();
      // Written into the held list, so its tasks and the steps already taken stay. The message's
      // HLScore becomes `score` here.
      if (manager.data) Object.assign(manager.data, { endUTC, score });
      if (taskCells) manager.changeTasks([taskCells]);
      showTaskReward(reward);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot);
    },
  );

  Net.listen(Ptl.ReceiveHeroLoadTaskStepRewardRsp, ({ result, endUTC, scoreID, reward }) => {
    if (result !== StepClaim.Succeed) return tellRefusal(result, StepClaim);
    popRewardLayer_Ex(reward);
    const { data } = HeroLoadManager.getInstance();
    // Noted here because the answer brings no new list; isTaken reads it.
    data?.alreadyGetIDList.push(scoreID);
    if (data) data.endUTC = endUTC;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot);
  });

  // Progress made elsewhere: only the tasks change, not the score.
  Net.listen(Ptl.PushHeroLoadTaskUpate, ({ tasks }) => {
    HeroLoadManager.getInstance().changeTasks(tasks);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot);
  });
}
