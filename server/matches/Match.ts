import { FightPtl, proto } from "@/Protocol/client_protocol";
import { usualCourse } from "../fight/balance";
import { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import { RandomPool } from "../fight/RandomPool";
import { restOf, snapshotOf } from "../fight/snapshot";
import { type Command, unforetold } from "../fight/towers";
import { Waves } from "../fight/Waves";
import type { Player } from "../players/Player";
import { settings } from "../settings";
import { fighterOf, opponentOf } from "./fighters";
import { type Result, settleRanked } from "./result";

const { PvP } = proto.FightType;
const { Succeed, Failed } = proto.CommonErrorCode;

export const PLAYER = 0;
export const OPPONENT = 1;

/**
 * A fight of a player against the server's own, a ranked one unless a subclass knows better. It
 * stands still until the client is ready; then it goes on, whether the player is there or not.
 */
export class Match {
  readonly type: proto.FightType = PvP;
  /** How it ended, if it has. */
  end: proto.Msg_FightEnd | null = null;

  private hasBegun = false;
  private readonly pool: RandomPool;
  private snapshotsWanted = 0;
  /** A success is told after the frame that shows what the command did, never with it. */
  private newSuccesses: (() => void)[] = [];
  private shownSuccesses: (() => void)[] = [];

  /** `id`: also the seed of everything in it. */
  constructor(
    readonly id: number,
    protected readonly player: Player,
    readonly fight = rankedFight(id, player),
  ) {
    // Other numbers than the fight's own.
    this.pool = new RandomPool(new Random(-id));
  }

  /** As both the answer to a match and that to a reconnection tell it. */
  get opening() {
    const { id: fightInstanceId, type, fight } = this;
    const [myData, otherData] = [fight.side(PLAYER).fighter, fight.side(OPPONENT).fighter];
    return { type, fightInstanceId, myData, otherData };
  }

  protected get isRunning(): boolean {
    return this.hasBegun && !this.end;
  }

  protected get side() {
    return this.fight.side(PLAYER);
  }

  /** The client has opened the fight, perhaps not for the first time. */
  ready(): void {
    const { mana, cost, lord } = this.side;
    this.player.send(FightPtl.FightReadyRsp, {
      result: Succeed,
      timestamp: this.fight.time,
      mana,
      cost,
      firstBuildLv: 1,
      lordSkillCost: lord.price,
      lordSkillCountdown: this.lordSkillCountdown,
      playerTag: PLAYER,
    });
    // Whoever comes back asks for all numbers with the snapshot.
    if (!this.hasBegun) this.player.send(FightPtl.FightRandomNum, { num: this.pool.fill() });
    this.hasBegun = true;
  }

  /** Runs ten times a second. */
  tick(): void {
    if (!this.isRunning) return;
    const frame = this.fight.tick();
    if (frame) this.player.send(FightPtl.FightEvent, frame);
    const { winners } = this.fight;
    if (winners) {
      this.finish(winners.includes(this.side));
      return;
    }
    for (; this.snapshotsWanted > 0; this.snapshotsWanted--) {
      this.player.send(FightPtl.FightSnapshotRsp, snapshotOf(this.fight, PLAYER));
      this.player.send(FightPtl.FightEvent, restOf(this.fight));
    }
    const due = this.shownSuccesses;
    this.shownSuccesses = this.newSuccesses;
    this.newSuccesses = [];
    for (const tell of due) tell();
  }

  /**
   * Does what the player asks for: `act` is false when it can't be done. With a number above 0 the
   * client has foretold what comes of it.
   */
  command(
    id: number,
    act: (fight: Fight, side: Match["side"], command: Command) => boolean,
    answer: (isDone: boolean) => void,
  ): void {
    const { fight, pool, side } = this;
    const command = id > 0 ? { id, draw: (count: number) => pool.draw(count) } : unforetold(fight);
    if (!this.isRunning || !act(fight, side, command)) {
      answer(false);
      return;
    }
    this.newSuccesses.push(() => answer(true));
    const num = pool.refill();
    if (num.length > 0) this.player.send(FightPtl.FightRandomNum, { num });
  }

  get lordSkillCountdown(): number {
    return Math.max(0, this.side.lord.readyAt - this.fight.time);
  }

  get lordSkillCost(): number {
    return this.side.lord.price;
  }

  sendPool(): void {
    this.player.send(FightPtl.FightSyncRandomRsp, { num: [...this.pool.all] });
  }

  /** It comes with the next frame; false when the fight is over. */
  requestSnapshot(): boolean {
    if (this.end) return false;
    this.snapshotsWanted++;
    return true;
  }

  giveUp(): void {
    if (this.isRunning) this.finish(false);
  }

  /** As if the other had given up. */
  win(): void {
    if (this.isRunning) this.finish(true);
  }

  private finish(isWin: boolean): void {
    const isSurrender = this.fight.sides.every(({ hearts }) => hearts > 0);
    this.end = this.settle({ isWin, isSurrender });
    this.player.send(FightPtl.FightEnd, this.end);
    for (; this.snapshotsWanted > 0; this.snapshotsWanted--) {
      this.player.send(FightPtl.FightSnapshotRsp, { result: Failed });
    }
  }

  /** What the player wins or loses by it. */
  protected settle(result: Result): proto.Msg_FightEnd {
    return settleRanked(this.player, this.fight, result);
  }
}

function rankedFight(id: number, player: Player): Fight {
  const fighter = fighterOf(player);
  const automatic = settings.autoPlay ? [PLAYER, OPPONENT] : [OPPONENT];
  const opponent = opponentOf(fighter, new Random(id));
  const [lord, ...heroes] = settings.opponent.toReversed();
  if (lord && heroes.length === 5) {
    const cardOf = (staticId: number) => new proto.FightCardData({ staticId, level: 1 });
    Object.assign(opponent, { deckData: heroes.map(cardOf), lordData: cardOf(lord) });
  }
  const fight = new Fight([fighter, opponent], id, automatic);
  if (settings.boss) fight.waves = new Waves(fight, { ...usualCourse, onlyBoss: settings.boss });
  return fight;
}
