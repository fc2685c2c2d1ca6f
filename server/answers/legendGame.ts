/*
 * Runs a contest of three weeks around the heroes that players gain. Each gain is split two ways:
 * the copies are counted by quality for the tasks, and their worth goes to the ranking as points.
 * The tasks pay out on a claim or, as leftovers, when the round is over, both through one step
 * that marks them as taken. The display, the change message and the claims all work out a task's
 * state from the same record, so it is never stored itself.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { legendContest } from "../boards/contests";
import { addPoints } from "../boards/RoundRanking";
import { brings, worthOf } from "../economy";
import { gain } from "../occasions";
import { sellBags } from "../players/bagsOfActivity";
import { usualWorth } from "../players/goals";
import type { Player } from "../players/Player";
import { eachOnce, itemReward } from "../players/rewards";
import { keepRound } from "../players/rounds";
import { timedActivity } from "../players/timedActivities";
import { nextThreeWeeks, theseThreeWeeks } from "../time";

const { Successed, Failed } = proto.Msg_GetLegendTaskRewardRsp.ErrorCode;
const { AIncomplete, ACanReceive, AReceived } = proto.ActivityRewardStatus;
const { LegendGameTaskType_GetCardNum } = tab.LegendGameTaskType;

/** It has no gate of its own. */
const FROM_CUPS = 320;

interface Game {
  /** Copies of heroes, by quality. */
  heroes: Record<number, number>;
  /** By the ids of tasks. */
  taken: number[];
  /** How many of each gift bag. */
  bought: Record<number, number>;
}

type Task = tab.LimitActivityLegendGameReward;

const sum = (counts: readonly number[]): number => counts.reduce((all, one) => all + one, 0);

/**
 * One type of task counts the copies of all qualities. For the others the type is the quality plus
 * one, so type 5 reads quality 4. A quality not gained yet counts as 0.
 */
const countOf = ({ TaskType }: Task, { heroes }: Game): number =>
  TaskType === LegendGameTaskType_GetCardNum
    ? sum(Object.values(heroes))
    : (heroes[TaskType - 1] ?? 0);

function statusOf(task: Task, game: Game): proto.ActivityRewardStatus {
  // Has to come first: the count stays high after a claim, so a taken task would otherwise look
  // ready again.
  if (game.taken.includes(task.ID)) return AReceived;
  return countOf(task, game) < task.TaskValue ? AIncomplete : ACanReceive;
}

const cellOf = (task: Task, game: Game): proto.ActivityTaskStatusCell =>
  new proto.ActivityTaskStatusCell({
    id: task.ID,
    cnt: countOf(task, game),
    status: statusOf(task, game),
  });

/** What is due of these. Empty if nothing is. */
function take(tasks: readonly Task[], game: Game): proto.RewardSimpleInfo[] {
  // A task that is incomplete or already taken drops out here, so a claim can pass its single task
  // and the round's end the whole table.
  const due = tasks.filter((task) => statusOf(task, game) === ACanReceive);
  // Marked before the rewards are returned, so the next call finds nothing. Whoever calls this has
  // to hand the rewards over.
  game.taken.push(...due.map(({ ID }) => ID));
  return eachOnce(due.flatMap(rewardsFor));
}

const rewardsFor = ({ RewardId, RewardCountAc, RewardTypeAc }: Task): proto.RewardSimpleInfo[] =>
  rewardsOf(RewardId, RewardCountAc, RewardTypeAc);

brings("legend game", "activities", () =>
  usualWorth(tab.Data.LimitActivityLegendGameReward.flatMap(rewardsFor), 21),
);

const gameOf = keepRound<Game>(
  "legendGame",
  { heroes: {}, taken: [], bought: {} },
  {
    title: "传说争霸",
    now: theseThreeWeeks,
    // Tasks that were met but not claimed are paid from here, with the record of the round that
    // ended.
    left: (_player, game) => take(tab.Data.LimitActivityLegendGameReward, game),
  },
);

/**
 * Looks at the highest score so far, so someone who drops below 320 again can still take part.
 */
const isForPlayer = ({ role }: Player): boolean => role.rankData.historyMaxScore >= FROM_CUPS;

timedActivity(tab.LimitActivityID.LimitActivityID_LegendGame, {
  isFor: isForPlayer,
  end: nextThreeWeeks,
  show(player) {
    const game = gameOf(player);
    return {
      LegendGame: new proto.LegendGameData({
        cardCnt: sum(Object.values(game.heroes)),
        endTime: nextThreeWeeks(),
        rewardStatus: tab.Data.LimitActivityLegendGameReward.map((task) => cellOf(task, game)),
        boughtGift: new Map(Object.entries(game.bought).map(([id, count]) => [Number(id), count])),
      }),
    };
  },
});

/**
 * An id that isn't in the card table is no hero.
 */
const isHero = (id: number): boolean =>
  tab.Data.CardTableByID.getValue(id)?.Type === tab.CardType.CardType_Hero;

gain.on((player, amounts) => {
  const heroes = amounts.filter(([id]) => isHero(id));
  // Leaves before the record is touched, so other items cause no message, and heroes gained before
  // a player has 320 cups don't count later.
  if (heroes.length === 0 || !isForPlayer(player)) return;
  const game = gameOf(player);
  for (const [id, count] of heroes) {
    const quality = tab.Data.ItemTableByID.getValue(id)?.Quality ?? 0;
    // Adds the copies for the tasks, while the line below adds their worth for the ranking. By the
    // test's numbers, 2 golden copies are 2 here and 800 points there.
    game.heroes[quality] = (game.heroes[quality] ?? 0) + count;
    addPoints(player, legendContest, worthOf(itemReward(id, count)));
  }
  // Sent once after the loop, so a gain of several heroes gives one message with the final counts.
  player.send(Ptl.LegendChangeRsp, {
    cardCnt: sum(Object.values(game.heroes)),
    changeTasks: tab.Data.LimitActivityLegendGameReward.map((task) => cellOf(task, game)),
  });
});

answer(Ptl.GetLegendTaskRewardReq, ({ id: taskId }, player) => {
  const task = tab.Data.LimitActivityLegendGameRewardByID.getValue(taskId);
  // An unknown task gives an empty list, just like one that isn't ready, and both are answered
  // with Failed.
  const due = task ? take([task], gameOf(player)) : [];
  player.send(Ptl.GetLegendTaskRewardRsp, {
    result: due.length > 0 ? Successed : Failed,
    taskId,
    awards: player.give(due),
  });
});

answer(Ptl.GetLegendRankReq, (_message, player, { rankings, boards }) => {
  const ranking = rankings.of(legendContest);
  const rankData = ranking
    .top()
    .map(({ id, score }) => new proto.LegendRankData({ roleData: boards.summaryOf(id), score }));
  player.send(Ptl.GetLegendRankRsp, {
    rankData,
    selfRank: ranking.placeOf(player.role.id),
    score: ranking.scoreOf(player.role.id),
  });
});

sellBags(tab.RechargeGoodsType.RechargeGoodsType_MastersGiftPackage, {
  isFor: isForPlayer,
  // The bags' counts live in the round's record, next to the heroes, so the limits start anew with
  // each round.
  boughtBy: (player) => gameOf(player).bought,
  round: theseThreeWeeks,
  tell: (player, bag) => player.send(Ptl.BuyLegendGiftRsp, bag),
  refuse: (player) =>
    player.send(Ptl.BuyLegendGiftRsp, { result: proto.Msg_BuyLegendGiftRsp.ErrorCode.Failed }),
});
