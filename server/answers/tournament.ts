/*
 * Answers the client's requests about the tournament: its state, the knockout and final brackets,
 * the rankings and the bets. The tournament in the world keeps the state and takes the decisions.
 * The handlers here pass a request to it, turn the outcome into a result code and send the reply.
 * Pairings are named by a pkId, which placeNamed turns into a round and an index by way of the
 * tournament's start.
 */
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { answer } from "../answer";
import { brings, worthOf } from "../economy";
import type { Player } from "../players/Player";
import { itemReward } from "../players/rewards";
import { betsOf, oddsOf } from "../tournament/bets";
import { placeNamed } from "../tournament/calendar";
import type { Ranking } from "../tournament/Ranking";
import type { Tournament } from "../tournament/Tournament";
import type { World } from "../World";

const GivenUp = proto.Msg_PeakMatchGiveUpRsp.ErrorCode;
const Told = proto.Msg_PeakMatchPkInfoRsp.ErrorCode;
const { Top16, Top8 } = proto.PeakMatchTopType;

/** Coins in a tournament, for who comes through the selection. A tournament takes ten days. */
const USUAL = { coins: 100, days: 10 };

// The worth is spread over the whole tournament, so 100 coins in 10 days count as 10 coins a day.
brings(
  "tournament",
  "bosses and tournament",
  () => worthOf(itemReward(proto.ConstItemID.CTI_PeakMatchCoin, USUAL.coins)) / USUAL.days,
);

answer(Ptl.GetPeakMatchInfoReq, (_message, player, { tournament }) => tournament.answer(player));

// The message says whether to cancel, while getReady wants to know whether the player is ready,
// hence the negation. The status is read after the call, so the reply shows what the call has
// changed.
answer(Ptl.PeakMatchReadyReq, ({ cancel, pkId }, player, { tournament }) => {
  const result = tournament.getReady(player, pkId, !cancel);
  const status = tournament.statusOf(player.role.id);
  player.send(Ptl.PeakMatchReadyRsp, { result, status });
});

answer(Ptl.PeakMatchGiveUpReq, ({ pkId }, player, { tournament }) => {
  const result = tournament.giveUp(player, pkId) ? GivenUp.Succeed : GivenUp.Failed;
  const status = tournament.statusOf(player.role.id);
  player.send(Ptl.PeakMatchGiveUpRsp, { result, status });
});

// A reply goes out from here only when the fight can't be had. After a success this handler sends
// nothing itself.
answer(Ptl.PeakMatchPkReq, ({ pkId }, player, { tournament }) => {
  if (tournament.comeToFight(player, pkId)) return;
  const { Failed } = proto.Msg_StartMatchFightRsp.ErrorCode;
  player.send(Ptl.StartMatchFightRsp, { result: Failed });
});

// --- Brackets ---

/** The player's bets on the finals, or on the knockout before them. */
const betsOn = (areFinals: boolean, player: Player, { since, bets }: Tournament) =>
  betsOf(player.role.id, bets).filter(
    ({ pkId }) => areFinals === (placeNamed(since, pkId)?.round ?? 0) >= Top8,
  );

/** Of three rounds that begin with that one; four pairings, then two, then one. */
function zoneOf(tournament: Tournament, first: number, zone: number): proto.PeakMatchZoneInfo {
  // The offset counts rounds from the first, and 4 >> offset gives 4, 2 and 1 pairings. Zones lie
  // side by side in a round: with first 0, zone 2 takes indexes 8 to 11 in round 0, then 4 and 5
  // in round 1, then 2 in round 2.
  const pairings = (offset: number) => {
    const count = 4 >> offset;
    return Array.from({ length: count }, (_, i) =>
      tournament.infoOf({ round: first + offset, index: zone * count + i }),
    );
  };
  const [innerMatch = null] = pairings(2);
  return new proto.PeakMatchZoneInfo({
    outSideList: pairings(0),
    midList: pairings(1),
    innerMatch,
  });
}

answer(Ptl.GetPeakMatchOutInfoReq, (_message, player, { tournament }) => {
  // Only the number of entries in this round matters, since it sets how many zones are told.
  // Before there is a bracket the list is empty, and so are the zones.
  const ofLast16 = tournament.bracket?.[Top16] ?? [];
  player.send(Ptl.GetPeakMatchOutInfoRsp, {
    zones: ofLast16.map((_, zone) => zoneOf(tournament, 0, zone)),
    bets: betsOn(false, player, tournament),
  });
});

answer(Ptl.GetPeakMatchChampionInfoReq, (_message, player, { tournament }) => {
  // The finals are a single zone that begins with round Top8. The bets are divided at the same
  // round: those from Top8 on go here, earlier ones to the knockout.
  player.send(Ptl.GetPeakMatchChampionInfoRsp, {
    zone: tournament.bracket && zoneOf(tournament, Top8, 0),
    bets: betsOn(true, player, tournament),
  });
});

// --- Rankings ---

function rows(ranking: Ranking | null, { boards }: World): proto.PeakMatchRankCell[] {
  const { RankListMaxCount } = tab.Data.GetKeyValue_ConfigTable();
  // A ranking that doesn't exist gives an empty list, which the first tournament's lastRanking
  // relies on.
  return (ranking?.top(RankListMaxCount) ?? []).map(
    ({ id, score: peakScore }) =>
      new proto.PeakMatchRankCell({ roleBaseData: boards.summaryOf(id), peakScore }),
  );
}

answer(Ptl.GetPeakMatchSelectInfoReq, (_message, player, world) => {
  const { ranking } = world.tournament;
  player.send(Ptl.GetPeakMatchSelectInfoRsp, {
    ranklist: rows(ranking, world),
    selfPeakScore: ranking.pointsOf(player.role.id),
  });
});

answer(Ptl.GetPeakMatchRanklistReq, (_message, player, world) => {
  const { ranking, lastRanking } = world.tournament;
  player.send(Ptl.GetPeakMatchRanklistRsp, {
    ranklist: rows(ranking, world),
    selfPeakScore: ranking.pointsOf(player.role.id),
    lastRanklist: rows(lastRanking, world),
    lastselfPeakScore: lastRanking?.pointsOf(player.role.id) ?? 0,
  });
});

// --- Bets ---

answer(Ptl.PeakMatchPkInfoReq, ({ pkId }, player, world) => {
  const { since, bracket, bets } = world.tournament;
  const place = placeNamed(since, pkId);
  // Both a pkId without a place and a place that the bracket doesn't hold yet end up undefined
  // here, and are told as InvalidPkId.
  const pairing = place && bracket?.[place.round]?.[place.index];
  if (!pairing) {
    player.send(Ptl.PeakMatchPkInfoRsp, { result: Told.InvalidPkId, pkId });
    return;
  }
  // The odds keep the order of the pairing's players. When nobody has bet on this pairing, an
  // empty record stands in for its bets.
  const [player0, player1] = pairing.players.map((id) => oddsOf(id, bets[pkId] ?? {}, world));
  player.send(Ptl.PeakMatchPkInfoRsp, { result: Told.Succeed, pkId, player0, player1 });
});

answer(Ptl.PeakMatchBetReq, (request, player, { tournament }) => {
  const { pkId, roleId, topStatus } = request;
  const result = tournament.bet(player, request);
  player.send(Ptl.PeakMatchBetRsp, { result, topStatus, pkId, roleId });
});
