import { rewardAt } from "@/Logic/Arena/arena.rules";
import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import { Ptl, type proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { Board } from "../boards/Board";
import type { Player } from "../players/Player";
import { isRobot, LADDER, type Robot, robotOf } from "../robots";
import type { Store } from "../Store";
import { now, startOf, thisWeek, today } from "../time";
import type { World } from "../World";
import { pointsIn, standingOf } from "./standing";

const RECORD = "arena";

/** Points between two robots when a week begins. */
const STEP = 10;
/** What a victory brings at least. Otherwise it is a share of the other one's lead. */
const LEAST = 10;
const SHARE = 4;

/** Seconds before midnight in which nobody fights, so that all know their places. */
const PAUSE = 10 * 60;
const DAY = 24 * 60 * 60;

const OFFERS = 5;

interface Saved {
  day: number;
  week: number;
  /** What robots have won this week. */
  robots: Record<string, number>;
}

/** One ladder of players and robots. Everybody in it has a place. */
export class Arena {
  private board = new Board();
  private state: Saved;

  constructor(
    private readonly world: World,
    private readonly store: Store,
  ) {
    this.state = store.load(RECORD, { day: today(), week: thisWeek(), robots: {} });
    this.touch();
    this.placeRobots();
  }

  private placeRobots(): void {
    for (let number = 1; number <= LADDER; number++) {
      const id = `r${number}`;
      this.board.put(id, STEP * (number - 1) + (this.state.robots[id] ?? 0));
    }
  }

  /** Whenever something of the player may have changed. */
  update(player: Player, time = now()): void {
    const points = pointsIn(player, this.state.week);
    if (points !== null) this.board.put(player.role.id, points, time);
  }

  get isClosed(): boolean {
    return startOf(today()) + DAY - now() <= PAUSE;
  }

  placeOf(id: string): number {
    return this.board.placeOf(id);
  }

  pointsOf(id: string): number {
    return this.board.scoreOf(id);
  }

  top(count: number) {
    return this.board.top(count);
  }

  /** From just ahead to halfway to the top, others each time; for the first, those right behind. */
  drawOffers(player: Player): string[] {
    const place = this.placeOf(player.role.id);
    const ahead = place - 1;
    const [from, to] =
      ahead >= OFFERS
        ? [Math.min(Math.floor(place / 2), ahead - OFFERS), ahead]
        : [0, OFFERS + Math.max(1, place)];
    const rows = this.board
      .top(to)
      .slice(from)
      .map(({ id }) => id)
      .filter((id) => id !== player.role.id);
    const pace = rows.length / OFFERS;
    return Array.from({ length: Math.min(OFFERS, rows.length) }, (_, i) => {
      const offset = Math.floor(Math.random() * Math.max(1, pace));
      return rows[Math.min(rows.length - 1, Math.floor(i * pace) + offset)]!;
    });
  }

  /** What a victory over the other one brings. */
  gainOver(winner: string, loser: string): number {
    const lead = this.pointsOf(loser) - this.pointsOf(winner);
    return Math.max(LEAST, Math.ceil(lead / SHARE));
  }

  addPoints(who: Player | Robot, points: number): void {
    if ("role" in who) {
      standingOf(who).points += points;
      this.update(who);
      return;
    }
    this.state.robots[who.id] = (this.state.robots[who.id] ?? 0) + points;
    this.board.put(who.id, this.pointsOf(who.id) + points, now());
    this.touch();
  }

  private touch(): void {
    this.store.touch(RECORD, () => JSON.stringify(this.state));
  }

  // --- Rewards ---

  /** Runs every second, and whenever something counts: nothing of a new day does for the last. */
  catchUp(): void {
    if (this.state.day < today()) this.endDays();
  }

  /** Also those that ended while the server was off, or that the clock has skipped. */
  private endDays(): void {
    const players = this.board.top(Number.POSITIVE_INFINITY).filter(({ id }) => !isRobot(id));
    const ids = players.map(({ id }) => id);
    for (; this.state.day < today(); this.state.day++) {
      this.payAll(ids, tab.Data.ArenaContestDailyRankReward, "今日");
      if (this.state.day + 1 !== firstDayOf(this.state.week + 1)) continue;
      this.payAll(ids, tab.Data.ArenaContestWeeklyRankReward, "本周");
      this.beginWeek(ids);
    }
    this.touch();
    this.world.tellAll(Ptl.ArenaContestNoticeRefresh);
  }

  private payAll(ids: readonly string[], rows: RankRewards, when: string): void {
    for (const id of ids) {
      const place = this.placeOf(id);
      this.world.payouts.owe(id, {
        title: `擂台赛${when}排名奖励`,
        content: `你在擂台赛${when}获得第${place}名，这是你的奖励。`,
        rewards: rewardsFor(rows, place),
      });
    }
  }

  private beginWeek(players: readonly string[]): void {
    this.state.week++;
    this.state.robots = {};
    this.board = new Board();
    this.placeRobots();
    for (const id of players) this.board.put(id, 0, now());
  }

  /** What others see of somebody. */
  summaryOf(id: string): proto.RankingBaseRoleData {
    return this.world.boards.summaryOf(id);
  }

  /** Who somebody in the arena is. */
  find(id: string): Player | Robot | null {
    return robotOf(id) ?? this.world.players.find(id);
  }
}

/** Weeks begin on Monday. */
const firstDayOf = (week: number): number => 7 * week - 3;

type RankRewards = readonly tab.ArenaContestDailyRankReward[];

export const rewardsFor = (rows: RankRewards, place: number): proto.RewardSimpleInfo[] => {
  const row = rewardAt(rows, place);
  return row ? rewardsOf(row.RewardIdAc, row.RewardCountAc, row.RewardTypeAc) : [];
};
