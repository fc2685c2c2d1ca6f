import { canDelegate } from "@/Logic/Fight/delegation.rules";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import type { Fight } from "../fight/Fight";
import { Random } from "../fight/Random";
import { RandomPool } from "../fight/RandomPool";
import type { Side } from "../fight/Side";
import { snapshotOf } from "../fight/snapshot";
import { type Command, unforetold } from "../fight/towers";
import type { Player } from "../players/Player";
import type { Match } from "./Match";
import { sendBoard } from "./sendBoard";

const { Succeed, Failed } = proto.CommonErrorCode;
const Delegated = proto.Msg_DeletegateOperateRsp.ErrorCode;

/** Milliseconds until the server's help can be switched again. */
const DELEGATION_COOLDOWN = 10_000;

/** A player's place in a match: what they command, and what they are told from their own side. */
export class Seat {
  /** How the match ended for the player, if it has. */
  end: proto.Msg_FightEnd | null = null;
  /** The client has opened the fight. */
  isReady = false;
  /** The server plays in the player's place, who may come back. */
  isAway = false;
  /** The player has gone on to something else. */
  isLeft = false;
  /** The client was told how the fight stands. */
  private isOpen = false;

  readonly random: Random;
  private readonly pool: RandomPool;
  private snapshotsWanted = 0;
  private delegableAt = 0;
  /** A success is told after the frame that shows what the command did, never with it. */
  private newSuccesses: (() => void)[] = [];
  private shownSuccesses: (() => void)[] = [];

  constructor(
    readonly match: Match,
    readonly player: Player,
    readonly tag: number,
  ) {
    // Other numbers than the fight's own.
    this.random = new Random(-match.id - tag);
    this.pool = new RandomPool(this.random);
  }

  get id(): number {
    return this.match.id;
  }

  /** The match may go on without the player. */
  private get isPlaying(): boolean {
    return this.match.isRunning && !this.end;
  }

  get fight(): Fight {
    return this.match.fight;
  }

  get side(): Side {
    return this.fight.side(this.tag);
  }

  /** As both the answer to a match and that to a reconnection tell it. */
  get opening() {
    const { match, fight, side } = this;
    const other = fight.sides.find((other) => other !== side);
    return {
      type: match.type,
      fightInstanceId: match.id,
      myData: side.fighter,
      ...(other && { otherData: other.fighter }),
      ...(match.battle && { multiPvpBattle: match.battle }),
      passId: match.passId,
    };
  }

  /** The client has opened the fight, perhaps not for the first time. It begins for all at once. */
  ready(): void {
    this.isReady = true;
    this.comeBack();
    if (this.match.isRunning) this.open();
    else this.match.beginIfComplete();
  }

  goAway(): void {
    if (this.fight.automatic.has(this.tag)) return;
    this.isAway = true;
    this.fight.automatic.add(this.tag);
  }

  private comeBack(): void {
    if (this.isAway) this.fight.automatic.delete(this.tag);
    this.isAway = false;
  }

  open(): void {
    const { mana, cost, lord } = this.side;
    this.player.send(FightPtl.FightReadyRsp, {
      result: Succeed,
      timestamp: this.fight.time,
      mana,
      cost,
      firstBuildLv: 1,
      lordSkillCost: lord.price,
      lordSkillCountdown: this.lordSkillCountdown,
      playerTag: this.tag,
    });
    // Whoever comes back asks for all numbers with the snapshot.
    if (!this.isOpen) this.player.send(FightPtl.FightRandomNum, { num: this.pool.fill() });
    this.isOpen = true;
  }

  /** A frame has gone out: what waited for it follows. */
  afterFrame(): void {
    // Players command between the ticks: only what the server casts for them is as fresh as this.
    const { lord } = this.side;
    if (lord.readyAt === this.fight.time + lord.cooldown) {
      this.newSuccesses.push(() => this.tellLordSkill(true));
    }
    if (this.snapshotsWanted > 0) this.sendSnapshots(this.snapshotsWanted);
    this.snapshotsWanted = 0;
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
    act: (fight: Fight, side: Side, command: Command) => boolean,
    answer: (isDone: boolean) => void,
  ): void {
    const { fight, pool, side } = this;
    const command = id > 0 ? { id, draw: (count: number) => pool.draw(count) } : unforetold(fight);
    if (!this.isPlaying || side.hearts === 0 || !act(fight, side, command)) {
      answer(false);
      return;
    }
    this.newSuccesses.push(() => answer(true));
    const num = pool.refill();
    if (num.length > 0) this.player.send(FightPtl.FightRandomNum, { num });
  }

  /** Has the server play in the player's place, or no longer. */
  delegate(op: proto.DeletegateOP): proto.Msg_DeletegateOperateRsp.ErrorCode {
    const { fight, match, side, tag } = this;
    if (!this.isPlaying || !canDelegate(match.type, side.fighter)) return Delegated.Failed;
    if (fight.time < this.delegableAt) return Delegated.DeletegateCDNotRunOut;
    this.delegableAt = fight.time + DELEGATION_COOLDOWN;
    if (op === proto.DeletegateOP.Activate) fight.automatic.add(tag);
    else fight.automatic.delete(tag);
    return Delegated.Succeed;
  }

  tellLordSkill(isDone: boolean): void {
    this.player.send(FightPtl.FightLordSkillRsp, {
      result: isDone ? Succeed : Failed,
      countdown: this.lordSkillCountdown,
      nextCost: this.side.lord.price,
    });
  }

  get lordSkillCountdown(): number {
    return Math.max(0, this.side.lord.readyAt - this.fight.time);
  }

  sendPool(): void {
    this.player.send(FightPtl.FightSyncRandomRsp, { num: [...this.pool.all] });
  }

  /** It comes with the next frame; false when the fight is over. */
  requestSnapshot(): boolean {
    if (!this.end) this.snapshotsWanted++;
    // With its players' places it leads into the ranking, which is how a battle of many ends.
    else if (this.match.battle) this.sendSnapshots(1);
    else return false;
    return true;
  }

  private sendSnapshots(count: number): void {
    const board = snapshotOf(this.fight, this.tag);
    const { battle } = this.match;
    if (battle) board.multiPvpBattle = battle;
    sendBoard(Array(count).fill(this.player), this.fight, board);
  }

  /** Once: whoever is out has been paid. */
  giveUp(): void {
    if (this.isPlaying) this.match.giveUp(this);
  }

  /** As if the others had given up. */
  win(): void {
    this.match.decide([this.side]);
  }

  /** `isTold`: not where the player stays and looks on. */
  finish(end: proto.Msg_FightEnd, isTold = true): void {
    this.end = end;
    if (isTold) this.player.send(FightPtl.FightEnd, end);
    for (; this.snapshotsWanted > 0; this.snapshotsWanted--) {
      this.player.send(FightPtl.FightSnapshotRsp, { result: Failed });
    }
  }
}
