import { rewardsOf } from "@/Logic/Common/items/rewardsOf.rules";
import type { tab } from "@/Table/table_gen";
import type { Payouts } from "../Payouts";
import type { Player } from "../players/Player";
import { keep } from "../players/PlayerData";
import { isRobot, LADDER } from "../robots";
import type { Store } from "../Store";
import { now } from "../time";
import { Board } from "./Board";

/** So many are told, and rewarded. */
const LISTED = 50;
const ROBOTS = 60;
/** Seconds between two counts of what robots have gathered. */
const PACE = 60;

interface Terms {
  /** On the mail with the reward. */
  readonly title: string;
  /** Which round runs, numbered through, when it ends, and how many seconds one takes. */
  readonly round: () => number;
  readonly end: () => number;
  readonly length: number;
  /** What the best robot has at the end. */
  readonly best: number;
  readonly rewards: () => readonly tab.RaidPveBossActivitytWeeklyRankReward[];
}

export interface Contest extends Terms {
  /** Of what the server keeps of it. */
  readonly name: string;
  readonly pointsOf: (player: Player) => { round: number; points: number };
}

export function contest(name: string, terms: Terms): Contest {
  const points = `${name}Points`;
  const data = keep({ [points]: { round: -1, points: 0 } });
  return { ...terms, name, pointsOf: (player) => data(player)[points]! };
}

export function addPoints(player: Player, { round, pointsOf }: Contest, points: number): void {
  const kept = pointsOf(player);
  if (kept.round !== round()) Object.assign(kept, { round: round(), points: 0 });
  kept.points += points;
}

/** Who gathers most in a round of an activity. */
export class RoundRanking {
  private board = new Board();
  private round: number;
  private robotsCountedAt = 0;

  constructor(
    private readonly contest: Contest,
    private readonly payouts: Pick<Payouts, "owe">,
    private readonly store: Store,
  ) {
    this.round = store.load(this.record, contest.round());
    this.touch();
  }

  /** Keeps which round runs. */
  private get record(): string {
    return `${this.contest.name}Ranking`;
  }

  /** Whenever something of the player may have changed. */
  update(player: Player, time = now()): void {
    const { round, points } = this.contest.pointsOf(player);
    if (round > this.round) this.tick();
    if (round === this.round && points > 0) this.board.put(player.role.id, points, time);
  }

  /** The best first. */
  top() {
    this.tick();
    return this.board.top(LISTED);
  }

  placeOf(id: string): number {
    return this.board.placeOf(id);
  }

  scoreOf(id: string): number {
    return this.board.scoreOf(id);
  }

  /** Runs every second. */
  tick(): void {
    const { round, end, length } = this.contest;
    if (this.round < round()) this.endRound();
    if (Math.abs(now() - this.robotsCountedAt) < PACE) return;
    this.robotsCountedAt = now();
    this.countRobots(1 - (end() - now()) / length);
  }

  /** Each time others of them gather the most. */
  private countRobots(share: number): void {
    for (let i = 0; i < ROBOTS; i++) {
      const rank = (7 * i + this.round) % ROBOTS;
      const points = Math.floor((share * this.contest.best * (ROBOTS - rank)) / ROBOTS);
      if (points > 0) this.board.put(`r${LADDER - i}`, points);
    }
  }

  private endRound(): void {
    this.countRobots(1);
    for (const [i, { id }] of this.board.top(LISTED).entries())
      if (!isRobot(id)) this.pay(id, i + 1);
    this.board = new Board();
    this.robotsCountedAt = 0;
    this.round = this.contest.round();
    this.touch();
  }

  private pay(id: string, place: number): void {
    const { title, rewards } = this.contest;
    const row = rewards().find(({ FromRank, EndRank }) => place >= FromRank && place <= EndRank);
    if (!row) return;
    this.payouts.owe(id, {
      title,
      content: `本轮排行结束了！你获得了第${place}名，这是你的奖励。`,
      rewards: rewardsOf(row.RewardIDArr, row.RewardCountArr, row.RewardTypeArr),
    });
  }

  private touch(): void {
    this.store.touch(this.record, () => String(this.round));
  }
}
