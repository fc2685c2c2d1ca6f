import { paceAfter, slowOf } from "@/Logic/Fight/pace.rules";
import { pathLength } from "@/Logic/Fight/paths.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";

/** Times are in milliseconds. */
export class Enemy {
  hp: number;
  /** How far it has come. */
  way = 0;
  /** Until it is there. Before, it neither walks nor is hit. */
  delay = 0;
  /** For which it stands still. */
  rest = 0;
  /** What buffs make of its speed, and for how long. */
  pace = { factor: 1, left: 0 };
  /** Until a boss uses its skill. */
  skillIn = 0;
  /** The cells that it strikes in turn; null: any. */
  aims: number[] | null = null;
  /** What follows its death. */
  lastWill: (() => void) | null = null;

  /** Its own, without buffs. */
  speed: number;
  /** To the end of its path. */
  goal = pathLength;

  constructor(
    readonly id: number,
    readonly playerTag: number,
    readonly row: tab.EnemyTable,
    readonly maxHp: number,
    readonly mana: number,
  ) {
    this.hp = maxHp;
    this.speed = row.Speed;
  }

  get isBoss(): boolean {
    return this.row.Type === tab.EnemyType.EnemyType_Boss || this.isGiant;
  }

  /** The boss of a raid: it stands still, and nothing takes a share of its health at once. */
  get isGiant(): boolean {
    return this.row.Type === tab.EnemyType.EnemyType_RaidBoss;
  }

  get isThere(): boolean {
    return this.delay <= 0;
  }

  get hasEscaped(): boolean {
    return this.way >= this.goal;
  }

  walk(milliseconds: number): void {
    if (!this.isThere) {
      this.delay -= milliseconds;
      return;
    }
    if (this.rest > 0) this.rest -= milliseconds;
    else this.way += (this.speed * this.pace.factor * milliseconds) / 1000;
    this.pace.left -= milliseconds;
    if (this.pace.left <= 0) this.pace.factor = 1;
  }

  /** One without a duration stays until another one ends it. */
  feel(buff: proto.EnemyBuffData): void {
    const slow = slowOf(buff);
    if (slow === 0) return;
    const left = buff.duration || Number.POSITIVE_INFINITY;
    this.pace = { factor: paceAfter(this.pace.factor, slow), left };
  }

  get record(): proto.EnemyData {
    const { id, playerTag, row, maxHp, hp, mana, way, speed } = this;
    return new proto.EnemyData({
      playerTag,
      enemyID: id,
      enemyTableID: row.ID,
      maxHp,
      hp,
      mana,
      initialPos: way,
      speed,
    });
  }
}
