/*
 * Puts the server's world boss answers into worldBossDataManager, shows rewards or error tips, and
 * tells open views by local messages. Data is stored before the message about a box goes out,
 * because WorldBossView reads it from the manager when it hears of it.
 */
import { openedPopup, popRewardLayer_Ex, ShowTips } from "@/Logic/Utils/GameUtils";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { LOCAL_MESSAGE } from "@/Protocol/LocalMessage";
import { Net } from "@/Protocol/Net";
import { worldBossDataManager } from "./WorldBossDataManger";

const Summoned = proto.Msg_WorldBossSummonRsp.ErrorCode;
const Drawn = proto.Msg_WorldBossCompassLotteryRsp.ErrorCode;

export default function listen(): void {
  Net.listen(Ptl.WorldBossInfoRsp, ({ roleInfo, boss }) => {
    worldBossDataManager.roleInfo = roleInfo;
    worldBossDataManager.updateBoss(boss);
  });

  // A pushed boss is dropped while the function isn't open for the player.
  Net.listen(Ptl.PushWorldBossInfo, ({ boss }) => {
    if (worldBossDataManager.checkFunctionIsOpen()) worldBossDataManager.tellOf(boss);
  });

  Net.listen(Ptl.WorldBossSummonRsp, ({ ret, rewards, boss }) => {
    if (ret === Summoned.Succeed) {
      popRewardLayer_Ex(rewards, undefined, true);
      worldBossDataManager.tellOf(boss);
    } else if (ret === Summoned.Exist) {
      // A boss is there already, so its data is fetched to bring the client up to date.
      ShowTips("World_Boss_SummonError_Exist");
      worldBossDataManager.req_Msg_WorldBossInfoReq();
    } else ShowTips("World_Boss_SummonError_fail");
  });

  Net.listen(Ptl.GetWorldBossBoxRsp, ({ ret, rewards, leftDropBoxCount }) => {
    if (ret !== proto.CommonErrorCode.Succeed) {
      ShowTips("World_Boss_GetBossBox_fail");
      return;
    }
    popRewardLayer_Ex(rewards, undefined, true);
    // The count tells the boxes apart: with 2 left before, an answer of 2 means the free box, and
    // 1 means a kill box.
    const { roleInfo } = worldBossDataManager;
    // The answer doesn't say which box it was.
    if (roleInfo && roleInfo.leftDropBoxCount === leftDropBoxCount) roleInfo.IsRewardDropBox = true;
    else if (roleInfo) roleInfo.leftDropBoxCount = leftDropBoxCount;
    Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_WorldBoss_Received_Box_Success);
  });

  Net.listen(Ptl.WorldBossCompassLotteryRsp, (answer) => {
    if (answer.result === Drawn.Succeed) {
      // The player may have closed the wheel by now.
      if (!openedPopup("prefab/WorldBossCompassViewNode")) popRewardLayer_Ex(answer.rewards);
      Net.pushLoaclMessage(LOCAL_MESSAGE.LocalMsg_WorldBossCompass_Lottery_Success, answer);
    } else if (answer.result === Drawn.NotEnough)
      ShowTips("Msg_WorldBossCompassLotteryRsp_NotEnough");
    else if (answer.result === Drawn.Failed) ShowTips("Msg_WorldBossCompassLotteryRsp_Failed");
  });
}
