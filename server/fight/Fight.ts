import { proto } from "@/Protocol/client_protocol";
import { attack } from "./attacks";
import { TICK } from "./balance";
import { advanceBosses } from "./bosses";
import { Buffs } from "./buffs";
import { Clock } from "./Clock";
import type { Enemy } from "./Enemy";
import { bury, walk } from "./enemies";
import { growthOf } from "./growth";
import { play } from "./opponent";
import { Random } from "./Random";
import { ranked } from "./rules";
import { petHearts, Side } from "./Side";
import { skillsOf } from "./skills";
import type { Forecast } from "./skills/forecast";
import type { Pond } from "./skills/placeOnGround";
import type { Tower } from "./Tower";
import { type Attack, Waves } from "./Waves";

const { FightEvtNum } = proto;

/** After these all towers have the same buffs as before. */
const withoutTowers: readonly proto.FightEvtNum[] = [
  FightEvtNum.AddEnemy,
  FightEvtNum.AttackEnemy,
  FightEvtNum.AttackRangeEnemies,
  FightEvtNum.EnemyEscape,
  FightEvtNum.ProduceMana,
];

/** Its kind, and the record that belongs to it. */
export type NewEvent = Partial<proto.FightEvtData> & Pick<proto.FightEvtData, "evt">;

/** The tag that clients give to whoever isn't on their own half. */
const FAR = 1;

type Between = Pick<proto.FightEvtEnergyRelease, "srcMultiPvpPlayerNum" | "dstMultiPvpPlayerNum">;

/**
 * A fight of sides against the same waves. It knows no clock but its own ticks and no chance but
 * its seed: the same seed and the same commands bring the same fight.
 */
export class Fight {
  /** Milliseconds since it began. */
  time = 0;
  /** Stands still while the fight is paused. */
  readonly clock = new Clock();
  /** By their tags. */
  readonly sides: readonly Side[];
  readonly random: Random;
  readonly buffs = new Buffs(this);
  waves: Attack;
  /** Nobody walks or strikes. Whatever the players do still happens. */
  isPaused = false;
  /** Enemies whose death has no consequences yet. */
  readonly fallen: Enemy[] = [];
  ponds: readonly Pond[] = [];
  /** What bosses are about to do to a side. */
  readonly forecasts = new Map<Side, Forecast>();
  /** For which sides the server plays, by their tags. */
  readonly automatic: Set<number>;
  /** In a battle of many each side has a fight of its own, with a number; and all see what one does to another. */
  number = -1;
  neighbours: readonly Fight[] = [this];

  private events: proto.FightEvtData[] = [];
  private lastId = 0;
  private areBuffsOld = true;

  constructor(
    fighters: readonly proto.FightData[],
    seed: number,
    automatic: readonly number[],
    readonly rules = ranked,
  ) {
    const added = fighters.map(petHearts);
    this.sides = fighters.map((fighter, tag) => {
      const rivals = rules.areAllies ? [] : fighters.filter((other) => other !== fighter);
      return new Side(this, tag, fighter, growthOf(fighter, rivals), rules.hearts(added, tag));
    });
    this.automatic = new Set(automatic);
    this.random = new Random(seed);
    this.waves = new Waves(this);
  }

  /** What has happened since the last one, if anything. */
  tick(): proto.Msg_FightEvent | null {
    this.time += TICK;
    if (!this.isPaused) this.advance();
    for (const tag of this.automatic) if (!this.winners) play(this, this.side(tag));
    if (this.areBuffsOld) this.tellBuffs();
    if (this.rules.purse) this.emptyPurses(this.rules.purse);

    const data = this.events;
    this.events = [];
    const mana = this.sides.map((side) => side.mana);
    return data.length > 0 ? new proto.Msg_FightEvent({ timestamp: this.time, data, mana }) : null;
  }

  private advance(): void {
    this.clock.advance(TICK);
    for (const { standing } of this.sides) {
      for (const tower of standing) if (!tower.isHeld) tower.clock.advance(TICK);
    }
    bury(this);
    this.waves.advance();
    if (this.waves.areHeld) return;
    walk(this);
    if (this.winners) return;
    advanceBosses(this);
    attack(this);
    bury(this);
  }

  private tellBuffs(): void {
    this.buffs.review((give) => {
      for (const side of this.sides) {
        for (const tower of side.standing) {
          for (const { kind, skill } of skillsOf(tower.row)) {
            kind.bless?.({ fight: this, side, tower, skill }, give);
          }
        }
      }
    });
    this.areBuffsOld = false;
  }

  /** They are worked out anew with the next frame. */
  reviewBuffs(): void {
    this.areBuffsOld = true;
  }

  /** Null while the fight goes on. */
  get winners(): readonly Side[] | null {
    return this.rules.winners(this);
  }

  side(tag: number): Side {
    const side = this.sides[tag];
    if (!side) throw new RangeError(`There is no side ${tag}`);
    return side;
  }

  /** Whom the towers of a side can hit. */
  targetsOf(side: Side): Enemy[] {
    return this.rules.areAllies ? this.sides.flatMap(({ targets }) => targets) : side.targets;
  }

  /** What its towers have earned. */
  earn(side: Side, mana: number): void {
    for (const earner of this.rules.areAllies ? this.sides : [side]) earner.mana += mana;
  }

  private emptyPurses(most: number): void {
    for (const side of this.sides) side.mana = Math.min(side.mana, Math.max(most, side.cost));
  }

  /** A tower has come onto the board, and begins what it does by itself. */
  begin(side: Side, tower: Tower): void {
    for (const { kind, skill } of skillsOf(tower.row)) {
      kind.begin?.({ fight: this, side, tower, skill });
    }
  }

  /** Each tower and each enemy has a number of its own. */
  newId(): number {
    return ++this.lastId;
  }

  get lastEvent(): proto.FightEvtData | undefined {
    return this.events.at(-1);
  }

  /** What one side does to another, for all who see it. `tagOf`: there, others have the far side's tag. */
  recordBetween(
    side: Side,
    rival: Side,
    make: (tagOf: (one: Side) => number, numbers: Between) => NewEvent,
  ): void {
    const numbers = {
      srcMultiPvpPlayerNum: side.fight.number,
      dstMultiPvpPlayerNum: rival.fight.number,
    };
    for (const fight of this.neighbours) {
      fight.record(make((one) => (one.fight === fight ? one.tag : FAR), numbers));
    }
  }

  record(event: NewEvent): void {
    this.events.push(new proto.FightEvtData(event));
    if (!withoutTowers.includes(event.evt)) this.reviewBuffs();
  }
}
