/*
 * Takes bets on open pairings, pays them out and sums up what is known of a player somebody may
 * bet on. A slip holds only who is to win; the stake isn't stored but read from the table by
 * round, both when it is paid and when it is returned. Placing a bet checks the pairing first,
 * then the better, and takes the coins last.
 */
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { fightsOf } from "../matches/result";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import { tournamentsOf } from "../players/tournament";
import { robotOf } from "../robots";
import { now } from "../time";
import type { World } from "../World";
import { type Bracket, isComplete, NOBODY } from "./bracket";
import { placeNamed, roundsOf } from "./calendar";

const { CTI_PeakMatchCoin } = proto.ConstItemID;
const { Succeed, Failed, CoinLack } = proto.Msg_PeakMatchBetRsp.ErrorCode;

/** By pairing, then by who has bet: the one who is to win. */
export type Slips = Record<string, Record<string, string>>;

/** What a bet on a round costs, and how many are allowed. */
const termsOf = (round: number) => {
  // A round without a table entry costs 0 and allows 0 bets, so each new bet on it is refused.
  const { BetCost = 0, BetCount = 0 } =
    tab.Data.PeakMatchConfigTableByTopType.getValue(round) ?? {};
  return { cost: BetCost, count: BetCount };
};

/** Places a bet, or moves it to the other side, which is free. */
export function placeBet(
  player: Player,
  { since, bracket, bets }: { since: number; bracket: Bracket | null; bets: Slips },
  { pkId, roleId, isSwitch }: proto.Msg_PeakMatchBetReq,
): proto.Msg_PeakMatchBetRsp.ErrorCode {
  // An id from another tournament names no place here, since it contains that tournament's start.
  const place = placeNamed(since, pkId);
  const pairing = place && bracket?.[place.round]?.[place.index];
  if (!pairing || !isComplete(bracket, place)) return Failed;
  // Betting closes when the round begins, even if the pairing has no winner yet. A round without a
  // time counts as begun.
  const hasBegun = now() >= (roundsOf(since)[place.round] ?? 0);
  if (hasBegun || pairing.winner !== null) return Failed;
  if (!pairing.players.includes(roleId)) return Failed;

  // Nobody earns by losing, or by what is certain.
  const { id } = player.role;
  if (pairing.players.includes(id) || pairing.players.includes(NOBODY)) return Failed;

  const slips = bets[pkId] ?? {};
  // A switch needs an earlier bet on this pairing, and a new bet must not have one. Thus nobody
  // holds two slips on the same pairing.
  if (isSwitch !== id in slips) return Failed;
  if (!isSwitch) {
    const { cost, count } = termsOf(place.round);
    // The limit is per round: bets on other rounds, or from other tournaments, don't count towards
    // it.
    const own = betsOf(id, bets).filter(
      (bet) => placeNamed(since, bet.pkId)?.round === place.round,
    );
    if (own.length >= count) return Failed;
    // Paying comes after the other checks, so a refused bet costs nothing.
    if (!player.pay({ [CTI_PeakMatchCoin]: cost })) return CoinLack;
  }
  bets[pkId] = { ...slips, [id]: roleId };
  return Succeed;
}

export const betsOf = (id: string, bets: Slips): proto.PeakMatchBetInfo[] =>
  Object.entries(bets).flatMap(([pkId, slips]) => {
    const betRoleId = slips[id];
    return betRoleId === undefined ? [] : new proto.PeakMatchBetInfo({ pkId, betRoleId });
  });

/** A good one brings twice the stake, any other the stake. */
export function payBets(slips: Slips[string], round: number, winner: string, world: World): void {
  // With a cost of 100, a good slip is owed 200 and a wrong one 100. A moved bet was paid for once
  // and is owed once, as it still fills a single slip.
  const { cost } = termsOf(round);
  for (const [id, roleId] of Object.entries(slips)) {
    const isGood = roleId === winner;
    const rewards = [itemReward(CTI_PeakMatchCoin, isGood ? 2 * cost : cost)];
    const content = isGood ? "恭喜你猜中了胜者！押注翻倍返还。" : "很遗憾没有猜中，本金如数返还。";
    world.payouts.owe(id, { title: "巅峰赛竞猜结果", content, rewards });
  }
}

/** What those who bet are told of somebody. */
export function oddsOf(
  roleId: string,
  slips: Slips[string],
  world: World,
): proto.PeakMatchBetPlayerInfo {
  const supportCount = Object.values(slips).filter((id) => id === roleId).length;
  const robot = robotOf(roleId);
  const player = roleId === NOBODY ? null : world.players.find(roleId);
  if (player) {
    const { won, fought } = fightsOf(player).fights;
    const { entered, bestTop } = tournamentsOf(player).tournament;
    return new proto.PeakMatchBetPlayerInfo({
      roleId,
      supportCount,
      winCount: won,
      winRate: rate(won, fought),
      bestTop,
      score: player.role.rankData.maxScore,
      talentLv: player.role.level,
      inPeakMatchCount: entered,
    });
  }
  if (!robot) return new proto.PeakMatchBetPlayerInfo({ roleId, supportCount });
  const { won, fought, cups: score, level } = robot;
  // The extras follow from the robot's record alone. With 1234 victories, it gets 2 + 1 more
  // supporters and 1 + 2 tournaments; a score of 1800 gives a best top of 3.
  return new proto.PeakMatchBetPlayerInfo({
    roleId,
    score,
    winCount: won,
    winRate: rate(won, fought),
    // Robots bet, too: on whom has won more.
    supportCount: supportCount + (won % 7) + Math.floor(won / 1000),
    talentLv: level,
    inPeakMatchCount: 1 + Math.floor(won / 500),
    bestTop: Math.floor((5 * score) / 3000),
  });
}

/**
 * In whole percent: 2 of 3 gives 67. Without a fight it is 0, which avoids dividing by zero.
 */
const rate = (won: number, fought: number): number =>
  fought === 0 ? 0 : Math.round((100 * won) / fought);
