/*
 * Runs one fighter's board as a one-sided fight and reports to the battle that holds them all.
 * After each step new kills become energy, and a full bar makes the battle pick a target and call
 * sendWalkers back on this board. Defeat, surrender and the final victory all go through fall,
 * which counts the boards still standing as the rank, marks this one as over and then tells the
 * battle.
 */
import { FLIGHT } from "@/Logic/Fight/pace.rules";
import { FightPtl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { battleCourse } from "../../fight/balance";
import type { Enemy } from "../../fight/Enemy";
import { Fight } from "../../fight/Fight";
import type { Side } from "../../fight/Side";
import { countDeed } from "../../players/deeds";
import { remember } from "../../players/fightLog";
import { noteRank } from "../../players/lastStanding";
import type { Player } from "../../players/Player";
import { now } from "../../time";
import { Match } from "../Match";
import type { Seat } from "../Seat";
import type { Battle } from "./Battle";

const { MultiplePvp } = proto.FightType;
const { TaskFinishType_FightCount } = tab.TaskFinishType;

/** Of one who fights in a battle, alone against the waves and whatever the others send. */
export class Board extends Match {
  readonly type = MultiplePvp;
  /**
   * One object for the whole battle: snapshots and defeat messages for other boards read it too,
   * so fall and callOff change it in place.
   */
  readonly record: proto.MultiPvpPlayer;
  energy = 0;
  rule = proto.MultiPvpTargetRule.Random;
  /** By the player; a number. */
  chosen = 0;
  /** The number of whoever did the last harm; the own one: nobody. */
  lastHitBy: number;
  private killsCounted = 0;

  constructor(
    id: number,
    players: readonly Player[],
    private readonly fighter: proto.FightData,
    private readonly arena: Battle,
    readonly number: number,
  ) {
    const automatic = players.length > 0 ? [] : [0];
    // The battle is still building its boards here. That works because rulesOf looks the board up
    // only when its rivalOf is called.
    super(id, players, new Fight([fighter], id, automatic, arena.rulesOf(number)));
    this.fight.number = number;
    this.lastHitBy = number;
    this.record = new proto.MultiPvpPlayer({
      num: number,
      battleId: arena.id,
      lastHitPlayerNum: number,
      baseInfo: new proto.MultiPvpPlayerInfo({
        roleUUID: fighter.roleId,
        roleName: fighter.name,
        headID: fighter.headId,
        avatarFrame: fighter.avatarFrame,
        allianceName: fighter.allianceName,
        allianceIconIdx: fighter.allianceName ? fighter.allianceIcon : -1,
      }),
    });
  }

  get side(): Side {
    return this.fight.side(0);
  }

  /** All boards of a battle begin at once. */
  override beginIfComplete(): void {}

  override get battle(): proto.MultiPvpBattleInfo {
    return new proto.MultiPvpBattleInfo({
      battleId: this.arena.id,
      players: this.arena.boards.map(({ record }) => record),
      energy: this.energy,
      targetRule: this.rule,
      targetNumber: this.chosen,
    });
  }

  protected override advance(): proto.Msg_FightEvent | null {
    const frame = super.advance();
    const { kills } = this.side;
    // The side's kills are a running total, so only new ones count: 7 after 5 were counted add
    // twice battleCourse.energy.
    this.energy += battleCourse.energy * (kills - this.killsCounted);
    this.killsCounted = kills;
    const { DaTaoShaFullEnergy: full } = tab.Data.GetKeyValue_ConfigTable();
    if (this.energy >= full) {
      // The surplus stays: if the full bar were 100, 105 would leave 5. There is one release at
      // most per step, so a second full bar waits for the next.
      this.energy -= full;
      this.arena.release(this);
    }
    return frame && Object.assign(frame, { eneygy: this.energy });
  }

  /** As strong as those of this board's own wave. They are on their way to another one. */
  sendWalkers(target: Side): Enemy[] {
    const walkers = this.fight.waves.reinforcements(target, battleCourse.walkers);
    for (const walker of walkers) walker.delay = FLIGHT;
    target.enemies.push(...walkers);
    return walkers;
  }

  /** Only somebody who still stands can be chosen. */
  setRule(rule: proto.MultiPvpTargetRule, number: number): void {
    const { standing } = this.arena;
    const isTarget = standing.some((other) => other !== this && other.number === number);
    const { Random, CounterAttack, SelectTarget } = proto.MultiPvpTargetRule;
    // An unknown rule, or a chosen number that is out or the board's own, leaves rule and target
    // as they were, and no answer is sent.
    if (![Random, CounterAttack, SelectTarget].includes(rule)) return;
    if (rule !== SelectTarget) this.chosen = 0;
    else if (isTarget) this.chosen = number;
    else return;
    this.rule = rule;
    this.tellRule();
  }

  tellRule(): void {
    const { rule: targetRule, chosen: targetNumber } = this;
    for (const { player } of this.present)
      player.send(FightPtl.FightMultiPvpSetTargetRuleRsp, { targetRule, targetNumber });
  }

  override decide(winners: readonly Side[]): void {
    const isBeaten = !winners.includes(this.side);
    // If this side won, all others fall one by one: of three running boards, the other two get
    // ranks 3 and 2. `standing` builds a new array, so the falls don't disturb the loop.
    const beaten = isBeaten ? [this] : this.arena.standing.filter((other) => other !== this);
    for (const board of beaten) board.fall();
  }

  override giveUp(): void {
    this.fall();
  }

  /** Nobody has to beat it any more. */
  override callOff(): void {
    if (this.isOver) return;
    // Counted while this board still stands, as in fall, but without a time or round of defeat.
    this.record.rank = this.arena.standing.length;
    super.callOff();
    this.arena.tellDefeat(this);
  }

  override disconnect(seat: Seat): void {
    seat.goAway();
  }

  /** Out, or the winner, whom nobody is left to beat. */
  fall(): void {
    if (!this.isRunning) return;
    Object.assign(this.record, {
      rank: this.arena.standing.length,
      deadTimestamp: now(),
      lastHitPlayerNum: this.lastHitBy,
      roundCntWhenDead: this.fight.waves.number,
    });
    // Has to follow the rank: set earlier, it would make each rank one too low, and the winner's
    // 0.
    this.isOver = true;
    for (const seat of this.present) {
      const isWin = this.record.rank === 1;
      const end = this.endOf(seat, { isWin, isSurrender: false });
      // It would lead the player past the ranking.
      seat.finish(end, false);
      // The winner's rival is the board with rank 2, anybody else's the last to hit them. If
      // nobody did, the fight isn't logged.
      const rival = this.arena.rivalOf(this);
      if (rival) remember(seat.player, end, [this.fighter, rival.fighter]);
    }
    this.arena.tellDefeat(this);
  }

  protected override settle({ player }: Seat) {
    noteRank(player, this.record.rank);
    countDeed(player, TaskFinishType_FightCount);
    return {};
  }
}
