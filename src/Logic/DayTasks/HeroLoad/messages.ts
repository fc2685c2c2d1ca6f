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

  Net.listen(Ptl.ReceiveHeroLoadTaskRewardRsp, (reply) => {
    const { result, endUTC, HLScore: score, taskCells, reward } = reply;
    if (result !== Claim.Succeed) return tellRefusal(result, Claim);
    const manager = HeroLoadManager.getInstance();
    if (manager.data) Object.assign(manager.data, { endUTC, score });
    if (taskCells) manager.changeTasks([taskCells]);
    showTaskReward(reward);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroLoadGetAward, reply);
  });

  Net.listen(Ptl.ReceiveHeroLoadTaskStepRewardRsp, (reply) => {
    const { result, endUTC, scoreID, reward } = reply;
    if (result !== StepClaim.Succeed) return tellRefusal(result, StepClaim);
    popRewardLayer_Ex(reward);
    const { data } = HeroLoadManager.getInstance();
    data?.alreadyGetIDList.push(scoreID);
    if (data) data.endUTC = endUTC;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_HeroLoadGetScoreAward, reply);
  });

  Net.listen(Ptl.PushHeroLoadTaskUpate, ({ tasks }) => {
    HeroLoadManager.getInstance().changeTasks(tasks);
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_NotifyHeroLoadReddot);
  });
}
