import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { grant } from "../players/openBox";

const { Succeed, Failed } = proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode;

answer(Ptl.GetContinuousWinBoxRewardStatusReq, (_message, player) => {
  const { winStreak: maxContinueWin, winRewards } = player.today;
  player.send(Ptl.GetContinuousWinBoxRewardStatusRsp, {
    maxContinueWin,
    clearRewards: [...winRewards],
  });
});

answer(Ptl.GetContinuousWinBoxRewardReq, ({ id }, player) => {
  const { winStreak, winRewards } = player.today;
  const row = tab.Data.PvpContinuousWinBoxRewardTable.find(({ WinCount }) => WinCount === id);
  if (!row || winStreak < id || winRewards.includes(id)) {
    player.send(Ptl.GetContinuousWinBoxRewardRsp, { result: Failed, id });
    return;
  }
  const { RewardType: rewardType, RewardID: rewardId, RewardCount: rewardCount } = row;
  const reward = new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
  const rewards = grant(reward, player);
  winRewards.push(id);
  player.send(Ptl.GetContinuousWinBoxRewardRsp, { result: Succeed, id, rewards });
});
