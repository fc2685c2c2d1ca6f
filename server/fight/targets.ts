import { COLUMNS, ROWS } from "@/Logic/Fight/paths.rules";
import { tab } from "@/Table/table_gen";
import type { Enemy } from "./Enemy";
import type { Fight } from "./Fight";
import type { Side } from "./Side";
import type { Use } from "./skills/SkillKind";
import type { Tower } from "./Tower";

const { SkillTarget_Random, SkillTarget_MaxHp } = tab.SkillTarget;

const most = (enemies: readonly Enemy[], of: (enemy: Enemy) => number): Enemy =>
  enemies.reduce((best, enemy) => (of(enemy) > of(best) ? enemy : best));

/** The enemy that a tower aims at. */
export function aim({ fight, side, skill }: Use): Enemy {
  const targets = fight.targetsOf(side);
  switch (skill.Target) {
    case SkillTarget_Random:
      return fight.random.oneOf(targets);
    case SkillTarget_MaxHp:
      return most(targets, ({ hp }) => hp);
    default:
      return most(targets, ({ way }) => way);
  }
}

/** Whoever is so near to a place on the path. */
export const around = (side: Side, way: number, range: number): Enemy[] =>
  side.targets.filter((enemy) => Math.abs(enemy.way - way) <= range);

/** The same to an enemy, itself included. */
export const near = (fight: Fight, { playerTag, way }: Enemy, range: number): Enemy[] =>
  around(fight.side(playerTag), way, range);

/** The cells that touch one, without it. */
export function cellsAround(cell: number): number[] {
  const [column, row] = [cell % COLUMNS, Math.floor(cell / COLUMNS)];
  return [
    [column - 1, row],
    [column + 1, row],
    [column, row - 1],
    [column, row + 1],
  ].flatMap(([x = 0, y = 0]) =>
    x >= 0 && x < COLUMNS && y >= 0 && y < ROWS ? [COLUMNS * y + x] : [],
  );
}

export const towersIn = ({ towers }: Side, cells: readonly number[]): Tower[] =>
  cells.flatMap((cell) => towers[cell] ?? []);

/** So many of a list, at random. */
export function someOf<T>(
  { fight: { random } }: Pick<Use, "fight">,
  list: readonly T[],
  count: number,
): T[] {
  const left = [...list];
  return Array.from(
    { length: Math.min(count, left.length) },
    () => left.splice(random.below(left.length), 1)[0]!,
  );
}
