import { FightPtl, proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import { type Rules, ranked } from "../../fight/rules";
import type { Player } from "../../players/Player";
import { now } from "../../time";
import { fighterOf, robotsAround } from "../fighters";
import { Board } from "./Board";

const { Random: Anybody, CounterAttack, SelectTarget } = proto.MultiPvpTargetRule;

export const FIGHTERS = 36;
/** Seconds until nobody waits any longer for those who haven't opened it. */
const PATIENCE = 20;
/** Seconds from the last defeat to the winner's record, which alone leads them out. */
const FAREWELL = 3;

/**
 * Many fight, each on a board of their own, until one is left. Kills bring energy, and a full bar
 * sends somebody else more enemies. Whoever is out may look on.
 */
export class Battle {
  readonly id: string;
  readonly boards: readonly Board[];
  private hasBegun = false;
  private readonly madeAt = now();
  private wonAt = 0;

  /** `newId`: each board is a match of its own. */
  constructor(players: readonly Player[], newId: () => number) {
    this.id = String(newId());
    const fighters = players.map(fighterOf);
    const [first] = fighters;
    if (!first) throw new RangeError("Nobody has come to the battle");
    const all = [...fighters, ...robotsAround(first, FIGHTERS - fighters.length)];
    this.boards = all.map((fighter, i) => {
      const player = players[i];
      return new Board(newId(), player ? [player] : [], fighter, this, i + 1);
    });
    const fights = this.boards.map(({ fight }) => fight);
    for (const fight of fights) fight.neighbours = fights;
  }

  get standing(): readonly Board[] {
    return this.boards.filter(({ isOver }) => !isOver);
  }

  /** Runs ten times a second. */
  tick(): void {
    if (!this.hasBegun) this.begin();
    if (this.wonAt > 0 && now() - this.wonAt >= FAREWELL) {
      for (const winner of this.standing) winner.fall();
    }
  }

  private begin(): void {
    const { standing } = this;
    const isWaiting = now() - this.madeAt < PATIENCE;
    if (isWaiting && standing.some(({ isAwaited }) => isAwaited)) return;
    this.hasBegun = true;
    for (const board of standing) {
      for (const seat of board.seats) if (!seat.isReady) seat.goAway();
      board.begin();
      // The client has another rule in mind at first.
      board.tellRule();
    }
  }

  /** Everybody sees it fly; where it lands, walkers come. */
  release(board: Board): void {
    const target = this.aim(board);
    if (!target) return;
    const records = board.sendWalkers(target.side).map(({ record }) => record);
    const { DaTaoShaFullEnergy: energy } = tab.Data.GetKeyValue_ConfigTable();
    board.fight.recordBetween(board.side, target.side, (tagOf, numbers) => {
      const playerTag = tagOf(target.side);
      const isThere = playerTag === target.side.tag;
      // For all others one flight is enough.
      const enemies = (isThere ? records : records.slice(0, 1)).map(
        (record) => new proto.EnemyData({ ...record, playerTag }),
      );
      const energyRelease = new proto.FightEvtEnergyRelease({ ...numbers, energy, enemies });
      return { evt: proto.FightEvtNum.EnergyRelease, energyRelease };
    });
  }

  /** Whom a board's attacks reach now. */
  private aim(board: Board): Board | null {
    const others = this.standing.filter((other) => other !== board);
    if (others.length === 0) return null;
    const wanted = { [Anybody]: 0, [CounterAttack]: board.lastHitBy, [SelectTarget]: board.chosen };
    const number = wanted[board.rule];
    const target =
      others.find((other) => other.number === number) ?? board.fight.random.oneOf(others);
    target.lastHitBy = board.number;
    return target;
  }

  /** What skills do to an opponent reaches the target, too. */
  rulesOf(number: number): Rules {
    const rivalOf = () => {
      const board = this.boards[number - 1];
      return (board && this.aim(board)?.side) ?? null;
    };
    return { ...ranked, rivalOf };
  }

  /** Who put the board out; for the winner, who came second. */
  rivalOf({ record: { rank, num, lastHitPlayerNum } }: Board): Board | undefined {
    if (rank === 1) return this.boards.find(({ record }) => record.rank === 2);
    return lastHitPlayerNum === num ? undefined : this.boards[lastHitPlayerNum - 1];
  }

  /** All who still look are told. */
  tellDefeat({ record: player, number }: Board): void {
    for (const { seats } of this.boards)
      for (const seat of seats)
        if (!seat.isLeft) seat.player.send(FightPtl.PushMultiplePlayerInfo, { player });
    const { standing } = this;
    if (standing.length === 1) this.wonAt ||= now();
    for (const board of standing) {
      if (board.rule !== SelectTarget || board.chosen !== number) continue;
      board.chosen = standing.find((other) => other !== board)?.number ?? 0;
      board.tellRule();
    }
  }
}
