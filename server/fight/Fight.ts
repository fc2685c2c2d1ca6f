import { proto } from "@/Protocol/client_protocol";
import { attack } from "./attacks";
import { TICK } from "./balance";
import { walk } from "./enemies";
import { play } from "./opponent";
import { Random } from "./Random";
import { Side } from "./Side";
import { Waves } from "./Waves";

/**
 * A fight of two against the same waves. It knows no clock but its own ticks and no chance but its
 * seed: the same seed and the same commands bring the same fight.
 */
export class Fight {
  /** Milliseconds since it began. */
  time = 0;
  readonly sides: readonly [Side, Side];
  readonly random: Random;
  waves: Waves;
  /** Nobody walks or strikes. Whatever the players do still happens. */
  isPaused = false;
  /** The first side without hearts. */
  loser: Side | null = null;

  private events: proto.FightEvtData[] = [];
  private lastId = 0;

  constructor(
    fighters: readonly [proto.FightData, proto.FightData],
    seed: number,
    /** For which sides the server plays. */
    private readonly automatic: readonly number[],
  ) {
    this.sides = [new Side(0, fighters[0]), new Side(1, fighters[1])];
    this.random = new Random(seed);
    this.waves = new Waves(this);
  }

  /** What has happened since the last one, if anything. */
  tick(): proto.Msg_FightEvent | null {
    this.time += TICK;
    if (!this.isPaused) this.advance();
    for (const tag of this.automatic) if (!this.loser) play(this, this.side(tag));

    const data = this.events;
    this.events = [];
    const mana = this.sides.map((side) => side.mana);
    return data.length > 0 ? new proto.Msg_FightEvent({ timestamp: this.time, data, mana }) : null;
  }

  private advance(): void {
    this.waves.advance();
    if (this.waves.areHeld) return;
    walk(this);
    if (!this.loser) attack(this);
  }

  side(tag: number): Side {
    return this.sides[tag === 0 ? 0 : 1];
  }

  isAutomatic(tag: number): boolean {
    return this.automatic.includes(tag);
  }

  /** Each tower and each enemy has a number of its own. */
  newId(): number {
    return ++this.lastId;
  }

  record(event: Partial<proto.FightEvtData>): void {
    this.events.push(new proto.FightEvtData(event));
  }
}
