/*
 * Keeps weekly goals for fighting and for summoning world bosses. Deeds raise the counts, the
 * timed activity shows them, and a request takes the rewards that are due. All of them work on the
 * record that weekOf returns for the player, and what is still due when the week is over goes out
 * through its left callback.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings } from "../economy";
import { deed } from "../occasions";
import { OtherDeed } from "../players/deeds";
import { cellsOf, goalsOf, takeGoals, usualWorth } from "../players/goals";
import { keepRound } from "../players/rounds";
import { tellActivity, timedActivity } from "../players/timedActivities";
import { nextWeek, thisWeek } from "../time";

const { Succeed, Failed } = proto.CommonErrorCode;
const { challengeType, summonType } = proto.ActivityWorldBossAwardType;
const { LimitActivityID_WorldBoss } = tab.LimitActivityID;

type Kind = proto.ActivityWorldBossAwardType;

/**
 * Each kind has a table and a count column of its own; goalsOf brings both into one shape, so the
 * rest needs no distinction.
 */
const goals = (kind: Kind) =>
  kind === challengeType
    ? goalsOf(tab.Data.WorldBossChallengeActivityRewardTable, ({ ChallengeCnt }) => ChallengeCnt)
    : goalsOf(tab.Data.WorldBossSummonActivityRewardTable, ({ SummonCnt }) => SummonCnt);

const untouched = () => ({ count: 0, taken: [] as number[] });

const weekOf = keepRound(
  "worldBossGoals",
  { [challengeType]: untouched(), [summonType]: untouched() },
  {
    title: "世界首领",
    now: thisWeek,
    // Goes through both kinds, and without an awardCnt, as nobody has asked for a certain goal
    // here.
    left: (_player, week) =>
      [challengeType, summonType].flatMap((kind) =>
        takeGoals(goals(kind), week[kind].count, week[kind].taken),
      ),
  },
);

brings("world boss goals", "activities", () => {
  const all = [...goals(challengeType), ...goals(summonType)];
  return usualWorth(
    all.flatMap(({ rewards }) => rewards),
    7,
  );
});

// Adds times rather than 1, as one call may stand for several deeds. The client is told last, so
// that it sees the new count.
deed.on((player, what, times) => {
  if (what !== OtherDeed.FightWorldBoss && what !== OtherDeed.SummonWorldBoss) return;
  weekOf(player)[what === OtherDeed.FightWorldBoss ? challengeType : summonType].count += times;
  tellActivity(player, LimitActivityID_WorldBoss);
});

timedActivity(LimitActivityID_WorldBoss, {
  end: nextWeek,
  show(player) {
    const { [challengeType]: fights, [summonType]: summons } = weekOf(player);
    return {
      activityWorldBoss: new proto.ActivityWorldBoss({
        challengeAwardStatus: cellsOf(goals(challengeType), fights.count, fights.taken),
        summonAwardStatus: cellsOf(goals(summonType), summons.count, summons.taken),
        curTotalChallengeTimes: fights.count,
        curTotalSummonTimes: summons.count,
      }),
    };
  },
});

answer(Ptl.ReceiveActivityWorldBossTaskReq, ({ awardType, awardCnt }, player) => {
  // Anything but challengeType counts as summonType. The reply names the kind that was really
  // used.
  const kind = awardType === challengeType ? challengeType : summonType;
  const { count, taken } = weekOf(player)[kind];
  // Gets the taken list of the record itself, not a copy. An empty result means Failed, and then
  // nothing is given.
  const due = takeGoals(goals(kind), count, taken, awardCnt);
  player.send(Ptl.ReceiveActivityWorldBossTaskRsp, {
    result: due.length > 0 ? Succeed : Failed,
    awardType: kind,
    awardCnt,
    rewards: player.give(due),
  });
});
