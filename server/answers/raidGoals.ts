/*
 * Counts the raids that a player fights in a week and pays for goals reached by that count; it
 * also serves the raid ranking. Deeds raise the count in `weekOf`, the activity shows it as cells,
 * and a claim hands it to `takeGoals` together with the list of goals already taken.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { raidContest } from "../boards/contests";
import { brings } from "../economy";
import { deed } from "../occasions";
import { cellsOf, goalsOf, takeGoals, usualWorth } from "../players/goals";
import { keepRound } from "../players/rounds";
import { timedActivity } from "../players/timedActivities";
import { nextWeek, thisWeek } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;

/**
 * The goals are ordered by what the table's `FightCnt` asks for, and are built on each call rather
 * than held here.
 */
const goals = () => goalsOf(tab.Data.RaidPveBossActivityReward, ({ FightCnt }) => FightCnt);

const weekOf = keepRound(
  "raidGoals",
  { count: 0, taken: [] as number[] },
  {
    title: "恶魔战役",
    now: thisWeek,
    // Unlike the claim below, this names no particular goal, so it concerns the week as a whole.
    left: (_player, { count, taken }) => takeGoals(goals(), count, taken),
  },
);

brings("raid goals", "activities", () =>
  usualWorth(
    goals().flatMap(({ rewards }) => rewards),
    7,
  ),
);

deed.on((player, what, times) => {
  // Every deed passes here, so it has to be filtered. `times` may cover several at once: a deed
  // told with 3 moves the count from 2 to 5.
  if (what === tab.TaskFinishType.TaskFinishType_ChallengeBossCount) weekOf(player).count += times;
});

timedActivity(tab.LimitActivityID.LimitActivityID_RaidPveBoss, {
  end: nextWeek,
  show(player) {
    const { count, taken } = weekOf(player);
    // The cells come from the same goals, count and list as a claim does, so what the client sees
    // agrees with what it can take.
    const rewardStatus = cellsOf(goals(), count, taken);
    return { RaidPveBoss: new proto.RaidPveBossData({ cnt: count, rewardStatus }) };
  },
});

answer(Ptl.ReceiveActivityRaidPveBossTaskReq, ({ rewardCnt }, player) => {
  const { count, taken } = weekOf(player);
  // Nothing in this module writes to `taken`; the list itself is passed on, not a copy. An empty
  // result means that this goal gives nothing now, and the answer is then `Failed` with no
  // rewards.
  const due = takeGoals(goals(), count, taken, rewardCnt);
  player.send(Ptl.ReceiveActivityRaidPveBossTaskRsp, {
    result: due.length > 0 ? Succeed : Failed,
    rewardCnt,
    rewards: player.give(due),
  });
});

answer(Ptl.ActivityRaidPveBossRankDataReq, (_message, player, { rankings, boards }) => {
  // The list holds only the top of the ranking. The player's own place and score are asked for by
  // id, so they don't depend on being in that list.
  const ranking = rankings.of(raidContest);
  const list = ranking
    .top()
    .map(
      ({ id, score }) =>
        new proto.RaidPveBossRankingOfRoleData({ roleData: boards.summaryOf(id), score }),
    );
  player.send(Ptl.ActivityRaidPveBossRankDataRsp, {
    RankData: new proto.RaidPveBossRankData({
      list,
      rankNum: ranking.placeOf(player.role.id),
    }),
    score: ranking.scoreOf(player.role.id),
  });
});
