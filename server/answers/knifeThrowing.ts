/*
 * Runs the knife throwing, a game of one level a day that is open every other week. Scores raise a
 * player's best of the day in the weekly record. From that best come the stars, their rewards and
 * the points for the ranking. Rewards are handed out on a claim or, when the round is over, as
 * leftovers, and both ways go through the same step, so no star is paid twice. The gift bags count
 * their sales in the same record and start anew with it.
 */
import { starsOf } from "@/Logic/FlyKnife/starsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { knifeContest } from "../boards/contests";
import { addPoints } from "../boards/RoundRanking";
import { brings } from "../economy";
import { sellBags } from "../players/bagsOfActivity";
import { isOpenAt } from "../players/gates";
import { usualWorth } from "../players/goals";
import type { Player } from "../players/Player";
import { eachOnce } from "../players/rewards";
import { keepRound } from "../players/rounds";
import { isGameOn, tellOfGame } from "../players/weeklyGames";
import { firstDayOf, nextWeek, thisWeek, today } from "../time";

const { Successed, Failed } = proto.Msg_GetKnifeThrowingAwardRsp.ErrorCode;
const { OpenFunctionName_FlyKnife } = tab.OpenFunctionName;

/** Knives stick 15 degrees apart at least. */
const MOST_KNIVES = 24;
/** The place of whoever hasn't thrown yet. */
const NO_PLACE = 1001;

interface Game {
  /** By day: the best score, and how many stars' rewards were taken. */
  best: Record<number, number>;
  /**
   * A number is enough because stars are earned in order: 2 means the first two are paid.
   */
  taken: Record<number, number>;
  /** How many of each gift bag. */
  bought: Record<number, number>;
}

type Level = tab.FlyKnifeTable;

/**
 * With steps of 4, 8 and 12, for example, a best of 9 reaches two stars. A day without a run
 * counts as 0.
 */
const earnedStars = ({ ID, Step }: Level, { best }: Game): number =>
  Step.filter((score) => score <= (best[ID] ?? 0)).length;

/** What is due for a level's stars, which were taken then. */
function take(level: Level, game: Game): proto.RewardSimpleInfo[] {
  const stars = earnedStars(level, game);
  // Just the stars between those paid and those earned: with 1 taken and 3 earned, slice(1, 3)
  // gives the second and the third. The best doesn't fall within a round, so the end is not before
  // the start.
  const due = starsOf(level).slice(game.taken[level.ID] ?? 0, stars);
  // Written before the rewards are returned, so a second call finds an empty slice. Callers have
  // to give what they get, because it isn't offered again.
  game.taken[level.ID] = stars;
  return due.flat();
}

const gameOf = keepRound<Game>(
  "knifeThrowing",
  { best: {}, taken: {}, bought: {} },
  {
    title: "飞刀",
    now: thisWeek,
    // Runs over all days, since a player may have left stars on several of them.
    left: (_player, game) => eachOnce(tab.Data.FlyKnifeTable.flatMap((level) => take(level, game))),
  },
);

// Every other week.
brings("knife throwing", "events", ({ cups }) =>
  isOpenAt(cups, OpenFunctionName_FlyKnife)
    ? usualWorth(
        tab.Data.FlyKnifeTable.flatMap((level) => starsOf(level).flat()),
        14,
      )
    : 0,
);

const isOn = (player: Player): boolean => isGameOn(player, OpenFunctionName_FlyKnife);

/**
 * Counts from 1, to match the ids of the levels: the first day of the week gives 1, the last one
 * 7.
 */
const currentDay = (): number => today() - firstDayOf(thisWeek()) + 1;

function gateOf(level: Level, game: Game): proto.KnifeThrowingGateData {
  const [earned, taken] = [earnedStars(level, game), game.taken[level.ID] ?? 0];
  // A star is 2 when taken, 1 when earned and 0 otherwise. One taken and two earned of three gives
  // [2, 1, 0]. Taken has to be asked first, as a taken star is an earned one too.
  return new proto.KnifeThrowingGateData({
    gateId: level.ID,
    awardStatus: level.Step.map((_, star) => (star < taken ? 2 : star < earned ? 1 : 0)),
    topScore: game.best[level.ID] ?? 0,
  });
}

/** The level of a day, if the player may play it. */
function levelFor(player: Player, day: number): Level | undefined {
  // Later days are refused, while earlier days of the same week stay open. An id that the table
  // doesn't know gives undefined as well, so callers have one case to handle.
  return isOn(player) && day <= currentDay() ? tab.Data.FlyKnifeTableByID.getValue(day) : undefined;
}

tellOfGame(OpenFunctionName_FlyKnife, (player, message) =>
  player.send(Ptl.KnifeThrowingChangePush, message),
);

answer(Ptl.GetKnifeThrowingDataReq, (_message, player) => {
  if (!isOn(player)) {
    player.send(Ptl.GetKnifeThrowingDataRsp, { result: Failed });
    return;
  }
  const game = gameOf(player);
  // The record's keys are strings once they are listed, so the ids of the bags are turned back
  // into numbers for the message.
  player.send(Ptl.GetKnifeThrowingDataRsp, {
    gateDataList: tab.Data.FlyKnifeTable.map((level) => gateOf(level, game)),
    closeUTC: nextWeek(),
    curtDay: currentDay(),
    giftData: new Map(Object.entries(game.bought).map(([id, count]) => [Number(id), count])),
  });
});

answer(Ptl.SendKnifeThrowingScoreReq, ({ gateId, score }, player) => {
  const level = levelFor(player, gateId);
  if (!level || score < 0 || score > MOST_KNIVES) {
    player.send(Ptl.SendKnifeThrowingScoreRsp, { result: Failed });
    return;
  }
  const game = gameOf(player);
  // Has to be read before the new best is stored, or the difference below would be 0.
  const before = game.best[gateId] ?? 0;
  const best = Math.max(before, score);
  game.best[gateId] = best;
  // A day with three stars offers no more runs.
  const most = level.Step.at(-1) ?? 0;
  // Adds just what this run improved, up to the last step. With a last step of 13, going from 8 to
  // 20 adds 13 - 8 = 5, and a worse run adds 0. The ranking's sum is thus each day's best, capped.
  addPoints(player, knifeContest, Math.min(best, most) - Math.min(before, most));
  player.send(Ptl.SendKnifeThrowingScoreRsp, { gateData: gateOf(level, game) });
});

answer(Ptl.GetKnifeThrowingAwardReq, ({ gateId }, player) => {
  const level = levelFor(player, gateId);
  const due = level ? take(level, gameOf(player)) : [];
  // The stars were marked as taken above, so the gate data already shows them as 2. For a day that
  // can't be played, the gate data is left out and the awards are empty.
  player.send(Ptl.GetKnifeThrowingAwardRsp, {
    result: due.length > 0 ? Successed : Failed,
    awards: player.give(eachOnce(due)),
    ...(level && { gateData: gateOf(level, gameOf(player)) }),
  });
});

answer(Ptl.GetKnifeThrowingRankReq, (_message, player, { rankings, boards }) => {
  const ranking = rankings.of(knifeContest);
  const rankData = ranking
    .top()
    .map(
      ({ id, score }) => new proto.KnifeThrowingRankData({ roleData: boards.summaryOf(id), score }),
    );
  // A place of 0 means not ranked and is sent as 1001.
  player.send(Ptl.GetKnifeThrowingRankRsp, {
    rankData,
    selfRank: ranking.placeOf(player.role.id) || NO_PLACE,
    selfScore: ranking.scoreOf(player.role.id),
  });
});

sellBags(tab.RechargeGoodsType.RechargeGoodsType_FlyKnife, {
  isFor: isOn,
  // Hands over the record's own object, so counts written there are the ones that the data request
  // shows, and they end with the round.
  boughtBy: (player) => gameOf(player).bought,
  round: thisWeek,
  tell: (player, bag) => player.send(Ptl.BuyKnifeThrowingGiftRsp, bag),
  refuse: (player) =>
    player.send(Ptl.BuyKnifeThrowingGiftRsp, {
      result: proto.Msg_BuyKnifeThrowingGiftRsp.ErrorCode.Failed,
    }),
});
