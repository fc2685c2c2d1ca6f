import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { AllianceStudyManager } from "./AllianceStudyManager";

const { Successed } = proto.Msg_AllianceStudyRoleGetInfoRsp.ErrorCode;

const manager = () => AllianceStudyManager.getInstance();

export default function listen(): void {
  Net.listen(Ptl.AllianceStudyRoleGetInfoRsp, (info) => {
    if (info.result !== Successed) return;
    manager().allianceStudyData = info;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_InitAllianceStudy);
    manager().updateAllianceStudyRed();
  });

  Net.listen(Ptl.AllianceStudyChangePush, ({ commonData, roleData }) => {
    const { allianceStudyData } = manager();
    if (!allianceStudyData) return;
    Object.assign(allianceStudyData, { commonData, roleData });
    manager().updateAllianceStudyRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudy);
  });

  Net.listen(Ptl.AllianceStudyTaskChangePush, ({ changeTasks }) => {
    const { roleData } = manager();
    if (!roleData) return;
    for (const { taskId, score, state } of changeTasks) {
      const task = roleData.todayTaskList.find((other) => other.taskId === taskId);
      if (task) Object.assign(task, { score, state });
    }
    manager().updateAllianceStudyRed();
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyTaskAward);
  });

  Net.listen(Ptl.AllianceStudySelectExchangeResultRsp, ({ infoList }) => {
    if (infoList.length > 0) popRewardLayer_Ex(infoList.map(({ itemInfo }) => itemInfo));
  });

  Net.listenLoaclMessage(LOCAL_MESSAGE.LocalMsg_UpdateAllianceStudyRewardRed, () =>
    manager().updateAllianceStudyRed(),
  );
}
