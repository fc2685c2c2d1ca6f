import { popRewardLayer_Ex } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { tab } from "@/Table/table_gen";
import { pvpLauncherDTSRewardManager } from "./pvpLauncherDTSRewardManager";

const { Succeed } = proto.Msg_GetDTSBoxRewardRsp.ErrorCode;
const { RewardType_SeasonScore } = tab.RewardType;

const manager = () => pvpLauncherDTSRewardManager.getInstance();

export default function listen(): void {
  Net.listen(Ptl.GetDTSBoxRewardStatusRsp, (status) => manager().take(status));

  Net.listen(Ptl.GetDTSBoxRewardRsp, ({ result, id, rewards }) => {
    if (result !== Succeed) return;
    manager().markClaimed(id);
    popRewardLayer_Ex(rewards, undefined, true);
    if (rewards.some(({ rewardType }) => rewardType === RewardType_SeasonScore))
      Net.pushLoaclMessage(LOCAL_MESSAGE.MailGetScore2RefreshBattleScore);
  });
}
