/*
 * Rewards the best run of ranked wins of a day, each win count once. Ranked fights raise the best
 * run in the day's record, and a claim is checked against that record and noted in it. One test,
 * isDue, decides both what can be claimed and what counts as left over, so the two can't disagree.
 * The same reward table also feeds two estimates for the economy.
 */
import { rewardOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import { rankedFight } from "../occasions";
import { keepRound } from "../players/rounds";
import { today } from "../time";

const { Succeed, Failed } = proto.Msg_GetContinuousWinBoxRewardRsp.ErrorCode;

interface Streak {
  /** The most ranked fights won in a row. */
  winStreak: number;
  /** For how many the reward was taken. */
  winRewards: number[];
}

/**
 * With a best run of 3 and the reward for 1 taken, those for 2 and 3 are due and that for 4 isn't.
 */
const isDue = (
  { WinCount }: tab.PvpContinuousWinBoxRewardTable,
  { winStreak, winRewards }: Streak,
): boolean => WinCount <= winStreak && !winRewards.includes(WinCount);

export const streakToday = keepRound<Streak>(
  "winStreak",
  { winStreak: 0, winRewards: [] },
  {
    title: "每日连胜奖励",
    now: today,
    left: (_player, streak) =>
      tab.Data.PvpContinuousWinBoxRewardTable.filter((row) => isDue(row, streak)).map(rewardOf),
  },
);

rankedFight.on((player) => {
  const streak = streakToday(player);
  // The maximum keeps what was reached: after a run of 3, a count that starts again at 1 leaves
  // the record at 3.
  streak.winStreak = Math.max(streak.winStreak, player.role.rankData.continuousWin);
});

// Of eight fights, somebody who wins every other one wins three in a row.
const worthOfStreaks = (
  fights: number,
  isCounted: (row: tab.PvpContinuousWinBoxRewardTable) => boolean,
) =>
  tab.Data.PvpContinuousWinBoxRewardTable.filter(
    (row) => 2 ** row.WinCount <= fights && isCounted(row),
  ).reduce((sum, row) => sum + worthOf(rewardOf(row)), 0);

/**
 * Splits the table so that each row counts in exactly one of the two estimates below.
 */
const isForCores = ({ RewardType, RewardID }: tab.PvpContinuousWinBoxRewardTable) =>
  RewardType === tab.RewardType.RewardType_ItemType && RewardID === proto.ConstItemID.CTI_YuanShi;

// With 10 fights a row for 3 wins counts, as 2 ** 3 is 8, while one for 4 would need 16.
brings("wins in a row", "fights", ({ fights }) =>
  worthOfStreaks(fights, (row) => !isForCores(row)),
);
brings("stones for wins in a row", "cores and the like", ({ fights }) =>
  worthOfStreaks(fights, isForCores),
);

answer(Ptl.GetContinuousWinBoxRewardStatusReq, (_message, player) => {
  const { winStreak: maxContinueWin, winRewards } = streakToday(player);
  player.send(Ptl.GetContinuousWinBoxRewardStatusRsp, {
    maxContinueWin,
    clearRewards: [...winRewards],
  });
});

answer(Ptl.GetContinuousWinBoxRewardReq, ({ id }, player) => {
  const streak = streakToday(player);
  // The id that the client sends is a number of wins, not a position in the table.
  const row = tab.Data.PvpContinuousWinBoxRewardTable.find(({ WinCount }) => WinCount === id);
  if (!row || !isDue(row, streak)) {
    player.send(Ptl.GetContinuousWinBoxRewardRsp, { result: Failed, id });
    return;
  }
  const rewards = player.give([rewardOf(row)]);
  // Check, gift and note run without a pause in between, so a repeated request finds the reward
  // taken.
  streak.winRewards.push(id);
  player.send(Ptl.GetContinuousWinBoxRewardRsp, { result: Succeed, id, rewards });
});
