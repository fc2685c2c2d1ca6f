import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { rankedFight } from "../occasions";
import { keepToday } from "../players/PlayerData";

const { Succeed, Failed } = proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode;

interface Streak {
  /** The most ranked fights won in a row. */
  winStreak: number;
  /** For how many the reward was taken. */
  winRewards: number[];
}

export const streakToday = keepToday<Streak>({ winStreak: 0, winRewards: [] });

rankedFight.on((player) => {
  const streak = streakToday(player);
  streak.winStreak = Math.max(streak.winStreak, player.role.rankData.continuousWin);
});

// Of eight fights, somebody who wins every other one wins three in a row.
brings("wins in a row", "fights", ({ fights }) =>
  tab.Data.PvpContinuousWinBoxRewardTable.filter(({ WinCount }) => 2 ** WinCount <= fights)
    .map(rewardOf)
    .reduce((sum, reward) => sum + worthOf(reward), 0),
);

answer(Ptl.GetContinuousWinBoxRewardStatusReq, (_message, player) => {
  const { winStreak: maxContinueWin, winRewards } = streakToday(player);
  player.send(Ptl.GetContinuousWinBoxRewardStatusRsp, {
    maxContinueWin,
    clearRewards: [...winRewards],
  });
});

answer(Ptl.GetContinuousWinBoxRewardReq, ({ id }, player) => {
  const { winStreak, winRewards } = streakToday(player);
  const row = tab.Data.PvpContinuousWinBoxRewardTable.find(({ WinCount }) => WinCount === id);
  if (!row || winStreak < id || winRewards.includes(id)) {
    player.send(Ptl.GetContinuousWinBoxRewardRsp, { result: Failed, id });
    return;
  }
  const rewards = player.give([rewardOf(row)]);
  winRewards.push(id);
  player.send(Ptl.GetContinuousWinBoxRewardRsp, { result: Succeed, id, rewards });
});

function rewardOf(row: tab.PvpContinuousWinBoxRewardTable): proto.RewardSimpleInfo {
  const { RewardType: rewardType, RewardID: rewardId, RewardCount: rewardCount } = row;
  return new proto.RewardSimpleInfo({ rewardType, rewardId, rewardCount });
}
