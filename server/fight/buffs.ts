/*
 * Keeps the buffs of towers, sides and cells, and tells the clients what has changed. The
 * functions that add or end a buff replace a list and ask the fight for a review; a timed buff
 * also plans one for its end. `Buffs.review` then drops what has run out, adds what towers give
 * each other, sets each standing tower's `sums` and `isHeld`, and records the differences from
 * what was last told. So a list changed without a review reaches neither the sums nor the clients.
 */
import { buffSums } from "@/Logic/Fight/buffSums.rules";
import { proto } from "@/Protocol/client_protocol";
import { tab } from "@/Table/table_gen";
import type { Fight, NewEvent } from "./Fight";
import type { Side } from "./Side";
import type { Tower } from "./Tower";

const { FightEvtNum } = proto;
const { BuffType } = tab;

export interface Buff {
  /** Of the buff table. */
  readonly id: number;
  readonly value: number;
  /** On the fight's clock; infinite for one that lasts. */
  readonly until: number;
}

/** Gives a tower a buff for as long as the board stays as it is. */
export type Give = (tower: Tower, id: number, value: number) => void;

const rowOf = ({ id }: Buff): tab.BuffTable | undefined => tab.Data.BuffTableByID.getValue(id);

/**
 * A tower with one of these gets `isHeld`, and `attack` passes it over.
 */
const holding: readonly (tab.BuffType | undefined)[] = [
  BuffType.BuffType_Freezing,
  BuffType.BuffType_SwordkeeSleep,
];

/**
 * Order counts too: the same buffs in another order are taken as changed and told again.
 */
const isEqual = (one: readonly Buff[], other: readonly Buff[]): boolean =>
  one.length === other.length &&
  one.every(
    ({ id, value, until }, i) =>
      id === other[i]?.id && value === other[i].value && until === other[i].until,
  );

/**
 * Plans the review that removes the buff. Given at 5000 for 2000, it has `until` 7000, and a
 * review at 7000 drops it, since only a later `until` stays. If another buff takes its place
 * before that, the planned review still comes but finds the new `until` and leaves it alone.
 */
function make(fight: Fight, id: number, value: number, milliseconds: number): Buff {
  if (milliseconds === 0) return { id, value, until: Number.POSITIVE_INFINITY };
  fight.clock.later(milliseconds, () => fight.reviewBuffs());
  return { id, value, until: fight.clock.time + milliseconds };
}

/** `milliseconds`: 0 for one that lasts. A buff takes the place of another with the same id. */
export function buffTower(
  fight: Fight,
  tower: Tower,
  id: number,
  value: number,
  milliseconds = 0,
): void {
  const others = tower.buffs.filter((buff) => buff.id !== id);
  tower.buffs = [...others, make(fight, id, value, milliseconds)];
  fight.reviewBuffs();
}

/** All towers of a side, those to come included. */
export function buffSide(
  fight: Fight,
  side: Side,
  id: number,
  value: number,
  milliseconds: number,
): void {
  const others = side.buffs.filter((buff) => buff.id !== id);
  side.buffs = [...others, make(fight, id, value, milliseconds)];
  fight.reviewBuffs();
}

/**
 * Lies on the cell, not on a tower: whoever stands there at a review has it in its sums, and a
 * tower that has moved away loses it with the next one.
 */
export function buffCell(
  fight: Fight,
  side: Side,
  cell: number,
  id: number,
  value: number,
  milliseconds = 0,
): void {
  const others = side.ground.get(cell)?.filter((buff) => buff.id !== id) ?? [];
  side.ground.set(cell, [...others, make(fight, id, value, milliseconds)]);
  fight.reviewBuffs();
}

/** Takes those of a kind off a tower; false when there was none. */
export function endBuff(fight: Fight, tower: Tower, type: tab.BuffType): boolean {
  // Looks at the tower's own buffs alone; those of its side or given by other towers stay.
  const left = tower.buffs.filter((buff) => rowOf(buff)?.Type !== type);
  if (left.length === tower.buffs.length) return false;
  tower.buffs = left;
  fight.reviewBuffs();
  return true;
}

/** Keeps harm from a tower. One kind of shield breaks by it. */
export function isShielded(fight: Fight, tower: Tower): boolean {
  // The order matters: a shield that holds is looked for first, so that one that breaks isn't used
  // up beside it. The first test reads what the last review found, side buffs and gifts included;
  // the second takes from the tower's own.
  return (
    fight.buffs.of(tower).some((buff) => rowOf(buff)?.Type === BuffType.BuffType_Shield) ||
    endBuff(fight, tower, BuffType.BuffType_ShieldOnce)
  );
}

export const recordsOf = ({ clock }: Fight, buffs: readonly Buff[]): proto.SingleBuffData[] =>
  buffs.map(({ id: buffID, value: buffValue, until }) => {
    // What is left, not the whole length: with `until` 7000 at 5500 it tells 1500. Infinity is
    // told as 0.
    const duration = Number.isFinite(until) ? until - clock.time : 0;
    return new proto.SingleBuffData({ buffID, buffValue, duration });
  });

/** What lies on the towers and cells, as the clients have been told. */
export class Buffs {
  private readonly towers = new Map<Tower, readonly Buff[]>();
  private readonly cells = new Map<string, readonly Buff[]>();
  /** Milliseconds between two blows. */
  private readonly intervals = new Map<Tower, number>();

  constructor(private readonly fight: Fight) {}

  of(tower: Tower): readonly Buff[] {
    return this.towers.get(tower) ?? [];
  }

  /** Works out anew what all towers have. Whatever has changed is told whole. */
  review(bless: (give: Give) => void): void {
    const { fight, towers, intervals } = this;
    const { time } = fight.clock;
    const given = new Map<Tower, Map<number, number>>();
    // Gifts of the same id add up: 10 from one tower and 15 from another make a single buff of 25.
    // Those that come to 0 are left out below.
    bless((tower, id, value) => {
      const gifts = given.get(tower) ?? new Map<number, number>();
      given.set(tower, gifts.set(id, (gifts.get(id) ?? 0) + value));
    });
    // Cells and sides shed what has ended before the towers are summed up, or old buffs would
    // still count in `sums`.
    this.reviewCells(time);
    for (const side of fight.sides) side.buffs = side.buffs.filter(({ until }) => until > time);

    const standing = fight.sides.flatMap((side) => side.standing.map((tower) => ({ side, tower })));
    const changed: proto.TowerBuffData[] = [];
    for (const { side, tower } of standing) {
      tower.buffs = tower.buffs.filter(({ until }) => until > time);
      const gifts = [...(given.get(tower) ?? [])].map(([id, value]) => ({
        id,
        value,
        until: Number.POSITIVE_INFINITY,
      }));
      const buffs = [...tower.buffs, ...side.buffs, ...gifts.filter(({ value }) => value !== 0)];
      // Buffs of the cell count in the sums but are kept out of `buffs`: they are told by cell,
      // and they can't hold or shield a tower.
      const all = [...buffs, ...(side.ground.get(tower.cell) ?? [])];
      tower.sums = buffSums(all.map(({ id, value }) => ({ buffID: id, buffValue: value })));
      tower.isHeld = buffs.some((buff) => holding.includes(rowOf(buff)?.Type));
      // Has to follow the two assignments above, as a change of the cell alone alters the sums
      // without altering `buffs`.
      if (isEqual(buffs, this.of(tower))) continue;
      towers.set(tower, buffs);
      const data = { towerInstanceID: tower.id, buff: recordsOf(fight, buffs) };
      changed.push(new proto.TowerBuffData(data));
    }
    if (changed.length > 0) {
      const towerBuff = new proto.FightEvtTowerBuff({ buffDatas: changed });
      fight.record({ evt: FightEvtNum.TowerBuff, towerBuff });
    }
    for (const { tower } of standing) {
      // A tower not seen before has no known interval, so its pace is told at its first review if
      // it has an attack skill.
      if (!tower.row.AttackSkill || tower.interval === intervals.get(tower)) continue;
      intervals.set(tower, tower.interval);
      fight.record(paceRecord(tower));
    }
    this.forget(new Set(standing.map(({ tower }) => tower)));
  }

  private reviewCells(time: number): void {
    const { fight, cells } = this;
    const changed: proto.GridBuffData[] = [];
    for (const { tag, ground } of fight.sides) {
      for (const [cell, buffs] of ground) {
        // A cell whose buffs have ended keeps an empty list. That is told once, and from then on
        // equals what is known.
        const left = buffs.filter(({ until }) => until > time);
        ground.set(cell, left);
        // Both sides may use the same cell numbers, hence the tag.
        const key = `${tag} ${cell}`;
        if (isEqual(left, cells.get(key) ?? [])) continue;
        cells.set(key, left);
        const data = { playerTag: tag, gridIdx: cell, buff: recordsOf(fight, left) };
        changed.push(new proto.GridBuffData(data));
      }
    }
    if (changed.length === 0) return;
    const gridBuff = new proto.FightEvtGridBuff({ buffDatas: changed });
    fight.record({ evt: FightEvtNum.GridBuff, gridBuff });
  }

  /**
   * Without this the maps would hold on to towers that have gone, and one that came back with the
   * same buffs wouldn't be told.
   */
  private forget(standing: ReadonlySet<Tower>): void {
    for (const known of [this.towers, this.intervals]) {
      for (const tower of known.keys()) if (!standing.has(tower)) known.delete(tower);
    }
  }
}

/** How fast a tower strikes: its movement may have to keep up. */
export const paceRecord = ({ id, interval }: Tower): NewEvent => ({
  evt: FightEvtNum.TowerAtkCdChange,
  towerAtkCdChange: new proto.FightEvtTowerAtkCdChange({
    towerInstanceID: id,
    atkDuration: interval / 1000,
  }),
});
