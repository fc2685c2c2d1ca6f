/*
 * Runs the tournament from the selection through its rounds to the rewards, and then begins the
 * next. Its course hangs on one saved counter, `passed`: tick compares the next moment with the
 * clock, and goOn does what that moment calls for. However a pairing is decided, by a fight in
 * Meetings, by absence, by withdrawal or by chance between robots, settle records it and sees to
 * points, bets, news and the next pairing. Getting ready and giving up leave a status, which
 * beginRound, comeToFight and tick act on later. Rankings and meetings aren't saved and are built
 * anew after a restart.
 */
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Player } from "../players/Player";
import { countRound, pointsIn, standingOf, tournamentsOf } from "../players/tournament";
import { isRobot } from "../robots";
import { Store } from "../Store";
import { now } from "../time";
import type { World } from "../World";
import { payBets, placeBet, type Slips } from "./bets";
import {
  type Bracket,
  decide,
  drawBracket,
  isComplete,
  LAST_ROUND,
  NOBODY,
  type Pairing,
  type Place,
  placeOf,
  ROUND_POINTS,
  replace,
} from "./bracket";
import {
  afterThat,
  currentSince,
  endOf,
  idOf,
  isHurried,
  roundsOf,
  runningSince,
  selectionEndOf,
  termOf,
  timesOf,
} from "./calendar";
import { Meetings } from "./Meetings";
import { Ranking } from "./Ranking";

const { NoCert, NoReady, Already, GiveUp } = proto.PeakMatchPlayerStatus;

const RECORD = "tournament";

const PLAYERS = 64;

/** How a round ended without a fight. */
type News = Place & { readonly winner: string };

interface Saved {
  /** When the tournament began that this is about. */
  since: number;
  /** How many of its moments have passed. */
  passed: number;
  /** Null during the selection. */
  bracket: Bracket | null;
  /** What players have said about their next round. */
  statuses: Record<string, proto.PeakMatchPlayerStatus>;
  bets: Slips;
  /** For players who were away. */
  news: Record<string, News>;
  /**
   * Enough to rebuild the previous ranking after a restart.
   */
  last: { since: number; bracket: Bracket } | null;
}

/**
 * A function, because the state is changed in place: each tournament needs objects of its own.
 */
const begun = (since: number): Saved => ({
  since,
  passed: 0,
  bracket: null,
  statuses: {},
  bets: {},
  news: {},
  last: null,
});

/** All players share one bracket, with robots in the places that are left. */
export class Tournament {
  ranking: Ranking;
  lastRanking: Ranking | null;
  private state: Saved;
  private meetings: Meetings;
  private countedAt = now();

  constructor(
    private readonly world: World,
    private readonly store = new Store(),
  ) {
    const fresh = begun(runningSince());
    // Developers begin anew each time.
    this.state = isHurried() ? fresh : store.load(RECORD, fresh);
    const { since, bracket, last } = this.state;
    // A new ranking holds just the robots; players come in through update. The state has to be set
    // by now, since the round of the meetings is read from it.
    this.ranking = new Ranking(since, bracket);
    this.lastRanking = last && new Ranking(last.since, last.bracket);
    this.meetings = this.meetingsOf(this.round);
  }

  private touch(): void {
    // The store gets a function and not the text, so that the state can be read when it is
    // written. goOn and bet count on this: they call touch before they change anything.
    if (!isHurried()) this.store.touch(RECORD, () => JSON.stringify(this.state));
  }

  get since(): number {
    return this.state.since;
  }

  get bracket(): Bracket | null {
    return this.state.bracket;
  }

  get bets(): Slips {
    return this.state.bets;
  }

  bet(player: Player, request: proto.Msg_PeakMatchBetReq): proto.Msg_PeakMatchBetRsp.ErrorCode {
    this.touch();
    return placeBet(player, this.state, request);
  }

  /** Whenever something of the player may have changed. */
  update(player: Player, time = now()): void {
    // Points are counted from the beginning of each tournament, so the same player can have
    // different sums in the two rankings.
    for (const ranking of [this.ranking, this.lastRanking])
      ranking?.put(player.role.id, pointsIn(player, ranking.since), time);
  }

  // --- Its course ---

  /** Runs every second. What the clock has skipped comes in turn. */
  tick(): void {
    while (this.nextMoment <= now()) this.goOn();
    // A restart may have cut off fights.
    if (this.isClosed) this.closeRound(this.round);
    this.settleWithdrawals();
    // Robots gather points by time just during the selection. Once there is a bracket, a recount
    // without it would take back what their victories have added.
    if (this.bracket || now() - this.countedAt < 60) return;
    this.countedAt = now();
    this.ranking.countRobots();
  }

  /**
   * `passed` is the index of the moment that comes next: 0 is the end of the selection, 1 the
   * start of round 0, 2 the close of round 0, 3 the start of round 1. After the rounds come the
   * tournament's end and the beginning of the next.
   */
  private get nextMoment(): number {
    const { since, passed } = this.state;
    const delay = 60 * tab.Data.GetKeyValue_ConfigTable().PeakMatchFightDelay3;
    const rounds = roundsOf(since).flatMap((start) => [start, start + delay]);
    return [selectionEndOf(since), ...rounds, endOf(since), afterThat(since)][passed] ?? 0;
  }

  /** The one that runs, or ran last; -1 before the first. */
  private get round(): number {
    // With 0 or 1 moments passed it is -1, with 2 or 3 it is 0, with 4 or 5 it is 1.
    return Math.floor(this.state.passed / 2) - 1;
  }

  /** Its fights can't begin any more. */
  private get isClosed(): boolean {
    return this.state.passed % 2 === 1;
  }

  private goOn(): void {
    this.touch();
    this.state.passed++;
    // Read after the step: 1 draws the bracket, 2 begins round 0, 3 closes it, and so on in pairs.
    // Behind the last round the even step ends the tournament, and the odd one begins the next,
    // which sets `passed` back to 0.
    const { round, isClosed } = this;
    if (round < 0) this.draw();
    else if (round <= LAST_ROUND && isClosed) this.closeRound(round);
    else if (round <= LAST_ROUND) this.beginRound(round);
    else if (isClosed) this.beginNext();
    else this.end();
  }

  private draw(): void {
    // The last count may be a minute old, and who gets into the bracket depends on it.
    this.ranking.countRobots();
    const ids = this.ranking.top(PLAYERS).map(({ id }) => id);
    this.state.bracket = drawBracket(ids);
    for (const id of ids) {
      const player = this.playerOf(id);
      if (player) tournamentsOf(player).tournament.entered++;
      this.tell(id);
    }
    if (!isHurried()) return;
    // Nothing but the next lobby would ask.
    for (const { player } of this.world.online.values()) if (player) this.answer(player);
  }

  /** Whoever isn't ready is out, unless there is nobody to fight. */
  private beginRound(round: number): void {
    // Fights of the round before are broken off before this round's pairings are read, since their
    // winners belong in them.
    this.meetings.end();
    this.meetings = this.meetingsOf(round);
    for (const [index, { players, winner }] of this.pairingsOf(round).entries()) {
      if (winner !== null) continue;
      const hasBye = players.includes(NOBODY);
      // Robots are ready without a word, and so is a player whose opponent is NOBODY. If two are
      // ready and one of them is a player, the pairing stays open for a fight. A single ready one
      // wins at once; with none, NOBODY goes on.
      const ready = players.filter(
        (id) => id !== NOBODY && (hasBye || isRobot(id) || this.statusOf(id) === Already),
      );
      const [one = NOBODY, other] = ready;
      if (!other) this.settle({ round, index }, one);
      else if (ready.every(isRobot)) this.settle({ round, index }, strongerOf(one, other));
    }
  }

  /** Whoever hasn't come to fight has lost. */
  private closeRound(round: number): void {
    for (const [index, pairing] of this.pairingsOf(round).entries()) {
      // A fight that still runs settles its pairing itself when it is over. After a restart none
      // is known, so such a pairing goes to a robot that isn't lazy, or to NOBODY.
      if (pairing.winner !== null || this.meetings.isFought(pairing)) continue;
      this.settle({ round, index }, this.meetings.comerOf(pairing) ?? NOBODY);
    }
  }

  private end(): void {
    // Broken off first, so that the outcome can still count for the places.
    this.meetings.end();
    for (const { id, place } of this.ranking.places()) {
      // Robots count for the place: a player behind four of them is fifth. The first row whose
      // range includes the place decides, and without one there is no reward.
      const row = tab.Data.PeakMatchRankListEndingRewardTable.find(
        ({ RankingTop, RankingBottom }) => place >= RankingTop && place <= RankingBottom,
      );
      if (!row) continue;
      const { RewardIDSet, RewardTypeSet, RewardCountSet } = row;
      const rewards = rewardsOf(RewardIDSet, RewardCountSet, RewardTypeSet);
      this.world.payouts.owe(id, {
        title: "巅峰赛排名奖励",
        content: `本届巅峰赛你获得第${place}名，这是你的奖励。`,
        rewards,
      });
    }
  }

  private beginNext(): void {
    const { since, bracket } = this.state;
    // This has to come before the new ranking, which reads its beginning from the state. News that
    // hasn't been fetched goes with the old state.
    this.state = { ...begun(afterThat(since)), last: bracket && { since, bracket } };
    this.lastRanking = this.ranking;
    this.ranking = new Ranking(this.since);
  }

  // --- Pairings ---

  private pairingsOf(round: number): readonly Pairing[] {
    return this.bracket?.[round] ?? [];
  }

  /**
   * The status here shows the outcome, not what players have said: both are NoReady until there is
   * a winner, then the loser is NoCert.
   */
  infoOf({ round, index }: Place): proto.PeakMatchPkInfo {
    const { players = [], winner = null } = this.pairingsOf(round)[index] ?? {};
    return new proto.PeakMatchPkInfo({
      id: idOf(this.since, round, index),
      topType: round,
      winerId: winner ?? "",
      players: players.map((roleId) => {
        const { roleName, headID, avatarFrame } = this.world.boards.summaryOf(roleId);
        return new proto.PeakMatchPlayer({
          roleId,
          name: roleName,
          playerHeadID: headID,
          playeravatarFrame: avatarFrame,
          playerStatus: winner === null || winner === roleId ? NoReady : NoCert,
        });
      }),
    });
  }

  /** The winner goes on. `isFought`: both have seen how, and the winner has the reward. */
  private settle({ round, index }: Place, winner: string, isFought = false): void {
    const { bracket, statuses, bets } = this.state;
    const pairing = bracket?.[round]?.[index];
    // A pairing is decided once. Any later call for it ends here, so neither bets nor rewards are
    // paid twice.
    if (!bracket || !pairing || pairing.winner !== null) return;
    const next = decide(bracket, { round, index }, winner);
    // Being ready holds for one round: the winner has to say so again for the next.
    for (const id of pairing.players) delete statuses[id];
    payBets(bets[idOf(this.since, round, index)] ?? {}, round, winner, this.world);
    // A robot's points are raised in the ranking itself. A player's come from their own record, so
    // countRound has to precede update.
    if (isRobot(winner)) this.ranking.countRound(winner, now());
    const player = this.playerOf(winner);
    if (player && !isFought) player.give(countRound(player, round));
    if (player) this.update(player);
    if (!isFought) for (const id of pairing.players) this.tellResult(id, { round, index, winner });
    for (const id of next?.players ?? []) this.tell(id);
    this.touch();
  }

  private playerOf(id: string): Player | null {
    // Null for robots and NOBODY, so that callers can go through the ids of a pairing without
    // telling them apart.
    return id === NOBODY || isRobot(id) ? null : this.world.players.find(id);
  }

  // --- What players are told ---

  infoFor({ role }: Player, since = currentSince()): Partial<proto.Msg_GetPeakMatchInfoRsp> {
    const place = this.bracket && placeOf(this.bracket, role.id);
    return {
      roleStatus: place ? this.statusOf(role.id) : NoCert,
      term: termOf(since),
      ...timesOf(since),
      pkInfo: place && this.infoOf(place),
    };
  }

  private tell(id: string): void {
    const player = this.playerOf(id);
    player?.send(Ptl.GetPeakMatchInfoRsp, this.infoFor(player));
  }

  private tellResult(id: string, news: News): void {
    const player = this.playerOf(id);
    if (!player) return;
    // Whoever still waits for an opponent is let out of the loading screen before the result
    // arrives.
    this.meetings.sendAway(player);
    if (player.client) this.push(player, news);
    else this.state.news[id] = news;
  }

  private push(player: Player, { round, winner: winerId }: News): void {
    const isWinner = winerId === player.role.id;
    player.send(Ptl.PushPeakMatchResultNotice, {
      winerId,
      isChampion: isWinner && round === LAST_ROUND,
      peakScore: isWinner ? ROUND_POINTS : 0,
    });
  }

  /** How the tournament stands for the player, or first how their round ended while they were away. */
  answer(player: Player): void {
    standingOf(player);
    if (isHurried()) this.letIn(player);
    const { news } = this.state;
    const own = news[player.role.id];
    // The pairing that has ended stands in for the next one, because the notice that follows is
    // about it. It belongs to the tournament in the state, hence `this.since`.
    const info = own
      ? { ...this.infoFor(player, this.since), pkInfo: this.infoOf(own) }
      : this.infoFor(player);
    player.send(Ptl.GetPeakMatchInfoRsp, info);
    if (!own) return;
    this.push(player, own);
    delete news[player.role.id];
    this.touch();
  }

  /** For developers: into the place of a robot that is still in, as if they had always been there. */
  private letIn({ role }: Player): void {
    const { bracket } = this;
    if (!bracket || placeOf(bracket, role.id)) return;
    const round = roundsOf(this.since).findIndex((start) => start > now());
    const robots = bracket[0]!.flatMap(({ players }) => players).filter(isRobot);
    // The robot's pairing must be in the first round that hasn't started, so that the player can
    // still get ready. When the last round has started, `round` is -1 and no robot fits.
    const lucky = robots.find((id) => placeOf(bracket, id)?.round === round);
    if (lucky) replace(bracket, lucky, role.id);
  }

  // --- What players do ---

  /** Null for a pairing that isn't the player's next. */
  private ownPlace({ role }: Player, pkId: string): Place | null {
    // The id is made of tournament, round and index, so a request about an earlier pairing finds
    // nothing.
    const place = this.bracket && placeOf(this.bracket, role.id);
    return place && idOf(this.since, place.round, place.index) === pkId ? place : null;
  }

  statusOf(id: string): proto.PeakMatchPlayerStatus {
    return this.state.statuses[id] ?? NoReady;
  }

  getReady(player: Player, pkId: string, isReady: boolean): proto.Msg_PeakMatchReadyRsp.ErrorCode {
    const { Succeed, Failed, WrongTime } = proto.Msg_PeakMatchReadyRsp.ErrorCode;
    const place = this.ownPlace(player, pkId);
    if (!place) return Failed;
    const wait = roundsOf(this.since)[place.round]! - now();
    const { PeakMatchFightBefore10 } = tab.Data.GetKeyValue_ConfigTable();
    // The window closes at the very start of the round. If the table said 10, it would open 600
    // seconds before.
    if (wait <= 0 || wait > 60 * PeakMatchFightBefore10) return WrongTime;
    this.state.statuses[player.role.id] = isReady ? Already : NoReady;
    this.touch();
    return Succeed;
  }

  /** It counts within a second. */
  giveUp(player: Player, pkId: string): boolean {
    const place = this.ownPlace(player, pkId);
    if (!place || this.meetings.isFought(this.pairingsOf(place.round)[place.index]!)) return false;
    // This replaces Already, so comeToFight turns the player down from now on.
    this.state.statuses[player.role.id] = GiveUp;
    this.touch();
    return true;
  }

  private settleWithdrawals(): void {
    const { bracket, statuses } = this.state;
    // Object.entries makes a copy, so settle can delete statuses during the loop. A withdrawal
    // from an incomplete pairing stays noted and is tried again with the next tick.
    for (const [id, status] of Object.entries(statuses)) {
      const place = status === GiveUp && bracket ? placeOf(bracket, id) : null;
      if (!bracket || !place || !isComplete(bracket, place)) continue;
      const { players } = this.pairingsOf(place.round)[place.index]!;
      this.settle(place, players.find((other) => other !== id) ?? NOBODY);
    }
  }

  /** False when it isn't the time for it. */
  comeToFight(player: Player, pkId: string): boolean {
    const place = this.ownPlace(player, pkId);
    const pairing = place && this.pairingsOf(place.round)[place.index];
    // Round 0 is open while `passed` is 2 and round 1 while it is 4; the odd numbers after them
    // mean closed.
    const isTime = place && this.state.passed === 2 * place.round + 2;
    if (!pairing || !isTime || this.meetings.isFought(pairing)) return false;
    if (this.statusOf(player.role.id) !== Already) return false;
    this.meetings.come(player, pairing);
    return true;
  }

  /** False for who didn't wait for an opponent. */
  stopWaiting(player: Player): boolean {
    return this.meetings.leave(player);
  }

  private meetingsOf(round: number): Meetings {
    // The pairing is found by identity, so the bracket must keep the same object while a fight
    // runs. If the bracket has been replaced, the index is -1 and settle does nothing.
    return new Meetings(this.world, round, (pairing, winner, isFought) =>
      this.settle({ round, index: this.pairingsOf(round).indexOf(pairing) }, winner, isFought),
    );
  }
}

/** By chance, but the one who stands higher on the ladder more often. */
function strongerOf(one: string, other: string): string {
  // The number in a robot's id is its weight: r300 beats r100 in 300 of 400 cases on average. Ids
  // of players don't belong here.
  const [place = 0, others = 0] = [one, other].map((id) => Number(id.slice(1)));
  return Math.random() * (place + others) < place ? one : other;
}
