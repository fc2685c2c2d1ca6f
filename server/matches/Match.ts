import { FightPtl, proto } from "@/Protocol/client_protocol";
import type { Fight } from "../fight/Fight";
import type { Side } from "../fight/Side";
import { remember } from "../players/fightLog";
import type { Player } from "../players/Player";
import { now } from "../time";
import { Audience } from "./Audience";
import { type Result, recordOf } from "./result";
import { Seat } from "./Seat";

export const PLAYER = 0;
export const OPPONENT = 1;

/**
 * A fight and the players in it; the server plays the other sides. It stands still until all
 * clients are ready; then it goes on, whether the players are there or not.
 */
export abstract class Match {
  abstract readonly type: proto.FightType;
  readonly seats: readonly Seat[];
  readonly audience: Audience;
  readonly madeAt = now();
  hasBegun = false;
  isOver = false;
  /** Also after one that never came about: others may have been told of it. */
  whenOver: () => void = () => {};
  /** Seconds in which it has to begin. */
  protected readonly patience: number = Number.POSITIVE_INFINITY;

  /** `id`: also the first seed of everything in it. The players take the first sides. */
  constructor(
    readonly id: number,
    players: readonly Player[],
    readonly fight: Fight,
  ) {
    this.seats = players.map((player, tag) => new Seat(this, player, tag));
    this.audience = new Audience(fight);
  }

  get isRunning(): boolean {
    return this.hasBegun && !this.isOver;
  }

  /** Somebody still has to open it. */
  get isAwaited(): boolean {
    return this.seats.some(({ isReady, isAway }) => !isReady && !isAway);
  }

  /** Whenever somebody has come, or isn't awaited any more. */
  beginIfComplete(): void {
    const isComplete = !this.isAwaited && this.seats.some(({ isReady }) => isReady);
    if (isComplete && !this.hasBegun) this.begin();
  }

  /** For all at once. */
  begin(): void {
    this.hasBegun = true;
    for (const seat of this.seats) if (seat.isReady) seat.open();
  }

  /** Those whom it still concerns. */
  get present(): readonly Seat[] {
    return this.seats.filter(({ end }) => !end);
  }

  /** It didn't come about, since somebody has never opened it. */
  get hasFailed(): boolean {
    return !this.hasBegun && (this.isOver || now() - this.madeAt > this.patience);
  }

  /** There is no fight after all, or it broke off. */
  callOff(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.whenOver();
  }

  /** Runs ten times a second. */
  tick(): void {
    if (this.isOver) this.audience.tickAfterEnd();
    if (!this.isRunning) return;
    const frame = this.advance();
    if (frame) for (const { player } of this.present) player.send(FightPtl.FightEvent, frame);
    this.audience.show(frame);
    const { winners } = this.fight;
    if (winners) this.decide(winners);
    else for (const seat of this.present) seat.afterFrame();
  }

  protected advance(): proto.Msg_FightEvent | null {
    return this.fight.tick();
  }

  /** Of a battle of many. */
  get battle(): proto.MultiPvpBattleInfo | null {
    return null;
  }

  /** Of a chapter. */
  get passId(): number {
    return 0;
  }

  giveUp(seat: Seat): void {
    this.decide(this.fight.sides.filter((side) => side !== seat.side));
  }

  /** The player's line is cut. They may come back. */
  disconnect(_seat: Seat): void {}

  /** Ends a fight that runs. */
  decide(winners: readonly Side[]): void {
    if (!this.isRunning) return;
    this.isOver = true;
    const { isBrokenOff: isSurrender } = this;
    for (const seat of this.present) {
      this.dismiss(seat, { isWin: winners.includes(seat.side), isSurrender });
    }
    this.audience.end(winners, isSurrender);
    this.whenOver();
  }

  /** It ends before the board shows why: nobody has lost the last heart. */
  protected get isBrokenOff(): boolean {
    return this.fight.sides.every(({ hearts }) => hearts > 0);
  }

  protected dismiss(seat: Seat, result: Result): void {
    const end = this.endOf(seat, result);
    seat.finish(end);
    this.remember(seat, end);
  }

  /** For the player's history. */
  private remember({ player, side }: Seat, end: proto.Msg_FightEnd): void {
    const other = this.fight.sides.find((other) => other !== side);
    if (other) remember(player, end, [side.fighter, other.fighter], this.ofItsKind);
  }

  /** What only the history of such fights tells. */
  protected get ofItsKind(): Partial<proto.FightLogData> {
    return {};
  }

  protected endOf(seat: Seat, result: Result): proto.Msg_FightEnd {
    const gains = this.settle(seat, result);
    return new proto.Msg_FightEnd({
      ...recordOf(this.fight, seat.tag),
      ...result,
      fightType: this.type,
      roleCup: seat.player.role.rankData.score,
      ...gains,
    });
  }

  /** What a player wins or loses by it. Some fights are for fun. */
  protected settle(_seat: Seat, _result: Result): Partial<proto.Msg_FightEnd> {
    return {};
  }
}
